/*
 * Checks nativeShareManager against a host played by spies. Each share or save runs through
 * observe, which logs the calls to the host, the toasts and the callback's answers in the order
 * they happen. The tests compare that log with expected rows, so they pin the order of steps as
 * well as the values.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Toast } from '../../shell/overlay/Toast'
import { AbilityTable } from './AbilityTable'
import { NativeInterface } from './NativeInterface'
import { NativeShareTarget, NativeShareType, nativeShareManager } from './nativeShareManager'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

/**
 * The arguments for the save callback; [true] alone is a success that names no file.
 */
type Saved = [success: boolean, answer?: string]

/** Shares through a host that saves pictures as told. Answers what was saved, shared, reported and shown. */
async function observe(share: (tell: (...answer: unknown[]) => void) => void, saved: Saved = [true, 'file:///1.png']) {
  const log: unknown[][] = []
  const note =
    (name: string) =>
    (...values: unknown[]) => {
      log.push([name, ...values])
    }
  vi.spyOn(Toast, 'show').mockImplementation(note('toast'))
  vi.spyOn(NativeInterface, 'requestImageSave').mockImplementation((_kind, mode, address, callback) => {
    note('save')(mode, address)
    callback?.(...saved)
  })
  // Sharing succeeds here each time, so the failures in the last table arise before it.
  vi.spyOn(NativeInterface, 'requireShare').mockImplementation((type, target, record, callback) => {
    note('share')(type, target, record)
    callback?.(true)
  })
  share(note('answer'))
  // The share methods return no promise to wait for. Advancing the fake clock by 0 ms lets the
  // pending promise steps run, so the log is filled before it is returned.
  await vi.advanceTimersByTimeAsync(0)
  return log
}

const { WX_MINI, IMAGE, HTML } = NativeShareType
const { WX_FRIEND, WX_TIMELINE } = NativeShareTarget
const lostView = { current: null }

test('a card’s picture becomes a local file before the host shares it', async () => {
  const card = { title: '冰箱', path: '/p', hdImageUri: 'https://a.example/1.png' }
  expect(await observe((tell) => nativeShareManager.shareCard(card, tell))).toEqual([
    ['save', 'local', 'https://a.example/1.png'],
    ['share', WX_MINI, WX_FRIEND, { ...card, hdImageUri: 'file:///1.png', imageUri: 'file:///1.png' }],
    ['answer', true, { shareTarget: WX_FRIEND, shareType: WX_MINI }]
  ])
})

test.each([
  [true, HTML],
  [false, IMAGE]
])('web pages go to the moments where the host can (%s), else the poster does', async (can, expected) => {
  vi.spyOn(AbilityTable, 'checkAbility').mockReturnValue(can)
  // Both pictures are set because HTML takes hdImageUri and IMAGE takes imageUri.
  const log = await observe(() =>
    nativeShareManager.shareTimeLineWithCustom(HTML, { hdImageUri: 'card.png', imageUri: 'poster.png' })
  )
  // log[0] is the save and log[1] the share; the slice drops the record.
  expect(log[1]?.slice(0, 3)).toEqual(['share', expected, WX_TIMELINE])
})

// Each run is a function, so its spies are set up within its own test and not while the table is
// built. A reason goes to the callback if there is one, else to a toast. The full album is the
// exception: it shows the toast although a callback is given.
test.each<[string, () => Promise<unknown[][]>, unknown[][]]>([
  [
    'a poster without a poster picture',
    () => observe((tell) => nativeShareManager.sharePosterWithImage(WX_FRIEND, { hdImageUri: 'card.png' }, tell)),
    [['answer', false, '无效的图片对象']]
  ],
  [
    'a view that can’t be captured',
    () => observe((tell) => nativeShareManager.sharePosterWithMini({ imageUri: lostView }, tell)),
    [['answer', false, '截图失败']]
  ],
  [
    'a host that refuses to save',
    () => observe((tell) => nativeShareManager.shareCard({ hdImageUri: 'a' }, tell), [false, '请使用手机app操作']),
    [
      ['save', 'local', 'a'],
      ['answer', false, '请使用手机app操作']
    ]
  ],
  [
    'a host that saved nowhere',
    () => observe(() => nativeShareManager.shareCard({ hdImageUri: 'a' }), [true]),
    [
      ['save', 'local', 'a'],
      ['toast', '保存本地失败']
    ]
  ],
  ['nothing to save', () => observe(() => nativeShareManager.savePosterToAlbum(null)), [['toast', '无效参数']]],
  [
    'a poster that can’t be captured',
    () => observe(() => nativeShareManager.savePosterToAlbum(lostView)),
    [['toast', '生成海报失败']]
  ],
  [
    'an album that is full',
    () => observe((tell) => nativeShareManager.savePosterToAlbum('a', tell), [false, '空间不足']),
    [
      ['save', 'album', 'a'],
      ['toast', '空间不足']
    ]
  ]
])('%s is told with its reason', async (_name, run, expected) => expect(await run()).toEqual(expected))
