/*
 * Puts a bold title, with an optional remark in smaller type, above whatever it is given.
 */
import type { ReactNode } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { getPt } from '../../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../../toolkit'

/** One kind of offer in the sheet of promotions. */
export function OfferBlock({ title, aside, children }: { title: string; aside?: string; children?: ReactNode }) {
  // The remark is nested in the title's Text so that it runs on in the same line. It would inherit
  // the bold weight there, hence the normal weight in its style.
  return (
    <View style={styles.block}>
      <Text style={styles.title}>
        {title}
        {aside ? <Text style={styles.aside}>{aside}</Text> : null}
      </Text>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: getPt(20), paddingTop: getPt(16), paddingBottom: getPt(24) },
  title: { fontSize: getPt(28), fontWeight: 'bold', color: Colors.text.titleGray },
  aside: { fontSize: getPt(22), fontWeight: 'normal', color: Colors.text.tipsGray }
})
