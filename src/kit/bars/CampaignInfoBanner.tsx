/*
 * Shows one text in a strip of fixed height, in warm colours while the campaign is usable and in
 * grey once it is disabled.
 */
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { StyleSheet, Text, View } from '../../toolkit'

interface CampaignInfoBannerProps {
  desc?: string | null
  /** The campaign can't be used any more. */
  disabled?: boolean
  /** The strip has room for two. */
  lines?: 1 | 2
}

/** A campaign's terms over its products. */
export function CampaignInfoBanner({ desc, disabled, lines = 1 }: CampaignInfoBannerProps) {
  // Only null and undefined leave the strip out; an empty string still draws it, without text.
  if (desc == null) return null
  return (
    <View style={[styles.strip, disabled && styles.disabledStrip]}>
      <Text numberOfLines={lines} style={[styles.text, disabled && styles.disabledText]}>
        {desc}
      </Text>
    </View>
  )
}

/**
 * The height doesn't grow with `lines`, so a longer text is cut off.
 */
const styles = StyleSheet.create({
  strip: {
    justifyContent: 'center',
    height: getPt(90),
    paddingHorizontal: getPt(32),
    backgroundColor: Colors.color_FFF7E5
  },
  disabledStrip: { backgroundColor: Colors.divider.dividerGray },
  text: { fontSize: FontSizes.f24, color: Colors.color_D49C46 },
  disabledText: { color: Colors.text.tipsGrayLight }
})
