import { showToast, type ToastOptions } from '../../toolkit/toast'

export const Toast = {
  show(message: string, options?: ToastOptions) {
    showToast(message, { ...options, containerStyle: { marginBottom: '0' } })
  }
}
