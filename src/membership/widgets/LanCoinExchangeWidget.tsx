/*
 * Shows coupons as prize cards with what remains of each today. On a load it hands its ids to
 * `onCreated`, and the counts come in through the `lanCoinExchangeListStore` prop. Nothing is
 * drawn without them, though the show event is reported all the same.
 */
import { useEffect } from 'react'
import { readable } from '../../foundation/util/unreadable'
import type { RendererProps } from '../../layout/container/renderer'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { useReload } from '../../widgets/useReload'
import { PrizeCard, PrizeGrid } from './PrizeCard'

/** Coupons that cost coins. One that has run out for today can still be looked at. */
export function LanCoinExchangeWidget(props: RendererProps<'LAN_COIN_EXCHANGE'>) {
  const { layoutId, itemList, lanCoinExchangeListStore: counts, onItemPress } = props
  useEffect(() => {
    reportEvent(categoryConf.SHOW_LAN_COIN_EXCHANGE, 'show', { featurepage_id: layoutId })
  }, [layoutId])
  useReload(() => props.onCreated(props.ids), props.refreshFlag)
  // Has to stay below the hooks, which must run in the same order on every render.
  if (!counts) return null
  return (
    <PrizeGrid>
      {itemList.map(({ key, title, img, lanCoin = '' }, place) => {
        // Undefined for a coupon without an entry: its note then ends without a number, and it
        // doesn't count as sold out.
        const remains = counts.couponDefRemainCount.get(key)?.remains
        return (
          <PrizeCard
            key={`${place} ${key}`}
            img={img}
            name={title}
            note={readable`今日剩余${remains ?? ''}`}
            price={lanCoin}
            isSoldOut={remains === 0}
            onPress={() => onItemPress(key)}
          />
        )
      })}
    </PrizeGrid>
  )
}
