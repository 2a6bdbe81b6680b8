/*
 * Shows the full service terms in a sheet: figures on top, then plain guarantees, then worry-free
 * ones that can be pressed. The content comes ready-made in dialogUiObj, and presses go back to
 * the owner through callbacks. Showing and hiding are inherited, while the only state added here
 * is whether a back button stands at the bottom. The owner sets that through a ref before it shows
 * the sheet.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseImage } from '../../../kit/images/BaseImage'
import { BaseModal } from '../../../kit/modal/BaseModal'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { desKey } from '../../tables'
import type { BusinessDialogUiObj, GuaranteeEntry } from '../../viewModels'
import { Arrow } from '../InfoRow'
import { Sheet, SheetButton } from '../Sheet'

interface DetailsBusinessModalProps {
  dialogUiObj: BusinessDialogUiObj
  /**
   * Gets the key of the pressed guarantee, or undefined for one that has none; the owner decides
   * which keys lead on.
   */
  freeBuyDesPress?: (key?: string) => void
  /**
   * The back button doesn't hide the sheet by itself, so the callback has to do that.
   */
  businessBack: () => void
}

function Guarantee({ entry }: { entry: GuaranteeEntry }) {
  // Only price protection has an arrow. The icon is 28 wide with a gap of 12, so the text below is
  // indented by 28 + 12 = 40 to line up with the title.
  return (
    <View style={styles.guarantee}>
      <View style={styles.line}>
        <BaseImage source={entry.icon} size={getPt(28)} />
        <Text style={styles.title}>{entry.title}</Text>
      </View>
      <View style={[styles.line, styles.indented]}>
        <Text style={styles.des}>{entry.des}</Text>
        {entry.key === desKey.PRICE_PROTECT && <Arrow size={24} />}
      </View>
    </View>
  )
}

function Figures({ headerList }: Pick<BusinessDialogUiObj, 'headerList'>) {
  // Several texts of one figure are stacked, not put side by side: two entries in textList make
  // two lines.
  return (
    <View style={styles.figures}>
      {headerList.map(({ id, imgUrl, textList }) => (
        <View key={id} style={styles.figure}>
          <BaseImage source={imgUrl} size={getPt(100)} />
          <Text style={styles.figureText}>{textList.join('\n')}</Text>
        </View>
      ))}
    </View>
  )
}

/** All that the shop promises for a product. */
export class DetailsBusinessModal extends BaseModal<DetailsBusinessModalProps, { hasBottomBtn?: boolean }> {
  /**
   * Independent of whether the sheet is visible: closing it leaves the flag as it was. Until it
   * has been set, no button is drawn.
   */
  showBottomBtn() {
    this.setState({ hasBottomBtn: true })
  }

  hideBottomBtn() {
    this.setState({ hasBottomBtn: false })
  }

  /**
   * Titles serve as keys, so they must be unique within desList and within freeBuyDesList; the
   * same title may stand in both. Only entries of the second list are wrapped for presses, so an
   * arrow in the first would lead nowhere.
   */
  override renderModalContent() {
    const { dialogUiObj, freeBuyDesPress, businessBack } = this.props
    const { title, headerList, businessImage, desList, freeBuyImage, freeBuyDesList } = dialogUiObj
    return (
      <Sheet title={title} onClose={() => this.hide()}>
        <ScrollView contentContainerStyle={styles.content}>
          <Figures headerList={headerList} />
          <BaseImage source={businessImage} style={[styles.heading, { width: getPt(242) }]} />
          {desList.map((entry) => (
            <Guarantee key={entry.title} entry={entry} />
          ))}
          <BaseImage source={freeBuyImage} style={[styles.heading, { width: getPt(216) }]} />
          {freeBuyDesList.map((entry) => (
            <TouchableOpacity key={entry.title} onPress={() => freeBuyDesPress?.(entry.key)}>
              <Guarantee entry={entry} />
            </TouchableOpacity>
          ))}
        </ScrollView>
        {this.state.hasBottomBtn && <SheetButton text="返回" onPress={businessBack} />}
      </Sheet>
    )
  }
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: getPt(32), paddingBottom: getPt(32) },
  figures: {
    flexDirection: 'row',
    paddingVertical: getPt(28),
    borderRadius: getPt(20),
    backgroundColor: Colors.color_F8F9F9
  },
  figure: { flex: 1, alignItems: 'center', gap: getPt(12) },
  figureText: {
    fontSize: getPt(24),
    lineHeight: getPt(34),
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.text.titleGray
  },
  heading: { height: getPt(40), marginTop: getPt(44), marginBottom: getPt(8) },
  guarantee: { gap: getPt(6), paddingVertical: getPt(16) },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  indented: { marginLeft: getPt(40) },
  title: { fontSize: getPt(28), fontWeight: 'bold', color: Colors.text.titleGray },
  des: { flexShrink: 1, fontSize: getPt(24), lineHeight: getPt(36), color: Colors.text.tipsGray }
})
