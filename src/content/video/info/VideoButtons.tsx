/*
 * Stacks the buttons beside a video and hands each press to a callback of the page. Nothing is
 * changed here: a like only asks the page for the opposite state, and the heart follows when the
 * video itself changes. SideButton gives every entry the same layout and is exported for buttons
 * outside this stack.
 */
import { observer } from 'mobx-react'
import type { ReactNode } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { CountBadge } from '../../../kit/status/CountBadge'
import { pictures } from '../../../settings'
import { Image, StyleSheet, Text, TouchableOpacity } from '../../../toolkit'
import { LikeHeart } from '../LikeHeart'
import type { VideoItem } from '../VideoItem'

export interface VideoButtonsProps {
  video: VideoItem
  jumpHandle: (video: VideoItem) => void
  onProductClick: (video: VideoItem) => void
  /**
   * Gets the state that is wanted, not the present one: a press on a liked video passes false.
   */
  refreshCollect: (doLike: boolean) => void
  shareHandle: () => void
}

interface SideButtonProps {
  /**
   * Never drawn. It names the button for screen readers, as the rest may be only a picture.
   */
  label: string
  icon?: string
  /**
   * A text and not a number, so '0' is shown while an empty one leaves no line.
   */
  count?: string
  onPress: () => void
  children?: ReactNode
}

export const SideButton = ({ label, icon, count, onPress, children }: SideButtonProps) => (
  <TouchableOpacity role="button" aria-label={label} style={styles.button} onPress={onPress}>
    {icon ? <Image source={icon} resizeMode="contain" fadeDuration={0} style={styles.icon} /> : null}
    {children}
    {count ? (
      <Text numberOfLines={1} style={styles.count}>
        {count}
      </Text>
    ) : null}
  </TouchableOpacity>
)

/** What a viewer can do with a video, from top to bottom. */
export const VideoButtons = observer(function VideoButtons({ video, ...page }: VideoButtonsProps) {
  // Read while the observer renders, which is what lets MobX redraw the buttons when an observable
  // field among them changes.
  const { hyperlinkAnchor, displayProd, skuIds, doLike } = video
  return (
    <>
      {hyperlinkAnchor ? (
        <SideButton label="查看活动" icon={hyperlinkAnchor} onPress={() => page.jumpHandle(video)} />
      ) : null}
      {displayProd && (
        <SideButton label="相关商品" icon={pictures.videoProducts} onPress={() => page.onProductClick(video)}>
          {skuIds.length > 1 && <CountBadge count={skuIds.length} style={styles.badge} />}
        </SideButton>
      )}
      <SideButton
        label={doLike ? '取消点赞' : '点赞'}
        count={video.goodNum}
        onPress={() => page.refreshCollect(!doLike)}
      >
        <LikeHeart doLike={doLike} burstSize={getPt(116)} />
      </SideButton>
      <SideButton label="分享" icon={pictures.videoShare} count={video.shareNum} onPress={page.shareHandle} />
    </>
  )
})

const styles = StyleSheet.create({
  button: { alignItems: 'center', width: getPt(116), paddingVertical: getPt(14) },
  icon: { width: getPt(68), height: getPt(68) },
  badge: { top: getPt(6) },
  count: { fontSize: FontSizes.f24, lineHeight: getPt(32), fontWeight: '500', color: Colors.white }
})
