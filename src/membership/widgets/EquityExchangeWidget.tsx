import { compareStructural } from 'mobx'
import { Component } from 'react'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { latestGuard } from '../../foundation/stores/latest'
import { getPt } from '../../foundation/theme/Theme'
import type { RendererProps } from '../../layout/container/renderer'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import { Image, StyleSheet, TouchableWithoutFeedback } from '../../toolkit'
import { membershipCode } from '../rights/membershipCode'
import { PrizeCard, PrizeGrid } from './PrizeCard'

export interface RightsProductInfo {
  /** The price: coins, and yuan. */
  plusPoints?: number
  price?: number
  productCount?: number
}

/** By campaign id. */
type RightsInfo = Record<string, RightsProductInfo | undefined>

declare global {
  interface ApiResults {
    GET_RIGHTS_PRODUCT_LIST: RightsInfo | null
  }
}

type Props = RendererProps<'EQUITY_EXCHANGE'>
type State = { equityDefInfo: RightsInfo }

const SEEN_AFTER = 400

function priceOf(info?: RightsProductInfo) {
  if (!info?.plusPoints) return undefined
  return typeof info.price === 'number' ? `${info.plusPoints}+¥${info.price}` : String(info.plusPoints)
}

const drawnOf = ({ itemList, headerImage, refreshFlag }: Props) => ({ itemList, headerImage, refreshFlag })

/** Partners' rights that cost coins plus cash. */
export class EquityExchangeWidget extends Component<Props, State> {
  override state: State = { equityDefInfo: {} }

  private readonly begin = latestGuard()
  private exposure?: ReturnType<typeof setTimeout>

  override componentDidMount() {
    this.exposure = setTimeout(
      () => reportEvent(categoryConf.EXPOSE_TOVROMALL_EQUITY_EXCHANGE, 'expose', this.eventValue),
      SEEN_AFTER
    )
    this.load()
  }

  override shouldComponentUpdate(props: Props, state: State) {
    return !compareStructural([drawnOf(props), state], [drawnOf(this.props), this.state])
  }

  override componentDidUpdate(before: Props) {
    if (this.props.refreshFlag && this.props.refreshFlag !== before.refreshFlag) this.load()
  }

  override componentWillUnmount() {
    clearTimeout(this.exposure)
  }

  private get eventValue() {
    return { featurepage_id: this.props.layoutId, membership: membershipCode() }
  }

  private async load() {
    const isLatest = this.begin()
    const query = { campaignIds: this.props.ids.join(',') }
    const { result } = await outcomeOf(httpClient.get(ApiCatalog.GET_RIGHTS_PRODUCT_LIST, query))
    if (result && isLatest()) this.setState({ equityDefInfo: result })
  }

  private isSoldOut(campaignId: string) {
    return this.state.equityDefInfo[campaignId]?.productCount === 0
  }

  private open(campaignId: string) {
    if (this.isSoldOut(campaignId)) return
    reportClick(categoryConf.CLICK_TOVROMALL_EQUITY_EXCHANGE_PRICE, { ...this.eventValue, equity_id: campaignId })
    this.props.onItemPress(campaignId)
  }

  override render() {
    const { itemList, headerImage } = this.props
    return (
      <PrizeGrid>
        {headerImage ? (
          <TouchableWithoutFeedback accessibilityLabel="更多权益" onPress={() => this.props.onHeaderItemPress?.()}>
            <Image source={headerImage} resizeMode="cover" style={styles.header} />
          </TouchableWithoutFeedback>
        ) : null}
        {itemList.map(({ key, name, img }, place) => (
          <PrizeCard
            key={`${place} ${key}`}
            img={img}
            name={name}
            price={priceOf(this.state.equityDefInfo[key])}
            isSoldOut={this.isSoldOut(key)}
            onPress={() => this.open(key)}
          />
        ))}
      </PrizeGrid>
    )
  }
}

const styles = StyleSheet.create({ header: { width: getPt(710), height: getPt(310), borderRadius: getPt(16) } })
