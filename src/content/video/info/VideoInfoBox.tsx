/*
 * Lays the description, labels and buttons over the lower part of a video and keeps two states of
 * its own: folded text and immersion. Presses on the video's buttons go to the page through the
 * props, while folding and immersion are handled and reported here. Immersion has two sources, the
 * switch and a drag on the progress bar, and both pass through changeImmersionStatus.
 */
import { PureComponent } from 'react'
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { pictures } from '../../../settings'
import { categoryConf } from '../../../shell/statistics/categoryConf'
import { reportClick } from '../../../shell/statistics/statisticsReporter'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../../toolkit'
import { BAR_REACH } from '../player/FeedProgressBar'
import type { VideoLabel } from '../VideoItem'
import { GoAndSeeBar } from './GoAndSeeBar'
import { SideButton, VideoButtons, type VideoButtonsProps } from './VideoButtons'
import { VideoDescription } from './VideoDescription'

export interface VideoInfoBoxProps extends VideoButtonsProps {
  isCurrent: boolean
  showGoAndSee: boolean
  clickTag: (labelId: number) => void
  goToSee: () => void
  changePageScrollEnabled: (isEnabled: boolean) => void
}

/**
 * Serves as the first state and as the one to return to, and its type is the type of the state.
 */
const plain = { isFolded: true, isImmersed: false }

/** The labels' statistics count the other way round than the rest: there 1 is a video. */
const LABELLED_VIDEO = 1

/** What a video is about, and the buttons beside it. Immersed, only the switch that brings them back is left. */
export class VideoInfoBox extends PureComponent<VideoInfoBoxProps, typeof plain> {
  override state = plain
  /** Whether the viewer last chose immersion with the switch. */
  private isLocalStatus = false

  override componentDidUpdate(before: VideoInfoBoxProps) {
    // Acts only on the step from current to not current. The update that this setState causes has
    // the same props before and after, so it doesn't run again.
    if (before.isCurrent && !this.props.isCurrent) this.setState(plain)
  }

  /** For the time of a drag on the progress bar. */
  changeImmersionStatus(isDragging: boolean) {
    // The viewer's own choice outlasts a drag: after the switch has set immersion, the end of a
    // drag gives false || true and the words stay away. Without that choice it gives false and
    // they return.
    this.setState({ isImmersed: isDragging || this.isLocalStatus })
    this.reportSwitch(categoryConf.CLICK_VIDEO_DETAILS_ENGROSSED, isDragging)
  }

  private readonly toggleImmersion = () => {
    // Must be set before the call below, which reads it. Switching off makes both sides of the
    // "or" false; an old true here would keep the box immersed.
    this.isLocalStatus = !this.state.isImmersed
    this.changeImmersionStatus(this.isLocalStatus)
  }

  private readonly toggleFold = () => {
    const { isFolded } = this.state
    this.setState({ isFolded: !isFolded })
    // The value from before the toggle: a folded text is being opened, so true is reported as on.
    this.reportSwitch(categoryConf.CLICK_VIDEO_DETAILS_OPEN_CONTENT, isFolded)
  }

  private reportSwitch(key: string, isOn: boolean) {
    // On is sent as 1 and off as 2, never 0.
    reportClick(key, { video_id: this.props.video.id, type: isOn ? 1 : 2 })
  }

  private pressLabel({ id }: VideoLabel) {
    this.props.clickTag(id)
    const pressed = { content_id: this.props.video.id, tag_id: id, type: LABELLED_VIDEO }
    reportClick(categoryConf.CLICK_VIDEO_ARTICLE_CONTENT_TAG, pressed)
  }

  /**
   * Keyed by position, so two labels with the same id don't clash.
   */
  private readonly renderLabel = (label: VideoLabel, index: number) => (
    <TouchableOpacity key={index} role="button" style={styles.label} onPress={() => this.pressLabel(label)}>
      <Image source={pictures.videoLabel} style={styles.labelIcon} />
      <Text numberOfLines={1} style={styles.labelName}>
        {label.name}
      </Text>
    </TouchableOpacity>
  )

  override render() {
    const { video, showGoAndSee, goToSee, changePageScrollEnabled } = this.props
    const { isFolded, isImmersed } = this.state
    // The shade comes first and so lies under the box; a tap on it folds the text. The box itself
    // takes no touches, only its children do, so its gaps let a tap through to what is below.
    // Immersed, the words are hidden and not removed, because VideoDescription would otherwise
    // forget that it needs its fold button.
    return (
      <>
        {!isFolded && !isImmersed && <TouchableOpacity tabIndex={-1} style={styles.shade} onPress={this.toggleFold} />}
        <View pointerEvents="box-none" style={styles.box}>
          <View style={[styles.words, isImmersed && styles.away]}>
            <VideoDescription
              text={video.videoDes}
              isFolded={isFolded}
              onToggle={this.toggleFold}
              changePageScrollEnabled={changePageScrollEnabled}
            />
            {video.labels.length > 0 && <View style={styles.labels}>{video.labels.map(this.renderLabel)}</View>}
            {showGoAndSee && <GoAndSeeBar goToSee={goToSee} />}
          </View>
          <View style={styles.buttons}>
            {!isImmersed && <VideoButtons {...this.props} />}
            <SideButton
              label={isImmersed ? '退出清屏' : '清屏'}
              icon={isImmersed ? pictures.videoImmersed : pictures.videoImmerse}
              onPress={this.toggleImmersion}
            />
          </View>
        </View>
      </>
    )
  }
}

/**
 * The box ends BAR_REACH above the bottom, which leaves that band to fingers aiming at the
 * progress bar. Its contents are pushed to the end of the row, so the switch keeps its place at
 * the right when the words are away.
 */
const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  box: {
    position: 'absolute',
    bottom: BAR_REACH,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    width: '100%',
    paddingLeft: getPt(32),
    paddingRight: getPt(8)
  },
  words: { flex: 1, gap: getPt(20), marginRight: getPt(24), marginBottom: getPt(14) },
  away: { display: 'none' },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: getPt(16), maxHeight: getPt(120), overflow: 'hidden' },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getPt(6),
    maxWidth: '100%',
    height: getPt(48),
    paddingHorizontal: getPt(18),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255, 255, 255, 0.5)',
    borderRadius: getPt(24)
  },
  labelIcon: { width: getPt(24), height: getPt(24) },
  labelName: { flexShrink: 1, fontSize: FontSizes.f24, color: Colors.white },
  buttons: { alignItems: 'center' }
})
