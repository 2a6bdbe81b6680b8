/*
 * Shows a message with an optional icon, title and link, stacked from top to bottom. It keeps no
 * state of its own: each draw follows the props, and opening, closing and buttons are left to the
 * base class. How the message looks depends on whether there is a title above it.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import {
  type ImageSource,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View
} from '../../toolkit'
import { BaseImage } from '../images/BaseImage'
import { AbstractDialog } from './AbstractDialog'
import { DialogLink } from './DialogLink'
import { DialogTitle } from './DialogTitle'

type MessagePosition = 'START' | 'CENTER' | 'END'

export interface MessageDialogProps {
  title?: string
  titleStyle?: StyleProp<TextStyle>
  message?: string
  icon?: ImageSource
  /**
   * Side of a square, 72 by default; `iconStyle` is applied later and can override it.
   */
  iconSize?: number
  iconStyle?: StyleProp<ImageStyle>
  /** A line under the message that can be pressed. */
  link?: string
  onLinkPress?: () => void
  horizontalPosition?: MessagePosition
  verticalPosition?: MessagePosition
}

export const position = { START: 'START', CENTER: 'CENTER', END: 'END' } as const

/**
 * A position that isn't listed finds nothing in these two tables, and the message then falls back
 * on centred text at the top of its box.
 */
const alignments = { START: 'left', CENTER: 'center', END: 'right' } as const
const places = { START: 'flex-start', CENTER: 'center', END: 'flex-end' } as const

export class MessageDialog extends AbstractDialog<MessageDialogProps> {
  static position = position

  override renderContent() {
    const { title, titleStyle, icon, iconSize = getPt(72), iconStyle, link, onLinkPress } = this.props
    return (
      <>
        {icon ? (
          <BaseImage
            source={icon}
            resizeMode="contain"
            style={[styles.icon, { width: iconSize, height: iconSize }, iconStyle]}
          />
        ) : null}
        {title ? <DialogTitle title={title} titleStyle={titleStyle} /> : null}
        {this.renderMessage()}
        <DialogLink text={link} style={styles.link} onPress={onLinkPress} />
      </>
    )
  }

  /**
   * Without a title the message takes the leading role: its type grows from 28 on 42 to 32 on 48,
   * it gets the title's colour, and its top margin goes from 20 to 56. This works because later
   * entries in a style array win. Text beyond 15 lines is cut off.
   */
  private renderMessage() {
    const { title, message, horizontalPosition = 'CENTER', verticalPosition = 'START' } = this.props
    // An empty string counts as no message too.
    if (!message) return <View style={styles.space} />
    return (
      <View
        style={[
          styles.messageBox,
          !title && styles.alone,
          { justifyContent: places[verticalPosition] ?? 'flex-start' }
        ]}
      >
        <Text
          numberOfLines={15}
          style={[
            styles.message,
            !title && styles.aloneText,
            { textAlign: alignments[horizontalPosition] ?? 'center' }
          ]}
        >
          {message}
        </Text>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  icon: { marginTop: getPt(44) },
  messageBox: {
    alignSelf: 'stretch',
    marginTop: getPt(20),
    marginBottom: getPt(56),
    paddingHorizontal: getPt(60)
  },
  // Keeps a title on its own away from the buttons.
  space: { height: getPt(56) },
  alone: { marginTop: getPt(56) },
  message: { fontSize: getPt(28), lineHeight: getPt(42), color: Colors.text.contentGray },
  aloneText: { fontSize: getPt(32), lineHeight: getPt(48), color: Colors.text.titleGray },
  link: { marginBottom: getPt(44) }
})
