import { getPt } from '../../foundation/theme/Theme'
import { type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'
import { AbstractDialog, type AbstractDialogProps } from '../modal/AbstractDialog'
import { ButtonTab } from './ButtonTab'
import { SVSlider, type SVSliderProps } from './SVSlider'
import { ValueSlider, type ValueSliderProps } from './ValueSlider'

interface SliderTab extends Omit<ValueSliderProps, 'children'> {
  title: string
  minValue: number
  maxValue: number
  /** The tab that is current at first. */
  isSelected?: boolean
}

type KeyedSliderTab = SliderTab & { key: number }

interface SliderMultiDialogProps extends SVSliderProps {
  data?: SliderTab[]
  numColor?: string
  tabContainerStyle?: StyleProp<ViewStyle>
}

interface SliderMultiDialogState {
  /** The tabs with their present values. */
  tabData: KeyedSliderTab[]
  tabKey: number
}

const modes: SliderTab[] = [
  { title: '制冷模式', minValue: 0, maxValue: 40, value: 16, isSelected: true },
  { title: '除湿模式', minValue: 20, maxValue: 40, value: 24, unit: '℃', unitType: 'down' },
  { title: '烘干模式', minValue: 30, maxValue: 40, value: 30 }
]

/** Lets the user set a number for each of several tabs, hands all tabs over with any button and closes. */
export class SliderMultiDialog extends AbstractDialog<
  SliderMultiDialogProps,
  SliderMultiDialogState,
  KeyedSliderTab[]
> {
  static override defaultProps = { ...AbstractDialog.defaultProps, ...SVSlider.defaultProps, data: modes }

  constructor(props: AbstractDialogProps<KeyedSliderTab[]> & SliderMultiDialogProps) {
    super(props)
    const tabData = (props.data ?? []).map((tab, key) => ({ ...tab, key }))
    this.state = {
      ...this.state,
      tabData,
      tabKey: Math.max(
        0,
        tabData.findIndex((tab) => tab.isSelected)
      )
    }
  }

  /** One value for every tab, or one for each in turn. */
  showWithValue(values?: number | number[]) {
    const given = (key: number) => (Array.isArray(values) ? values[key] : values)
    this.setState(
      ({ tabData }) => ({ tabData: tabData.map((tab) => ({ ...tab, value: given(tab.key) ?? tab.value })) }),
      () => this.show()
    )
  }

  readonly onValueChange = (value: number) =>
    this.setState(({ tabData, tabKey }) => ({
      tabData: tabData.map((tab) => (tab.key === tabKey ? { ...tab, value } : tab))
    }))

  readonly onSlidingComplete = this.onValueChange

  readonly onChangeTab = (tabKey: number | string) => this.setState({ tabKey: Number(tabKey) })

  override returnObjWhileBtnPress(_index: number, callback: (tabs: KeyedSliderTab[]) => void) {
    callback(this.state.tabData)
    this.hide()
  }

  override renderContent() {
    const { tabData, tabKey } = this.state
    const { data, tabContainerStyle, ...rest } = this.props
    const { key, isSelected, ...tab } = tabData[tabKey] ?? { value: 0 }
    return (
      <ValueSlider
        {...rest}
        unit=""
        {...tab}
        onValueChange={this.onValueChange}
        onSlidingComplete={this.onSlidingComplete}
      >
        <View style={[styles.tabs, tabContainerStyle]}>
          <ButtonTab data={tabData} defaultSelected={tabKey} onChangeTab={this.onChangeTab} />
        </View>
      </ValueSlider>
    )
  }
}

const styles = StyleSheet.create({ tabs: { alignSelf: 'center', width: getPt(400) } })
