/*
 * Feeds small drafts of widgets through a real `WidgetHandler` and checks what comes out: the view
 * of a renderer, the entry behind a press, or state kept for the whole page. Most tests go through
 * `read`, which puts one draft on a page of its own and returns its view with the handler, so that
 * later questions reach the same state. Importing `./rarer` for its effect alone matters, since
 * the table of builders starts with a few types only. The tests that need two pages or a whole
 * sample page call the handler directly.
 */
import { expect, test } from 'vitest'
import { group, item, layout, widget } from '../../../../simulator/services/samples/layoutRecords'
import taggedPage from '../../../../simulator/services/samples/layouts/taggedPage'
import type { ProductEntry } from '../viewModels'
import './rarer'
import { WidgetHandler } from '../WidgetHandler'

/**
 * Taken from the signature of the sample factory, so a change to its parameters shows up here as a
 * type error.
 */
type Draft = ReturnType<typeof widget>
type Type = Parameters<typeof widget>[0]
type Attrs = Record<string, unknown>

/**
 * A picture address is what keeps a child in many widgets: in the first row below, `picture()`
 * stays and the bare `item()` is dropped.
 */
const picture = (more: Attrs = {}) => item({ img: 'a.png', ...more })
/**
 * The extra attributes are spread last, so a row can replace the price of 100. The reductions
 * expected further down are counted from that 100.
 */
const product = (more: Attrs = {}) => picture({ sku_id: 31, priceUnitYuan: 100, ...more })

/**
 * Each call makes a new handler, so no entries or colours carry over from one row to the next. The
 * view is undefined or empty where a builder finds nothing to show.
 */
function read(draft: Draft) {
  const handler = new WidgetHandler()
  const [view] = handler.setWidgetList(layout({ layoutId: 1, localTime: 900, systemTimeStamp: 800, widgets: [draft] }))
  return { view, handler }
}

// Columns: name, widget type, attributes of the widget, its children, and the part of the view
// that must match. Some sizes are computed: a covering video is 750 wide, so 1920 by 1080 gives
// 750 / (1920 / 1080) = 421.875, and a lottery picture of 375 by 1000 gives 750 * 1000 / 375 =
// 2000. The device row has no `adImg`, so its first colour gives way to the default while the
// second stays.
test.each<[string, Type, Attrs, Draft[], object]>([
  [
    'a banner without a link has no name',
    'BANNER',
    {},
    [picture(), item()],
    { canItemPress: false, itemList: [{ name: undefined }] }
  ],
  ['two focus cards are too few', 'FOCUS_CAROUSEL', {}, [product(), product()], { isEmpty: true }],
  [
    'recommended content needs no cards',
    'PLUS_VIP',
    { cardType: 2, style: 0 },
    [],
    { itemList: [], columnStyle: 4, columnWidth: 200 }
  ],
  [
    'wide picture cards',
    'PLUS_VIP',
    { cardType: 3, style: 1 },
    [picture()],
    { columnWidth: 620, itemList: [{ content: null }] }
  ],
  [
    'a coupon pack as a popup has one picture',
    'COUPON_PACK',
    { style: 2, unReceivedImg: { img1: 'a', img2: 'b' } },
    [item({ couponId: 1 })],
    { unReceivedMainImg: 'a', unReceivedSubImg: undefined }
  ],
  [
    'a video over the full width',
    'VIDEO',
    { isCover: 1, videoWidth: 1920, videoHeight: 1080 },
    [],
    { videoWidth: 750, videoHeight: 421.875 }
  ],
  ['a video of unknown size', 'VIDEO', {}, [], { videoWidth: 710, videoHeight: undefined, aspectRatio: undefined }],
  [
    'a lottery as high as its picture',
    'LOTTERY_DRAW',
    { img: 'a.png?width=375&height=1000' },
    [],
    { bgImgHeight: 2000 }
  ],
  [
    'a device ground without its advertisement',
    'DEVICE',
    { deviceImg: 'a', refresh_gradient_color: ['#111111', '#222222'] },
    [],
    { resColor: ['#5D7DA1', '#222222'] }
  ],
  [
    'a group purchase without a price',
    'GROUP_PURCHASE',
    {},
    [group(picture({ groupPersonCount: 2 }))],
    { itemList: [{ price: 0, stamp: '2人团' }] }
  ],
  [
    'seckill products of the current venue',
    'SECKILL_PRODUCT',
    { recommendStyle: 2 },
    [item({ id: 1 })],
    { campaignIds: [], wrapBackgroundColorList: ['#f5f6f6'] }
  ],
  [
    'one colour fills both ends of a gradient',
    'COUNT_DOWN',
    { bk_gradient_color: ['', '#111111'] },
    [],
    { wrapBackgroundColorList: ['#111111', '#111111'] }
  ],
  [
    'a seckill campaign named twice',
    'SEC_KILL',
    {},
    [item({ seckill_campaign_id: 5, skuName: '旧' }), item(), item({ seckill_campaign_id: 5, skuName: '新' })],
    { itemList: ['5', '5'], contentObj: { 5: { name: '新' } } }
  ]
])('%s', (_name, type, attrs, children, expected) => {
  // `toMatchObject` ignores fields that a row does not name, but arrays must have the same length.
  // An `itemList` with one expected entry therefore also proves that the other children were left
  // out.
  expect(read(widget(type, '', attrs, children)).view).toMatchObject(expected)
})

