/*
 * Checks how a stored countdown day becomes a row of the list and a big card. One base day is
 * overlaid with a single change or two per case, so a case shows what that change does to the
 * titles, the date line and the colours. The last test puts an undated day through both handlers.
 */
import { expect, test } from 'vitest'
import { pictures } from '../../settings'
import { CountDownDayListHandler } from './CountDownDayListHandler'
import { CountDownDetailsHandler } from './CountDownDetailsHandler'
import type { CountdownDay } from './CountdownDay'

const day = { name: '换滤芯', eventTime: '2024-02-10 10:00:00', eventDateType: 0, timeStatus: 2 }
const list = (days: CountdownDay[]) => new CountDownDayListHandler().getCountDownList(days)

// toMatchObject compares just the fields that are named, so a case says nothing of the others. The
// two device names stand on either side of the cut: seven characters are kept whole, eight become
// six and three dots.
test.each([
  [{}, { newTitle: '换滤芯', tips: '还有', bottomTip: '目标日', times: '2024.02.10 周六' }],
  [{ eventDateType: 1 }, { times: '甲辰(2024)正月初一 周六' }],
  [{ eventDateType: undefined, eventTime: '2023-03-22 00:00:00' }, { times: '癸卯(2023)闰二月初一 周三' }],
  [{ eventDateType: 1, eventTime: '2101-03-01 00:00:00' }, { times: '2101.03.01 周二' }],
  [{ eventTime: 'soon' }, { times: '' }],
  [{ deviceName: '一二三四五六七' }, { newTitle: '一二三四五六七换滤芯' }],
  [{ deviceName: '一二三四五六七八' }, { newTitle: '一二三四五六...换滤芯' }],
  [{ timeStatus: 1 }, { tips: '已经', bottomTip: '起始日', leftBgColor: '#4487CE' }],
  [{ timeStatus: 3 }, { tips: '就在今天哦', leftBgColor: '#FF7E11', bgColor: '#FFF2E8' }],
  [{ timeStatus: 9 }, { tips: '', bottomTip: '', leftBgColor: '', bgColor: '#FFFFFF' }],
  [{ tips: '仅剩' }, { tips: '仅剩' }]
])('a day with %j is listed with %j', (change, item) => expect(list([{ ...day, ...change }])).toMatchObject([item]))

test('a day without a date is left out of the list, but has a card', () => {
  const undated = { ...day, id: 2, eventTime: '', timeStatus: 3 }
  // The ids also show that the given order is kept: 3 stays before 1.
  expect(list([{ ...day, id: 3 }, undated, { ...day, id: 1 }]).map(({ id }) => id)).toEqual([3, 1])
  expect(new CountDownDetailsHandler().getCountDownList(undated)).toMatchObject({
    times: '',
    color: '#FF7E11',
    bgImg: pictures.countdownCardToday,
    shareBg: pictures.countdownShareYellow
  })
})
