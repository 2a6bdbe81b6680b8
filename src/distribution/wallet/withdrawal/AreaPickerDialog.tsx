/*
 * Lets the user pick a province and then a city. The store keeps the tree, the choice and the
 * level on show; the dialog opens once the tree is there, passes each pick to the store and tells
 * its owner only of a completed area.
 */
import { oneAtATime } from '../../../foundation/stores/oneAtATime'
import { getPt } from '../../../foundation/theme/Theme'
import { LevelPicker } from '../../../kit/controls/LevelPicker'
import { AbstractDialog } from '../../../kit/modal/AbstractDialog'
import { CloseButton } from '../../../kit/modal/CloseButton'
import { DialogTitle } from '../../../kit/modal/DialogTitle'
import { StyleSheet, View } from '../../../toolkit'
import { AreaPickerStore, type BankArea, type BankDistrictNode } from './AreaPickerStore'

interface AreaPickerDialogProps {
  title?: string
  /** The dialog stays open: its owner closes it. */
  onSelect: (area: BankArea) => void
}

/**
 * The node itself travels as `value`, so `choose` hands the store the very object it holds, which
 * its `===` comparison relies on.
 */
const optionOf = (entry: BankDistrictNode) => ({ key: entry.id, name: entry.name, value: entry })

/** Where a bank account is held: first the province, then the city. It opens as it was left. */
export class AreaPickerDialog extends AbstractDialog<AreaPickerDialogProps> {
  static override defaultProps = { ...AbstractDialog.defaultProps, showButton: false }

  private readonly store = new AreaPickerStore()

  /**
   * The dialog doesn't open without provinces: after a failed or empty answer it stays closed, and
   * the next `show` asks again. Once the tree has come, no further request is made.
   */
  private readonly showOnceLoaded = oneAtATime(async () => {
    if (await this.store.getDivisionList()) super.show()
  })

  override show() {
    this.showOnceLoaded()
  }

  private readonly choose = (entry: BankDistrictNode) => {
    // Undefined after a province, as the city is still to come, and after a pick that was already
    // chosen. Another province drops the old city, so the owner hears nothing until a new one is
    // picked.
    const area = this.store.selecteArea(entry)
    if (area) this.props.onSelect(area)
  }

  override renderContent() {
    const { title } = this.props
    const { selectedArr, tabIndex, entries, reSelectArea } = this.store
    return (
      <View style={styles.box}>
        {title ? (
          <DialogTitle title={title}>
            <CloseButton onPress={() => this.hide()} />
          </DialogTitle>
        ) : null}
        <LevelPicker
          chosen={selectedArr.map(optionOf)}
          levelCount={2}
          level={tabIndex}
          onLevelPress={reSelectArea}
          entries={entries.map(optionOf)}
          onChoose={this.choose}
        />
      </View>
    )
  }
}

/**
 * The fixed height keeps the box from changing size between a long level and a short one.
 */
const styles = StyleSheet.create({ box: { alignSelf: 'stretch', height: getPt(800) } })
