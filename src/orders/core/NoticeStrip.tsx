import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text } from '../../toolkit'

/** A remark on an order, on a yellow ground as wide as the screen. */
export const NoticeStrip = ({ children }: { children: string }) => <Text style={styles.strip}>{children}</Text>

const styles = StyleSheet.create({
  strip: {
    paddingVertical: getPt(14),
    paddingHorizontal: getPt(32),
    fontSize: FontSizes.f24,
    lineHeight: getPt(36),
    color: Colors.color_CE8333,
    backgroundColor: Colors.color_FFF7E5
  }
})
