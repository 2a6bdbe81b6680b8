import { useState } from 'react'
import { appConf } from '../../foundation/bridge/appConf'
import { List, type ListProps } from '../../toolkit/List'
import { PerformanceFlatList } from './PerformanceFlatList'

interface ImageFlatListProps<Item> extends Omit<ListProps<Item>, 'data' | 'renderItem'> {
  /** Identity of the list: another one is another list. Without it nothing is drawn. */
  listKey?: string
  /** Without it nothing is drawn. */
  data?: readonly Item[] | null
  renderItem?: ListProps<Item>['renderItem']
}

const drawNothing = () => null

function createList<Item>() {
  const pictures = new PerformanceFlatList<Item>()
  const LazyList = pictures.imageFlatlistWrapper(List, appConf.isLowMemoryDevice ? {} : { prepareNumber: 2 })
  const follow = (rows: { index: number }[]) => pictures.imageFlatlistOnViewableItemsChanged({ viewableItems: rows })
  return { LazyList, follow }
}

/** A list whose pictures load near the screen only. */
export function ImageFlatList<Item>(props: ImageFlatListProps<Item>) {
  const { listKey, data, renderItem = drawNothing, windowSize, ...rest } = props
  const [{ LazyList, follow }] = useState(createList<Item>)
  if (!listKey || !data) return null
  return (
    <LazyList
      key={listKey}
      data={data}
      renderItem={renderItem}
      onViewableItemsChanged={follow}
      windowSize={windowSize || 51}
      {...rest}
    />
  )
}
