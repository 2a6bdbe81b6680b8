/*
 * Draws the feed's two lists as capsules over the page: the viewers' avatars with a label, and the
 * first winner's line. The feed decides who is shown and moves `progress`, from which the winner's
 * place and opacity are derived. The page's scrolling fades the viewers' capsule alone. Nothing
 * here starts a timer or asks for data.
 */
import { observer } from 'mobx-react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { NavBarStyles } from '../../../foundation/theme/NavBarStyles'
import { getPt } from '../../../foundation/theme/Theme'
import { BaseImage } from '../../../kit/images/BaseImage'
import { CardCarousel } from '../../../kit/swipers/CardCarousel'
import defaultAvatar from '../../../sources/icons/default-avatar.svg'
import { Animated, type AnimatedValue, StyleSheet, Text, View } from '../../../toolkit'
import type { ParticipantFeed } from './ParticipantFeed'
import type { WinnerLine } from './ParticipantInfoHandler'

/**
 * Up to this many avatars stand still; from the sixth on they run through a window of the same
 * count.
 */
const MOST_AVATARS = 5
/** In design units: from one avatar to the next, which overlaps it. */
const AVATAR_STEP = 34
/**
 * Wider than the step by 6, which is the overlap. The still row adds those 6 as padding, because
 * its last avatar sticks out of its place: three avatars take 3 × 34 + 6 = 108.
 */
const AVATAR = 40

/**
 * `||` lets an empty address fall back to the default picture as well. That matters for winners,
 * whose pictures come unfiltered, while viewers without one are dropped by the handler.
 */
const Avatar = ({ source }: { source?: string | null }) => (
  <BaseImage source={source || defaultAvatar} resizeMode="cover" style={styles.avatar} />
)

function Avatars({ avatars }: { avatars: string[] }) {
  if (avatars.length <= MOST_AVATARS)
    return (
      <View style={styles.still}>
        {avatars.map((source, place) => (
          <View key={`${place} ${source}`} style={styles.place}>
            <Avatar source={source} />
          </View>
        ))}
      </View>
    )
  // The window is 5 × 34 = 170 design units wide and cuts off what runs past it. Scale and opacity
  // of 1 keep the avatars at the sides like the active one.
  return (
    <View style={styles.window}>
      <CardCarousel
        autoplay
        autoplayDelay={0}
        carouselData={avatars}
        itemContent={({ item }) => <Avatar source={item} />}
        itemWidth={AVATAR_STEP}
        sliderWidth={AVATAR_STEP * MOST_AVATARS}
        activeSlideAlignment="end"
        inactiveSlideScale={1}
        inactiveSlideOpacity={1}
        scrollEnabled={false}
        paginationType={null}
      />
    </View>
  )
}

function Winner({ line, progress }: { line: WinnerLine; progress: AnimatedValue }) {
  // The line rises during both the entry and the exit: 70 at 0, 35 at 1 and 0 at 2.
  const translateY = progress.interpolate({ inputRange: [0, 2], outputRange: [70, 0] })
  // Fully visible only at 1, half gone at 1.25 and gone from 1.5 on. Without the clamp the value
  // would run on below 0 up to 2. Since both 0 and 2 are invisible, the feed can swap the winner
  // and reset `progress` unseen.
  const opacity = progress.interpolate({
    inputRange: [0, 0.7, 1, 1.5],
    outputRange: [0, 0.3, 1, 0],
    extrapolate: 'clamp'
  })
  return (
    <Animated.View style={[styles.capsule, styles.winner, { opacity, transform: [{ translateY }] }]}>
      <Avatar source={line.img} />
      <Text numberOfLines={1} style={styles.text}>
        {line.suffixStr}
      </Text>
    </Animated.View>
  )
}

interface ParticipantInfoProps {
  /** The page starts and stops it. */
  feed: ParticipantFeed
  /** What the viewers are doing. */
  viewerLabel: string
  /** How far the page is scrolled. */
  scrollY: AnimatedValue
}

/** Floats under the title bar and shows who else is there. It takes no touches. */
export const ParticipantInfo = observer(function ParticipantInfo({ feed, viewerLabel, scrollY }: ParticipantInfoProps) {
  // The lists have to be read inside the observer for a new one to redraw this. `progress` is no
  // observable: it reaches the line through the interpolated styles.
  const { viewerData, winnerData, progress } = feed
  // Half of the distance leaves an opacity of 0.5, and the clamp holds 0 however far the page is
  // scrolled beyond it.
  const opacity = scrollY.interpolate({ inputRange: [0, getPt(375)], outputRange: [1, 0], extrapolate: 'clamp' })
  return (
    <View style={styles.overlay}>
      {viewerData.length > 0 && (
        <Animated.View style={[styles.capsule, { opacity }]}>
          <Avatars avatars={viewerData} />
          <Text style={styles.text}>{viewerLabel}</Text>
        </Animated.View>
      )}
      {winnerData[0] && <Winner line={winnerData[0]} progress={progress} />}
    </View>
  )
})

/**
 * `winner` is placed absolutely within the overlay, so a coming or going line never shifts the
 * viewers' capsule, which it partly covers.
 */
const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    zIndex: 1,
    top: NavBarStyles.General.TotalNavHeight + getPt(12),
    left: getPt(24),
    alignItems: 'flex-start',
    width: getPt(600),
    pointerEvents: 'none'
  },
  capsule: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(10),
    maxWidth: '100%',
    height: getPt(52),
    paddingLeft: getPt(6),
    paddingRight: getPt(20),
    borderRadius: getPt(26),
    backgroundColor: Colors.transparent40
  },
  winner: { position: 'absolute', top: getPt(20) },
  text: { flexShrink: 1, fontSize: FontSizes.f24, color: Colors.white },
  still: { flexDirection: 'row', paddingRight: getPt(AVATAR - AVATAR_STEP) },
  place: { width: getPt(AVATAR_STEP) },
  window: { borderRadius: getPt(AVATAR / 2), overflow: 'hidden' },
  avatar: {
    width: getPt(AVATAR),
    height: getPt(AVATAR),
    borderRadius: getPt(AVATAR / 2),
    borderWidth: 1,
    borderColor: Colors.white
  }
})
