import type { ReactNode } from 'react'
import { Theme } from '../../foundation/theme/Theme'
import { sameByJson } from '../../foundation/util/values'
import { type StyleProp, StyleSheet, View, type ViewStyle } from '../../toolkit'
import { BaseModal } from './BaseModal'
import { BottomPanel } from './BottomPanel'
import { PanelHead } from './PanelHead'

interface TitledBottomModalProps {
  title?: string
  showCloseIcon?: boolean
  renderContent?: () => ReactNode
  /** Style of the body. */
  style?: StyleProp<ViewStyle>
  /** Style of the whole sheet. */
  containerStyle?: StyleProp<ViewStyle>
  /** Called without arguments before the sheet opens, and again once it is on the screen. */
  onShow?: (shown?: { payload: unknown }) => void
  onHide?: () => void
}

/** A sheet with a title and a close button over a body of its owner's. */
export class TitledBottomModal extends BaseModal<TitledBottomModalProps> {
  /** Owners hand over new functions all the time: a new `renderContent` alone draws nothing, `forceUpdate` does. */
  override shouldComponentUpdate(props: object, state: object) {
    return !sameByJson([props, state], [this.props, this.state])
  }

  override show() {
    this.props.onShow?.()
    super.show()
  }

  override hide(isBackgroundPress = false) {
    this.props.onHide?.()
    super.hide(isBackgroundPress)
  }

  override renderModalContent() {
    const { title, showCloseIcon = true, renderContent, style, containerStyle } = this.props
    return (
      <BottomPanel style={containerStyle}>
        <PanelHead title={title} onClose={showCloseIcon ? () => this.hide() : undefined} />
        <View style={[styles.body, style]}>{renderContent?.()}</View>
      </BottomPanel>
    )
  }
}

const styles = StyleSheet.create({
  body: { width: Theme.devices.width }
})
