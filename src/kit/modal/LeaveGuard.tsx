import { createRef } from 'react'
import { PageLifeComponent } from '../../shell/page/PageLifeComponent'
import { onBackKey } from '../../toolkit/backKey'
import { keyboard } from '../../toolkit/keyboard'
import { goBack } from '../bars/goBack'
import { MyMessageDialog } from './MyMessageDialog'

export interface LeaveGuardProps {
  /** Asked at each attempt to leave. */
  isModified: () => boolean
  message?: string
  /** For statistics: the question has opened, and how it was closed. */
  onAsk?: () => void
  onAnswer?: (answer: 'leave' | 'stay' | 'dismiss') => void
}

/**
 * Asks before a form with unsaved changes is left. It hears the back key by itself, if its page draws it from the
 * start; the title bar's back button calls `leave`.
 */
export class LeaveGuard extends PageLifeComponent<LeaveGuardProps> {
  private readonly dialog = createRef<MyMessageDialog>()
  private releaseBackKey?: () => void

  override pageOnLoad() {
    this.releaseBackKey = onBackKey(() => {
      this.leave()
      return true
    })
  }

  override componentWillUnmount() {
    super.componentWillUnmount()
    this.releaseBackKey?.()
  }

  leave() {
    const { isModified, message = '修改还未保存，确定现在返回吗？', onAsk } = this.props
    if (!isModified()) return goBack()
    keyboard.dismiss()
    this.dialog.current?.show(undefined, message, undefined, [
      { title: '取消', onPress: () => this.answer('stay') },
      { title: '确定', onPress: () => this.answer('leave') }
    ])
    onAsk?.()
  }

  private answer(answer: 'leave' | 'stay') {
    this.props.onAnswer?.(answer)
    this.dialog.current?.hide()
    if (answer === 'leave') goBack()
  }

  override render() {
    return (
      <MyMessageDialog
        ref={this.dialog}
        onDismiss={({ isBackgroundPress }) => isBackgroundPress && this.props.onAnswer?.('dismiss')}
      />
    )
  }
}
