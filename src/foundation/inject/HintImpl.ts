/*
 * Shows toasts through the shell's overlay for callers of the hint slot, which importing the
 * module fills.
 */
import { Toast } from '../../shell/overlay/Toast'
import type { ToastOptions } from '../../toolkit/toast'
import { AbstractHint, HintInjector } from './points'

export class HintImpl extends AbstractHint {
  static override toast(text: string, options?: ToastOptions) {
    return Toast.show(text, options)
  }
}

HintInjector.inject(HintImpl)