// Only the first colour of each banner counts: red-blue, red and red all begin with red and shrink
// to a single entry. As soon as the first colours differ, the list keeps one per banner, in order
// and with repeats. One banner without colours cancels the whole list, because its place could not
// be filled.
test.each([
  ['one for all that begin alike', [['red', 'blue'], ['red'], ['red']], ['red']],
  ['one for each otherwise', [['red'], ['blue'], ['red']], ['red', 'blue', 'red']],
  ['none as soon as one banner has none', [['red'], [], ['red']], undefined]
])('colours behind the banners: %s', (_name, colors, expected) => {
  const banners = colors.map((bk_gradient_color) => picture({ bk_gradient_color }))
  expect(read(widget('BANNER', '', {}, banners)).handler.getWidgetUIRefershObj().bgColorArr).toEqual(expected)
})

/**
 * Puts the products into one group, the level at which the product list looks for its cards. The
 * check of `desc` narrows the union of views for the compiler; a missing or different view becomes
 * an empty list, which the expectations then reject.
 */
const listOf = (attrs: Attrs, ...products: Draft[]) => {
  const { view } = read(widget('PRODUCT', '', attrs, [group(...products)]))
  return view?.desc === 'productList' ? view.itemList : []
}

// Every product is prepared twice, for a shopper who has not bought yet and for one who has, and
// the rows name both results. With the newcomer price of 9.9 the first face drops the reduction
// and the member price, while the second shows 59 - 49 = 10 as 满59减10. The row with cents guards
// the rounding: 19.9 - 9.9 is 9.999999999999998 in floating point but must read 10, and the
// threshold is cut to 19. Sales change to the short form between 99999 and 100000.
test.each<[string, Attrs, object, object]>([
  [
    'a newcomer price hides what others save',
    {
      exclusivePrice: 9.9,
      priceUnitYuan: 59,
      preferentialPrice: 49,
      preferentialDesc: '直降',
      plusPrice: 39,
      campTag: '包邮',
      stock: 5
    },
    {
      price: '9.9',
      deletePrice: 59,
      hasHandPriceLabel: false,
      plusVIPPrice: undefined,
      tagList: ['新人专享', '包邮'],
      plusTagList: ['新人专享', '包邮']
    },
    {
      price: 49,
      hasHandPriceLabel: true,
      plusVIPPrice: 39,
      tagList: ['满59减10', '直降', '包邮'],
      plusTagList: ['包邮']
    }
  ],
  [
    'a reduction is as exact as its cents',
    { priceUnitYuan: 19.9, preferentialPrice: 9.9, preferentialDesc: '直降', stock: 0 },
    { tagList: ['满19减10', '直降'], hasHandPriceLabel: false },
    { tagList: ['满19减10', '直降'], plusTagList: ['满19减10', '直降'] }
  ],
  ['99999 sold', { salesNum: 99999 }, { salesVolume: { num: '99999', hotIcon: false } }, { price: 100 }],
  ['100000 sold', { salesNum: 100000 }, { salesVolume: { num: '10万+', hotIcon: true } }, {}],
  ['none sold', { salesNum: 0 }, { salesVolume: {} }, {}]
])('%s', (_name, attrs, unconsumedProduct, consumedProduct) => {
  // The single expected entry also checks that one product yields one card holding both faces.
  expect(listOf({}, product(attrs))).toMatchObject([{ unconsumedProduct, consumedProduct }])
})

