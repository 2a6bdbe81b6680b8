import { Toast } from '../../shell/overlay/Toast'
import { clipboard } from '../../toolkit/system'

/** Puts a text on the clipboard, and tells the shopper whether it is there. */
export async function copyText(text: string, copied = '复制成功') {
  try {
    await clipboard.write(text)
    Toast.show(copied)
  } catch {
    Toast.show('复制失败，请重试')
  }
}
