/*
 * Feeds sample replies through a whole WidgetHandler and checks the views it returns and what its
 * getters say afterwards. A first page goes in by setWidgetList, later ones by concatWidgetList.
 * Tests about state that outlives a load keep one handler for their calls, so the order of those
 * calls is part of what they check. The shared drafts become a reply through page, and kinds
 * reduces views to their desc, where "empyt_" with the type number marks a widget that was not
 * built.
 */
import { expect, test, vi } from 'vitest'
import { group, item, layout, widget } from '../../../simulator/services/samples/layoutRecords'
import everyWidget from '../../../simulator/services/samples/layouts/everyWidget'
import type { LayoutReply, WidgetRecord } from './layoutReply'
import './builders/rarer'
import { WidgetHandler } from './WidgetHandler'
import { widgetTypeConfig } from './widgetTypes'

type Drafts = Parameters<typeof layout>[0]['widgets']

const page = (...widgets: Drafts): LayoutReply => layout({ layoutId: 7, widgets })
const kinds = (views: { desc: string }[]) => views.map((view) => view.desc)

const coupon = widget('COUPON', '神券', {}, [item({ couponId: 1 })])
const tagBar = widget('TAG_BAR', '标签', {}, [item({ parTitle: '推荐' })])
const anchorBar = widget('ANCHOR_BAR', '楼层', {}, [item({ title: '一楼', startNum: 3, endNum: 5 })])
const tabProduct = widget('TAB_PRODUCT', '好物', {}, [item({ parTitle: '冰箱' })])
/**
 * Serves as neutral filler: it builds without items, may go into the stored copy and is still
 * built when read back from one.
 */
const brands = widget('BRAND_ENDORSEMENT', '品牌')

test('a layout keeps one view model for every widget, in its order', () => {
  const views = new WidgetHandler().setWidgetList(everyWidget)
  expect(views.map(({ key, type }) => [key, type])).toEqual(
    everyWidget.widgets.map(({ id, widgetType }) => [id, widgetType])
  )
  // Compared as sets in both directions, so a type added to widgetTypeConfig fails here until the
  // sample layout has a widget of it.
  expect(new Set(views.map((view) => view.type))).toEqual(new Set(Object.values(widgetTypeConfig)))
  expect(kinds(views.filter((view) => view.isEmpty))).toEqual(['empyt_33', 'empyt_44', 'empyt_45', 'empyt_43'])
})

test('what a layout says of its page reaches the page, and the last page read says it', () => {
  const handler = new WidgetHandler()
  // The two times differ so that a mix-up shows: without a localTime of its own the reply would
  // get 500 for both.
  handler.setWidgetList({ ...everyWidget, systemTimeStamp: 500, localTime: 400 })
  expect(handler.getWidgetUIShareObj()).toMatchObject({ showShareBtn: true, desc: '智慧家电一站配齐' })
  expect(handler.getWidgetUIHeaderObj().content).toMatchObject({ type: 'picture' })
  expect(handler.getWidgetUIOperationObj()).toMatchObject({
    showCart: true,
    showHoverButton: true,
    hoverButtonName: '领券',
    actionBarType: 1
  })
  expect(handler.getWidgetUIFloatIconObj()).toMatchObject({ oldUserJumpConfig: { link: '{"actionID":108002}' } })
  expect(handler.getWidgetUIRefershObj().bgColorArr).toEqual(['#A9DDE2', '#F6C3A6', '#B4C8F1'])
  expect(handler.getWidgetLogicObj()).toMatchObject({ popupId: 4101, serviceTime: 500, localTime: 400 })
  expect(handler.getParentParam()).toEqual({ FORCE_FETCH_IDENTITY: true })

  const fixedWidgetInfo = [{ type: 102 }, {}, { type: 99, properties: null }]
  // The second load goes through the same handler, so header, buttons, tab name and popup of the
  // first page would show up below if setWidgetList merged instead of replacing them.
  handler.setWidgetList({ ...page(brands), shareInfo: { isShare: 'true' }, fixedWidgetInfo })
  expect(handler.layoutId).toBe(7)
  expect(handler.getWidgetUIShareObj().showShareBtn).toBe(false)
  expect([handler.getWidgetUIOperationObj(), handler.getWidgetUIHeaderObj()]).toEqual([{}, {}])
  expect([handler.getWidgetUITabName(), handler.getWidgetLogicPopupId()]).toEqual([undefined, undefined])
  expect(handler.setWidgetList({ ...page(brands), fixedWidgetInfo: null })).toHaveLength(1)
})

