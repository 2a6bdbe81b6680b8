/*
 * Checks how two version texts compare, which abilities the table grants to a terminal at a given
 * version, and which texts the checker throws on misuse. The cases hand in versions and channels
 * directly instead of taking those of the running host.
 */
import { expect, test } from 'vitest'
import { AbilityChecker } from './AbilityChecker'
import { type Ability, AbilityId } from './AbilityId'
import { buildAbilityTable } from './AbilityTable'
import { appConf } from './appConf'
import { SourceChannel } from './SourceChannel'

test.each([
  ['5.6.0', '5.6.0', 0],
  ['5.5.9', '5.6.0', -1],
  ['5.10.0', '5.9.0', 1],
  ['5.6.0.1', '5.6.0', 1],
  ['5.6.0', '5.6.0.1', 1],
  ['5.6', '5.6.0', 1],
  [undefined, '5.6.0', -1]
])('version %s against %s is %s', (a, b, expected) => expect(appConf.compareVersion(a, b)).toBe(expected))

const { ANDROID_FRIDGE_X: fridge, ANDROID_MOBILE: android, IOS_MOBILE: iphone, PAD: pad } = SourceChannel

// A row names just the abilities it checks, so the table's other answers stay untested there.
// 3.2.7 and 3.2.8 pin both sides of one border.
test.each<[string, number, string, Partial<Record<keyof typeof AbilityId, boolean>>]>([
  [
    'a first refrigerator',
    fridge,
    '1.0.0',
    { GO_LOGIN_PAGE: true, CALL_GC: false, GET_CAN_TAKE_MODAL: false, CALL_ALIPAY: false }
  ],
  ['a newer refrigerator', fridge, '2.0.1', { CALL_GC: true, GET_CAN_TAKE_MODAL: true, GET_SIGN_FROM_NATIVE: false }],
  ['the newest refrigerator', fridge, '2.1.2', { GET_SIGN_FROM_NATIVE: true, CALL_OPEN_PURE_RN: false }],
  ['a phone before the shop', android, '3.2.7', { GET_USER_INFO: false, CALL_CLOSE_RN: false }],
  ['the first phone with the shop', android, '3.2.8', { GET_USER_INFO: true, GO_COMMON_QY_SERVICE_PAGE: false }],
  ['an Android phone at 5.5.9', android, '5.5.9', { CAN_CAPTURE_HORIZONTAL_TOUCH_EVENT: false }],
  ['an iPhone from the start', iphone, '3.2.8', { CAN_CAPTURE_HORIZONTAL_TOUCH_EVENT: true }],
  [
    'an Android phone at 5.10.0',
    android,
    '5.10.0',
    { GO_APP_SETTING: true, WX_SHARE_HTML_OR_VIDEO: true, GET_ENCRYPT_KEY: false }
  ],
  ['a build behind the third number', iphone, '5.19.0.1', { GO_VOICE_SKILL_HOME: true, CALL_GC: false }],
  ['a tablet', pad, '9.0.0', { GET_USER_INFO: false, CALL_IDENTIFIER: false }]
])('%s', (_name, channel, version, expected) => {
  const table = buildAbilityTable(channel, version)
  const answers = Object.keys(expected).map((name) => [
    name,
    table.checkAbility(AbilityId[name as keyof typeof AbilityId])
  ])
  expect(Object.fromEntries(answers)).toEqual(expected)
})

test('misuse is thrown as a plain text', () => {
  const own = new AbilityChecker(android, '5.0.0')
  // Has no terminal type of its own, so the type comes with the method call.
  const any = new AbilityChecker()
  const misuse: [() => unknown, string][] = [
    [() => new AbilityChecker(7), '要设置的终端类型不存在'],
    [() => any.disableAllAblity(7), '要设置的终端类型不存在'],
    [() => own.setAllAbilityVersion('1.0.0', fridge), '要设置的终端类型与初始化的类型不一致'],
    [() => own.setAllAbilityVersion(''), '要设置的版本号不存在'],
    [() => buildAbilityTable(android, '').checkAbility(AbilityId.CALL_GC), '要设置的版本号不存在'],
    [() => own.checkAbility(60 as Ability), '要设置的能力不存在']
  ]
  // The texts are thrown as bare strings, not as Error objects. A call that returns normally puts
  // its result where the text is expected, and the comparison below fails.
  const thrown = misuse.map(([misuseIt]) => {
    try {
      return misuseIt()
    } catch (text) {
      return text
    }
  })
  expect(thrown).toEqual(misuse.map(([, text]) => text))
})
