import { type ReactNode, type Ref, useCallback, useImperativeHandle, useRef, useState } from 'react'
import { View } from '../../toolkit'
import { List, type ListProps, type ListRef } from '../../toolkit/List'

/** The size that rows of one type usually have, in points. */
export class ItemInfo {
  constructor(
    readonly type: number,
    readonly width: number,
    readonly height: number
  ) {}
}

export interface RecyclerListProps<Item> extends Omit<ListProps<Item>, 'data' | 'renderItem' | 'ref'> {
  items?: readonly Item[]
  /** Read once. */
  getItemTypeAndDimensions?: () => ItemInfo[]
  /** Needed where there is more than one type. */
  getTypeByIndex?: (index: number) => number
  /** Keep the function the same: a new one draws all rows anew. */
  renderRow?: (type: number, item: Item, index: number) => ReactNode
  ref?: Ref<RecyclerListRef>
}

interface RecyclerListRef {
  scrollToTop(): void
}

function readTypes(getTypes?: () => ItemInfo[]) {
  const types = getTypes?.() ?? []
  if (types.length === 0) throw '请在getItemTypeAndDimensions()方法返回至少一个组件类型'
  if (!types.every((type) => type instanceof ItemInfo)) throw '请在getItemTypeAndDimensions()方法传递合法的类型信息'
  return types
}

/** A long list of cards of a few sizes. What its caller forgets is thrown as a text for the developer. */
export function RecyclerList<Item>(props: RecyclerListProps<Item>) {
  const { items = [], getItemTypeAndDimensions, getTypeByIndex, renderRow, ref, ...rest } = props
  const [types] = useState(() => readTypes(getItemTypeAndDimensions))
  const list = useRef<ListRef>(null)
  useImperativeHandle(ref, () => ({
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: false })
  }))

  const describe = useCallback(
    (index: number) => {
      const isMixed = types.length > 1
      if (isMixed && !getTypeByIndex) throw '当itemTypeCount大于1，请根据当前index传递item类型信息getTypeByIndex(index)'
      const type = (isMixed && getTypeByIndex?.(index)) || 0
      const info = types.findLast((one) => one.type === type)
      return { type, width: info?.width, height: info?.height }
    },
    [types, getTypeByIndex]
  )
  const drawRow = useCallback(
    ({ item, index }: { item: Item; index: number }) => {
      if (!renderRow) throw '请根据类型返回组件UI'
      const { type, width } = describe(index)
      return <View style={{ width }}>{renderRow(type, item, index)}</View>
    },
    [renderRow, describe]
  )
  return <List {...rest} ref={list} data={items} renderItem={drawRow} guessHeight={(index) => describe(index).height} />
}