// Order decides each row: a product tab before an anchor bar leaves both standing, while one after
// it turns empty. The numbers 43, 47 and 51 are the types of the tag bar, the anchor bar and the
// product tab.
test.each<[string, Drafts, string[]]>([
  ['a tag bar leaves no place for others', [tagBar, anchorBar, tabProduct], ['tagBar', 'empyt_47', 'empyt_51']],
  [
    'tabs of products bear each other and an anchor bar',
    [tabProduct, tabProduct, anchorBar],
    ['tabProduct', 'tabProduct', 'anchorBar']
  ],
  ['tabs of products bear no tag bar', [tabProduct, tagBar], ['tabProduct', 'empyt_43']],
  ['there is one anchor bar', [anchorBar, anchorBar, tabProduct], ['anchorBar', 'empyt_47', 'empyt_51']]
])('%s', (_name, widgets, expected) => {
  const handler = new WidgetHandler()
  expect(kinds(handler.setWidgetList(page(...widgets)))).toEqual(expected)
  // Works because setWidgetList clears the three "has" flags before it builds; they would
  // otherwise carry the claims of the row's first layout into this one.
  expect(kinds(handler.setWidgetList(page(tagBar))), 'a new layout decides afresh').toEqual(['tagBar'])
})

test('an anchor range marks its widgets, also those of a page that comes later', () => {
  const handler = new WidgetHandler()
  const reply = page(brands, anchorBar, brands, brands)
  // As text this id is the anchoredKey of the marked views, and it also keys the entry's range and
  // its logic entry.
  const entry = String(reply.widgets?.[1]?.children?.[0]?.id)
  const first = handler.setWidgetList(reply)
  const second = handler.concatWidgetList(layout({ layoutId: 8, widgets: [brands, brands] }))
  // The entry says 3 to 5, counted from one, which becomes indexes 2 to 4 of the whole layout. The
  // first page fills indexes 0 to 3 and the second 4 and 5, so the range ends on the first widget
  // of the second page and index 5 stays unmarked.
  expect([...first, ...second].map((view) => view.anchoredKey)).toEqual([
    undefined,
    undefined,
    entry,
    entry,
    entry,
    undefined
  ])
  // The end key can be known only after the second page, which is why ranges are marked again
  // after each page with widgets.
  expect(handler.getAnchorConf()[entry]).toMatchObject({ startNumKey: first[2]?.key, endNumKey: second[0]?.key })
  expect(handler.getWidgetLogicObj(entry)).toMatchObject({ index: 0, linkAnchorIndex: 2 })
  expect(handler.getWidgetUIList()).toEqual([...first, ...second])
})

test('a widget with data of its own counts the reloads that find it again', () => {
  const handler = new WidgetHandler()
  const load = (reply: LayoutReply, isStored?: boolean) => handler.setWidgetList(reply, isStored)[0]?.refreshFlag
  // The first load finds no earlier count and stores 0, the second finds 0 and gives 1, the third
  // gives 2.
  expect([load(page(coupon)), load(page(coupon)), load(page(coupon))]).toEqual([undefined, 1, 2])
  expect([load(page(brands)), load(page(coupon))], 'a widget that was away starts over').toEqual([undefined, undefined])
  // A stored copy counts as a load without any widgets, so the fresh load after it finds nothing
  // to go on from, and only the one after that reaches 1.
  expect([load(page(coupon), true), load(page(coupon)), load(page(coupon))], 'so do all after a stored copy').toEqual([
    undefined,
    undefined,
    1
  ])
  // A later page must not swap the two count maps, or the next first page would lose its own
  // count. The coupon here has another id than the one on page 7, hence undefined at first, then 1
  // once the layout has been loaded again.
  const loadMore = () => handler.concatWidgetList(layout({ layoutId: 8, widgets: [coupon] }))[0]?.refreshFlag
  expect([loadMore(), load(page(coupon)), loadMore()], 'those of a later page too').toEqual([undefined, 2, 1])
})

