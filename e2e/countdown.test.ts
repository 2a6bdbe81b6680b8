/*
 * Two runs through the screens for counted days, against a simulated shop whose clock is set
 * first. Steps go through the page by its visible words, while countdownDaysOf reads or changes
 * what the services hold for the same shopper, so both sides can be compared. The first test
 * follows one day from its making to its deletion, each step needing the state the one before has
 * left. The second adds days straight to the services and watches where the list comes to rest.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { countdownDaysOf } from '../simulator/services/routes/countdownDays'
import { shoppers } from '../simulator/services/shop/customers'
import { drag } from './drag'
import { openPhone, openScene, world } from './phone'
import { field, press, text } from './presses'

/**
 * Months count from 0: this is 4 July 2027, 09:00 local time, the date the form offers as
 * 2027.07.04 周日.
 */
const NOW = new Date(2027, 6, 4, 9).getTime()

const label = (page: Page, name: string) => page.getByLabel(name, { exact: true }).filter({ visible: true }).last()
/**
 * Reads the list anew at each call and takes its last entry, so it relies on new days being added
 * at the end.
 */
const newest = () => countdownDaysOf(shoppers.member).at(-1)

/** Rolls a wheel of the open picker by some rows, and waits until it shows the entry. */
async function turn(page: Page, wheel: number, rows: number, entry: string) {
  // The columns of the picker are counted from 0: in the time picker 0 is the hour and 1 the
  // minute.
  const column = page.getByRole('spinbutton').nth(wheel)
  // One row is a fifth of the column's height, so 20 rows are four heights. Negative rows roll
  // back.
  await column.evaluate((box, by) => box.scrollBy(0, (by * box.clientHeight) / 5), rows)
  await expect.poll(() => column.getAttribute('aria-valuetext')).toBe(entry)
}

test('a day in a leap month is made, pinned, sent to a refrigerator, shared, edited and deleted', async () => {
  world.clock.set(NOW)
  const page = await openPhone()
  await press(page, '我的')
  await press(page, '倒数日')
  await press(page, '跳过')
  await label(page, '添加新日子').tap()

  await field(page, '事件').fill('外婆的生日')
  await text(page, '2027.07.04 周日').tap()
  await press(page, '阴历')
  // In the lunar calendar 4 July 2027 is the first day of the sixth month. The sixth month in the
  // row of 2028 is the leap fifth one, so turning the year alone leads to 闰五月初一.
  await turn(page, 0, 1, '2028 戊申')
  await text(page, '闰五月').waitFor()
  await press(page, '确认')
  await text(page, '戊申 (2028)闰五月初一 周五').waitFor()

  await press(page, '当天提醒 10:00')
  await press(page, '前一天提醒')
  // The wheels begin at 0 here, so the number of rows equals the hour and the minute.
  await turn(page, 0, 20, '20时')
  await turn(page, 1, 30, '30分')
  await press(page, '确认')
  await label(page, '置顶').tap()
  await press(page, '已同步2台设备')
  // Two devices are chosen at first. This tap takes one out, which leaves the single id in
  // syncDidList.
  await label(page, '厨房的云境 Pro 冰箱').tap()
  await press(page, '确认')
  await press(page, '保存')

  const row = text(page, '外婆的生日 还有')
  await row.waitFor()
  // remindTime carries the date of the day itself, Friday 23 June 2028, with the chosen time. That
  // the reminder comes a day earlier is told by isRemind alone.
  expect(newest()).toMatchObject({
    remindTime: '2028-06-23 20:30:00',
    eventDateType: 1,
    isRemind: 2,
    isTop: 1,
    syncDidList: ['fridge-520']
  })
  await expect.poll(() => row.evaluate((title) => title.closest('[data-row]')?.clientHeight)).toBe(89)
  await row.tap()

  await label(page, '分享').tap()
  await press(page, '微信好友')
  await press(page, '发送')
  await press(page, '保存到手机')
  await text(page, '保存成功！').waitFor()
  const savedSize = await page.evaluate(async () => {
    const picture = await createImageBitmap(await (await fetch(window.host?.album[0] ?? '')).blob())
    return [picture.width, picture.height]
  })
  expect(savedSize).toEqual([268, 430])

  await label(page, '编辑').tap()
  await text(page, '前一天提醒 20:30').waitFor()
  await field(page, '事件').fill('外婆八十大寿')
  await press(page, '保存')
  await text(page, '外婆八十大寿 还有').waitFor()
  // Only the name was edited, so the reminder and the device must come through the form unchanged.
  expect(newest()).toMatchObject({ remindTime: '2028-06-23 20:30:00', isRemind: 2, syncDidList: ['fridge-520'] })

  await label(page, '删除').tap()
  await press(page, '确定')
  // The pattern fits the old name and the new one, so neither may be left.
  await expect.poll(() => page.getByText(/外婆/).count()).toBe(0)
  await text(page, '暂无更多内容').waitFor()
})

test('a pull fetches days made elsewhere, and the list goes to a new day and to an edited one', async () => {
  world.clock.set(NOW)
  const page = await openScene('CountdownDayPage')
  // Gives undefined while no row has the title, instead of throwing, so it can be polled.
  const topOf = (title: RegExp) =>
    page
      .locator('[data-row]', { hasText: title })
      .evaluateAll(([row]) => row && Math.round(row.getBoundingClientRect().top))
  // The top of the row must come within 2 pixels of (812 - 79) / 2 = 366.5. A missing row counts
  // as 0, which is too far off, and the poll goes on.
  const isInMiddle = (title: RegExp) =>
    expect.poll(async () => Math.abs(((await topOf(title)) ?? 0) - (812 - 79) / 2)).toBeLessThan(2)
  await press(page, '跳过')
  await text(page, '跳过').waitFor({ state: 'hidden' })
  const restsAt = await topOf(/妈妈的生日/)

  // Days of long ago: they come last, and give the list room to scroll.
  const days = countdownDaysOf(shoppers.member)
  // The copies go into the very array the services answer from, so the page learns of them only by
  // asking again.
  days.push(
    ...days.slice(-1).flatMap((old) =>
      Array.from({ length: 15 }, (_, id) => ({
        ...old,
        id: id + 1,
        name: `往事${id}`,
        eventTime: '1990-01-01 10:00:00'
      }))
    )
  )
  await drag(page, { x: 180, y: 250 }, { y: 300 })
  await text(page, '往事0 已经').waitFor()
  await expect.poll(() => topOf(/妈妈的生日/)).toBe(restsAt)

  await label(page, '添加新日子').tap()
  await field(page, '事件').fill('毕业')
  await press(page, '目标日')
  // 15 rows back from 2027.
  await turn(page, 0, -15, '2012年')
  await press(page, '确认')
  await press(page, '保存')
  await expect
    .poll(() => page.locator('[data-row]', { hasText: /毕业/ }).evaluateAll(([row]) => row?.clientHeight))
    .toBe(89)
  await isInMiddle(/毕业/)

  await press(page, '往事4 已经')
  await label(page, '编辑').tap()
  await field(page, '事件').fill('初次见面')
  await press(page, '保存')
  await text(page, '初次见面 已经').waitFor()
  await label(page, '返回').tap()
  await isInMiddle(/初次见面/)
})
