/*
 * Draws one of three things: a box of rolling hints, a cover that looks like a field, or the field
 * itself with a cancel button. The hint box goes first and ignores the state; otherwise the cover
 * stays until its owner agrees to open the field. Typed text passes through the state and back
 * into the field as its value, so the keyword here is the one source of what the field shows and
 * submits. The field is reached through a callback reference, which also times the first focus.
 */
import { Component } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt, Theme } from '../../foundation/theme/Theme'
import searchIcon from '../../sources/icons/search.svg'
import { type StyleProp, StyleSheet, Text, type TextStyle, TouchableOpacity, View, type ViewStyle } from '../../toolkit'
import type { TextInputRef } from '../../toolkit/TextInput'
import { BaseImage } from '../images/BaseImage'
import { SearchField } from './SearchField'
import { SearchHintBox, type SearchHintBoxProps } from './SearchHintBox'

/**
 * The inherited onSearch gets the keyword when the field is submitted, but the hint in view when
 * the hint box is pressed.
 */
export interface SearchBarProps extends SearchHintBoxProps {
  autoFocus?: boolean
  placeholder?: string
  defaultValue?: string
  /** Starts as a box that only looks like a field. */
  showCover?: boolean
  /** The cover gives way to the field when this answers true. */
  onCoverPress?: () => unknown
  onChangeText?: (text: string) => void
  onCancelPress?: () => void
  onClearPress?: () => void
  showClearBtn?: boolean
  /** Shows hints that roll by, and a button, in place of the field. */
  showConfirmBtn?: boolean
  containerStyle?: StyleProp<ViewStyle>
  textInputStyle?: StyleProp<TextStyle>
}

/** When the field may take the focus, once it is drawn. */
const FOCUS_AFTER = 300

interface SearchBarState {
  /** The field has taken the cover's place. */
  showTextInput: boolean
  keyword: string
  /**
   * Changed only together with the keyword in _setKeyword, so a default text doesn't bring up the
   * icon on Android.
   */
  androidShowClear: boolean
  /**
   * The default seen last, kept to notice when the owner passes another one.
   */
  defaultValue?: string
}

/** The shop's search box. It searches nothing itself: it keeps the keyword and tells its owner what was pressed. */
export class SearchBar extends Component<SearchBarProps, SearchBarState> {
  override state: SearchBarState = { showTextInput: false, keyword: '', androidShowClear: false }

  private field: TextInputRef | null = null
  private focusTimer?: ReturnType<typeof setTimeout>
  private isFocusDecided = false

  /**
   * Runs before every render, those after typing too, so it may replace the keyword only when the
   * default itself changed. With the default "tea", a typed "teapot" stays; if the default then
   * becomes "milk", the keyword becomes "milk". The stored default starts undefined, so the first
   * render always takes the default over, or '' without one.
   */
  static getDerivedStateFromProps({ defaultValue = '' }: SearchBarProps, state: SearchBarState) {
    return defaultValue === state.defaultValue ? null : { defaultValue, keyword: defaultValue }
  }

  _setKeyword = (keyword: string) =>
    this.setState({ keyword, androidShowClear: Theme.devices.isAndroid && keyword !== '' })

  _clearInput = () => {
    // Without a field, as under the cover or in the hint box, there is nothing to clear and the
    // owner isn't told.
    if (!this.field) return
    this._setKeyword('')
    this.props.onClearPress?.()
  }

  /** Only the first field of a bar takes the focus by itself. */
  private readonly holdField = (field: TextInputRef | null) => {
    this.field = field
    // React passes null when the field goes away, which cancels a pending focus. This callback
    // keeps its identity between renders; a new one each time would be called again and restart
    // the wait.
    clearTimeout(this.focusTimer)
    if (!field || this.isFocusDecided) return
    this.focusTimer = setTimeout(() => {
      // Decided even if no focus is given, so a field opened later from the cover doesn't take it.
      // A field that goes within the wait leaves the decision open.
      this.isFocusDecided = true
      if (this.props.autoFocus || this.state.showTextInput) field.focus()
    }, FOCUS_AFTER)
  }

  private readonly changeText = (text: string) => {
    this._setKeyword(text)
    this.props.onChangeText?.(text)
  }

  /** Elsewhere than on Android the field itself offers to clear its text, which then counts as typed. */
  private readonly clear = () => {
    // Android reports through onClearPress, the others through onChangeText with ''. Neither path
    // calls both.
    if (Theme.devices.isAndroid) this._clearInput()
    else this.changeText('')
    this.field?.focus()
  }

  private readonly pressCover = () => {
    // Only the value true itself opens the field; undefined or a promise leaves the cover in
    // place.
    if (this.props.onCoverPress?.() === true) this.setState({ showTextInput: true })
  }

  private readonly cancel = () => {
    // Brings the cover back if there is one. The keyword stays in the state.
    this.setState({ showTextInput: false })
    this.props.onCancelPress?.()
  }

  override render() {
    const { showConfirmBtn, showCover, style } = this.props
    if (showConfirmBtn) return <SearchHintBox {...this.props} />
    // The width may sit anywhere in a nested style, so it is flattened first. A given width makes
    // the content fill the bar instead of using its fixed size.
    const isWide = StyleSheet.flatten(style)?.width !== undefined
    const isCovered = showCover && !this.state.showTextInput
    return <View style={[styles.bar, style]}>{isCovered ? this.renderCover(isWide) : this.renderInput(isWide)}</View>
  }

  private renderCover(isWide: boolean) {
    return (
      <View style={styles.line}>
        <TouchableOpacity style={[styles.cover, isWide && styles.wide]} onPress={this.pressCover}>
          <BaseImage source={searchIcon} style={styles.icon} />
          <Text style={styles.coverText}>搜索商品</Text>
        </TouchableOpacity>
      </View>
    )
  }

  private renderInput(isWide: boolean) {
    const { showClearBtn = true, placeholder, containerStyle, textInputStyle, onSearch } = this.props
    const { keyword, androidShowClear } = this.state
    return (
      <View style={[styles.line, containerStyle]}>
        <SearchField
          ref={this.holdField}
          {...{ placeholder, isWide, textInputStyle }}
          value={keyword}
          showClear={showClearBtn && (Theme.devices.isAndroid ? androidShowClear : keyword !== '')}
          onChangeText={this.changeText}
          onSubmit={() => onSearch?.(keyword)}
          onClear={this.clear}
        />
        <TouchableOpacity hitSlop={getPt(20)} onPress={this.cancel}>
          <Text style={styles.cancel}>取消</Text>
        </TouchableOpacity>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  bar: { backgroundColor: Colors.white },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: getPt(88) },
  cover: {
    flexDirection: 'row',
    alignItems: 'center',
    width: getPt(686),
    height: getPt(64),
    paddingLeft: getPt(20),
    borderRadius: getPt(10),
    backgroundColor: Colors.color_F6F6F5
  },
  wide: { width: '100%' },
  icon: { width: getPt(28), height: getPt(28), tintColor: Colors.text.tipsGrayLight },
  coverText: { marginLeft: getPt(12), fontSize: FontSizes.f26, color: Colors.text.tipsGrayLight },
  cancel: { marginLeft: getPt(32), fontSize: FontSizes.f28, color: Colors.contentGray }
})
