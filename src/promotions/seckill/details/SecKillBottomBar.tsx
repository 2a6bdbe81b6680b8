/*
 * Draws the bar at the foot of the seckill page: a notice, the service entry, the main button and
 * a tag over it. What the button says comes from SecKillDetailHandler as props; presses and the
 * end of the countdown go back to the page through callbacks.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { readable } from '../../../foundation/util/unreadable'
import { type CountDownTimes, useCountDown } from '../../../kit/countdown/useCountDown'
import { BarNotice, ServiceBar, ShiningButton } from '../../../product/campaign/ServiceBar'
import { Toast } from '../../../shell/overlay/Toast'
import { StyleSheet, Text, View } from '../../../toolkit'
import type { SecKillButton } from './SecKillDetailHandler'

/** How long a won qualification is kept. */
function SecKillPayCountDown(times: CountDownTimes) {
  // `left` can be falsy, and then the text is empty.
  const left = useCountDown(times)
  return <Text style={styles.countDown}>{left && readable`剩余 ${left.m}:${left.s}`}</Text>
}

interface SecKillBottomBarProps extends SecKillButton {
  goBtn: () => void
  onlineService: () => void
  /** The qualification has lapsed. */
  onTimerEnd: () => void
}

export function SecKillBottomBar({ goBtn, onlineService, onTimerEnd, ...button }: SecKillBottomBarProps) {
  const { text, subText, hint, tips, disabled, hasPay } = button
  // The countdown needs both times: a missing expiry becomes NaN in the comparison, which is then
  // false. `currentTime` is also the key, so a reply with a new time mounts a fresh countdown.
  const { qualificationExpiredTime: endTime, currentTime: serviceTime } = button
  // A hint is toasted for a disabled button too. The button for newcomers is enabled and has a
  // hint, so its press does both.
  const press = () => {
    if (!disabled) goBtn()
    if (hint) Toast.show(hint)
  }
  return (
    <View>
      <BarNotice text={tips} />
      <ServiceBar onlineService={onlineService}>
        <ShiningButton text={text} isGrey={disabled} onPress={press}>
          {hasPay && serviceTime && Number(endTime) > serviceTime ? (
            <SecKillPayCountDown key={serviceTime} {...{ endTime, onTimerEnd }} />
          ) : null}
        </ShiningButton>
        {subText ? <Text style={styles.tag}>{subText}</Text> : null}
      </ServiceBar>
    </View>
  )
}

/**
 * Tabular digits have equal widths, which keeps the countdown from shifting as it runs. The tag
 * lets presses through to what lies beneath it.
 */
const styles = StyleSheet.create({
  countDown: { fontSize: FontSizes.f22, fontVariant: ['tabular-nums'], color: Colors.white },
  tag: {
    position: 'absolute',
    top: -getPt(30),
    right: 0,
    paddingHorizontal: getPt(16),
    borderRadius: getPt(20),
    borderBottomRightRadius: 0,
    fontSize: FontSizes.f20,
    lineHeight: getPt(40),
    color: Colors.color_F1C8AF,
    backgroundColor: Colors.color_3A3B3D,
    pointerEvents: 'none'
  }
})
