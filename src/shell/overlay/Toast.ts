import { showToast, type ToastOptions } from '../../toolkit/toast'

export const Toast = {
  /** A refusal may come without words: an empty box would only push the last message away. */
  show(message: string, options?: ToastOptions) {
    if (message) showToast(message, { ...options, containerStyle: { marginBottom: '0' } })
  }
}
