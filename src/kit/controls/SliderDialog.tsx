import { AbstractDialog, type AbstractDialogProps } from '../modal/AbstractDialog'
import { DialogTitle } from '../modal/DialogTitle'
import { SVSlider } from './SVSlider'
import { ValueSlider, type ValueSliderProps } from './ValueSlider'

interface SliderDialogProps extends Omit<ValueSliderProps, 'value' | 'children'> {
  title?: string
  /** Where the dialog opens, if the range has it. */
  defaultValue?: number | string
}

/** Lets the user set a number, hands it over with any button and closes. */
export class SliderDialog extends AbstractDialog<SliderDialogProps, { value: number }, number> {
  static override defaultProps = { ...AbstractDialog.defaultProps, ...SVSlider.defaultProps }

  constructor(props: AbstractDialogProps<number> & SliderDialogProps) {
    super(props)
    const { minValue = 0, maxValue = 1, defaultValue = 0 } = props
    const value = Number(defaultValue)
    this.state = { ...this.state, value: value >= minValue && value <= maxValue ? value : minValue }
  }

  showWithValue(value: number) {
    this.setState({ value }, () => this.show())
  }

  readonly onValueChange = (value: number) => this.setState({ value })
  readonly onSlidingComplete = this.onValueChange

  override returnObjWhileBtnPress(_index: number, callback: (value: number) => void) {
    callback(this.state.value)
    this.hide()
  }

  override renderContent() {
    const { title, ...rest } = this.props
    return (
      <ValueSlider
        {...rest}
        value={this.state.value}
        onValueChange={this.onValueChange}
        onSlidingComplete={this.onSlidingComplete}
      >
        {title ? <DialogTitle title={title} titleStyle={{ marginTop: 0 }} /> : null}
      </ValueSlider>
    )
  }
}
