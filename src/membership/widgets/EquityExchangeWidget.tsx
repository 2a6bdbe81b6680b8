/*
 * Shows partners' rights as prize cards, with prices and stock loaded apart from the layout. The
 * layout gives the names, pictures and campaign ids; the ids go out in one request, and its
 * answer, a map by campaign id, fills in each card's price and sold-out mark. Until that answer
 * comes the cards stand without a price and can be pressed. The widget also reports that it was
 * seen, and each press on a right that isn't sold out.
 */
import { useEffect, useState } from 'react'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { latestGuard } from '../../foundation/stores/latest'
import { getPt } from '../../foundation/theme/Theme'
import { figureText, readable } from '../../foundation/util/unreadable'
import type { RendererProps } from '../../layout/container/renderer'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick, reportEvent } from '../../shell/statistics/statisticsReporter'
import { Image, StyleSheet, TouchableWithoutFeedback } from '../../toolkit'
import { useReload } from '../../widgets/useReload'
import { membershipCode } from '../rights/membershipCode'
import { PrizeCard, PrizeGrid } from './PrizeCard'

/**
 * Every field may be missing, so what reads them must tell a missing number from a zero.
 */
interface RightsProductInfo {
  /** The price: coins, and yuan. */
  plusPoints?: number
  price?: number
  productCount?: number
}

/** By campaign id. */
type RightsInfo = Record<string, RightsProductInfo | undefined>

/**
 * Merges the answer's type into the global `ApiResults`, under the name of the request made below.
 * It may be null, which is why the result is tested before it is stored.
 */
declare global {
  interface ApiResults {
    GET_RIGHTS_PRODUCT_LIST: RightsInfo | null
  }
}

type Props = RendererProps<'EQUITY_EXCHANGE'>

/**
 * In milliseconds.
 */
const SEEN_AFTER = 400

/**
 * With no entry, or with no coins in it, there is no price at all. 20 coins and a price of 8 read
 * "20+¥8"; 20 coins without a numeric price read just "20".
 */
function priceOf(info?: RightsProductInfo) {
  if (!info?.plusPoints) return undefined
  return typeof info.price === 'number' ? readable`${info.plusPoints}+¥${info.price}` : figureText(info.plusPoints)
}

/**
 * A function, so that the membership is read when an event is sent and not when the widget was
 * drawn.
 */
const eventValue = (layoutId: Props['layoutId']) => ({ featurepage_id: layoutId, membership: membershipCode() })

/** A failed load leaves what is known. */
function useRightsInfo({ ids, refreshFlag }: Props) {
  const [equityDefInfo, setInfo] = useState<RightsInfo>({})
  // Passed as an initializer, `latestGuard` runs once and its result is kept across renders, so
  // all loads of this widget share one guard.
  const [begin] = useState(latestGuard)
  useReload(async () => {
    // Taken before the request goes out, so that the answer is stored only if this load is still
    // the latest when it arrives.
    const isLatest = begin()
    const query = { campaignIds: ids.join(',') }
    const { ok, result } = await outcomeOf(httpClient.get(ApiCatalog.GET_RIGHTS_PRODUCT_LIST, query))
    // A stored answer replaces the whole map; it isn't merged with the earlier one.
    if (result && isLatest()) setInfo(result)
    return ok
  }, refreshFlag)
  return equityDefInfo
}

/** Partners' rights that cost coins plus cash. */
export function EquityExchangeWidget(props: Props) {
  const { layoutId, itemList, headerImage, onItemPress, onHeaderItemPress } = props
  const equityDefInfo = useRightsInfo(props)
  useEffect(() => {
    const expose = () => reportEvent(categoryConf.EXPOSE_TOVROMALL_EQUITY_EXCHANGE, 'expose', eventValue(layoutId))
    // Leaving within 400 ms clears the timer, and nothing is reported. A new `layoutId` starts the
    // wait again.
    const timer = setTimeout(expose, SEEN_AFTER)
    return () => clearTimeout(timer)
  }, [layoutId])

  // Only a known count of 0 means sold out. While the count is missing, the right stays open.
  const isSoldOut = (campaignId: string) => equityDefInfo[campaignId]?.productCount === 0
  const open = (campaignId: string) => {
    // Stops before the report as well, so a press on a sold-out right leaves no trace in the
    // statistics.
    if (isSoldOut(campaignId)) return
    reportClick(categoryConf.CLICK_TOVROMALL_EQUITY_EXCHANGE_PRICE, { ...eventValue(layoutId), equity_id: campaignId })
    onItemPress(campaignId)
  }
  // The place is part of each card's key, so a campaign listed twice still gets two different
  // keys.
  return (
    <PrizeGrid>
      {headerImage ? (
        <TouchableWithoutFeedback accessibilityLabel="更多权益" onPress={() => onHeaderItemPress?.()}>
          <Image source={headerImage} resizeMode="cover" style={styles.header} />
        </TouchableWithoutFeedback>
      ) : null}
      {itemList.map(({ key, name, img }, place) => (
        <PrizeCard
          key={`${place} ${key}`}
          img={img}
          name={name}
          price={priceOf(equityDefInfo[key])}
          isSoldOut={isSoldOut(key)}
          onPress={() => open(key)}
        />
      ))}
    </PrizeGrid>
  )
}

const styles = StyleSheet.create({ header: { width: getPt(710), height: getPt(310), borderRadius: getPt(16) } })