test('the stored copy leaves out what must be fresh, and shares nothing with the page', () => {
  const handler = new WidgetHandler()
  const envelope = (result?: LayoutReply) => ({ mobBaseRes: { code: 100, desc: '', result } })
  const reply = envelope(page(coupon, brands, tagBar))
  const copy = handler.getCacheWidgetList(reply)
  // Only the middle widget is left, since neither coupon nor tagBar may be cached; the envelope
  // around it stays equal.
  expect(copy).toEqual(envelope({ ...reply.mobBaseRes.result, widgets: reply.mobBaseRes.result?.widgets?.slice(1, 2) }))
  expect(copy?.mobBaseRes.result?.widgets?.[0]).not.toBe(reply.mobBaseRes.result?.widgets?.[1])
  expect(handler.getCacheWidgetList(envelope(page(coupon, tagBar)))).toBeNull()
  expect(handler.getCacheWidgetList(envelope())).toBeNull()
  // The coupon keeps its place as an empty view, so positions after it do not shift.
  expect(kinds(handler.setWidgetList(page(coupon, brands), true)), 'an old copy may still hold them').toEqual([
    'empyt_24',
    'brandEndorsement'
  ])
})

test('a widget that cannot be built is reported and leaves its place empty, and the page goes on', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue()
  const broken = page(coupon, brands)
  const [first] = broken.widgets ?? []
  // Object.assign gets the wrong type past the compiler. A string has no filter method, so reading
  // the children throws.
  Object.assign(first as WidgetRecord, { children: 'nonsense' })
  broken.widgets?.push({ id: 99, widgetType: 65 })
  expect(kinds(new WidgetHandler().setWidgetList(broken))).toEqual(['empyt_24', 'brandEndorsement', 'empyt_65'])
  // Two places are empty but only the coupon threw; a widget for which no view comes back is left
  // empty without a report.
  expect(report).toHaveBeenCalledOnce()
})

test('two widgets never share a made-up key, on one page or on two, and a fresh layout has new ones', () => {
  const timing = (name: string) => widget('COUPON_TIMING', name, { content: { type: 'coupon', link: name } })
  const handler = new WidgetHandler()
  const keysOf = (localTime: number) => {
    // makeKey joins the place in the whole layout, the record id and localTime. Places run 0, 1
    // and then 2 for the later page, which still uses the localTime set by the first.
    const first = handler.setWidgetList({ ...page(timing('1'), timing('2')), localTime })
    const later = handler.concatWidgetList(layout({ layoutId: 8, widgets: [timing('3')] }))
    return [...first, ...later].map((view) => (view.desc === 'couponTiming' ? view.couponTimingKey : ''))
  }
  const keys = keysOf(100)
  // Has to be read before keysOf runs again, because the next setWidgetList replaces the logic
  // table.
  expect(keys.map((key) => handler.getWidgetLogicObj(key).content)).toMatchObject([
    { link: '1' },
    { link: '2' },
    { link: '3' }
  ])
  // Places and ids repeat in the second run, so localTime 200 instead of 100 is what makes six
  // different keys out of three widgets.
  expect(new Set([...keys, ...keysOf(200)]).size).toBe(6)
})

test('a page tells the ids of its own campaigns, not those of the pages before', () => {
  const grouped = (id: number) => widget('GROUP_PURCHASE', '拼团', {}, [group(item({ img: 'a.png', act_id: id }))])
  const unlimited = widget('COUPON_UNLIMITED', '无限券', {}, [item({ sku_id: 31 }), item({ sku_id: 32 })])
  const handler = new WidgetHandler()
  handler.setWidgetList(page(grouped(1), unlimited))
  expect([handler.getGroupPurchaseCampaignIds(), handler.getCouponUnlimitedSkuIds()]).toEqual([[1], [31, 32]])
  handler.concatWidgetList(page(grouped(2)))
  expect([handler.getGroupPurchaseCampaignIds(), handler.getCouponUnlimitedSkuIds()]).toEqual([[2], []])
  // An empty page returns before the id lists are cleared, so the ids of the last page with
  // widgets remain.
  expect(handler.concatWidgetList({ widgets: [] })).toEqual([])
  expect(handler.getGroupPurchaseCampaignIds()).toEqual([2])
})
