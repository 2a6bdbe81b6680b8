/*
 * Explains the price protection of one SKU in a bottom sheet and offers the button that fits its
 * state. `show` works out the foot from what the caller knows and, on the order page, asks the
 * service for the application status, which may swap the button afterwards. A guard ties each
 * reply to the showing that asked for it. The SKU is kept on the instance, because the reports of
 * popping up, pressing and closing all read it, some of them after the sheet was told to hide.
 */
import { placeKey } from '../../foundation/enums/ProductEnums'
import { latestGuard } from '../../foundation/stores/latest'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { CenterTouchable } from '../../kit/controls/CenterTouchable'
import { GradientButton } from '../../kit/controls/GradientButton'
import { BaseModal, type BaseModalProps } from '../../kit/modal/BaseModal'
import { BottomPanel } from '../../kit/modal/BottomPanel'
import { CloseButton } from '../../kit/modal/CloseButton'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportEvent } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, Text, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { PriceProtectExplanation } from './PriceProtectExplanation'
import { PriceProtectStore } from './PriceProtectStore'
import { buttonByApplyStatus, footOfSheet, type PriceProtectServiceInfo, type SheetButton } from './sheetButton'

export type { PriceProtectServiceInfo }

interface PriceProtectPopupProps {
  /** One of `placeKey`: the screen that holds the sheet. */
  placeKey?: number
  /** The shopper wants to apply. */
  buttonPress?: () => void
}

/**
 * `button` is missing until the first `show`, as nothing has been decided by then.
 */
interface PriceProtectPopupState {
  info: PriceProtectServiceInfo
  button?: SheetButton
  offersRecords: boolean
}

interface ProtectedSku {
  skuId?: number | string
  spuId?: number | string
}

const MEMBER_CENTRE = 113000
/**
 * The `type` told in the click report, by the action of the button.
 */
const pressTypes = { apply: 1, close: 2 }

/** Explains the price protection of one SKU. Its owner calls `hideBurying` from `onDismiss`. */
export class PriceProtectPopup extends BaseModal<PriceProtectPopupProps, PriceProtectPopupState> {
  private readonly store = new PriceProtectStore()
  /**
   * Each call gives a check that holds until the next call, so a reply for an earlier SKU can be
   * recognised.
   */
  private readonly beginShow = latestGuard()
  private sku: ProtectedSku = {}

  constructor(props: BaseModalProps & PriceProtectPopupProps) {
    super(props)
    // Spreads the state that `BaseModal` has set up; dropping the spread would lose it.
    this.state = { ...this.state, info: {}, offersRecords: false }
  }

  /**
   * `sku` has to be set before the first report, which reads it. The sheet opens without waiting
   * for the service, with the button from `footOfSheet`. The request needs the order page, an
   * order code and a SKU id; without one of them that button stays.
   */
  override show(info: PriceProtectServiceInfo = {}, sku: ProtectedSku = {}) {
    const isOnShow = this.beginShow()
    const { button, reportedStatus, offersRecords } = footOfSheet(this.place, info)
    this.sku = sku
    this.report(categoryConf.POP_SERVICE_PRICE_PROTECTION, 'pop', { status: reportedStatus })
    this.setState({ info, button, offersRecords })
    if (this.place === placeKey.ORDER_DETAIL && info.orderCode && sku.skuId)
      this.store.getPriceProtectApplyStatus({ orderCode: info.orderCode, skuId: sku.skuId }, (status) => {
        // A status that has no entry leaves the button as it is. If SKU 1 and then SKU 2 are
        // shown, a late -4 for SKU 1 finds `isOnShow()` false and is dropped.
        const known = buttonByApplyStatus[status]
        if (known && isOnShow()) this.setState({ button: known })
      })
    super.show()
  }

  /** Reports that the sheet was closed. */
  hideBurying() {
    // A sheet shown without a SKU closes without a report.
    if (this.sku.skuId) this.report(categoryConf.CLOSE_PRICE_PROTECTION, 'close')
  }

  /**
   * Without a `placeKey` the place is 0, which also goes out as `source` in the reports.
   */
  private get place() {
    return this.props.placeKey ?? 0
  }

  private report(key: string, action: string, more?: object) {
    // `more` is spread last, so its keys win over the common ones. A missing SPU is sent as empty
    // text.
    reportEvent(key, action, { sku_id: this.sku.skuId, spu_id: this.sku.spuId ?? '', source: this.place, ...more })
  }

  /**
   * A button without an action does nothing, and the sheet stays open. `apply` is reported as type
   * 1 and handed to the owner; `close` is reported as type 2, and just for a sheet that has a SKU.
   * For `apply` the sheet is told to hide before the owner hears of it, so what the owner opens
   * does not compete with it.
   */
  private readonly pressButton = () => {
    const action = this.state.button?.action
    if (!action) return
    this.hide()
    if (action === 'apply' || this.sku.skuId)
      this.report(categoryConf.CLICK_PRICE_PROTECTION_APPLY, 'click', { type: pressTypes[action] })
    if (action === 'apply') this.props.buttonPress?.()
  }

  private readonly openRecords = () => {
    this.hide()
    NavigationHelper.open('PriceProtectListPage')
  }

  /**
   * Hides first, so that the sheet does not stay over the page it leads to.
   */
  private readonly openMemberCentre = () => {
    this.hide()
    this.report(categoryConf.CLICK_PRICE_PROTECTION_OPEN_PLUS, 'click')
    new WidgetActionMapper().jump({ actionID: MEMBER_CENTRE })
  }

  override renderModalContent() {
    const { info, button, offersRecords } = this.state
    // A text without an action, such as 已失效, is drawn as a grey, disabled button. Undefined
    // colours leave the choice to `GradientButton`.
    const canPress = Boolean(button?.action)
    return (
      <BottomPanel style={styles.sheet}>
        <Text style={styles.title}>价格保护服务</Text>
        <CloseButton onPress={() => this.hide()} />
        <PriceProtectExplanation info={info} onJoin={this.openMemberCentre} />
        <View style={styles.foot}>
          {offersRecords && (
            <CenterTouchable style={styles.records} onPress={this.openRecords}>
              <Text style={styles.recordsText}>查看申请记录</Text>
            </CenterTouchable>
          )}
          <GradientButton
            desc={button?.text}
            enable={canPress}
            colorArr={canPress ? undefined : [Colors.gray, Colors.gray]}
            containerStyle={styles.button}
            onPress={this.pressButton}
          />
        </View>
      </BottomPanel>
    )
  }
}

/**
 * Shared by both buttons of the foot, so they keep one height; the radius of 40 is half of the 80.
 */
const pill = { height: getPt(80), borderRadius: getPt(40) }

const styles = StyleSheet.create({
  sheet: { height: getPt(930) + screen.bottomInset },
  title: {
    fontSize: FontSizes.f34,
    fontWeight: '500',
    lineHeight: getPt(112),
    textAlign: 'center',
    color: Colors.text.titleGray
  },
  foot: {
    flexDirection: 'row',
    gap: getPt(20),
    paddingHorizontal: getPt(32),
    paddingVertical: getPt(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.divider.dividerGray
  },
  records: { ...pill, paddingHorizontal: getPt(32), borderWidth: 1, borderColor: Colors.brand },
  recordsText: { fontSize: FontSizes.f28, color: Colors.brand },
  button: { ...pill, flex: 1 }
})
