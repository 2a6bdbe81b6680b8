import { getPt } from '../../foundation/theme/Theme'
import arrow from '../../sources/icons/arrow-right.svg'
import { Image, StyleSheet } from '../../toolkit'

interface FoldArrowProps {
  isOpen: boolean
  /** In points. */
  size?: number
  /** What unfolds, where no word beside the arrow says so. */
  accessibilityLabel?: string
}

/** Points down while there is more to unfold, and up once that shows. */
export const FoldArrow = ({ isOpen, size = getPt(26), accessibilityLabel }: FoldArrowProps) => (
  <Image
    source={arrow}
    accessibilityLabel={accessibilityLabel}
    style={[styles.arrow, { width: size, height: size }, isOpen ? styles.up : styles.down]}
  />
)

const styles = StyleSheet.create({
  arrow: { marginLeft: getPt(6) },
  up: { transform: [{ rotate: '-90deg' }] },
  down: { transform: [{ rotate: '90deg' }] }
})
