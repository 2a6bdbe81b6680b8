/*
 * Tests the floating parts of a page by rendering them and pressing what a shopper would press.
 * Statistics, jumps and the move to the login page are replaced by entries in one shared log, so a
 * single comparison checks both what happened and in which order. The floating icon is placed
 * inside a page context, because it reacts to page events that carry the page's own stamp.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { PAGE_TYPE } from '../../foundation/enums/Guide4LoginEnums'
import type { LoginResult } from '../../foundation/types'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'
import { PageLifeEnums, PageTimeStampContext } from '../../shell/page/PageLifeComponent'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { Animated } from '../../toolkit'
import { deviceEvents } from '../../toolkit/events'
import { FloatIcon } from './FloatIcon'
import { GuideAndGoTop, type GuideAndGoTopProps } from './GuideAndGoTop'
import { HoverButton } from './HoverButton'

/**
 * Shared by the tests in this file and emptied before each one. Statistics go in as pairs, jumps
 * as the action itself.
 */
const log: unknown[] = []

beforeEach(() => {
  log.length = 0
  vi.spyOn(statisticsReporter, 'report').mockImplementation(({ category, value }) => log.push([category, value]))
  vi.spyOn(RouterMapper, 'jump').mockImplementation((action) => void log.push(action))
  // This promise never settles, so the bottom padding stays 0 and no late state update disturbs a
  // test.
  vi.spyOn(NativeInterface, 'getNativePadding').mockReturnValue(new Promise(() => {}))
  vi.spyOn(NativeInterface, 'goToLoginPage').mockImplementation(() => void log.push('login page'))
})

const action = JSON.stringify({ actionID: 108002 })

// The press is expected in the log in each case, also where nothing opens. The last content is
// valid JSON around a link that is not.
test.each([
  ['an action', JSON.stringify({ link: action }), [{ actionID: 108002 }]],
  ['nothing', undefined, []],
  ['what cannot be read', '{"link":"{a"}', []]
])('a hover button reports its press and opens %s', (_name, content, opened) => {
  render(<HoverButton name="领券" content={content} />)
  fireEvent.click(screen.getByText('领券'))
  expect(log).toEqual([
    ['click_rodizedez_page_hover_button', { button_name: '领券', featurepage_id: 'undefined' }],
    ...opened
  ])
})

test('the way back to the top shows once the threshold has been passed', () => {
  const bar = createRef<GuideAndGoTop>()
  render(<GuideAndGoTop ref={bar} pageType="SHOP_PAGE" isLogin thresholdValue={500} goToTop={() => log.push('top')} />)
  const showsAt = (offset: number) => {
    act(() => bar.current?.setScrollY(offset))
    return screen.queryByLabelText('回到顶部') !== null
  }
  // The offset equal to the threshold does not show the button, and going back from 501 to 500
  // hides it again.
  expect([500, 501, 500, 900].map(showsAt)).toEqual([false, true, false, true])
  fireEvent.click(screen.getByLabelText('回到顶部'))
  expect([log, screen.queryByText('立即登录')]).toEqual([['top'], null])
})

// The first two cases expect the statistic before the login page. With a function of its own the
// page gets neither, only the call of that function.
test.each<[string, Partial<GuideAndGoTopProps>, number | undefined, unknown[]]>([
  ['of the shop', {}, undefined, [['click-tovramall-shop-tologin', { featurepage_id: 'undefined' }], 'login page']],
  [
    'of the devices',
    { pageType: PAGE_TYPE.DEVICE_PAGE },
    7,
    [['click-tovramall-tab-accessories-tologin', { featurepage_id: 7 }], 'login page']
  ],
  ['with a way of its own', { goToLoginFunc: () => log.push('own way') }, 7, ['own way']]
])('a visitor is led to the login from the page %s', (_name, props, layoutId, expected) => {
  const bar = createRef<GuideAndGoTop>()
  render(<GuideAndGoTop ref={bar} pageType={PAGE_TYPE.SHOP_PAGE} isLogin={null} {...props} />)
  act(() => bar.current?.setLayoutId(layoutId))
  fireEvent.click(screen.getByText('立即登录'))
  expect(log).toEqual(expected)
})

const PAGE = 77
/**
 * Each crowd meets another kind of link: the visitor has none, the new user a good one, the old
 * user one that cannot be parsed.
 */
