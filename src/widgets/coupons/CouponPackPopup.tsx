import type { ReactNode } from 'react'
import { BaseModal } from '../../kit/modal/BaseModal'

/** Shows what it is given: the rules of some coupons, or the coupons that were just claimed. */
export class CouponPackPopup extends BaseModal<object, { content?: ReactNode }> {
  override show(content: ReactNode) {
    this.setState({ content })
    super.show()
  }

  readonly onClose = () => this.hide()

  override renderModalContent() {
    return this.state.content ?? null
  }
}
