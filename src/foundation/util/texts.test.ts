/*
 * Tables for the helpers that mask and clean texts, compare versions, take addresses apart and
 * build them, convert colours, and read or compare values as JSON. Many rows hold odd input,
 * because the helpers answer it with a fixed result instead of throwing: the input itself, an
 * empty text or undefined, depending on the helper.
 */
import { createElement } from 'react'
import { expect, test } from 'vitest'
import { ColorUtil } from './ColorUtil'
import { StringUtil } from './StringUtil'
import { imageSizeFromUrl, UrlUtil, urlHandler } from './UrlUtil'
import { isSet, readJson, sameByJson } from './values'

// Stars count whole characters, so 𠮷, which takes two code units, stays in one piece. The numbers
// are the first place to cover and how many: 4 and 4 turn the trimmed abcdefghij into abcd****ij.
// 李明 has no two characters after the first and stays whole. `filterEmoji` also takes out the
// blank.
test.each([
  [StringUtil.filterPhone('13812345678'), '138****5678'],
  [StringUtil.filterPhone('1381234567'), '1381234567'],
  [StringUtil.filterPhone(undefined), undefined],
  [StringUtil.switchToStar('李小明'), '李*明'],
  [StringUtil.switchToStar('𠮷小明'), '𠮷*明'],
  [StringUtil.switchToStar('李明', 1, 2), '李明'],
  [StringUtil.switchToStar(' abcdefghij ', 4, 4), 'abcd****ij'],
  [StringUtil.filterEmoji('ab ☀c😀'), 'abc'],
  [StringUtil.filterEmoji(), ''],
  [StringUtil.filterSensitiveChar('<a & "b">'), '&lt;a&nbsp;&amp;&nbsp;&quot;b&quot;&gt;'],
  [StringUtil.filterSpace(' a b '), 'a b'],
  [StringUtil.filterSpace(' a b ', true), 'ab']
])('a text comes out as %s', (text, expected) => expect(text).toBe(expected))

// Parts compare as numbers, so 10 is above 9, which a comparison of texts would reverse. A missing
// part counts as 0, and one that is no number decides nothing.
test.each([
  ['4.10.0', '4.9', 1],
  ['1.0', '1', 0],
  ['1.2', '1.2.1', -1],
  ['1.beta', '1.5', 0]
])('version %s against %s is %s', (a, b, expected) => expect(StringUtil.compareVersion(a, b)).toBe(expected))

// The second row shows three rules at once: the later b wins, its value ends at the next "=", and
// what follows a second "?" is dropped. %E4 alone is only part of a character and can't be
// decoded, so it stays as written.
test.each([
  ['https://x.com/a.png?height=300&w=2', 'https://x.com/a.png', { height: '300', w: '2' }],
  ['a?b=%E4%BD%A0&b=%E5%A5%BD=1?c=2', 'a', { b: '好' }],
  ['a?half=%E4&flag&', 'a', { half: '%E4', flag: '' }],
  ['a', 'a', {}],
  [undefined, '', {}]
])('%s is taken apart', (address, url, query) => expect(UrlUtil.parseUrl(address)).toEqual({ url, query }))

// Half a surrogate pair makes `encodeURIComponent` throw; here it is written as the replacement
// character, %EF%BF%BD. Without a url, or with a list as the query, there is no address.
test.each([
  [{ url: 'a', query: { y: '你 好' } }, 'a?y=%E4%BD%A0%20%E5%A5%BD'],
  [{ url: 'a', query: { y: '/' }, options: { encode: false } }, 'a?y=/'],
  [{ url: 'a?x=1?z', query: { y: 2 } }, 'a?x=1&y=2'],
  [{ url: 'a?', query: { y: 2 } }, 'a?&y=2'],
  [{ url: 'a', query: { cut: '\ud83d' } }, 'a?cut=%EF%BF%BD'],
  [{ url: 'a' }, 'a?'],
  [{ url: 'a', query: [1] }, undefined],
  [{ query: {} }, undefined]
])('%j becomes an address', (address, expected) => expect(UrlUtil.stringifyUrl(address)).toBe(expected))

test('parameters follow in their order, and a picture names its size', () => {
  expect(urlHandler('/entry')({ actionID: 111003, sharedBy: 'u 1' })).toBe('/entry?actionID=111003&sharedBy=u%201')
  expect(imageSizeFromUrl('a.png?width=750&height=640')).toEqual({ width: 750, height: 640 })
  expect(imageSizeFromUrl('a.png?width=750')).toBeUndefined()
})

// In eight digits the alpha comes first. 80 is 128 of 255, shortened to 0.5; on the way back 0.5 *
// 255 is 127.5 and is cut to 127, or 7F, so the round trip may lose a step.
test.each([
  ['#abc', 'rgb(170,187,204)', '#AABBCC'],
  ['#80FF0000', 'rgba(255,0,0,0.5)', '#7FFF0000']
])('the colour %s is %s and back %s', (hex, rgba, back) => {
  expect(ColorUtil.hex2rgba(hex)).toBe(rgba)
  expect(ColorUtil.rgba2hex(rgba)).toBe(back)
})

// The first two converters hand back what they can't read, the other two answer with an empty
// text.
test.each([
  [ColorUtil.hex2rgba('abc'), 'abc'],
  [ColorUtil.rgba2hex('red'), 'red'],
  [ColorUtil.rgba2hex('rgb(1,2)'), 'rgb(1,2)'],
  [ColorUtil.rgb2rgba('rgb(1, 2, 3)', 0.3), 'rgba(1, 2, 3,0.3)'],
  [ColorUtil.rgb2rgba('rgba(1,2,3,1)', 0.3), ''],
  [ColorUtil.hex2ahex('#28BECA', 0.5), '#7F28BECA'],
  [ColorUtil.hex2ahex('28BECA', 0.5), '']
])('a colour that fits or not gives %j', (color, expected) => expect(color).toBe(expected))

// Reading goes on while the result is a text. "word" therefore fails on the second pass and gives
// undefined.
test.each([
  ['{"a":1}', { a: 1 }],
  [JSON.stringify(JSON.stringify({ a: 1 })), { a: 1 }],
  ['"word"', undefined],
  ['', undefined],
  [undefined, undefined]
])('%s is read as %j', (text, expected) => expect(readJson(text)).toEqual(expected))

test.each([
  ['equal values', { a: [1], run: () => 1 }, { a: [1], run: () => 2 }, true],
  ['other values', { a: [1] }, { a: [2] }, false],
  ['elements of other types', { icon: createElement('a') }, { icon: createElement('b') }, false]
])('%s', (_name, a, b, expected) => expect(sameByJson(a, b)).toBe(expected))

// Writing a ring as JSON throws, which counts as different. Compared with itself it is equal
// before any JSON is written.
test('what has no JSON text differs from all but itself', () => {
  const ring: Record<string, unknown> = {}
  ring.self = ring
  expect([sameByJson(ring, { ...ring }), sameByJson(ring, ring)]).toEqual([false, true])
})

test('only absent values, 0 and the empty text are not set', () => {
  expect([undefined, null, 0, '', Number.NaN].filter(isSet)).toEqual([])
  // false is a real answer and counts as set, although it is falsy.
  expect(['0', -1, false].every(isSet)).toBe(true)
})
