/*
 * Shows a campaign's widgets under a header with the balance, and lets the shopper open the rules,
 * the balance and the coupons from there. `layoutId` chooses the widgets; `planId` goes to the
 * activation popup and the statistics. Load, later show, widget refresh and activation all lead to
 * the same `getData`, which has `accountStore` fetch the balance. The header observes that store
 * itself, so no balance is handed down through props.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import type { Id } from '../../foundation/util/ids'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { Price } from '../../kit/cards/Price'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import { WidgetContainer } from '../../layout/container/WidgetContainer'
import type { GetItemStyle } from '../../layout/container/WidgetRow'
import { accountStore } from '../../membership/coins/accountStore'
import { pictures } from '../../settings'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { BasePage } from '../../shell/page/BasePage'
import type { ReportPage } from '../../shell/page/BaseRouteWrapper'
import { defineScene } from '../../shell/page/defineScene'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet, statusBar, Text, TouchableOpacity, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { RULES_TITLE, rulesText } from './BalanceRules'
import { PlanActivationPopup } from './PlanActivationPopup'

const openBalance = () => RouterMapper.jump({ actionID: 103003 })
/** Only the tab of all coupons lists them: it is the first. */
const openUnlimitedCoupons = () => RouterMapper.jump({ actionID: 108002 })

/**
 * An observer of its own, since the page class isn't one: a new balance redraws this header
 * without a render of the page. Reading the balance in the page instead would leave the header
 * stale.
 */
const BalanceHeader = observer(function BalanceHeader({ onRules }: { onRules: () => void }) {
  return (
    <View style={styles.header}>
      <Image source={pictures.unlimitedGround} style={styles.ground} />
      <TouchableOpacity accessibilityLabel={RULES_TITLE} hitSlop={getPt(24)} style={styles.help} onPress={onRules}>
        <Image source={pictures.unlimitedHelp} style={styles.helpIcon} />
      </TouchableOpacity>
      <TouchableOpacity onPress={openBalance}>
        <Price sign="￥" value={accountStore.balance} size={80} signSize={36} style={styles.balance} />
      </TouchableOpacity>
      <TouchableOpacity style={styles.label} hitSlop={getPt(12)} onPress={openUnlimitedCoupons}>
        <Text style={styles.labelText}>已领无门槛券</Text>
        <Image source={arrow} style={styles.arrow} />
      </TouchableOpacity>
    </View>
  )
})

/**
 * Only row 0 is rounded and pulled up. Row 3, for example, gets `[styles.widget, false]`, and a
 * `false` in a style array is ignored.
 */
const getItemStyle: GetItemStyle = (_view, row) => [styles.widget, row === 0 && styles.firstWidget]

/** The campaign in which the balance is spent on unlimited coupons. */
class UnlimitedActivityAreaPage extends BasePage<{ layoutId: number; planId?: Id }> {
  /**
   * Empty until the container has mounted, hence the `?.` where it is used.
   */
  private readonly container = createRef<WidgetContainer>()
  private readonly rulesDialog = createRef<MyMessageDialog>()

  override onLoad() {
    super.onLoad()
    statusBar.setStyle('light-content')
    this.getData()
  }

  /**
   * The balance and the remaining counts of the coupons may have changed while another page lay on
   * top, so both are asked for again. The container itself stays mounted.
   */
  override onLaterShow() {
    super.onLaterShow()
    this.getData()
    this.container.current?.refreshCouponRemainCount()
  }

  /**
   * Show and hide report the same pair through this one method, so a field added here reaches
   * both.
   */
  autoShowStatistics(report: ReportPage) {
    report({ balanceplan: this.props.planId, featurepage_id: this.props.layoutId })
  }

  autoHideStatistics(report: ReportPage) {
    this.autoShowStatistics(report)
  }

  /**
   * An arrow field keeps its `this` when it is handed over as `onWidgetRefresh` and `onActived`.
   */
  private readonly getData = () => accountStore.getBalance()

  private readonly rule = () => this.rulesDialog.current?.ask(rulesText, { title: RULES_TITLE, no: null })

  override renderPageContent() {
    const { layoutId, planId } = this.props
    return (
      <View style={styles.page}>
        <NavigationBar title="畅思活动专区" theme="dark" noLine style={styles.bar} />
        <WidgetContainer
          ref={this.container}
          layoutId={layoutId}
          animationTheme="light"
          endTextColor={Colors.white}
          listHeaderComponent={<BalanceHeader onRules={this.rule} />}
          keepsHeader
          getItemStyle={getItemStyle}
          onWidgetRefresh={this.getData}
          statusStyle={styles.status}
          contentContainerStyle={styles.aboveInset}
        />
        <MyMessageDialog ref={this.rulesDialog} horizontalPosition="START" />
        <PlanActivationPopup planId={planId} onActived={this.getData} />
      </View>
    )
  }
}

export default defineScene(UnlimitedActivityAreaPage)

/**
 * Page, bar and widgets share this ground, so no seam shows between them.
 */
const RED = '#F2553F'
/**
 * Serves as both the overlap and the radius of the first widget: it moves up by 28 and its corners
 * curve over the same 28, so the curve ends where the header does. Change both together.
 */
const CORNER = getPt(28)
/**
 * Header and picture take the same size, so that the picture covers the header exactly. The first
 * widget then hides the lowest 28 of the 312, which leaves 284 in full view.
 */
const size = { width: getPt(750), height: getPt(312) }

/**
 * Built once when the module loads, with the value that `screen.bottomInset` has at that moment.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: RED },
  bar: { backgroundColor: RED },
  header: { ...size, alignItems: 'flex-start', paddingTop: getPt(92), paddingLeft: getPt(40) },
  ground: { ...StyleSheet.absoluteFill, ...size },
  help: { position: 'absolute', top: getPt(50), left: getPt(216) },
  helpIcon: { width: getPt(32), height: getPt(32) },
  balance: { color: Colors.white },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    height: getPt(44),
    marginTop: getPt(8),
    paddingLeft: getPt(20),
    paddingRight: getPt(10),
    borderRadius: getPt(22),
    backgroundColor: Colors.white
  },
  labelText: { fontSize: FontSizes.f22, color: RED },
  arrow: { width: getPt(24), height: getPt(24), tintColor: RED },
  widget: { backgroundColor: RED },
  // It lies over the header's lower edge, which shows in its corners.
  firstWidget: { marginTop: -CORNER, borderTopLeftRadius: CORNER, borderTopRightRadius: CORNER },
  status: { backgroundColor: Colors.white },
  aboveInset: { paddingBottom: screen.bottomInset }
})
