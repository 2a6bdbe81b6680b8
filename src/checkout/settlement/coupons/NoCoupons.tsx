/*
 * Fills a coupon sheet that has nothing to list, by giving the shared status layout a picture and
 * text of its own for the empty state.
 */
import { getPt } from '../../../foundation/theme/Theme'
import { InvalidLayout, statusType } from '../../../kit/status/InvalidLayout'
import noCoupons from '../../../sources/states/no-coupons.svg'
import { StyleSheet } from '../../../toolkit'

const contentConf = { empty: () => ({ img: noCoupons, desc: '没有相关优惠券' }) }

export const NoCoupons = () => (
  <InvalidLayout status={statusType.EMPTY} contentConf={contentConf} contentContainerStyle={styles.content} />
)

const styles = StyleSheet.create({ content: { paddingTop: getPt(60) } })
