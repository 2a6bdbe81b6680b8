import { Component } from 'react'
import type { RendererProps } from '../../layout/container/renderer'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { PrizeCard, PrizeGrid } from './PrizeCard'

type Props = RendererProps<'LAN_COIN_EXCHANGE'>

/** Coupons that cost coins. One that has run out for today can still be looked at. */
export class LanCoinExchangeWidget extends Component<Props> {
  override componentDidMount() {
    const { layoutId, ids, onCreated } = this.props
    reportEvent(categoryConf.SHOW_LAN_COIN_EXCHANGE, 'show', { featurepage_id: layoutId })
    onCreated(ids)
  }

  override componentDidUpdate(before: Props) {
    const { refreshFlag, ids, onCreated } = this.props
    if (refreshFlag && refreshFlag !== before.refreshFlag) onCreated(ids)
  }

  override render() {
    const { itemList, lanCoinExchangeListStore: counts, onItemPress } = this.props
    if (!counts) return null
    return (
      <PrizeGrid>
        {itemList.map(({ key, title, img, lanCoin = '' }, place) => {
          const remains = counts.couponDefRemainCount.get(key)?.remains
          return (
            <PrizeCard
              key={`${place} ${key}`}
              img={img}
              name={title}
              note={`今日剩余${remains ?? ''}`}
              price={lanCoin}
              isSoldOut={remains === 0}
              onPress={() => onItemPress(key)}
            />
          )
        })}
      </PrizeGrid>
    )
  }
}
