import { Observer } from 'mobx-react'
import { Component, type ComponentType, type ReactNode } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import {
  Animated,
  type AnimatedValue,
  Easing,
  type LayoutChangeEvent,
  ModalWindow,
  type ModalWindowProps,
  StyleSheet,
  TouchableWithoutFeedback
} from '../../toolkit'
import { device } from '../../toolkit/device'
import { ErrorBoundary } from '../../toolkit/ErrorBoundary'

export type ContentPosition = 'top' | 'center' | 'bottom'

export interface BaseModalProps {
  canBackgroundDismiss?: boolean
  backgroundOpacity?: number
  hasAnimated?: boolean
  contentPosition?: ContentPosition
  ModalComponent?: ComponentType<ModalWindowProps>
  onShow?: (shown: { payload: unknown }) => void
  onDismiss?: (closed: { isBackgroundPress: boolean; payload: unknown }) => void
  /** Takes the place of closing when the back key is pressed. */
  onAndroidRequestClose?: () => void
}

export interface BaseModalState {
  showModal: boolean
  /** Height of the whole window. */
  modalHeight: number
  /** How far the content has slid in, from 0 to 1. */
  opacity: AnimatedValue
}

const SLIDE_DISTANCE = getPt(200)

/**
 * The base of every modal surface. Its owner holds a reference and calls `show` and `hide`; a subclass draws the
 * content, and adds its own state in its constructor: `this.state = { ...this.state, value: '' }`.
 */
export class BaseModal<Props = object, State = object> extends Component<
  BaseModalProps & Props,
  BaseModalState & State
> {
  static contentPosition = { TOP: 'top', CENTER: 'center', BOTTOM: 'bottom' } as const

  static defaultProps: BaseModalProps = {
    canBackgroundDismiss: true,
    backgroundOpacity: 0.6,
    hasAnimated: true,
    contentPosition: 'bottom',
    ModalComponent: ModalWindow
  }

  /** What `showModal` will be once it is drawn, so that `show` and `hide` in one step don't miss each other. */
  private isOpen = false

  constructor(props: BaseModalProps & Props) {
    super(props)
    this.state = { showModal: false, modalHeight: 0, opacity: new Animated.Value(0) } as BaseModalState & State
  }

  /** A subclass whose `show` takes arguments puts them into its state and then calls this one. */
  show(..._args: never[]) {
    this.isOpen = true
    this.setState({ showModal: true } as BaseModalState & State, () =>
      Animated.timing(this.state.opacity, { toValue: 1, duration: 200, easing: Easing.out(Easing.ease) }).start()
    )
  }

  hide(isBackgroundPress = false) {
    if (!this.isOpen) return
    this.isOpen = false
    this.setState({ showModal: false } as BaseModalState & State, () => {
      this.state.opacity.setValue(0)
      this.afterHide()
      this._triggerShowCallback(false, isBackgroundPress)
    })
  }

  _triggerShowCallback(isShow: boolean, isBackgroundPress = false) {
    const payload = this.returnObjWhileShow(isShow)
    if (isShow) this.props.onShow?.({ payload })
    else this.props.onDismiss?.({ isBackgroundPress, payload })
  }

  _onAndroidRequestClose() {
    if (device.os !== 'android') return
    if (this.props.onAndroidRequestClose) this.props.onAndroidRequestClose()
    else this.hide(true)
  }

  /** The window is on the screen. */
  afterShow() {}

  afterHide() {}

  /** What `onShow` (called with true) and `onDismiss` (called with false) hand over. */
  returnObjWhileShow(_isShow: boolean): unknown {
    return null
  }

  renderModalContent(): ReactNode {
    return null
  }

  private readonly followHeight = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout
    if (height !== this.state.modalHeight) this.setState({ modalHeight: height } as BaseModalState & State)
  }

  private readonly handleShown = () => {
    this.afterShow()
    this._triggerShowCallback(true)
  }

  override render() {
    const { canBackgroundDismiss, backgroundOpacity, hasAnimated, contentPosition } = this.props
    const Window = this.props.ModalComponent ?? ModalWindow
    const shift = this.state.opacity.interpolate({ inputRange: [0, 1], outputRange: [SLIDE_DISTANCE, 0] })
    return (
      <Window
        transparent
        visible={this.state.showModal}
        onShow={this.handleShown}
        onRequestClose={() => this._onAndroidRequestClose()}
      >
        <TouchableWithoutFeedback
          style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0, 0, 0, ${backgroundOpacity})` }]}
          tabIndex={-1}
          disabled={!canBackgroundDismiss}
          onPress={() => this.hide(true)}
          onLayout={this.followHeight}
        />
        <Animated.View
          pointerEvents="box-none"
          style={[
            StyleSheet.absoluteFill,
            { justifyContent: places[contentPosition ?? 'bottom'] ?? 'flex-end' },
            hasAnimated && { transform: [{ translateY: shift }] }
          ]}
        >
          <ErrorBoundary onError={() => this.hide()}>
            {/* A boundary catches only what a component below it throws. */}
            <Observer>{() => <>{this.renderModalContent()}</>}</Observer>
          </ErrorBoundary>
        </Animated.View>
      </Window>
    )
  }
}

const places = { top: 'flex-start', center: 'center', bottom: 'flex-end' } as const
