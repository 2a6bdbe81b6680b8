/*
 * Keeps a list of countdown days for each customer and serves reading, adding, changing and
 * deleting them. Only the dates are stored: counted works out the days left and the time status
 * for each answer, so they move on with the clock. Adding and changing both go through accept,
 * which makes its checks before it unpins other days. Single days are found by ownDay, which looks
 * no further than the signed-in customer's list.
 */
import {
  CountdownCode,
  type CountdownDayBody,
  type CountdownDevice,
  CountdownTimeStatus,
  EventDateType,
  PRESET_DAY
} from '../../../src/countdown/model/CountdownDay'
import { daysUntil, readDate, solarDateAt, writeDate } from '../../../src/countdown/model/solarDate'
import { sameId } from '../../../src/foundation/util/ids'
import { api } from '../catalog'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { goods } from '../samples/goods'
import { perCustomer, shoppers, type Who } from '../shop/customers'
import { clock, DAY, sample } from '../world'

/**
 * The day as sent, with what is kept beside it. A change is laid over the stored day, so a status
 * or deviceName that isn't sent again stays.
 */
interface StoredDay extends CountdownDayBody {
  id: number
  status?: number
  deviceName?: string
}

/**
 * Relies on the order of the codes in NAME_REFUSED: the first answers a forbidden word, the second
 * a name already in use.
 */
const [NAME_NOT_ALLOWED, NAME_TAKEN] = CountdownCode.NAME_REFUSED
const forbiddenWords = /赌博|代开发票/

const kitchenFridge = { did: 'fridge-605', deviceName: '厨房的云境 Pro 冰箱', deviceImage: goods.frenchFridge.img }
const parentsFridge = { did: 'fridge-520', deviceName: '爸妈家的云境冰箱', deviceImage: goods.fridge.img }

const fridges: Record<string, CountdownDevice[]> = {
  [shoppers.member.userId]: [kitchenFridge, parentsFridge],
  [shoppers.regular.userId]: [{ did: 'fridge-460', deviceName: '薄荷绿冰箱', deviceImage: goods.mintFridge.img }]
}

/**
 * daysAhead is counted from the start of the clock and is negative for the past, so 12 lies ahead
 * and -412 behind. more is spread last and so overrides the plain values.
 */
function day(id: number, name: string, daysAhead: number, more?: Partial<StoredDay>): StoredDay {
  const time = `${writeDate(solarDateAt(clock.fromStart(daysAhead * DAY)), '-')} 10:00:00`
  const plain = { eventDateType: EventDateType.SOLAR, isTop: 0, isRemind: 0, syncDidList: [kitchenFridge.did] }
  return { id, name, eventTime: time, remindTime: time, ...plain, ...more }
}

const sampleDays = () => [
  day(1701, '妈妈的生日', 12, { eventDateType: EventDateType.LUNAR, isTop: 1, isRemind: 2 }),
  day(1702, '朵朵的钢琴演出', 0),
  day(1703, '滤芯更换', 27, { status: PRESET_DAY, deviceName: '澜朵清泉1000G净水器', isRemind: 1 }),
  day(1704, '全家一起去云南看洱海日出', 96, { isRemind: 1, syncDidList: [] }),
  day(1705, '搬进新家', -412),
  day(1706, '我们结婚', -3287)
]

export const countdownDaysOf = perCustomer(({ userId }) => (userId === shoppers.member.userId ? sampleDays() : []))

/**
 * Starts above the sample ids, which end at 1706. The first day added gets 1801.
 */
const ids = sample(() => ({ last: 1800 }))

function distanceOf({ eventTime }: StoredDay) {
  const date = readDate(eventTime)
  // A date that can't be read counts as today.
  return date ? daysUntil(date, clock.now()) : 0
}

