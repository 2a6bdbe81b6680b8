/*
 * Collects the waybill number, carrier, phone, remark and pictures for goods that are sent back,
 * and submits them for one refund. The store holds the typed fields, while the picture uploader
 * keeps its pictures itself and is reached through a ref. On submit the pictures go up first, then
 * the store sends the form with their ids, and on success the page moves on to the refund. If
 * either step yields nothing, the page stays with its input.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { ScrollView, View } from '../../toolkit'
import { keyboard } from '../../toolkit/keyboard'
import { addressStore } from '../address/addressStore'
import { ChoiceLine, ChoicePicker, formStyles, InputLine, RemarkLine, SubmitBar } from './RefundFormParts'
import { RefundGoodsBlock } from './RefundGoodsBlock'
import { RefundLogisticsStore } from './RefundLogisticsStore'
import { goodsEntryOf } from './refundGoods'
import type { RefundPurchaseLine } from './refundRecords'
import { showRefund } from './showRefund'
import { VoucherImageUploader } from './VoucherImageUploader'

interface Props {
  serviceOrderCode: string
  purchaseList: RefundPurchaseLine[]
}

/** The buyer tells the merchant how the goods are coming back. */
@observer
class RefundLogisticsPage extends BasePage<Props> {
  private readonly store = new RefundLogisticsStore()
  private readonly picker = createRef<ChoicePicker>()
  private readonly pictures = createRef<VoucherImageUploader>()

  override onLoad() {
    super.onLoad()
    this.store.fetchExpressList()
    // The default address is where the store looks for a phone number when the user's account has
    // none.
    addressStore.fetchList()
  }

  private readonly onExpressPickerPress = () => {
    const { store } = this
    const data = store.expressDialogList
    // An empty list is fetched again instead of opening a dialog with nothing to choose, so the
    // user has to press once more when the companies have come. Only the key goes to the store,
    // which looks up the item itself.
    if (data.length === 0) store.fetchExpressList()
    else this.picker.current?.ask({ title: '物流公司', data, onChosen: ({ key }) => store.updateSelectedExpress(key) })
  }

  /**
   * The wrapper also supplies isRunning, which drives the loading mark of the navigation bar for
   * as long as the upload and the request take.
   */
  private readonly onSubmit = oneAtATime(async () => {
    if (!this.isOnTop) return
    keyboard.dismiss()
    const { serviceOrderCode, purchaseList } = this.props
    const lineIds = purchaseList.map(({ id }) => id)
    const pictureIds = await this.pictures.current?.uploadImageBatch()
    // No pictures and a failed upload are different things: an empty array is truthy and lets the
    // submit go ahead, while undefined stops here.
    const code = pictureIds && (await this.store.submit(serviceOrderCode, lineIds, pictureIds))
    if (code) this.schedule.whenShown(() => showRefund(code))
  })

  override renderPageContent() {
    return (
      <View style={formStyles.page}>
        <NavigationBar title="填写物流信息" loading={this.onSubmit.isRunning} noLine style={formStyles.white} />
        <ScrollView>
          <RefundGoodsBlock goods={this.props.purchaseList.map(goodsEntryOf)} />
          {this.renderLines()}
        </ScrollView>
        <SubmitBar enable={this.store.isComplete} onPress={() => this.onSubmit()} />
        <ChoicePicker ref={this.picker} />
      </View>
    )
  }

  private renderLines() {
    const { store } = this
    return (
      <View style={formStyles.lines}>
        <InputLine
          title="物流单号"
          placeholder="请填写物流单号"
          value={store.logisticsCode}
          onChangeText={store.updateLogisticsCode}
        />
        <ChoiceLine
          title="物流公司"
          placeholder="请填写物流公司名称"
          value={store.selectedExpress?.value}
          onPress={this.onExpressPickerPress}
        />
        <InputLine
          title="联系电话"
          placeholder="请填写联系电话"
          inputMode="tel"
          maxLength={11}
          value={store.phone}
          onChangeText={store.updatePhone}
        />
        <RemarkLine title="退货说明" onChangeText={store.updateDesc} />
        <VoucherImageUploader ref={this.pictures} style={formStyles.pictures} />
      </View>
    )
  }
}

export default defineScene(RefundLogisticsPage, { own: ['serviceOrderCode'] })
