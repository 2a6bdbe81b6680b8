import { getPt } from '../../foundation/theme/Theme'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet } from '../../toolkit'

/** Points down while there is more to unfold, and up once that shows. */
export const FoldArrow = ({ isOpen }: { isOpen: boolean }) => (
  <Image source={arrow} style={[styles.arrow, isOpen ? styles.up : styles.down]} />
)

const styles = StyleSheet.create({
  arrow: { width: getPt(26), height: getPt(26), marginLeft: getPt(6) },
  up: { transform: [{ rotate: '-90deg' }] },
  down: { transform: [{ rotate: '90deg' }] }
})
