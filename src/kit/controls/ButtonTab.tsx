/*
 * Draws a row of segments and keeps the chosen key in its own state. A press goes through
 * handleChangSelected, which stores the key and tells the owner; setSelected, open to the owner
 * through a ref, stores it silently. Once mounted, new data changes the segments drawn but not the
 * chosen key.
 */
import { Component } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, Text, type TextStyle, TouchableOpacity, View, type ViewStyle } from '../../toolkit'

type Key = number | string

interface ButtonTabItem {
  key: Key
  title: number | string
}

interface ButtonTabProps {
  data?: ButtonTabItem[]
  /** Read once, at the start. */
  defaultSelected?: Key
  onChangeTab?: (key: Key) => void
  buttonTabBgStyle?: StyleProp<ViewStyle>
  buttonTabTouchStyle?: StyleProp<TextStyle>
  buttonTabTouchSelectedStyle?: StyleProp<TextStyle>
}

/** A pill of segments, one of them chosen. */
export class ButtonTab extends Component<ButtonTabProps, { selectedKey?: Key }> {
  constructor(props: ButtonTabProps) {
    super(props)
    const { data = [], defaultSelected } = props
    // Keys are compared strictly. With keys 1 and 2, a default of 2 chooses 2, while 5 or '2'
    // falls back to 1. Empty data leaves undefined, and segments that arrive later stay unchosen
    // until a press or setSelected.
    this.state = { selectedKey: (data.find(({ key }) => key === defaultSelected) ?? data[0])?.key }
  }

  /** Chooses a segment without reporting it. */
  setSelected(selectedKey: Key) {
    this.setState({ selectedKey })
  }

  handleChangSelected({ key }: ButtonTabItem) {
    // A press on the chosen segment is no change, so the owner doesn't hear of it.
    if (key === this.state.selectedKey) return
    this.setSelected(key)
    // State set during a press may not be applied yet, so the new key is handed over as an
    // argument.
    this.props.onChangeTab?.(key)
  }

  override render() {
    return <View style={[styles.pill, this.props.buttonTabBgStyle]}>{this.props.data?.map(this.renderSegment)}</View>
  }

  /**
   * An arrow function, as map calls it without its object and a plain method would lose this.
   */
  private readonly renderSegment = (item: ButtonTabItem) => {
    const { buttonTabTouchStyle, buttonTabTouchSelectedStyle } = this.props
    const isSelected = item.key === this.state.selectedKey
    return (
      <TouchableOpacity
        key={item.key}
        role="tab"
        aria-selected={isSelected}
        style={styles.touchable}
        onPress={() => this.handleChangSelected(item)}
      >
        <Text
          numberOfLines={1}
          style={[
            styles.segment,
            buttonTabTouchStyle,
            isSelected && styles.selected,
            isSelected && buttonTabTouchSelectedStyle
          ]}
        >
          {item.title}
        </Text>
      </TouchableOpacity>
    )
  }
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    height: getPt(64),
    borderWidth: getPt(2),
    borderRadius: getPt(32),
    borderColor: Colors.brand,
    backgroundColor: Colors.white
  },
  touchable: { flex: 1 },
  segment: {
    height: getPt(60),
    borderRadius: getPt(30),
    fontSize: FontSizes.f24,
    lineHeight: getPt(60),
    textAlign: 'center',
    color: Colors.text.tipsGrayLight
  },
  selected: { color: Colors.white, backgroundColor: Colors.brand }
})
