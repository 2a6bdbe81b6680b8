/*
 * Asks the service whether a seckill takes another buyer, and replaces itself with the order
 * preview when it does. Loading and asking again share `initData`; the store holds the outcome,
 * and the page draws a "too busy" or an error state from it. Apart from its bar, the page is blank
 * while the question is out.
 */
import { observer } from 'mobx-react'
import { middleType } from '../../../checkout/purchase'
import type { SettlementProps } from '../../../checkout/settlement/settlementProps'
import { Colors } from '../../../foundation/theme/Colors'
import { NavigationBar } from '../../../kit/bars/NavigationBar'
import { InvalidLayout, statusType } from '../../../kit/status/InvalidLayout'
import { BasePage } from '../../../shell/page/BasePage'
import { defineScene } from '../../../shell/page/defineScene'
import { NavigationHelper } from '../../../shell/router/NavigationHelper'
import crowded from '../../../sources/states/network-fail.svg'
import { StyleSheet, View } from '../../../toolkit'
import { SeckillMiddleStore } from './SeckillMiddleStore'

const tooBusy = { empty: () => ({ img: crowded, desc: '当前秒杀商品太火爆了，请稍后重试' }) }

/** The gate before a seckill's settlement, which lets buyers through as fast as the service can take them. */
@observer
class SeckillMiddlePage extends BasePage<{ item?: SettlementProps }> {
  private readonly store = new SeckillMiddleStore()

  override onLoad() {
    super.onLoad()
    this.initData()
  }

  /**
   * An arrow function, because it also serves as the error state's button handler. An item of
   * another type, or one without a purchase line, asks nothing and leads nowhere.
   */
  private readonly initData = async () => {
    const { middlePageType, purchaseList } = this.props.item ?? {}
    const line = purchaseList?.[0]
    if (middlePageType !== middleType.SECKILL || !line) return
    // Only the first line's campaign is asked about. Going on is handed to the page's schedule and
    // not done directly, as the answer may come when the page is not in front.
    if (await this.store.queryIsSeckillLimiting(line.campaignId ?? '')) this.schedule.whenShown(this.goOn)
  }

  /**
   * `type` stands after the spread, so it wins over a `type` in the item.
   */
  private readonly goOn = () =>
    NavigationHelper.open('GroupPurchaseOrderPreview', { ...this.props.item, type: 'replace' })

  override renderPageContent() {
    const { isLoading, isTooBusy, errorMsg } = this.store
    // Only the error state is given a button handler here, which asks again.
    const contentConf = { ...tooBusy, httpError: () => ({ onBtnPress: this.initData }) }
    return (
      <View style={styles.page}>
        <NavigationBar noLine loading={isLoading} style={styles.bar} />
        {isTooBusy || errorMsg ? (
          <InvalidLayout status={isTooBusy ? statusType.EMPTY : statusType.HTTP_ERROR} contentConf={contentConf} />
        ) : null}
      </View>
    )
  }
}

export default defineScene(SeckillMiddlePage)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  bar: { backgroundColor: Colors.transparent100 }
})
