/*
 * Shows a scrolling list of rows to check, one or many at a time, and hands the selection to a
 * button's callback. The selection lives in the state as a map from key to value. It is filled
 * from the default list, from the keys given to `show` or by presses, and becomes a list of items
 * again whenever it leaves the dialog. Closing empties it unless `remember` is set.
 */
import { memo } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import checked from '../../sources/icons/selected.svg'
import unchecked from '../../sources/icons/unselected.svg'
import { type ImageSource, ScrollView, StyleSheet, Text } from '../../toolkit'
import { RowBox } from '../controls/RowBox'
import { BaseImage } from '../images/BaseImage'
import { AbstractDialog, type AbstractDialogProps } from './AbstractDialog'
import { DialogTitle } from './DialogTitle'

type Key = number | string

export interface ChoiceItem {
  /** Unique in its list. */
  key: Key
  value: number | string
}

/** The checked rows in the order they were checked. */
type Selection = Map<Key, ChoiceItem['value']>

interface CheckBoxPickerDialogProps {
  title?: string
  data: ChoiceItem[]
  multiselect?: boolean
  icon?: ImageSource
  selectedIcon?: ImageSource
  defaultSelected?: ChoiceItem[]
  /** Keeps the selection after the dialog closes. */
  remember?: boolean
  onItemPress?: (index: number, item: ChoiceItem, selection: ChoiceItem[]) => void
}

interface CheckBoxPickerDialogState {
  selected: Selection
  /** The default that was taken over last. */
  defaultSelected?: ChoiceItem[]
}

/** A list of rows to check. Its owner closes it. */
export class CheckBoxPickerDialog extends AbstractDialog<
  CheckBoxPickerDialogProps,
  CheckBoxPickerDialogState,
  ChoiceItem[]
> {
  /**
   * A key that occurs twice keeps its first place and takes its last value; no list gives an empty
   * map.
   */
  static arrToMap = (list?: ChoiceItem[] | null): Selection => new Map(list?.map(({ key, value }) => [key, value]))
  static mapToArr = (selection: Selection): ChoiceItem[] => Array.from(selection, ([key, value]) => ({ key, value }))

  /**
   * React runs this before each draw, so a default is taken over only when its content differs
   * from the one taken last. Without that check the next draw would undo every press. Since
   * content is compared, an owner may pass a new but equal array each time.
   */
  static getDerivedStateFromProps(
    { defaultSelected, multiselect }: CheckBoxPickerDialogProps,
    state: CheckBoxPickerDialogState
  ) {
    if (!defaultSelected?.length || JSON.stringify(defaultSelected) === JSON.stringify(state.defaultSelected)) {
      return null
    }
    // Without `multiselect` only the last default counts: of [A, B] just B is checked.
    const selected = CheckBoxPickerDialog.arrToMap(multiselect ? defaultSelected : defaultSelected.slice(-1))
    return { selected, defaultSelected }
  }

  constructor(props: AbstractDialogProps<ChoiceItem[]> & CheckBoxPickerDialogProps) {
    super(props)
    this.state = { ...this.state, selected: new Map() }
  }

  /** Checks the rows with these keys, as far as there are any. */
  override show(keys?: Key | Key[]) {
    // Keys that match no row drop out: with rows 1, 2 and 3, `show([3, 9])` checks only 3. The
    // match is strict, so '3' does not find 3. When nothing is found, the selection stays as it
    // is.
    const found = [keys].flat().flatMap((key) => this.props.data.find((item) => item.key === key) ?? [])
    if (found.length > 0) this.setState({ selected: CheckBoxPickerDialog.arrToMap(found) })
    super.show()
  }

  override returnObjWhileBtnPress(_index: number, callback: (selection: ChoiceItem[]) => void) {
    callback(CheckBoxPickerDialog.mapToArr(this.state.selected))
  }

  override afterHide() {
    if (!this.props.remember) this.setState({ selected: new Map() })
  }

  override renderContent() {
    const { title, data } = this.props
    return (
      <>
        {title ? <DialogTitle title={title} /> : null}
        <ScrollView style={styles.list}>{data.map(this.renderRow)}</ScrollView>
      </>
    )
  }

  private readonly renderRow = (item: ChoiceItem) => {
    const { icon = unchecked, selectedIcon = checked, multiselect } = this.props
    const isChecked = this.state.selected.get(item.key) === item.value
    return (
      <ChoiceRow
        key={item.key || item.value}
        item={item}
        role={multiselect ? 'checkbox' : 'radio'}
        isChecked={isChecked}
        mark={isChecked ? selectedIcon : icon}
        onPress={this.pressRow}
      />
    )
  }

  /**
   * Made once, so the memoised rows get the same `onPress` at each draw. In single mode a press on
   * a checked row leaves it checked. `onItemPress` waits for the new state, so the selection it
   * gets already includes this press.
   */
  private readonly pressRow = (item: ChoiceItem) => {
    const { data, multiselect, onItemPress } = this.props
    this.setState(
      ({ selected }) => ({ selected: multiselect ? toggle(selected, item) : CheckBoxPickerDialog.arrToMap([item]) }),
      () => onItemPress?.(data.indexOf(item), item, CheckBoxPickerDialog.mapToArr(this.state.selected))
    )
  }
}

interface ChoiceRowProps {
  item: ChoiceItem
  role: 'checkbox' | 'radio'
  isChecked: boolean
  mark: ImageSource
  onPress: (item: ChoiceItem) => void
}

/** A press draws only the rows that change: the list may be long. */
const ChoiceRow = memo(function ChoiceRow({ item, role, isChecked, mark, onPress }: ChoiceRowProps) {
  return (
    <RowBox
      role={role}
      aria-checked={isChecked}
      touchable="box"
      height={getPt(120)}
      style={styles.row}
      leftStyle={styles.label}
      renderLeft={
        <Text numberOfLines={2} style={styles.text}>
          {item.value}
        </Text>
      }
      renderRight={<BaseImage source={mark} size={getPt(40)} />}
      onBoxViewPress={() => onPress(item)}
    />
  )
})

/** A row whose value has changed since it was checked looks unchecked, so a press checks it again. */
function toggle(selected: Selection, { key, value }: ChoiceItem): Selection {
  // A copy, because the old map is still the current state and React may run an updater twice.
  const next = new Map(selected)
  // Deleting first puts a renewed row at the end, as `set` on a present key would keep its place:
  // with 1→a and 2→b, pressing key 1 with value c gives 2→b, 1→c.
  next.delete(key)
  return selected.get(key) === value ? next : next.set(key, value)
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', height: getPt(520), flexGrow: 0, marginTop: getPt(24) },
  row: {
    marginHorizontal: getPt(40),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.divider.dividerGray
  },
  label: { flex: 1, marginRight: getPt(32) },
  text: { fontSize: FontSizes.f30, color: Colors.text.titleGray }
})