test('cards of one row leave room for what a neighbour has', () => {
  // Reads the mark that tells a card to keep an empty line for a member price which a neighbour
  // shows.
  const marks = (entry: ProductEntry) => entry.consumedProduct.plusPlaceHolder
  const [plain, member] = [product(), product({ plusPrice: 90 })]
  // With two cards to a row, the first row is plain and member: the plain card reserves the line,
  // the member card fills its own and gets false. The third card stands alone in an unfinished row
  // and gets no mark.
  expect(listOf({ picsnum: 2 }, plain, member, plain).map(marks)).toEqual([true, false, undefined])
  expect(listOf({ picsnum: 3 }, plain, member).map(marks), 'less than a row').toEqual([undefined, undefined])
  // Zero cards to a row must neither mark anything nor upset the division into rows.
  expect(listOf({ picsnum: 0 }, plain, member).map(marks)).toEqual([undefined, undefined])
})

// The rows fix an order of preference and the arithmetic, all from a price of 100. A campaign tag
// beats a reduction; without it 100 - 66.5 gives 33.5. The row with 99.9 needs rounding, since the
// plain difference is 0.09999999999999432, and its own wording replaces the default 直降. A product
// with no offer yields an empty string, not undefined.
test.each<[Attrs, string]>([
  [{ campTag: '晒单有礼', preferentialPrice: 66.5 }, '晒单有礼'],
  [{ preferentialPrice: 66.5 }, '直降33.5元'],
  [{ preferentialPrice: 99.9, preferentialDesc: '立减' }, '立减0.1元'],
  [{ deductPrice: 20 }, '澜币减20元'],
  [{}, '']
])('%o is promoted as "%s"', (attrs, activityDesc) => {
  expect(read(widget('DYNAMIC_VIEW', '', {}, [product(attrs)])).view).toMatchObject({ itemList: [{ activityDesc }] })
})

test('a price on one focus card leaves room on the others', () => {
  // Three cards, because two are too few for a carousel and would leave it empty. Each has a
  // different kind of price.
  const cards = [product({ plusPrice: 90 }), product({ deductPrice: 5 }), product({ preferentialPrice: 80 })]
  // Only the last card has an old price to strike out, 100 beside 80, so the other two are told to
  // hold that space and all three stay equally high. The member card leads with 90 and puts the
  // retail price second; the deduction card keeps 100 in front and shows the 5 below it.
  expect(read(widget('FOCUS_CAROUSEL', '', { goodsRemark: 'plusMember' }, cards)).view).toMatchObject({
    itemList: [
      { productType: 'member', priceRow1: 90, priceRow2: '零售价¥100', showPlusTag: true, deletePriceHolder: true },
      { productType: 'deduction', priceRow1: 100, priceRow2: 5, deletePriceHolder: true },
      { productType: 'common', priceRow1: 80, deletePrice: 100, needMovePriceUI: true, showPlusTag: false }
    ]
  })
})

// Follows a sample page whose tag bar is its last widget, hence `at(-1)`. The type of a tag
// decides what its press brings up, and a content tag also leaves a source of articles that is
// found by its key.
test('each tag tells what the page shows below it', () => {
  const handler = new WidgetHandler()
  const bar = handler.setWidgetList(taggedPage).at(-1)
  expect(bar).toMatchObject({
    desc: 'tagBar',
    styleObj: { selectColor: '#28BECA', tabColor: '#f5f6f6' },
    itemList: [
      { title: '猜你喜欢', extendsType: 'guessLike' },
      { title: '全屋焕新', extendsType: 'SpecialPage', linkLayoutId: '9001' },
      { title: '以旧换新', extendsType: 'SpecialPage', linkLayoutId: 9001 },
      { title: '生活灵感', extendsType: 'content' }
    ]
  })
  // The key comes from the view and not from a fixed number, so the test asks for the content in
  // the way a pressed tag would.
  const contentTag = bar?.desc === 'tagBar' ? bar.itemList[3]?.key : undefined
  expect(handler.getContentUIObject(contentTag)).toMatchObject({ type: 55, labelIds: [12, 13], wrapperStyle: 3 })
  // Here the label ids are the bare text `12,13`. The bar is 1001 and its first tag 1002, and that
  // key must lead to no content instead of to a broken source.
  const unreadable = widget('TAG_BAR', '', {}, [item({ parTitle: '文章', config: '2', labelIds: '12,13' })])
  expect(read(unreadable).handler.getContentUIObject(1002)).toBeUndefined()
})

