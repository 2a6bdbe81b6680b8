import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { CheckBox } from '../../../kit/controls/CheckBox'
import { AbstractDialog } from '../../../kit/modal/AbstractDialog'
import { CloseButton } from '../../../kit/modal/CloseButton'
import { DialogTitle } from '../../../kit/modal/DialogTitle'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { AreaPickerStore, areaLevel, type BankArea, type BankDistrictNode } from './AreaPickerStore'

interface AreaPickerDialogProps {
  title?: string
  /** The dialog stays open: its owner closes it. */
  onSelect: (area: BankArea) => void
  /** Asked once the areas are there: the user may have gone on to another screen meanwhile. */
  isWanted: () => boolean
}

/** Where a bank account is held: first the province, then the city. It opens as it was left. */
export class AreaPickerDialog extends AbstractDialog<AreaPickerDialogProps> {
  static override defaultProps = { ...AbstractDialog.defaultProps, showButton: false }

  private readonly store = new AreaPickerStore()

  private readonly showOnceLoaded = oneAtATime(async () => {
    if ((await this.store.getDivisionList()) && this.props.isWanted()) super.show()
  })

  override show() {
    this.showOnceLoaded()
  }

  private choose(entry: BankDistrictNode) {
    const area = this.store.selecteArea(entry)
    if (area) this.props.onSelect(area)
  }

  private readonly renderLevel = (level: number) => {
    const { selectedArr, tabIndex, reSelectArea } = this.store
    const isShown = level === tabIndex
    return (
      <TouchableOpacity
        key={level}
        role="tab"
        aria-selected={isShown}
        style={styles.level}
        onPress={() => reSelectArea(level)}
      >
        <Text numberOfLines={1} style={[styles.name, isShown && styles.heavy]}>
          {selectedArr[level]?.name ?? '请选择'}
        </Text>
        {isShown && <View style={styles.underline} />}
      </TouchableOpacity>
    )
  }

  private readonly renderEntry = (entry: BankDistrictNode) => {
    const isChosen = entry === this.store.selectedArr[this.store.tabIndex]
    return (
      <TouchableOpacity key={entry.id} activeOpacity={0.6} style={styles.entry} onPress={() => this.choose(entry)}>
        <Text style={[styles.name, isChosen && styles.chosen]}>{entry.name}</Text>
        {isChosen && <CheckBox checked accessibilityLabel={entry.name} />}
      </TouchableOpacity>
    )
  }

  override renderContent() {
    const { title } = this.props
    const { selectedArr, tabIndex, entries } = this.store
    const levels = selectedArr.length > 0 ? [areaLevel.PROVINCE, areaLevel.CITY] : [areaLevel.PROVINCE]
    return (
      <View style={styles.box}>
        {title ? (
          <DialogTitle title={title}>
            <CloseButton onPress={() => this.hide()} />
          </DialogTitle>
        ) : null}
        <View style={styles.levels}>{levels.map(this.renderLevel)}</View>
        {/* The key lets each level begin at its top. */}
        <ScrollView key={tabIndex}>{entries.map(this.renderEntry)}</ScrollView>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', height: getPt(800) },
  levels: {
    flexDirection: 'row',
    gap: getPt(48),
    marginTop: getPt(16),
    paddingHorizontal: getPt(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.divider.dividerGray
  },
  level: { flexShrink: 1, alignItems: 'center', justifyContent: 'center', height: getPt(88) },
  underline: {
    position: 'absolute',
    bottom: getPt(6),
    width: getPt(16),
    height: getPt(8),
    borderRadius: getPt(4),
    backgroundColor: Colors.brand
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: getPt(88),
    paddingHorizontal: getPt(32)
  },
  name: { fontSize: FontSizes.f28, color: Colors.text.titleGray },
  heavy: { fontWeight: '600' },
  chosen: { color: Colors.brand }
})
