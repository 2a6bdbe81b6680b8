import type { Flat } from '../../foundation/net/results'
import type { ServiceNews } from './mineEntries'

/** A tile of the member card, or the entrance to the birthday gift. */
export interface MemberCardEntry {
  mainTitle?: string
  subtitle?: string
  actionId?: number | null
  layoutId?: number | null
  imgUrl?: string
  bgColor?: string
}

/** A member's own contact in customer service. */
export interface ServiceContact {
  /** A value of plusCustomerService. */
  status: number
  name?: string
  /** The code that adds the contact in WeChat. */
  codeUrl?: string
}

/** The call service has no envelope, and its success is 0. */
export interface ServiceNewsReply {
  code?: number
  data?: ServiceNews | null
}

declare global {
  interface PortableApiResults {
    /** The birthday entrance, then the two tiles. */
    GET_MEMBERSETTING_MINE: MemberCardEntry[] | null
    GET_ORDERSUMMARY_MINE: { status: number | string; count: number }[] | null
    GET_COUPONCOUNT_MINE: Flat<number | null>
    PLUS_KEFU_INFO: ServiceContact | null
  }
}
