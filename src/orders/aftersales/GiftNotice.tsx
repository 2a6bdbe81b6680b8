import { NoticeStrip } from '../core/NoticeStrip'

const NOTICE = '若原订单使用了赠品券，可能会涉及订单赠品退回或扣减差价，商品退还金额以实际为准。如有疑问，请联系客服'

/** Warns that a gift may lower the refund. */
export const GiftNotice = ({ lead = '' }: { lead?: string }) => <NoticeStrip>{lead + NOTICE}</NoticeStrip>
