/*
 * Pins down how web addresses are built and judged: which fields a content or manual address
 * carries, where appended fields land, whose pages count as own and who opens an address. Each
 * table row is one test that compares a call's answer, with nothing rendered. Only the test of the
 * content host changes the shared settings, and it puts them back.
 */
import '../../../simulator/testHost'
import { expect, onTestFinished, test } from 'vitest'
import { contentAddress } from '../../settings'
import { ContentUrlUtil } from '../article/ContentUrlUtil'
import { InstructionUrlUtil } from '../manuals/InstructionUrlUtil'
import { appendFields, isOwnPage, openerOf, securePage } from './webAddresses'

const { production, test: testing } = contentAddress

// Without an article there is no address. An empty token or an undefined prizeType is left out,
// but needGoMore=0 stays, because only null and undefined count as missing among the further
// fields.
test.each([
  [{ env: 'prod', token: 't' }, undefined],
  [
    { env: 'prod', articleId: 42, sourceChannel: 2, token: '', isNewbie: true, isPlusMember: false },
    `${production}content?articleId=42&sourceChannel=2&isNewbie=1&isPlusMember=0`
  ],
  [{ env: 'dev', articleId: 1, articleType: 'video' }, `${testing}videoContent?articleId=1&sourceChannel=13`],
  [
    { articleId: 1, taskId: 7, prizeType: undefined, needGoMore: 0, fromLabelPageId: 11, token: 'a+b' },
    `${testing}content?articleId=1&sourceChannel=13&token=a%2Bb&fromLabelPageId=11&taskId=7&needGoMore=0`
  ]
] as const)('the content address of %o', (request, address) => {
  expect(ContentUrlUtil.handleWebViewUrl(request)).toBe(address)
})

test.each([
  ['洗衣机&烘干机', '洗衣机&烘干机'],
  ['', '电子说明书']
])('the manual of "%s" reads its name as "%s"', (skuName, read) => {
  const address = InstructionUrlUtil.handleWebViewUrl({ env: 'prod', skuId: 5, skuName })
  // The base is used only if the address is relative. Reading the parsed query shows that the "&"
  // in a name was encoded and didn't split the field.
  const query = new URL(String(address), 'https://shop.example').searchParams
  expect(Object.fromEntries(query)).toEqual({ skuId: '5', skuName: read, sourceChannel: '13' })
})

// In "/a?b=1#/" the "?" before the fragment doesn't count, so the fragment starts a query of its
// own with "?pf=0".
test.each([
  ['/a', '/a?pf=0'],
  ['/a?b=1#part', '/a?b=1&pf=0#part'],
  ['/a?b=1#/', '/a?b=1#/?pf=0'],
  ['/a#/list?c=2', '/a#/list?c=2&pf=0']
])('fields join %s as %s', (address, joined) => {
  expect(appendFields(address, { token: undefined, pf: 0 })).toBe(joined)
})

// Whole origins are compared, so an own host that is merely the start of a longer one, the user
// part before "@" or a piece of the query doesn't make a page own.
test.each([
  ['/services/page', true],
  ['https://shop.example/a', true],
  ['http://shop.example/a', false],
  ['https://shop.example.evil.example/', false],
  ['https://shop.example@evil.example/', false],
  ['//evil.example/?https://shop.example/', false],
  ['null-origin:', false]
])('%s is the shop’s own: %s', (address, isOwn) => {
  expect(isOwnPage(address)).toBe(isOwn)
})

test.each([
  ['https:', true],
  ['http:', false]
])('the host of the content pages needn’t be listed among the own ones; over %s it is one: %s', (scheme, isOwn) => {
  const { production } = contentAddress
  // Registered before the change, so that the shared setting is restored even when an expectation
  // fails.
  onTestFinished(() => void Object.assign(contentAddress, { production }))
  contentAddress.production = `${scheme}//content.example/etc/`
  expect(isOwnPage(`${scheme}//content.example/a`)).toBe(isOwn)
  expect(String(ContentUrlUtil.handleWebViewUrl({ env: 'prod', articleId: 1, token: 't' })).includes('token')).toBe(
    isOwn
  )
})

test.each([
  ['http://shop.example/a?b#c', 'https://shop.example/a?b#c'],
  ['http://elsewhere.example/', 'http://elsewhere.example/'],
  ['/services/page', '/services/page']
])('%s is opened as %s', (address, opened) => {
  expect(securePage(address)).toBe(opened)
})

// The scheme alone decides, whatever its case or the blanks inside it; an "http" later in the text
// doesn't count.
test.each([
  ['HTTPS://a.example', 'webView'],
  ['tel:400', 'system'],
  ['weixin://open?from=http://a.example', 'system'],
  [' Java\tScript:alert("http")', 'nobody'],
  ['data:text/html,http', 'nobody'],
  ['blob:http://a.example/1', 'nobody'],
  ['file:///http', 'nobody']
])('%s goes to %s', (address, opener) => {
  expect(openerOf(address)).toBe(opener)
})