function counted(stored: StoredDay) {
  const distance = distanceOf(stored)
  const { PASSED, TODAY, FUTURE } = CountdownTimeStatus
  // The sign of the distance, -1, 0 or 1, is shifted by one to pick from the three statuses. A
  // distance of -412 picks index 0, PASSED, with 412 days.
  return { ...stored, days: Math.abs(distance), timeStatus: [PASSED, TODAY, FUTURE][Math.sign(distance) + 1] }
}

/** The pinned day, then what comes, then what has passed: the nearest first. */
const listOf = (who: Who) =>
  countdownDaysOf(who)
    .map(counted)
    .sort((a, b) => b.isTop - a.isTop || Number(distanceOf(a) < 0) - Number(distanceOf(b) < 0) || a.days - b.days)

function ownDay(who: Who, countDownId: string) {
  const found = countdownDaysOf(who).find(({ id }) => sameId(id, countDownId))
  // Another customer's day isn't in the list searched, so it gets the same refusal as an id that
  // doesn't exist.
  if (!found) throw new Refusal('该倒数日不存在或不属于当前账号', CountdownCode.NOT_THIS_USERS)
  return found
}

/** Checks what was sent for the day with this id, and makes room for it at the top. */
function accept(request: ServiceRequest, id: number): CountdownDayBody {
  const who = signedIn(request)
  // countDownId is taken out so that it isn't stored on the day beside its own id.
  const { countDownId: _id, ...body }: CountdownDayBody & { countDownId?: unknown } = request.body
  // Leaves out the day being changed, which would otherwise be refused for having its own name.
  const others = countdownDaysOf(who).filter((other) => other.id !== id)
  if (forbiddenWords.test(body.name)) throw new Refusal('名称含有敏感词，请重新输入', NAME_NOT_ALLOWED)
  if (others.some(({ name }) => name === body.name)) throw new Refusal('已有同名的倒数日，请重新输入', NAME_TAKEN)
  // The time has to be on a full minute: an ending of 10:00:00 passes, 10:00:30 is refused.
  if (!readDate(body.eventTime) || !/ \d\d:\d\d:00$/.test(body.eventTime)) throw new Refusal('日期格式有误')
  // An empty list passes, and it is the only one a customer without fridges can send.
  if (!body.syncDidList.every((did) => fridges[who.userId]?.some((fridge) => fridge.did === did)))
    throw new Refusal('设备不存在')
  // Has to stay behind the checks, or a refused request would already have unpinned the other
  // days. It keeps at most one day pinned.
  if (body.isTop) for (const other of others) other.isTop = 0
  return body
}

export const routes: Route[] = [
  serve(api.COUNT_DOWN_LIST, (request) => succeed(listOf(signedIn(request)))),
  serve(api.GET_COUNT_DOWN_DEVICE, (request) => succeed(fridges[signedIn(request).userId] ?? [])),
  serve(api.GET_COUNT_DOWN_DETAIL, (request) =>
    succeed(counted(ownDay(signedIn(request), request.query.countDownId ?? '')))
  ),
  serve(api.ADD_COUNT_DOWN, (request) => {
    const id = ++ids.current.last
    // accept runs before push adds the day, so a refusal stores nothing and merely uses up the id.
    // The id is spread last, so one sent in the body can't replace it.
    countdownDaysOf(signedIn(request)).push({ ...accept(request, id), id })
    return succeed({ id })
  }),
  serve(api.UPDATE_COUNT_DOWN_DETAIL, (request) => {
    const stored = ownDay(signedIn(request), request.body.countDownId)
    // accept throws before anything is assigned, so a refused change leaves the stored day as it
    // was.
    Object.assign(stored, accept(request, stored.id))
    return succeed()
  }),
  serve(api.DELETE_COUNT_DOWN, (request) => {
    const who = signedIn(request)
    const days = countdownDaysOf(who)
    // ownDay throws for an unknown id before splice runs. Otherwise indexOf could give -1, and
    // splice would remove the last day.
    days.splice(days.indexOf(ownDay(who, request.query.countDownId ?? '')), 1)
    return succeed()
  })
]
