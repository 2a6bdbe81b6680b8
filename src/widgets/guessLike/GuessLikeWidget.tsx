/*
 * Prices the recommended products for the current shopper and draws them as a list that reports
 * what is seen and pressed. The handler makes the items and keeps a statistics record for each,
 * which the cards look up later by skuId. The newest props sit in a ref, so the function that
 * draws a card can stay the same between drawings.
 */
import { observer } from 'mobx-react'
import { useCallback, useMemo, useRef, useState } from 'react'
import { BusinessTypeCode } from '../../foundation/enums/GuessLikeTypeEnums'
import type { RendererProps } from '../../layout/container/renderer'
import { identityStore } from '../../shell/identity/identityStore'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { EXPOSURE_KEY, exposureItem } from '../../shell/statistics/exposure'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { openLink } from '../openLink'
import { HijackWidgetList } from '../TwoColumnList'
import { useReload } from '../useReload'
import { GuessLikeHandler, type GuessLikeItem } from './GuessLikeHandler'
import { RecommendListItem } from './RecommendListItem'

const PRODUCT_PAGE = 102016

const SeenItem = exposureItem(RecommendListItem)

/** The endless list of products at the foot of a page. */
export const GuessLikeWidget = observer(function GuessLikeWidget(props: RendererProps<'GUESSLIKE'>) {
  const { itemList, listIndex, refreshFlag, onCreated, onEndReached } = props
  const { isNewbie, isPlusMember } = identityStore
  // One handler for the life of the widget, since it holds the statistics records. A new one would
  // also change renderItem.
  const [handler] = useState(() => new GuessLikeHandler())
  // This call fills the handler's records as well as giving the items, so it has to run before a
  // card looks anything up. A change of shopper prices the whole list again.
  const items = useMemo(
    () => handler.handleGuessLikeList(itemList, isNewbie, isPlusMember),
    [handler, itemList, isNewbie, isPlusMember]
  )
  useReload(onCreated, refreshFlag)

  // The page hands over new handlers with every drawing, and drawing all cards again takes long.
  const latest = useRef(props)
  latest.current = props
  const renderItem = useCallback(
    ({ item }: { item: GuessLikeItem }) => {
      // A function and not a value: businessType may arrive after the card was drawn, so it is
      // read when the report is made.
      const told = () => ({
        reportItem: handler.getBuryingPointObj(item.skuId),
        rec_code: BusinessTypeCode[latest.current.businessType ?? 0]
      })
      const press = (skuId: number) => {
        const { reportItem, rec_code } = told()
        // A press spreads the record flat beside these fields, while the exposure report nests it
        // under reportItem.
        const place = { featurepage_id: latest.current.layoutId, page_name: 'show-tovramall-tab-index', rec_code }
        reportClick(categoryConf.COMP_GUESSLIKE, { ...reportItem, ...place })
        latest.current.onItemPress(skuId)
        openLink({ actionID: PRODUCT_PAGE, skuId })
      }
      const itemLength = latest.current.itemList?.length
      const statisticsConfig = { type: EXPOSURE_KEY.GUESS_LIKE, itemLength, reportDatumFunc: told }
      return <SeenItem item={item} statisticsConfig={statisticsConfig} onItemPress={press} />
    },
    [handler]
  )
  // Stands after all hooks, because React needs the same hooks in each drawing, also while the
  // list is empty.
  if (!items) return null
  return <HijackWidgetList itemList={items} {...{ listIndex, renderItem, onEndReached }} />
})