const icon = {
  touristImg: 'visitor.png',
  newUserImg: 'new.png',
  oldUserImg: 'old.png',
  newUserJumpConfig: { link: action },
  oldUserJumpConfig: { link: '{a' }
}

async function placeIcon() {
  const ref = createRef<FloatIcon>()
  const { container } = render(
    <PageTimeStampContext value={PAGE}>
      <FloatIcon ref={ref} layoutId={9} floatIconObj={icon} />
    </PageTimeStampContext>
  )
  // Lets the pending promises of the login and identity checks settle, so the picture is chosen
  // before the test looks.
  await act(async () => {})
  const pictureOf = () => container.querySelector('img[src$="png"]')?.getAttribute('src')
  return { icon: ref.current as FloatIcon, pictureOf }
}

test('the floating icon is another one for visitors, new users and old ones', async () => {
  const shopper = { isLogin: false }
  const isNewbie = vi.spyOn(identityStore, 'isNewbie', 'get').mockReturnValue(true)
  vi.spyOn(identityStore, 'getNewbieType').mockResolvedValue(true)
  // The answer is copied from shopper at each call, so changing shopper.isLogin later changes what
  // the next check finds.
  vi.spyOn(loginStore, 'checkLogin').mockImplementation((async () => ({ ...shopper })) as never)
  // The event reaches the icon because its time equals the value of the surrounding context.
  const showAgain = () => act(async () => deviceEvents.emit('PAGE_LIFE', { time: PAGE, type: PageLifeEnums.ON_SHOW }))
  const { pictureOf } = await placeIcon()
  // Sets the clock a second ahead before each press, so that the presses never fall at the same
  // moment.
  const press = () => {
    vi.setSystemTime(Date.now() + 1000)
    fireEvent.click(screen.getByLabelText('查看活动'))
  }
  expect(pictureOf()).toBe('visitor.png')
  press()

  shopper.isLogin = true
  await showAgain()
  expect(pictureOf()).toBe('new.png')
  press()
  isNewbie.mockReturnValue(false)
  await showAgain()
  expect(pictureOf()).toBe('old.png')
  press()
  // Three presses leave one jump and one statistic, those of the new user, whose crowd is 2. The
  // other two links could not be opened.
  expect(log).toEqual([{ actionID: 108002 }, ['click_rodizedez_index_small_icon', { crowd: 2, featurepage_id: 9 }]])

  fireEvent.click(screen.getByLabelText('关闭'))
  // Showing the page again must not bring a closed icon back.
  await showAgain()
  expect([pictureOf(), log.at(-1)]).toEqual([
    undefined,
    ['click_rodizedez_index_small_icon_close', { crowd: 3, featurepage_id: 9 }]
  ])
  // Setting the system time has replaced the clock, and it would stay replaced for the tests that
  // follow.
  vi.useRealTimers()
})

test('the floating icon keeps the look of the latest answer', async () => {
  // Holds the resolver of each login check in the order of asking, so that the test can answer
  // them in another order.
  const answers: ((answer: Partial<LoginResult>) => void)[] = []
  vi.spyOn(loginStore, 'checkLogin').mockImplementation(
    (() => new Promise((resolve) => answers.push(resolve))) as never
  )
  const { pictureOf } = await placeIcon()
  await act(async () => deviceEvents.emit('PAGE_LIFE', { time: PAGE, type: PageLifeEnums.ON_SHOW }))
  // The second check is answered first, as a visitor. The late answer to the first one says logged
  // in and must be ignored.
  await act(async () => answers[1]?.({ isLogin: false }))
  await act(async () => answers[0]?.({ isLogin: true }))
  expect(pictureOf()).toBe('visitor.png')
})

test('the floating icon slides once for each change of direction', async () => {
  const timing = vi.spyOn(Animated, 'timing')
  const { icon } = await placeIcon()
  // The first 0 equals the starting offset and changes nothing. The slides start at 1 (down), at
  // the 1 after the two 2s (up) and at 5 (down again).
  const slides = [0, 1, 2, 2, 1, 0, 0, 5].map((offset) => {
    timing.mockClear()
    icon.setScrollY(offset)
    return timing.mock.calls.length
  })
  expect(slides).toEqual([0, 1, 0, 0, 1, 0, 0, 1])
})
