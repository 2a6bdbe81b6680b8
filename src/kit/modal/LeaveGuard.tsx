import { PageLifeComponent } from '../../shell/page/PageLifeComponent'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { onBackKey } from '../../toolkit/backKey'
import { keyboard } from '../../toolkit/keyboard'
import { goBack } from '../bars/goBack'
import { ask } from './ask'

interface LeaveGuardProps {
  /** Asked at each attempt to leave, and whenever the page has drawn itself. */
  isModified: () => boolean
  message?: string
  /** For statistics: the question has opened, and how it was closed. */
  onAsk?: () => void
  onAnswer?: (answer: 'leave' | 'stay' | 'dismiss') => void
}

/**
 * Asks before a form with unsaved changes is left. It hears the back key by itself, if its page draws it from the
 * start; the title bar's back button calls `leave`. The iPhone's swipe asks nothing, so it rests meanwhile.
 */
export class LeaveGuard extends PageLifeComponent<LeaveGuardProps> {
  private releaseBackKey?: () => void
  private routeKey?: string
  private isSwipePaused = false

  override pageOnLoad() {
    this.routeKey = NavigationHelper.router?.top?.key
    this.releaseBackKey = onBackKey(() => {
      this.leave()
      return true
    })
  }

  override pageOnShow() {
    // A screen that has lain above may have ended the pause.
    this.isSwipePaused = false
    this.guardSwipeBack()
  }

  override componentDidUpdate() {
    this.guardSwipeBack()
  }

  override componentWillUnmount() {
    super.componentWillUnmount()
    this.releaseBackKey?.()
  }

  async leave() {
    const { isModified, message = '修改还未保存，确定现在返回吗？', onAsk, onAnswer } = this.props
    if (!isModified()) return goBack()
    keyboard.dismiss()
    onAsk?.()
    const answer = await ask(message)
    onAnswer?.(answer === undefined ? 'dismiss' : answer ? 'leave' : 'stay')
    if (answer) goBack()
  }

  private guardSwipeBack() {
    const isModified = this.props.isModified()
    // Another screen may lie above by now, and the pause would be taken for its own.
    if (isModified === this.isSwipePaused || NavigationHelper.router?.top?.key !== this.routeKey) return
    this.isSwipePaused = isModified
    NavigationHelper.pauseSwipeBack(isModified)
  }

  override render() {
    return null
  }
}
