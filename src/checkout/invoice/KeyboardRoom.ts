import { appConf } from '../../foundation/bridge/appConf'
import { getPt } from '../../foundation/theme/Theme'
import type { ScrollEvent } from '../../toolkit'
import { type KeyboardFrame, keyboard } from '../../toolkit/keyboard'
import { screen } from '../../toolkit/screen'

const MOVE_TIME = 500

/** Scrolls a form so that the keyboard doesn't cover the field that is being typed in. Android does that by itself. */
export class KeyboardRoom {
  private keyboardHeight = 0
  private fieldBottom = 0
  private offset = 0
  /** While the focus moves to the next field, the keyboard may say for a moment that it has gone. */
  private movingUntil = 0

  constructor(private readonly scrollTo: (y: number) => void) {}

  /** Answers the way to stop. */
  listen() {
    const subscriptions = [keyboard.onShow(this.keyboardDidShowHandler), keyboard.onHide(this.keyboardDidHideHandler)]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }

  readonly onScroll = ({ nativeEvent }: ScrollEvent) => {
    this.offset = nativeEvent.contentOffset.y
  }

  readonly onMoveOn = () => {
    this.movingUntil = Date.now() + MOVE_TIME
  }

  readonly onFocus = (pageY: number, height: number) => {
    this.fieldBottom = pageY + height
    if (this.keyboardHeight) this.uncover(getPt(60))
  }

  readonly keyboardDidShowHandler = ({ height }: KeyboardFrame) => {
    if (appConf.isAndroid || this.keyboardHeight) return
    this.keyboardHeight = height
    this.uncover(0)
  }

  readonly keyboardDidHideHandler = () => {
    if (appConf.isAndroid || Date.now() < this.movingUntil) return
    this.keyboardHeight = 0
    keyboard.dismiss()
  }

  private uncover(margin: number) {
    const covered = this.fieldBottom - (screen.height - this.keyboardHeight)
    if (covered > 0) this.scrollTo(this.offset + covered + margin)
  }
}
