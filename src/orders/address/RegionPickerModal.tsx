/*
 * Lets the shopper pick a region level by level in a dialog. Opening it loads the division tree
 * through addressStore, and the callback sets the starting choice and the open level. From then on
 * selectedArr and tabIndex drive everything: each choice cuts off the deeper levels and opens the
 * next one, and the last level reports the whole path to onSelect.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { LevelPicker } from '../../kit/controls/LevelPicker'
import { AbstractDialog, type AbstractDialogProps } from '../../kit/modal/AbstractDialog'
import { CloseButton } from '../../kit/modal/CloseButton'
import warning from '../../sources/icons/warning.svg'
import { Image, StyleSheet, Text, View } from '../../toolkit'
import { addressStore } from './addressStore'
import { COUNTRY_CODE, type DivisionItem } from './addressTypes'

interface RegionPickerProps {
  /**
   * Also brings the close button; without a title the sheet has neither.
   */
  title?: string
  /** Gets province, city and district. The picker stays open until its owner hides it. */
  onSelect?: (chosen: DivisionItem[]) => void
  /** How many levels are chosen. */
  maxCol?: number
  /** Says that the region has changed, and starts with nothing chosen. */
  updateTips?: boolean
  /**
   * Shown only together with updateTips. A general sentence stands in when it is left out.
   */
  updateText?: string
  /** The district that is chosen at the first opening. */
  divisionCode?: string
}

interface RegionPickerState {
  /** The choice of each level so far, the province first. */
  selectedArr: DivisionItem[]
  /** The open level. */
  tabIndex: number
}

const LEVELS = 3

/**
 * The value carries the whole item, because selecteArea stores items and needs their divisionCode
 * to find the next level.
 */
const optionOf = (item: DivisionItem) => ({ key: item.itemId, name: item.divisionName, value: item })

/** Chooses a province, a city and a district. A later opening shows the last choice. */
export class RegionPickerModal extends AbstractDialog<RegionPickerProps, RegionPickerState> {
  /**
   * A static defaultProps hides the one of the parent class, so the parent's defaults have to be
   * spread in.
   */
  static override defaultProps = { ...AbstractDialog.defaultProps, showButton: false }

  private hasReqAllDivisionList = false

  constructor(props: AbstractDialogProps & RegionPickerProps) {
    super(props)
    // The dialog's own state is spread first. Without that, the fields set by the parent
    // constructor would be lost.
    this.state = { ...this.state, selectedArr: [], tabIndex: 0 }
  }

  private get maxCol() {
    return this.props.maxCol ?? LEVELS
  }

  override show() {
    // The flag is set when the tree arrives, not when it is asked for, so an opening before that
    // asks again.
    if (!this.hasReqAllDivisionList) this.getAreaData()
    super.show()
  }

  private getAreaData() {
    addressStore.fetchAllDivisionList(() => {
      // Closed and opened again while the tree was loading, the picker hears of it twice.
      if (this.hasReqAllDivisionList) return
      this.hasReqAllDivisionList = true
      const { updateTips, divisionCode } = this.props
      const known = !updateTips && divisionCode ? addressStore.findBelongArea(divisionCode) : null
      const selectedArr = known?.slice(0, this.maxCol) ?? []
      // Opens the deepest known level: three known items give index 2, and none gives 0 instead of
      // -1.
      this.setState({ selectedArr, tabIndex: Math.max(0, selectedArr.length - 1) })
    })
  }

  private readonly openLevel = (tabIndex: number) => this.setState({ tabIndex })

  private readonly selecteArea = (item: DivisionItem) => {
    const { tabIndex } = this.state
    // Choosing a new city at index 1 keeps the province, drops the old city and district, and
    // gives two items, so index 2 opens. A district then makes three, the level stays open and
    // onSelect is called. It gets the local array, since the state may not be updated yet.
    const selectedArr = [...this.state.selectedArr.slice(0, tabIndex), item]
    const isComplete = selectedArr.length === this.maxCol
    this.setState({ selectedArr, tabIndex: isComplete ? tabIndex : tabIndex + 1 })
    if (isComplete) this.props.onSelect?.(selectedArr)
  }

  override renderContent() {
    const { title, updateTips, updateText = '地区信息发生变更,请重新选择' } = this.props
    const { selectedArr, tabIndex } = this.state
    // The entries of a level are the children of the choice before it. At index 0 there is no such
    // choice, so the country's code gives the provinces. While the store is loading, the entries
    // are undefined, which keeps that case apart from an empty list.
    const parentCode = selectedArr[tabIndex - 1]?.divisionCode ?? COUNTRY_CODE
    return (
      <View style={styles.sheet}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        {title ? <CloseButton style={styles.close} onPress={() => this.hide()} /> : null}
        {updateTips && (
          <View style={styles.tip}>
            <Image source={warning} style={styles.tipIcon} />
            <Text style={styles.tipText}>{updateText}</Text>
          </View>
        )}
        <LevelPicker
          chosen={selectedArr.map(optionOf)}
          levelCount={this.maxCol}
          level={tabIndex}
          onLevelPress={this.openLevel}
          entries={
            addressStore.isLoading ? undefined : (addressStore.getSelectAreaData(parentCode) ?? []).map(optionOf)
          }
          onChoose={this.selecteArea}
        />
      </View>
    )
  }
}

/**
 * The fixed height keeps the sheet from jumping when levels have different numbers of entries.
 */
const styles = StyleSheet.create({
  sheet: { alignSelf: 'stretch', height: getPt(800) },
  title: {
    marginTop: getPt(44),
    fontSize: FontSizes.f32,
    fontWeight: '500',
    textAlign: 'center',
    color: Colors.text.titleGray
  },
  close: { top: getPt(42) },
  tip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: getPt(8), marginTop: getPt(20) },
  tipIcon: { width: getPt(32), height: getPt(32), tintColor: Colors.priceRed },
  tipText: { fontSize: FontSizes.f24, color: Colors.priceRed }
})
