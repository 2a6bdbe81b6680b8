/*
 * Draws one page of the feed and passes what happens on it to the feed's actions. `distance`
 * decides its role: at 0 the player gets more than its poster and the end overlay may appear, and
 * at 1 the video is loaded in advance. The player starts the shared countdown when the video ends,
 * and endOfPlay then controls the overlay.
 */
import { observer } from 'mobx-react'
import { type Ref, useEffect, useRef } from 'react'
import { preloadVideo } from '../../toolkit/videoPreload'
import type { EndOfPlay } from './EndOfPlay'
import { VideoInfoBox, type VideoInfoBoxProps } from './info/VideoInfoBox'
import { VideoContainer, type VideoContainerProps } from './player/VideoContainer'
import { ShareAndLikeOverlay } from './ShareAndLikeOverlay'
import type { VideoItem } from './VideoItem'
import { pressedOn } from './videoReports'

/** What the feed does for the screen in view. */
export interface FeedActions
  extends Pick<VideoContainerProps, 'onSlideChange' | 'onSlideEnd' | 'onVideoPlay' | 'onVideoPause'>,
    Omit<VideoInfoBoxProps, 'video' | 'isCurrent' | 'showGoAndSee'> {
  /**
   * Without `from`, the feed reports the press as coming from the info box.
   */
  refreshCollect: (doLike: boolean, from?: number) => void
  replay: () => void
  shareHandletoFriend: () => void
}

interface VideoScreenProps {
  video: VideoItem
  /** 0 in view, 1 below it, -1 above. */
  distance: number
  playType: number
  showGoAndSee: boolean
  /**
   * Shared by the screens of the feed, so its showModal says nothing about which video ended; the
   * overlay needs isCurrent as well.
   */
  endOfPlay: EndOfPlay
  actions: FeedActions
  playerRef?: Ref<VideoContainer>
}

/** One page of the feed: the player, what is written over it, and at its end the overlay. */
export const VideoScreen = observer(function VideoScreen(props: VideoScreenProps) {
  const { video, distance, playType, showGoAndSee, endOfPlay, actions, playerRef } = props
  // Lets the player tell the info box directly that a drag has begun or ended, without a state
  // change in this component.
  const infoBox = useRef<VideoInfoBox>(null)
  const isCurrent = distance === 0

  useEffect(() => {
    // Runs again when distance or video changes: a swipe from index 2 to 3 takes the screen at
    // position 4 from distance 2 to 1, and it loads.
    if (distance === 1) preloadVideo(video.videoUrl, video.videoPreloadSize)
  }, [distance, video])

  // clickLike skips a video that is already liked, so that gesture cannot take a like back. In the
  // overlay, refreshCollect has to follow the spread actions, or presses there would be reported
  // without END_OVERLAY.
  return (
    <>
      <VideoContainer
        {...actions}
        ref={playerRef}
        video={video}
        posterOnly={!isCurrent}
        playType={playType}
        clickLike={() => video.doLike || actions.refreshCollect(true)}
        changeImmersionStatus={(isDragging) => infoBox.current?.changeImmersionStatus(isDragging)}
        onEnd={endOfPlay.begin}
      >
        <VideoInfoBox {...actions} ref={infoBox} video={video} isCurrent={isCurrent} showGoAndSee={showGoAndSee} />
      </VideoContainer>
      {isCurrent && endOfPlay.showModal && (
        <ShareAndLikeOverlay
          {...actions}
          doLike={video.doLike}
          countdown={endOfPlay.countdown}
          refreshCollect={(doLike) => actions.refreshCollect(doLike, pressedOn.END_OVERLAY)}
          hide={endOfPlay.hide}
        />
      )}
    </>
  )
})
