/*
 * Calls the handlers of widgetBindings as a renderer would and compares what the page does with
 * what is expected. The widgets come from a sample layout, and a real PageActions works on a store
 * cut down to a few members. Following a link and reporting a statistic are replaced by spies that
 * write into one shared list, so a case checks the order of the two as well as their content. That
 * list is emptied before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import everyWidget from '../../../simulator/services/samples/layouts/everyWidget'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import '../model/builders/rarer'
import { WidgetHandler } from '../model/WidgetHandler'
import { widgetTypeConfig } from '../model/widgetTypes'
import type { WidgetStore } from '../store/WidgetStore'
import { PageActions } from './PageActions'
import type { WidgetBindings, WidgetType, WidgetViews } from './renderer'
import { StickyBars } from './StickyBars'
import { type Row, widgetBindings } from './widgetBindings'

const handler = new WidgetHandler()
const widgetList = handler.setWidgetList(everyWidget)
/**
 * Holds what the page and the bindings read in these tests. `getLanCoinExchangeListStore` has to
 * be here although its result isn't used, because the binding of LAN_COIN_EXCHANGE calls it while
 * it builds the props.
 */
const store = {
  widgetList,
  headerInfoObj: {},
  refreshInfo: {},
  getWidgetObj: (key: string) => handler.getWidgetLogicObj(key),
  getLayoutId: () => everyWidget.layoutId,
  getLanCoinExchangeListStore: () => undefined
} as unknown as WidgetStore

const page = new PageActions(store, () => {})
const bars = new StickyBars(page, {})

/**
 * The first widget of the type counts. Its place is also the rank_id that a press on a picture
 * reports.
 */
const placeOf = (type: WidgetType) => widgetList.findIndex((view) => view.type === widgetTypeConfig[type])

/**
 * The change goes into a copy, so the widget in the shared list stays as it was for the next test.
 */
function additionsOf<Type extends WidgetType>(type: Type, change: object = {}) {
  const index = placeOf(type)
  const view = { ...widgetList[index], ...change } as Row<Type>['view']
  return { view, index, props: widgetBindings[type]({ view, index, page, bars }) }
}

/** What the page did, in its order: links that it followed, and statistics. */
const done: unknown[] = []

beforeEach(() => {
  // Emptied in place, since the spies and the tests hold this same array.
  done.length = 0
  vi.spyOn(WidgetActionMapper.prototype, 'jump').mockImplementation(async (link) => void done.push(link))
  vi.spyOn(statisticsReporter, 'report').mockImplementation(({ category, value }) => void done.push([category, value]))
})

/**
 * The props are built at once, while the table of cases is put together. The press itself waits in
 * the returned function until the spies of `beforeEach` are set.
 */
const pressing = <Type extends WidgetType>(
  type: Type,
  press: (props: WidgetBindings[Type], view: WidgetViews[Type]) => void
) => {
  const { props, view } = additionsOf(type)
  return () => press(props, view)
}
const featurepage_id = everyWidget.layoutId

test.each([
  [
    'a banner',
    pressing('BANNER', ({ onItemPress }, { itemList: [item] }) => item && onItemPress?.({ index: 0, item })),
    [
      { type: 'project', link: '9002', name: '全屋焕新季' },
      ['click-tovramall-index-banner', { featurepage_id, banner_name: '全屋焕新季' }]
    ]
  ],
  [
    'the second of two pictures',
    pressing('PICTURE', ({ onItemPress }, { itemList: [, item] }) => item && onItemPress?.(1, item, 2)),
    [
      { type: 'product' },
      ['click-tovramall-index-twopic', { pic_name: '会场双图', rank_id: placeOf('PICTURE'), module_name: '清洁会场' }]
    ]
  ],
  [
    'a picture block: it reports first',
    pressing('TWO_ROW_IMAGES', ({ onBannerPress }, { bannerItemList: [item] }) =>
      onBannerPress(item?.key ?? 0, 'BANNER')
    ),
    [['click_rodizedez_multi_graph_rotation', { module_name: '今日推荐', pic_name: '云境冰箱' }], { type: 'product' }]
  ],
  [
    'a seckill product',
    pressing('SEC_KILL', ({ onItemPress }, { itemList: [id = ''] }) => onItemPress?.(id)),
    [{ link: expect.stringContaining('105000') }, ['click-tovramall-index-seckill', { sku_id: expect.any(Number) }]]
  ],
  [
    'a coupon for coins, which learns the layout',
    pressing('LAN_COIN_EXCHANGE', ({ onItemPress }) => onItemPress('7301')),
    [
      ['click-tovramall-lancoin-exchange-prize', { prize_type: 1, prize_id: '7301' }],
      { actionID: 103006, couponDefId: '7301', layoutId: featurepage_id }
    ]
  ],
  [
    'a coupon that the layout does not know',
    pressing('LAN_COIN_EXCHANGE', ({ onItemPress }) => onItemPress('1')),
    [['click-tovramall-lancoin-exchange-prize', { prize_id: '1' }]]
  ],
  [
    'a right for coins, whatever the link of the widget',
    pressing('EQUITY_EXCHANGE', ({ onItemPress }) => onItemPress('7401')),
    [{ actionID: 103007, campaignId: '7401', layoutId: featurepage_id }]
  ],
  [
    'a video that fills the screen, and one that leaves it',
    pressing('VIDEO', ({ onManualFullScreen }, { id }) => {
      // Two calls but one statistic: leaving the full screen is not reported.
      onManualFullScreen({ id, isFullScreen: true })
      onManualFullScreen({ id, isFullScreen: false })
    }),
    [['click-tovramall-featurepage-video-fsplay', { video_id: expect.anything() }]]
  ],
  [
    'a video that the layout does not know',
    pressing('VIDEO', ({ onManualPlay }) => onManualPlay({ id: 'unknown' })),
    []
  ],
  [
    'a task with a link of its own',
    pressing('TASK', ({ onItemPress }) => onItemPress({ key: 1, content: { actionID: 110000 } })),
    [{ actionID: 110000 }]
  ]
] as [string, () => void, unknown[]][])('a press on %s', (_name, press, expected) => {
  press()
  // An entry may hold more fields than are listed here. A banner, for example, is also reported
  // with its jump_instruction.
  expect(done).toMatchObject(expected)
  expect(done).toHaveLength(expected.length)
})

// TOP_RANK gets its handlers through `ifItems` and `openWidget`, which give undefined when the
// flags are false. COUPON asks for no flag and so keeps its handler.
test('what has no link can not be pressed, unless the widget itself knows what to do', () => {
  const silent = { canItemPress: false, canMorePress: false }
  const { onItemPress, onHeaderItemPress } = additionsOf('TOP_RANK', silent).props
  expect([onItemPress, onHeaderItemPress]).toEqual([undefined, undefined])
  expect(additionsOf('COUPON', silent).props.onItemPress).toBeTypeOf('function')
})
