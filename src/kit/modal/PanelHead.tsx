/*
 * Draws a fixed-height strip with a centred one-line title, and a cross only where a close handler
 * is given.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'
import { CloseButton } from './CloseButton'

/** The title of a bottom panel. With `onClose` it has a cross beside it. */
export function PanelHead({ title, onClose }: { title?: string; onClose?: () => void }) {
  return (
    <View style={styles.head}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {onClose && <CloseButton style={styles.close} onPress={onClose} />}
    </View>
  )
}

/**
 * The cross takes its offset from this too, so a new height moves it along: (132 − 48) / 2 leaves
 * 42 design units above it.
 */
const HEIGHT = getPt(132)

const styles = StyleSheet.create({
  head: { alignItems: 'center', justifyContent: 'center', height: HEIGHT, paddingHorizontal: getPt(100) },
  title: { fontSize: FontSizes.f34, fontWeight: '500', color: Colors.text.titleGray },
  close: { top: (HEIGHT - getPt(48)) / 2 }
})
