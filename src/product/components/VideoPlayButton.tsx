/*
 * Draws a pill with a play icon and the video's length, floating over the lower middle of its
 * parent. It is positioned absolutely and so takes no room there; ProductMediaSwiper lays it over
 * its pictures whenever the video isn't in view, and the press is wholly the caller's matter.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { TimeFormatter } from '../../foundation/util/TimeFormatter'
import { BaseImage } from '../../kit/images/BaseImage'
import play from '../../sources/icons/play.svg'
import { StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'

/** Offers a product's video, and says how many seconds it takes. */
export function VideoPlayButton({ duration = 0, onPress }: { duration?: number; onPress: () => void }) {
  // A missing duration is formatted as 0 seconds, not hidden; 95 reads 01'35".
  return (
    <TouchableOpacity accessibilityLabel="播放视频" style={styles.pill} onPress={onPress}>
      <View style={styles.disc}>
        <BaseImage source={play} size={getPt(26)} style={{ tintColor: Colors.white }} />
      </View>
      <Text style={styles.length}>{TimeFormatter.formatTime(duration, true)}</Text>
    </TouchableOpacity>
  )
}

/**
 * The disc is round because its radius exceeds half its size: 26 for the icon and twice 8 of
 * padding make 42, and 22 is more than 21.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    bottom: getPt(28),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(10),
    padding: getPt(6),
    paddingRight: getPt(20),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.divider.dividerGray,
    borderRadius: getPt(30),
    backgroundColor: Colors.white
  },
  disc: { padding: getPt(8), borderRadius: getPt(22), backgroundColor: Colors.brand },
  length: { fontSize: getPt(24), color: Colors.text.titleGray }
})
