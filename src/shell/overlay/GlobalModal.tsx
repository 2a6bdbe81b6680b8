import { Component, type ReactNode } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { ThemeColors } from '../../foundation/theme/ThemeColors'
import { Animated, Easing, ModalWindow, StyleSheet, TouchableWithoutFeedback } from '../../toolkit'
import { ErrorBoundary } from '../../toolkit/ErrorBoundary'
import { keyboard } from '../../toolkit/keyboard'
import { installWithView } from '../frontView'
import { BottomAlertBox } from './BottomAlertBox'
import { CenterAlertBox } from './CenterAlertBox'
import type { ConfirmBoxProps } from './ConfirmBox'

interface GlobalModalState {
  content: ReactNode
  options?: ModalOptions
}

const SLIDE_DISTANCE = getPt(200)

/** The one place for content over the screens of a shop view. A second content takes the place of the first. */
export class GlobalModal extends Component<{ identifier?: string }, GlobalModalState> {
  override state: GlobalModalState = { content: null }
  private readonly opacity = new Animated.Value(0)
  private readonly release: () => void

  constructor(props: { identifier?: string }) {
    super(props)
    // Not later: the first page may ask for a modal as soon as it is mounted.
    this.release = installWithView(props.identifier, () =>
      Object.assign(globalThis, {
        showModal: this.show,
        hideModal: this.hide,
        myAlert: alertWith(CenterAlertBox, 'center'),
        alert2: alertWith(BottomAlertBox, 'bottom', keyboard.dismiss)
      })
    )
  }

  override componentWillUnmount() {
    this.release()
  }

  private readonly show = (content: ReactNode, options?: ModalOptions) => {
    if (options?.position === 'top') throw '暂时没做top的情况'
    this.setState({ content, options })
    Animated.timing(this.opacity, { toValue: 1, duration: 200, easing: Easing.out(Easing.ease) }).start()
  }

  private readonly hide = () => {
    this.setState({ content: null })
    this.opacity.setValue(0)
  }

  override render() {
    const { content, options } = this.state
    const shift = this.opacity.interpolate({ inputRange: [0, 1], outputRange: [SLIDE_DISTANCE, 0] })
    const place = options && (options.position === 'center' ? styles.center : styles.bottom)
    return (
      <ModalWindow transparent visible={Boolean(content)}>
        <Animated.View style={[styles.layer, { opacity: this.opacity }]}>
          <TouchableWithoutFeedback
            style={styles.backdrop}
            disabled={options?.backgroundHide === false}
            onPress={this.hide}
          />
          <Animated.View
            pointerEvents="box-none"
            style={[styles.content, place, { transform: [{ translateY: shift }] }]}
          >
            <ErrorBoundary onError={this.hide}>{content}</ErrorBoundary>
          </Animated.View>
        </Animated.View>
      </ModalWindow>
    )
  }
}

const alertWith =
  (Box: (props: ConfirmBoxProps) => ReactNode, position: 'center' | 'bottom', prepare?: () => void): AlertBox =>
  (detail, title, btnDesc, callback, btnCancelDesc, cancelCallback, options = { position, backgroundHide: false }) => {
    prepare?.()
    showModal(<Box {...{ detail, title, btnDesc, callback, btnCancelDesc, cancelCallback }} />, options)
  }

const styles = StyleSheet.create({
  layer: { flex: 1, backgroundColor: ThemeColors.transparentModal },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  content: { flex: 1, justifyContent: 'flex-end' },
  center: { alignItems: 'center', justifyContent: 'center' },
  bottom: { alignItems: 'center' }
})
