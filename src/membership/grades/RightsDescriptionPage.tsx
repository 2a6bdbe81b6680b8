/*
 * Lets the shopper leaf through the rights and read who gets each one and what it brings. The
 * selected index is the only state: the selector changes it, and texts and footer button are
 * looked up anew from it and the grade. The button is active only for a right that the grade
 * doesn't enjoy yet.
 */
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { FootButton } from '../../kit/controls/FootButton'
import { pictures } from '../../settings'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import pointer from '../../sources/membership/pointer.svg'
import { Image, ScrollView, StyleSheet, statusBar, Text, View } from '../../toolkit'
import { DarkTitleBar } from '../DarkTitleBar'
import { isGrade, MemberRightsTable } from './MemberRightsTable'
import { RightsSelector } from './RightsSelector'

/**
 * The same for all grades, so it is built once when the module loads. What depends on the grade is
 * asked for during rendering.
 */
const rightsList = MemberRightsTable.getRightsDescriptionList()

/**
 * Only the panel scrolls; the pointer above it stays in place under the selector.
 */
const RightsDescriptionSections = ({ condition, desc }: { condition: string; desc: string }) => (
  <View style={styles.sections}>
    <Image source={pointer} style={styles.pointer} />
    <ScrollView style={styles.panel} contentContainerStyle={styles.paragraphs}>
      <Text style={styles.title}>获取条件</Text>
      <Text style={styles.body}>{condition}</Text>
      <Text style={styles.title}>权益说明</Text>
      <Text style={styles.body}>{desc}</Text>
    </ScrollView>
  </View>
)

/** Grades are earned by shopping, so the way up leads to the shop's home page. */
const UpgradeFooter = ({ disabled }: { disabled: boolean }) => (
  <FootButton
    text={disabled ? '已享有' : '升级享有'}
    look={disabled ? 'grey' : 'ready'}
    disabled={disabled}
    onPress={() => NativeInterface.backToShopHome()}
  />
)

/**
 * Both are checked before use, since the page is opened with values from outside.
 */
interface RightsDescriptionProps {
  grade: number
  /** The right that is shown first. */
  index: number
}

/** One right at a time: who gets it, and what it is. */
class RightsDescriptionPage extends BasePage<RightsDescriptionProps, { index: number }> {
  /**
   * Also takes a numeric string: '2' finds the entry as a key, and `Number` makes it 2 for later
   * comparisons. A missing index or one past the end starts at the first right. This is read once,
   * so later changes of the prop don't move the selection.
   */
  override state = { index: rightsList[this.props.index] ? Number(this.props.index) : 0 }

  override onLoad() {
    super.onLoad()
    statusBar.setStyle('light-content')
  }

  private readonly onSwiperChange = (index: number) => this.setState({ index })

  override renderPageContent() {
    const { grade } = this.props
    const { index } = this.state
    // A grade that `isGrade` refuses is treated as 0. `disabled` goes to the footer and the two
    // remaining texts to the sections. For the delivery coupon at index 4, grade 0 leaves the
    // button active, while grade 1 greys it out.
    const { disabled, ...texts } = MemberRightsTable.getCurrentDescriptionContent(isGrade(grade) ? grade : 0, index)
    return (
      <View style={styles.page}>
        <DarkTitleBar title="权益说明" />
        <View style={styles.band}>
          <Image source={pictures.rightsHeader} style={styles.ground} />
          <RightsSelector rightsList={rightsList} current={index} onChange={this.onSwiperChange} />
        </View>
        <RightsDescriptionSections {...texts} />
        <UpgradeFooter disabled={disabled} />
      </View>
    )
  }
}

export default defineScene(RightsDescriptionPage)

/**
 * The sections move up 62 into the band of 300, so that pointer and rounded corners lie on its
 * picture. The pointer's margin of -1 lets it overlap the panel slightly, leaving no gap between
 * the two.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  band: { height: getPt(300) },
  ground: { position: 'absolute', width: '100%', height: '100%' },
  sections: { flex: 1, marginTop: -getPt(62) },
  pointer: { alignSelf: 'center', width: getPt(32), height: getPt(16), marginBottom: -1 },
  panel: { borderTopLeftRadius: getPt(28), borderTopRightRadius: getPt(28), backgroundColor: Colors.white },
  paragraphs: { paddingHorizontal: getPt(40), paddingBottom: getPt(40) },
  title: { marginTop: getPt(52), fontSize: getPt(32), fontWeight: 'bold', color: Colors.text.titleGray },
  body: { marginTop: getPt(16), fontSize: FontSizes.f28, lineHeight: getPt(48), color: Colors.text.contentGrayLight }
})
