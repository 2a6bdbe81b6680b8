/*
 * Puts a wheel of entries in a dialog and keeps the chosen place as an index in the state. Keys
 * from the owner become indexes on the way in, and indexes become entries again on the way out. A
 * wheel that comes to rest updates the state and then tells the owner; a button reads the wheel
 * directly, hands over the entry and closes.
 */
import { createRef } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet } from '../../toolkit'
import { type WheelEntry, WheelView, type WheelViewProps, type WheelViewRef } from '../../toolkit/WheelView'
import { AbstractDialog, type AbstractDialogProps } from './AbstractDialog'
import { DialogTitle } from './DialogTitle'

interface WheelPickDialogProps extends Omit<WheelViewProps, 'data' | 'activeIndex' | 'ref'> {
  title?: string
  data?: WheelEntry[]
  /** The key of the entry to stand on at first. */
  defaultSelected?: WheelEntry['key']
  onValueChange?: (item: WheelEntry) => void
}

interface WheelPickDialogState {
  activeIndex: number
}

/** Lets the user choose one of several entries, hands it over with any button and closes. */
export class WheelPickDialog extends AbstractDialog<
  WheelPickDialogProps,
  WheelPickDialogState,
  WheelEntry | undefined
> {
  private readonly wheel = createRef<WheelViewRef>()

  constructor(props: AbstractDialogProps<WheelEntry | undefined> & WheelPickDialogProps) {
    super(props)
    // The base state is spread first so that its own fields survive. `indexOf` reads `this.props`,
    // so it can only run after `super(props)`.
    this.state = { ...this.state, activeIndex: this.indexOf(props.defaultSelected) }
  }

  showWithValue(key: WheelEntry['key']) {
    // Opens only after the new index is in the state, so the wheel doesn't first appear on the old
    // entry.
    this.setState({ activeIndex: this.indexOf(key) }, () => this.show())
  }

  override returnObjWhileBtnPress(_index: number, callback: (item: WheelEntry | undefined) => void) {
    // The wheel may still turn: what counts is what the user sees.
    const activeIndex = this.wheel.current?.getActive() ?? this.state.activeIndex
    this.setState({ activeIndex })
    // With an empty list there is no entry at the index, and the callback gets undefined.
    callback(this.data[activeIndex])
    this.hide()
  }

  override renderContent() {
    const { title, style, ...rest } = this.props
    return (
      <>
        {title ? <DialogTitle title={title} /> : null}
        <WheelView
          {...rest}
          ref={this.wheel}
          data={this.data}
          activeIndex={this.state.activeIndex}
          style={[styles.wheel, style]}
          onActiveChange={this.settle}
        />
      </>
    )
  }

  private get data() {
    return this.props.data ?? []
  }

  private indexOf(key?: WheelEntry['key']) {
    // An unknown or absent key gives -1, which becomes 0, the first entry. Of several entries with
    // the same key the first wins.
    return Math.max(
      0,
      this.data.findIndex((entry) => entry.key === key)
    )
  }

  private readonly settle = (activeIndex: number) =>
    this.setState({ activeIndex }, () => {
      const entry = this.data[activeIndex]
      if (entry) this.props.onValueChange?.(entry)
    })
}

const styles = StyleSheet.create({ wheel: { alignSelf: 'stretch', margin: getPt(40) } })
