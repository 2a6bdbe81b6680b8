/*
 * Shows a feed of content, first as a skeleton picture, then as one column or two. `useRenderItem`
 * supplies the function that draws an entry for both layouts, wrapped so that its exposure can be
 * reported. A press first tells the page's handler and then opens the link built by
 * `contentActions`. Loading is left to the page, which is asked through `onCreated` and
 * `onEndReached`.
 */
import { useCallback, useRef } from 'react'
import { contentListStyle } from '../../foundation/enums/WidgetEnums'
import { Colors } from '../../foundation/theme/Colors'
import { getPt, Theme } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { ImageFlatList } from '../../kit/images/ImageFlatList'
import type { RendererProps } from '../../layout/container/renderer'
import type { ContentItem } from '../../layout/model/viewModels'
import { pictures } from '../../settings'
import { EXPOSURE_KEY, exposureItem } from '../../shell/statistics/exposure'
import { StyleSheet, View } from '../../toolkit'
import type { ListProps } from '../../toolkit/List'
import { openLink } from '../openLink'
import { endlessInPage, feedKeyOf, HijackWidgetList } from '../TwoColumnList'
import { useReload } from '../useReload'
import { ContentListItem } from './ContentListItem'
import { type ContentPress, contentAction, labelAction, labelledTypeOf } from './contentActions'

interface ContentWidgetProps extends Partial<RendererProps<'CONTENT'>> {
  /** The label whose page shows the list. */
  fromLabelPageId?: number | string
  /**
   * On unless switched off: `useRenderItem` fills in true, since the item itself has no default.
   */
  showTagList?: boolean
  /** The foot of the list, where that has one column. */
  ListFooterComponent?: ListProps<unknown>['ListFooterComponent']
}

/**
 * Built once, outside of any component. Wrapping during a render would give a new component type
 * each time, and React would mount all entries anew.
 */
const SeenItem = exposureItem(ContentListItem)

/**
 * Labels are reported by name. A `tag` that isn't an array counts as no labels.
 */
const seen = ({ tag, type, key }: ContentItem) => ({
  reportItem: { tags: Array.isArray(tag) ? tag.map(({ name }) => name) : [], contenttype: type, contentid: key },
  tab_name: ''
})

/** Stays the same function while the page hands over new handlers. */
function useRenderItem(props: ContentWidgetProps) {
  const { itemList, labelIds, ids, wrapperStyle, showTagList = true } = props
  const itemLength = itemList?.length
  const latest = useRef(props)
  // Written on each render, so that a press calls the newest handlers. The memoized function below
  // would otherwise keep those from the render in which its dependencies last changed.
  latest.current = props
  return useCallback(
    ({ item }: { item: ContentItem | null }) => {
      if (!item) return null
      const onItemPress = (press: ContentPress) => {
        latest.current.onItemPress?.(press.key, press.type)
        // Kinds without a page of their own give undefined here, though the handler above has been
        // told of the press all the same.
        openLink(contentAction(press, latest.current.fromLabelPageId))
      }
      const onItemJump = (labelId: number, type: number | undefined, key: ContentItem['key']) => {
        // The handler gets the converted type, 2 for an article and 1 for the rest. `labelAction`
        // needs the raw one, because it looks for manuals before converting.
        latest.current.onItemJump?.({ content_id: key, type: labelledTypeOf(type), tag_id: labelId })
        openLink(labelAction(labelId, type, key))
      }
      return (
        <SeenItem
          statisticsConfig={{ type: EXPOSURE_KEY.CONTENT, itemLength, reportDatumFunc: () => seen(item) }}
          {...{ item, labelIds, ids, wrapperStyle, showTagList, onItemPress, onItemJump }}
        />
      )
    },
    [itemLength, labelIds, ids, wrapperStyle, showTagList]
  )
}

/** Articles and videos without an end, in one column or two. */
export function ContentWidget(props: ContentWidgetProps) {
  const { itemList, firstLoadDone, wrapperStyle, listIndex, listKey, refreshFlag, onEndReached } = props
  // Both hooks stand before the early returns, as React needs the same hooks in the same order on
  // every render.
  useReload(() => props.onCreated?.(), refreshFlag)
  const renderItem = useRenderItem(props)
  const isList = wrapperStyle === contentListStyle.LIST

  if (!firstLoadDone) {
    const skeleton = isList ? pictures.contentListSkeleton : pictures.contentCardSkeleton
    return <BaseImage source={skeleton} style={styles.skeleton} />
  }
  // After the first load an empty list draws nothing, not even the footer.
  if (!itemList?.length) return null
  if (isList)
    return (
      <ImageFlatList
        {...endlessInPage}
        listKey={`content_${listKey}`}
        style={styles.box}
        data={itemList}
        keyExtractor={feedKeyOf}
        renderItem={renderItem}
        onEndReached={onEndReached}
        ListFooterComponent={props.ListFooterComponent}
      />
    )
  return (
    <View style={styles.cards}>
      <HijackWidgetList listIndex={`${listIndex}_${listKey}`} {...{ itemList, renderItem, onEndReached }} />
    </View>
  )
}

const styles = StyleSheet.create({
  skeleton: { width: Theme.devices.width, height: getPt(1502) },
  box: { alignItems: 'center', paddingVertical: getPt(20), borderRadius: getPt(24), backgroundColor: Colors.white },
  cards: { paddingTop: getPt(10), paddingHorizontal: getPt(20) }
})