// Two pages go through one handler. `buildContent` leaves early when the list of articles is
// empty, before it touches the shared source, so the ids of the first page survive the second.
test('a content widget without articles leaves the source of the one before', () => {
  // The bare `item()` is needed although nothing is read from it: a content widget without
  // children is dropped even if it names articles.
  const { handler } = read(widget('CONTENT', '灵感', { art_ids: [1, 2], style: 2 }, [item()]))
  handler.concatWidgetList(layout({ layoutId: 2, widgets: [widget('CONTENT', '', { art_ids: [] }, [item()])] }))
  expect(handler.getContentUIObject()).toMatchObject({ desc: 'content', ids: [1, 2], wrapperStyle: 2 })
  // Entries of articles are stored under the id of the article, so 1 here is the first of
  // `art_ids` and not a widget.
  expect(handler.getWidgetLogicObj(1)).toMatchObject({ id: 1, widgetName: '灵感' })
})

/** The id of the widget is 1001, those of its descendants follow. */
test.each<[string, number | string, Draft, unknown]>([
  [
    'a product by its family',
    1003,
    widget('TOP_RANK', '', {}, [group(product({ spu_id: 21 }))]),
    { type: 'productSpu', link: '21' }
  ],
  ['a product by itself', 1003, widget('PRODUCT', '', {}, [group(product())]), { type: 'product', link: '31' }],
  [
    'a group purchase',
    1003,
    widget('GROUP_PURCHASE', '', {}, [group(picture({ act_id: 6 }))]),
    { type: 'group', link: '6' }
  ],
  [
    'a seckill campaign',
    5,
    widget('SEC_KILL', '', {}, [item({ seckill_campaign_id: 5 })]),
    { link: '{"actionID":105000,"campaignId":"5"}' }
  ],
  [
    'a claimed coupon pack',
    1001,
    widget('COUPON_PACK', '', {}, [item({ couponId: 1 })]),
    { link: '{"actionID":108002}' }
  ],
  [
    'a coupon for coins',
    7,
    widget('LAN_COIN_EXCHANGE', '', {}, [group(item({ couponDefId: 7, img: 'a.png', name: '20元券', applyUser: 1 }))]),
    { link: '{"actionID":103006,"couponDefId":"7","title":"20元券","applyUser":"1","img":"a.png"}' }
  ],
  [
    'more, in a mini-program',
    1001,
    widget('PRODUCT', '', { show_more_link: 'pages/a' }, [group(product())]),
    { type: 'miniProgramePage', link: 'pages/a' }
  ],
  [
    'more, encoded twice',
    1001,
    widget('PRODUCT', '', { show_more_link: '"{\\"link\\":\\"a\\"}"' }, [group(product())]),
    { link: 'a' }
  ],
  [
    'nothing by the header of product tabs',
    1001,
    widget('TAB_PRODUCT', '', { show_more_link: 'pages/a' }, [item({ parTitle: '冰箱' }, [group(product())])]),
    undefined
  ]
])('a press opens %s', (_name, key, draft, content) => {
  // The key decides whose entry is read: 1001 for the widget itself, 1003 for the first card
  // inside its first group, 1002 being the group. Campaigns and coupons are found by their own
  // ids, 5 and 7 here. `toEqual` compares the whole content, including the order of fields inside
  // the text of a link. In the last row the content is undefined, yet the lookup must still return
  // an object for `.content` to be read.
  expect(read(draft).handler.getWidgetLogicObj(key).content).toEqual(content)
})
