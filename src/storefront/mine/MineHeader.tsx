/*
 * Draws the bar that floats over the mine page. The avatar's opacity, the ground and the tint of
 * the icons are all derived from the one scroll offset in offsetY, so they change together, while
 * title, picture and message count arrive as plain props.
 */
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { getPt } from '../../foundation/theme/Theme'
import { MenuNavigationBar } from '../../kit/bars/MenuNavigationBar'
import { BaseImage } from '../../kit/images/BaseImage'
import { CountBadge } from '../../kit/status/CountBadge'
import { loginStore } from '../../shell/login/loginStore'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import defaultAvatar from '../../sources/icons/default-avatar.svg'
import messageIcon from '../../sources/icons/message.svg'
import settingsIcon from '../../sources/icons/settings.svg'
import { Animated, type AnimatedValue, StyleSheet, TouchableOpacity } from '../../toolkit'
import { openProfile } from './openProfile'

interface MineHeaderProps {
  offsetY: AnimatedValue
  /** Empty at the top of the page, where the small avatar can't be seen. */
  title: string
  headImg?: string
  iconColor: string
  messageNum: number
}

/**
 * The check is awaited but its answer is not looked at, so guests reach the settings too.
 */
async function openSettings() {
  await loginStore.checkLogin()
  reportClick(categoryConf.CLICK_ME_SITE)
  NativeInterface.goToAppSettingPage()
}

/**
 * Messages need a signed-in shopper. Without one the press ends here, before it is reported.
 */
async function openMessages() {
  if (!(await loginStore.checkLogin({ autoPull: true }))?.isLogin) return
  reportClick(categoryConf.CLICK_ME_NOTICE)
  NativeInterface.goToMessageCenter()
}

/**
 * Shared by all three interpolations. Halfway through the range the avatar's opacity is 0.5; the
 * clamp holds the end values beyond it, however far the page scrolls.
 */
const fade = { inputRange: [0, getPt(175)], extrapolate: 'clamp' as const }

/** The bar of the mine page. It turns white while the user card goes under it. */
export function MineHeader({ offsetY, title, headImg, iconColor, messageNum }: MineHeaderProps) {
  const opacity = offsetY.interpolate({ ...fade, outputRange: [0, 1] })
  // Both ends are white and differ only in alpha. Starting from a transparent black would take the
  // bar through grey.
  const backgroundColor = offsetY.interpolate({
    ...fade,
    outputRange: ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 1)']
  })
  const tintColor = offsetY.interpolate({ ...fade, outputRange: [iconColor, 'rgba(0, 0, 0, 1)'] })

  const button = (key: string, icon: string, onPress: () => void, count = 0) => ({
    key,
    getView: () => (
      <TouchableOpacity accessibilityLabel={key} style={styles.button} onPress={onPress}>
        <Animated.Image source={icon} style={[styles.icon, { tintColor }]} />
        <CountBadge count={count} />
      </TouchableOpacity>
    )
  })
  // A view with an opacity of 0 still takes presses, so the avatar is disabled as long as the
  // title is empty.
  const avatar = (
    <Animated.View style={{ opacity }}>
      <TouchableOpacity accessibilityLabel="个人资料" disabled={!title} onPress={openProfile}>
        <BaseImage source={headImg || defaultAvatar} style={styles.avatar} />
      </TouchableOpacity>
    </Animated.View>
  )
  return (
    <MenuNavigationBar
      noLine
      title={title}
      style={[styles.bar, { backgroundColor }]}
      leftButton={avatar}
      buttonList={[button('设置', settingsIcon, openSettings), button('消息', messageIcon, openMessages, messageNum)]}
    />
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0 },
  button: { padding: getPt(10), marginLeft: getPt(8) },
  icon: { width: getPt(52), height: getPt(52) },
  avatar: { width: getPt(56), height: getPt(56), borderRadius: getPt(28), overflow: 'hidden' }
})
