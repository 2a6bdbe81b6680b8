import { textOf } from '../../foundation/util/readers'
import { StringUtil } from '../../foundation/util/StringUtil'

// The three agree on a mobile number of eleven digits, and differ on every other.

type Phone = string | null | undefined

/** The address list: only a mobile number is masked. */
export const maskListPhone = (phone: Phone) => StringUtil.filterPhone(phone ?? '')

const maskEnds = (phone: string, missing = '') => `${phone.slice(0, 3)}****${phone.slice(7) || missing}`

/** The address block of an order form: dashes stand for a missing end. */
export const maskBlockPhone = (phone: Phone) => maskEnds(textOf(phone), '--')

/** The address card of an order's detail: dashes stand for a missing number. */
export const maskOrderPhone = (phone: Phone) => (textOf(phone) ? maskEnds(textOf(phone)) : '--')
