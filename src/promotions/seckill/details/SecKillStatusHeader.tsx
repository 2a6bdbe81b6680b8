/*
 * Draws the band that tells a seckill's price and state. One look, picked from the status and the
 * audience, gives the picture, the ground and the text colour that the price, the interest count
 * and the schedule share. The schedule prints an opening time or a countdown, and also runs a
 * timer that calls `onTimerEnd` when the sale opens or closes. The band keeps no status of its
 * own: it moves on when its props do.
 */
import { Colors } from '../../../foundation/theme/Colors'
import { FontSizes } from '../../../foundation/theme/FontSizes'
import { getPt } from '../../../foundation/theme/Theme'
import { formatTimeStamp, pad2 } from '../../../foundation/util/time'
import { readable } from '../../../foundation/util/unreadable'
import { Price } from '../../../kit/cards/Price'
import { CountDownBoxes } from '../../../kit/countdown/CountDownBoxes'
import { useCountDown } from '../../../kit/countdown/useCountDown'
import { BaseImage } from '../../../kit/images/BaseImage'
import { PriceGround } from '../../../product/sections/prices/PriceGround'
import { pictures } from '../../../settings'
import { StyleSheet, Text, View } from '../../../toolkit'
import { actStatus, userTag } from '../tables'

interface SecKillStatusHeaderProps {
  /** One of actStatus. */
  activityStatus?: number
  /** The server's time in its reply. */
  serviceTime?: number
  beginTime?: number
  startTime?: number
  endTime?: number | null
  /**
   * While the sale is waiting, true brings the countdown boxes, and anything else the date and
   * hour of the opening.
   */
  showBeginTime?: boolean
  price?: number | string
  originPrice?: number | string
  interestNum?: number
  /** One of userTag. */
  targetUser?: number
  /** The sale has begun, or ended. */
  onTimerEnd: () => void
}

const looks = {
  waiting: { picture: pictures.seckillGroundWaiting, ground: Colors.brand, color: Colors.white },
  running: { picture: pictures.seckillGroundRunning, ground: Colors.priceRed, color: Colors.white },
  ended: { picture: pictures.seckillGroundEnded, ground: Colors.color_EEEEEE, color: Colors.gray },
  member: { picture: pictures.seckillGroundMember, ground: Colors.color_3A3B3D, color: Colors.color_F1C8AF }
}

/**
 * `ALL_USER` has no entry, so a campaign for everyone gets no mark.
 */
const marks: Record<number, { source: string; accessibilityLabel: string } | undefined> = {
  [userTag.MEMBER]: { source: pictures.seckillMarkMember, accessibilityLabel: '会员专享' },
  [userTag.NEW_USER]: { source: pictures.seckillMarkNewcomer, accessibilityLabel: '新人专享' }
}

function lookOf({ activityStatus, targetUser }: SecKillStatusHeaderProps) {
  // The members' look comes before the waiting and running ones, but once the campaign has ended
  // it is grey for them too.
  if (targetUser === userTag.MEMBER && activityStatus !== actStatus.END) return looks.member
  if (activityStatus === actStatus.NO_BEGIN) return looks.waiting
  // A status that is unset or unknown falls through to the ended look.
  return activityStatus === actStatus.BEGIN ? looks.running : looks.ended
}

function Opening({ time, color }: { time: number; color: string }) {
  const { month, date, hours, minutes } = formatTimeStamp(time)
  return (
    <View style={styles.corner}>
      <Text style={[styles.small, { color }]}>{readable`${pad2(month)}月${pad2(date)}日`}</Text>
      <Text style={[styles.hour, { color }]}>{readable`${pad2(hours)}:${pad2(minutes)}开抢`}</Text>
    </View>
  )
}

/** When the sale opens, or how long it lasts. */
function Schedule({ color, ...props }: SecKillStatusHeaderProps & { color: string }) {
  const { activityStatus, serviceTime, beginTime, startTime, endTime, onTimerEnd } = props
  const isWaiting = activityStatus === actStatus.NO_BEGIN
  const end = isWaiting ? startTime : endTime
  // The last millisecond still belongs to the sale.
  const turn = Number(end) + (isWaiting ? 0 : 1)
  // The hook stands before the early returns, since React needs the same hooks in each render. For
  // a running sale with `endTime` 20000 the turn is 20001: a reply at 20000 still sets the timer,
  // one at 20001 does not. A missing time becomes NaN and fails the comparison, and a null
  // `endTime` gives a turn of 1, long past on the service's clock, so neither sets an end.
  useCountDown({ endTime: turn > Number(serviceTime) ? turn : undefined, onTimerEnd })
  // A running sale without an end shows no schedule, and neither does an ended one.
  if (!serviceTime || !startTime || !end || !(isWaiting || activityStatus === actStatus.BEGIN)) return null
  // The printed time prefers `beginTime`, while the timer above goes by `startTime`.
  if (isWaiting && !props.showBeginTime) return <Opening time={beginTime ?? startTime} color={color} />
  return (
    <View style={styles.corner}>
      <Text style={[styles.small, { color }]}>{isWaiting ? '距下一场活动开始' : '距活动结束'}</Text>
      <CountDownBoxes theme={props.targetUser === userTag.MEMBER ? 'golden' : 'dark'} endTime={end} />
    </View>
  )
}

/** The band under the head pictures: the price, and where the campaign stands. */
export function SecKillStatusHeader(props: SecKillStatusHeaderProps) {
  const { price, originPrice, interestNum, targetUser = userTag.ALL_USER } = props
  const { picture, ground, color } = lookOf(props)
  const mark = marks[targetUser]
  // The key remounts the schedule when a reply brings another `serviceTime`, so the timer starts
  // afresh and keeps no state from the reply before. An interest count or original price of 0 is
  // left out, not printed as 0.
  return (
    <PriceGround picture={picture} color={ground} height={132} style={styles.band}>
      <View style={styles.offer}>
        <View style={styles.line}>
          <Text numberOfLines={1}>
            <Price sign="￥" value={price} size={52} signSize={28} decimalSize={28} style={{ color }} />{' '}
            {originPrice ? <Price isStruck sign="￥" value={originPrice} size={24} style={{ color }} /> : null}
          </Text>
          {mark && <BaseImage {...mark} style={styles.mark} />}
        </View>
        {interestNum ? <Text style={[styles.small, { color }]}>{readable`${interestNum}人感兴趣`}</Text> : null}
      </View>
      <Schedule key={props.serviceTime} {...props} color={color} />
    </PriceGround>
  )
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  offer: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: getPt(12) },
  mark: { width: getPt(104), height: getPt(32), marginTop: getPt(14) },
  corner: { alignItems: 'flex-end', gap: getPt(6) },
  small: { fontSize: FontSizes.f22 },
  hour: { fontSize: FontSizes.f30, fontWeight: 'bold' }
})
