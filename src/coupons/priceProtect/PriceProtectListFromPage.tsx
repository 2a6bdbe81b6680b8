/*
 * Lets the shopper fill in and send an application for one SKU. The props go into a
 * `PriceProtectForm`, the boxes edit it, and its `canSumbit` and `request` settle whether and what
 * `submit` sends. Pictures take a second path: the uploader holds them and tells the form their
 * number, and `submit` uploads them through a ref to get the ids that complete the request. Once
 * the service has taken the application, the page gives way to the list of applications.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { VoucherImageUploader } from '../../orders/aftersales/VoucherImageUploader'
import { hostTakesCard } from '../../orders/core/serviceCard'
import { pictures, shopStaffGroupId } from '../../settings'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import warning from '../../sources/icons/warning.svg'
import { Image, ScrollView, StyleSheet, Text, View } from '../../toolkit'
import { keyboard } from '../../toolkit/keyboard'
import { screen } from '../../toolkit/screen'
import { NO_PICTURE, PriceProtectForm, type PriceProtectFormParams } from './PriceProtectForm'
import { Box, PayeeBox, PriceBox, RemarkBox } from './PriceProtectFormBoxes'
import { PriceProtectStore } from './PriceProtectStore'
import { ProtectedGoods } from './ProtectedGoods'

const ORDER_DETAIL = '102005'
/**
 * Milliseconds from the success toast to the move to the list. The page stays up meanwhile, which
 * is why `isTaken` has to stop further presses.
 */
const LEAVE_DELAY = 2000

/**
 * Replaces the form instead of stacking the list on it, so going back does not lead to an
 * application that was already sent.
 */
const showApplications = () => NavigationHelper.open('PriceProtectListPage', { type: 'replace' })

/** The shopper asks for the difference to what one SKU of an order costs now. */
@observer
class PriceProtectListFromPage extends BasePage<PriceProtectFormParams> {
  private readonly store = new PriceProtectStore()
  /**
   * Built once from the props the page starts with; nothing here hands it later ones.
   */
  private readonly form = new PriceProtectForm(this.props)
  private readonly uploader = createRef<VoucherImageUploader>()
  /**
   * Set when the service takes the application and not reset, so one page instance gets at most
   * one application through. It is not observable, so setting it redraws nothing.
   */
  private isTaken = false

  override onLoad() {
    super.onLoad()
    // The price arrives later, through `form.offerPrice`. No failure callback is passed, so the
    // page itself does nothing on a refusal.
    this.store.getSkuapplyAmount(this.props.skuId, this.form.offerPrice)
  }

  override onLaterShow() {
    super.onLaterShow()
    this.store.askAgain()
  }

  override onUnLoad() {
    super.onUnLoad()
    this.form.cancelReset()
  }

  /**
   * The order matters: the checks on the form cost no request and come first, then the upload, and
   * the application last because it needs the picture ids. A refusal or a missing reply leaves
   * `isTaken` false, so the shopper can press again.
   */
  private readonly submit = oneAtATime(async () => {
    if (this.isTaken) return
    const { fault, canSumbit, request } = this.form
    // Telling the fault does not end the method; that is up to `canSumbit` on the next line.
    if (fault) Toast.show(fault)
    if (!canSumbit) return
    keyboard.dismiss()
    // Three outcomes: ids such as [7, 8] go on into the request, an empty array brings the
    // `NO_PICTURE` toast, and undefined, as when the uploader is not mounted, stops without a
    // word.
    const picIdList = await this.uploader.current?.uploadImageBatch()
    if (picIdList?.length === 0) Toast.show(NO_PICTURE)
    if (!picIdList?.length) return
    await this.store.sumbitData({ ...request, picIdList }, () => {
      Toast.show('提交成功')
      this.isTaken = true
      this.schedule.after(LEAVE_DELAY, () => this.schedule.whenShown(showApplications))
    })
  })

  private readonly openService = () => {
    const { orderCode, imgUrl, skuName } = this.props
    // Joins the request if `hostTakesCard` accepts the order code. If that gives false, the spread
    // adds no keys, and the chat opens with `orderState` and `staffGroupId` alone.
    const card = { note: String(orderCode), thumbImageUrl: imgUrl, title: skuName, actionID: ORDER_DETAIL }
    NativeInterface.openQYOrderDetails({
      orderState: '1',
      staffGroupId: shopStaffGroupId,
      ...(hostTakesCard(orderCode) && card)
    })
  }

  override renderPageContent() {
    const { form } = this
    const { skuName, imgUrl, paymentPrice, quantity } = this.props
    return (
      <View style={styles.page}>
        <NavigationBar title="价格保护申请" loading={this.store.isLoading} noLine style={styles.white} />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.boxes}>
          <Box>
            <ProtectedGoods name={skuName} {...{ imgUrl, paymentPrice, quantity }} />
          </Box>
          <PriceBox form={form} />
          <PayeeBox form={form} />
          <RemarkBox form={form}>
            <VoucherImageUploader
              ref={this.uploader}
              showTitle={false}
              imgLength={4}
              fileSize={3}
              imgPaddingRight={8}
              uploadImgChange={({ length }) => form.change({ uploadImgLength: length })}
            />
          </RemarkBox>
          <CenterTouchable role="button" style={styles.service} onPress={this.openService}>
            <Image source={pictures.customerService} style={styles.serviceIcon} />
            <Text style={styles.serviceText}>在线客服</Text>
          </CenterTouchable>
        </ScrollView>
        {form.showBottomTip && <Text style={styles.strip}>此商品未发生降价，暂不支持申请价格补偿</Text>}
        {this.renderBar()}
      </View>
    )
  }

  /**
   * While the form cannot be sent the button fades to 0.4 but still takes presses, because the
   * press is what makes `submit` tell the fault.
   */
  private renderBar() {
    return (
      <View style={styles.bar}>
        <Image source={warning} style={styles.warning} />
        <Text style={styles.note}>提交后不支持修改，请确保信息正确</Text>
        <View style={!this.form.canSumbit && styles.faded}>
          <CenterTouchable role="button" style={styles.button} onPress={() => this.submit()}>
            <Text style={styles.buttonText}>确认提交</Text>
          </CenterTouchable>
        </View>
      </View>
    )
  }
}

export default defineScene(PriceProtectListFromPage, { own: ['orderCode'] })

/**
 * `screen.bottomInset` is read once, as the module loads. It is added to the bar's lower padding,
 * so the button stays clear of the inset at the foot of the screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  boxes: { gap: getPt(20), padding: getPt(24) },
  service: {
    flexDirection: 'row',
    gap: getPt(8),
    height: getPt(88),
    borderRadius: getPt(16),
    backgroundColor: Colors.white
  },
  serviceIcon: { width: getPt(40), height: getPt(40) },
  serviceText: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  strip: {
    padding: getPt(16),
    fontSize: FontSizes.f24,
    textAlign: 'center',
    color: Colors.color_F28100,
    backgroundColor: Colors.color_FFF7E5
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(8),
    paddingTop: getPt(16),
    paddingHorizontal: getPt(24),
    paddingBottom: getPt(16) + screen.bottomInset,
    backgroundColor: Colors.white
  },
  warning: { width: getPt(28), height: getPt(28), tintColor: Colors.text.tipsGray },
  note: { flex: 1, fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  faded: { opacity: 0.4 },
  button: { width: getPt(220), height: getPt(80), borderRadius: getPt(40), backgroundColor: Colors.brand },
  buttonText: { fontSize: FontSizes.f30, fontWeight: '500', color: Colors.white }
})
