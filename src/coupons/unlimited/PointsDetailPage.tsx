/*
 * Shows the balance above three tabs, one for each direction of its movements. The balance comes
 * from the shared `accountStore`, which the page asks at load and again at a later show. The tabs
 * get only a label and a type from `renderTabArr`.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { UnderlineTabView } from '../../kit/controls/UnderlineTabView'
import { accountStore, UNKNOWN } from '../../membership/coins/accountStore'
import { pictures } from '../../settings'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { BalanceRulesSheet } from './BalanceRules'
import { PointDetailList } from './PointDetailList'
import { detailTypes } from './PointDetailStore'

/**
 * Each entry is spread into a `PointDetailList`, so the field names here are that component's
 * props. `type` is also the React key and has to stay unique. The first entry is the tab that
 * opens.
 */
const renderTabArr = [
  { tabLabel: '收入', type: detailTypes.INCOME },
  { tabLabel: '支出', type: detailTypes.SPENDING },
  { tabLabel: '失效', type: detailTypes.EXPIRY }
]

const showRulesModal = () => showModal(<BalanceRulesSheet onClose={() => hideModal()} />, { position: 'bottom' })

/** The balance for unlimited coupons, and where it came from and went. */
@observer
class PointsDetailPage extends BasePage {
  override onLoad() {
    super.onLoad()
    accountStore.getBalance()
  }

  override onLaterShow() {
    super.onLaterShow()
    accountStore.askAgain()
  }

  override renderPageContent() {
    // Read inside the observed render, so that a new balance redraws the page. Only the marker
    // `UNKNOWN` becomes "- -"; other values go to the text as they are.
    const { balance } = accountStore
    return (
      <View style={styles.page}>
        <NavigationBar noLine style={styles.bar} />
        <View style={styles.header}>
          <Image source={pictures.balanceGround} resizeMode="cover" style={styles.ground} />
          <TouchableOpacity style={styles.caption} hitSlop={getPt(20)} onPress={showRulesModal}>
            <Text style={styles.captionText}>我的余额</Text>
            <Image source={pictures.balanceTips} style={styles.tips} />
          </TouchableOpacity>
          <Text numberOfLines={1} style={styles.amount}>
            {balance === UNKNOWN ? '- -' : balance}
          </Text>
        </View>
        <UnderlineTabView initialPage={0}>
          {renderTabArr.map((tab) => (
            <PointDetailList key={tab.type} {...tab} />
          ))}
        </UnderlineTabView>
      </View>
    )
  }
}

/**
 * `HEADER_COLOR` and `styles` below aren't initialised yet when this line runs. That works because
 * the class reads them only while it renders.
 */
export default defineScene(PointsDetailPage)

/** That of the picture's upper edge. */
const HEADER_COLOR = '#FFE9DC'

/**
 * `ground` fills the header absolutely and is its first child, so the caption and the amount lie
 * over it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  bar: { backgroundColor: HEADER_COLOR },
  header: { height: getPt(260), paddingTop: getPt(40), paddingHorizontal: getPt(48), backgroundColor: HEADER_COLOR },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  caption: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: getPt(8) },
  captionText: { fontSize: FontSizes.f28, color: Colors.text.contentGray },
  tips: { width: getPt(30), height: getPt(30) },
  amount: { marginTop: getPt(12), fontSize: getPt(80), fontWeight: 'bold', color: Colors.text.titleGray }
})
