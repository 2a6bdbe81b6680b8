/*
 * Fills the place of missing content with a picture, a text and, where there is something to do, a
 * button. The status from the owner and the network state from useIsOffline go into statusContent,
 * which picks the texts and the handler; being offline wins over the status. The same content then
 * serves three paths: the drawing, the press on the button, and the automatic retry when the page
 * shows again. Pulling down is a path of its own and goes to onRefresh.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { PageLifeEnums } from '../../shell/page/PageLifeComponent'
import { usePageStep } from '../../shell/usePageStep'
import arrow from '../../sources/icons/arrow-right.svg'
import {
  Image,
  type ImageStyle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle
} from '../../toolkit'
import { device } from '../../toolkit/device'
import { network } from '../../toolkit/network'
import { RefreshLayout, type RefreshLayoutRef } from '../../toolkit/RefreshLayout'
import { CenterTouchable } from '../controls/CenterTouchable'
import { BaseImage } from '../images/BaseImage'
import { type InvalidStatus, RELOAD, type StatusContentConf, statusContent, statusType } from './statusContent'

export { statusType } from './statusContent'

export interface InvalidLayoutProps {
  /** Without one there is nothing to show while the device is online. */
  status?: InvalidStatus
  /**
   * Replaces texts and handlers per status; what it leaves out keeps its default.
   */
  contentConf?: StatusContentConf
  /** A second line under the description. */
  hint?: string
  /**
   * Drawn under the button, or under the empty space that stands in for one.
   */
  renderBehindButton?: () => ReactNode
  canRefresh?: boolean
  /**
   * Heard on a pull only. The button uses onBtnPress from contentConf, so an owner who wants both
   * to retry must give both.
   */
  onRefresh?: () => void
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
  imageStyle?: StyleProp<ImageStyle>
}

function useIsOffline() {
  // Counts as online until the network reports, so no offline notice shows before the first
  // report.
  const [isOffline, setIsOffline] = useState(false)
  useEffect(() => {
    // Only "none" means offline; an unknown type counts as online.
    const subscription = network.subscribe(({ type }) => setIsOffline(type === 'none'))
    return () => subscription.remove()
  }, [])
  return isOffline
}

function SystemSettingsLink() {
  return (
    <TouchableOpacity style={styles.settings} onPress={() => NativeInterface.openAppSystemSettingPage()}>
      <Text style={styles.settingsText}>查看网络设置</Text>
      <Image source={arrow} style={styles.arrow} />
    </TouchableOpacity>
  )
}

/**
 * Says in place of a screen's content that it is empty or could not load, and offers to try again. After a failure it
 * does so by itself whenever the page shows again.
 */
export function InvalidLayout(props: InvalidLayoutProps) {
  const { status, contentConf, hint, renderBehindButton, canRefresh = false, onRefresh } = props
  const isOffline = useIsOffline()
  const refresher = useRef<RefreshLayoutRef>(null)
  const content = statusContent(status, isOffline, contentConf)
  // This hook has to stay above the early return below, because React needs the same hooks in the
  // same order on every render.
  usePageStep(PageLifeEnums.ON_LATER_SHOW, ({ reloads }) => {
    // The text of the button decides whether pressing it by itself is right: one renamed to "回到首页"
    // would take the shopper away from the page unasked.
    if (!reloads && status === statusType.HTTP_ERROR && content?.btnDesc === RELOAD) content.onPress?.()
  })
  if (!content) return null

  // The pull ends as soon as onRefresh returns, without waiting for the data.
  const refresh = () => {
    onRefresh?.()
    refresher.current?.stopRefresh()
  }
  // A button needs both a text and a handler. Otherwise an empty box with the same height and
  // margin takes its place, so what renderBehindButton draws stays where it is.
  return (
    <RefreshLayout ref={refresher} disabled={!canRefresh} onRefresh={refresh} style={[styles.cover, props.style]}>
      <ScrollView contentContainerStyle={[styles.content, props.contentContainerStyle]}>
        <BaseImage source={content.img} style={[styles.picture, props.imageStyle]} />
        <Text testID={`status-${isOffline ? 'noNetwork' : status}`} style={styles.desc}>
          {content.desc}
        </Text>
        {hint ? <Text style={styles.hint}>{hint}</Text> : null}
        {content.btnDesc && content.onPress ? (
          <CenterTouchable style={[styles.button, styles.outlined]} onPress={content.onPress}>
            <Text style={styles.buttonText}>{content.btnDesc}</Text>
          </CenterTouchable>
        ) : (
          <View style={styles.button} />
        )}
        {renderBehindButton?.()}
        {isOffline && device.os === 'ios' && <SystemSettingsLink />}
      </ScrollView>
    </RefreshLayout>
  )
}

/**
 * The content grows to at least the full height, which lets the automatic top margin of `settings`
 * push that link to the bottom. Its top padding keeps a gap when the content is taller than the
 * screen.
 */
const styles = StyleSheet.create({
  cover: { zIndex: 999 },
  content: { flexGrow: 1, alignItems: 'center', paddingTop: getPt(228) },
  picture: { width: getPt(332), height: getPt(332) },
  desc: {
    marginTop: getPt(24),
    paddingHorizontal: getPt(60),
    fontSize: FontSizes.f28,
    textAlign: 'center',
    color: Colors.text.contentGrayLight
  },
  hint: {
    marginTop: getPt(12),
    paddingHorizontal: getPt(60),
    fontSize: FontSizes.f24,
    textAlign: 'center',
    color: Colors.text.tipsGray
  },
  button: { minWidth: getPt(204), height: getPt(62), marginTop: getPt(48) },
  outlined: {
    paddingHorizontal: getPt(54),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.brand,
    borderRadius: getPt(6)
  },
  buttonText: { fontSize: FontSizes.f26, color: Colors.brand },
  settings: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 'auto',
    paddingTop: getPt(60),
    marginBottom: getPt(60)
  },
  settingsText: { fontSize: FontSizes.f28, color: Colors.text.tipsGray },
  arrow: { width: getPt(28), height: getPt(28) }
})
