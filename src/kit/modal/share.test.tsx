/*
 * Checks what reaches the native share bridge, both from `ShareUtil.share` directly and from the
 * buttons of `ShareDialog`. The bridge's three methods are spies shared by the whole file, and the
 * login answer is stubbed where a query depends on it. The dialog calls the bridge with a delay,
 * so its tests step a fake clock to the exact millisecond.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { createRef } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { loginStore } from '../../shell/login/loginStore'
import { Text } from '../../toolkit'
import { ShareDialog, type ShareDialogProps, shareMode } from './ShareDialog'
import { ShareUtil } from './ShareUtil'

/**
 * `vi.mock` is moved above the imports, so the spies its factory uses must be created in
 * `vi.hoisted`; plain constants would not be initialised yet.
 */
const { shareCard, shareTimeLineWithCustom, savePosterToAlbum } = vi.hoisted(() => ({
  shareCard: vi.fn(),
  shareTimeLineWithCustom: vi.fn(),
  savePosterToAlbum: vi.fn()
}))
// The real module is spread first, so its other exports stay and just the manager is replaced.
vi.mock(import('../../foundation/bridge/nativeShareManager'), async (load) => ({
  ...(await load()),
  nativeShareManager: { shareCard, shareTimeLineWithCustom, savePosterToAlbum } as never
}))

beforeEach(() => {
  vi.useFakeTimers()
  // The spies live as long as the file. Without clearing, `lastCall` and the call lists would
  // still hold the previous test's shares.
  vi.clearAllMocks()
})
afterEach(() => vi.useRealTimers())

const user = { isLogin: true, userInfo: { userCode: 'U1', userId: '42' } }
/**
 * A visitor has a `userCode` too, but it must not turn up in the query: `isLogin` decides.
 */
const visitor = { isLogin: false, userInfo: { userCode: '-1' } }
const entry = '/pages/entryPage/entryPage'

// The whole path is compared as a string, so the order is fixed too: the sharer, the channel, then
// the extra query as it was given.
test.each([
  [
    'who shared it',
    user,
    'actionID=105000&campaignId=77',
    'sharedBy=U1&sharedUserId=42&sourceChannel=3&actionID=105000&campaignId=77'
  ],
  ['nobody for a visitor', visitor, undefined, 'sourceChannel=3']
])('a card names %s', async (_name, answer, extraQuery, query) => {
  vi.spyOn(loginStore, 'checkLogin').mockResolvedValue(answer as never)
  // Without content nothing is shared. With it, the one image fills both image fields and the
  // absent description becomes an empty string.
  await ShareUtil.share(undefined, entry, extraQuery)
  expect(shareCard).not.toHaveBeenCalled()
  await ShareUtil.share({ shareTitle: '秒杀', shareImg: 'a.png' }, entry, extraQuery)
  expect(shareCard.mock.calls).toEqual([
    [{ title: '秒杀', desc: '', hdImageUri: 'a.png', imageUri: 'a.png', path: `${entry}?${query}` }]
  ])
})

const content = { title: '冰箱' }

/**
 * `getShareObj` answers synchronously with the same object, so the tests can check identity.
 * `kinds` lists the second argument of each request, which tells the buttons apart.
 */
function open(mode: Parameters<ShareDialog['show']>[0], props: ShareDialogProps = {}) {
  const dialog = createRef<ShareDialog>()
  const getShareObj = vi.fn<NonNullable<ShareDialogProps['getShareObj']>>((callback) => callback(content))
  render(
    <ShareDialog ref={dialog} getShareObj={getShareObj} shareTimeLineType="html" {...props}>
      <Text>poster</Text>
    </ShareDialog>
  )
  act(() => dialog.current?.show(mode))
  return { dialog, kinds: () => getShareObj.mock.calls.map(([, kind]) => kind) }
}

test('the first sheet shares a card, or gives way to the poster', () => {
  const { dialog, kinds } = open(shareMode.CARD_AND_POSTER)
  fireEvent.click(screen.getByText('微信好友'))
  vi.advanceTimersByTime(48)
  expect([shareCard.mock.lastCall?.[0], kinds()]).toEqual([content, [1]])

  fireEvent.click(screen.getByText('分享图片'))
  expect(screen.queryByText('分享图片')).toBeNull()
  screen.getByText('poster')
  // Showing the dialog again with the same mode goes back to the first sheet instead of staying on
  // the poster.
  act(() => dialog.current?.show(shareMode.CARD_AND_POSTER))
  expect(screen.queryByText('poster')).toBeNull()
})

test('the poster goes to a friend, to the moments or into the album', () => {
  const onSaveResult = vi.fn()
  const { kinds } = open(shareMode.POSTER_ONLY, {
    getSavePosterObj: (callback) => callback('poster.png'),
    onSaveResult
  })
  // The three buttons are pressed at the same instant. Both shares are still absent at 47 ms and
  // present at 48; the album follows by 48 + 252 = 300 ms.
  fireEvent.click(screen.getByText('微信好友'))
  fireEvent.click(screen.getByText('微信朋友圈'))
  fireEvent.click(screen.getByText('保存到手机'))
  vi.advanceTimersByTime(47)
  expect(shareCard).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(shareCard.mock.lastCall?.[0]).toBe(content)
  expect(shareTimeLineWithCustom.mock.lastCall?.slice(0, 2)).toEqual(['html', content])
  // On the poster sheet a friend comes without a kind, whereas the card sheet gives 1; the moments
  // give 0.
  expect(kinds()).toEqual([undefined, 0])
  expect(savePosterToAlbum).not.toHaveBeenCalled()
  vi.advanceTimersByTime(252)
  expect(savePosterToAlbum.mock.calls).toEqual([['poster.png', onSaveResult]])
})
