/*
 * Pins down how configured texts become typed values, how article records become list items, and
 * who gets to see a widget. Most cases are table rows of input and expected result, run through
 * one shared assertion. No state passes between them, so rows can be added in any order.
 */
import { expect, test } from 'vitest'
import { IdentityTypes } from '../../foundation/enums/IdentityEnums'
import { readAttributes } from './attributes'
import { type ContentRecord, readContentList } from './contentItems'
import { VisibleIslogin, WidgetVisibleHandler } from './WidgetVisibleHandler'

// The key decides how a text is read: '12' stays text under name, while '12件' under stock becomes
// the number 12. JSON may be wrapped in a second layer of quotes, and an empty object counts as no
// value.
test.each([
  ['stock', '12件', 12],
  ['stock', '缺货', undefined],
  ['plusPrice', '19.90', 19.9],
  ['content', '"{\\"type\\":\\"product\\"}"', { type: 'product' }],
  ['content', '"product"', undefined],
  ['bk_gradient_color', '{}', undefined],
  ['isFold', 'false', false],
  ['name', '12', '12'],
  ['name', null, undefined]
])('the attribute %s written %s is read as %o', (key, text, expected) => {
  expect(readAttributes({ [key]: text })[key]).toEqual(expected)
})

// The expected heights show limits of 196 and 466, with 350 where the address names no height.
// Hours appear only when needed: 3725 seconds are 1 × 3600 + 2 × 60 + 5, so 01:02:05.
test.each<[string, Partial<ContentRecord>, object]>([
  ['a low cover', { imgUrl: 'a.png?height=100' }, { height: 196 }],
  ['a cover within the limits', { imgUrl: 'a.png?width=350&height=300' }, { height: 300 }],
  ['a high cover', { imgUrl: 'a.png?height=800' }, { height: 466 }],
  ['a cover of an empty height', { imgUrl: 'a.png?height=' }, { height: 196 }],
  ['a cover of unknown height', { imgUrl: 'a.png' }, { height: 350 }],
  ['a short video', { videoTime: 75 }, { videoTime: '01:15' }],
  ['a long video', { videoTime: 3725 }, { videoTime: '01:02:05' }],
  ['no video', { videoTime: 0 }, { videoTime: undefined }]
])('content with %s', (_name, record, expected) => {
  // Matches only the field that a row names, so other fields of an item may change freely.
  expect(readContentList([{ id: 1, ...record }])).toMatchObject([expected])
})

test('a content list keeps the place of a missing record', () => {
  expect(readContentList([null, { id: 2 }])).toMatchObject([null, { key: 2 }])
  expect(readContentList(undefined)).toEqual([])
})

const { VISITOR, NEW, NORMAL, NON_MEMBERS, ZODA, TOVRA_MEMBER } = IdentityTypes

// A missing or empty key shows the widget even without identities, whereas '100' needs known ones.
test.each<[string | undefined, number | undefined, number | undefined, boolean]>([
  ['0', NEW, NON_MEMBERS, true],
  ['0', NORMAL, ZODA, false],
  ['1', NORMAL, ZODA, false],
  ['1', NORMAL, TOVRA_MEMBER, true],
  ['2', VISITOR, VISITOR, false],
  ['2', NEW, ZODA, true],
  ['3', NORMAL, ZODA, false],
  ['100', VISITOR, VISITOR, true],
  ['100', undefined, undefined, false],
  ['', undefined, undefined, true],
  [undefined, undefined, undefined, true]
])('audience %s with the identities %s and %s: %s', (key, newbieType, memberType, visible) => {
  expect(WidgetVisibleHandler.getWidgetVisible(key, newbieType, memberType)).toBe(visible)
})

test('only what needs a login waits for one', () => {
  // Each pair holds the logged-in answer first, then the logged-out one; the unlisted type 3 hides
  // the widget from both.
  const shown = (loginType?: number) =>
    [true, false].map((isLogin) => WidgetVisibleHandler.getWidgetHasNeedLoginIsShow(isLogin, loginType))
  expect([shown(VisibleIslogin.HAS_LOGIN), shown(VisibleIslogin.DONT_LOGIN), shown(), shown(3)]).toEqual([
    [true, false],
    [true, true],
    [true, true],
    [false, false]
  ])
})
