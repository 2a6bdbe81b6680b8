/*
 * Type 0 gets the WeChat icon; any other, a missing one too, Alipay's.
 */
import alipay from '../../sources/icons/pay-alipay.svg'
import wechat from '../../sources/icons/pay-wechat.svg'

export const payIconOf = (payType?: number) => (payType === 0 ? wechat : alipay)
