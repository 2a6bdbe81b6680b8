/*
 * Checks what happens when a tag bar opens a second layout inside a page. A simulated server
 * answers each layout request from a small table, and the tests press tags and links and watch the
 * navigation, the requests and the drawn colours. One test covers a layout that loads, the other
 * one that is refused and later mended.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { renderScene, world } from '../../simulator/renderScene'
import { api } from '../../simulator/services/catalog'
import { serve, succeed } from '../../simulator/services/route'
import { group, item, layout, toLayout, widget } from '../../simulator/services/samples/layoutRecords'

const [PAGE, OPENED, OTHER] = [9801, 9802, 9803]
const picture = 'a.png'

const entry = (name: string, layoutId: number) =>
  widget('NAVIGATION', '入口', {}, [group(item({ img: picture, content: toLayout(layoutId, name) }))])
const banner = (color: string) => widget('BANNER', '轮播', {}, [item({ img: picture, bk_gradient_color: [color] })])

/**
 * The first tag's layout, OPENED, shows without a press. PAGE and OPENED each have an entry and a
 * banner in the same places but with different targets and colours, so a mix-up between them would
 * show.
 */
const layouts: Record<number, ReturnType<typeof widget>[]> = {
  [PAGE]: [
    entry('本页入口', 9281),
    banner('#aa0000'),
    widget('TAG_BAR', '标签', {}, [
      item({ parTitle: '全屋', content: toLayout(OPENED) }),
      item({ parTitle: '厨房', content: toLayout(OTHER) })
    ])
  ],
  [OTHER]: [entry('厨房的入口', 9002)],
  [OPENED]: [
    entry('标签下的入口', 9002),
    banner('#0000aa'),
    // The tags of the page decide what shows: these would open another layout in the place of this one.
    widget('TAG_BAR', '标签', {}, [item({ parTitle: '厨房', content: toLayout(OTHER) })]),
    widget('GUESSLIKE', '猜你喜欢')
  ]
}

/** Both layouts have the same ids. */
const serveLayouts = () =>
  world.replace(
    serve(api.GET_WIDGET_CONFIG, ({ query }) => {
      // An id missing from the table gets an empty layout, not an error.
      const widgets = layouts[Number(query.layoutId)] ?? []
      return succeed({ ...layout({ layoutId: PAGE, widgets }), layoutId: Number(query.layoutId), totalCount: 4 })
    })
  )

const openPage = () => renderScene('SpecialPage', { params: { layoutId: PAGE }, prepare: serveLayouts })

test('a layout that a tag has opened keeps its own links and colours, and gets its own products', async () => {
  const { press, opened, top, host } = await openPage()
  for (const [name, layoutId] of [
    ['标签下的入口', 9002],
    ['本页入口', 9281]
  ] as const) {
    // Each link must lead to the target of its own layout, and going back must return to the page
    // before the next one is tried.
    await press(name)
    await vi.waitFor(() => expect(top().params).toMatchObject({ layoutId }))
    act(() => host.pressBack())
    await opened('SpecialPage')
  }
  // These are #aa0000 and #0000aa in decimal, as 0xaa is 170. The bracket stays open because the
  // alpha doesn't matter here.
  for (const color of ['rgba(170, 0, 0', 'rgba(0, 0, 170']) expect(host.views.place.innerHTML).toContain(color)
  await vi.waitFor(() => expect(world.requests(api.GET_RECOMMEND_PAGINATION)).toHaveLength(1))
  await screen.findAllByText(/^澜朵/)
})

test('a tag whose layout cannot be loaded has a retry under it, and asks anew when it is pressed again', async () => {
  const { press } = await openPage()
  await screen.findByText('标签下的入口')
  /** The bar's copy at the top of the page has the same tags. */
  const pressTag = () => {
    // Puts a second between the presses for code that goes by the clock.
    vi.setSystemTime(Date.now() + 1000)
    fireEvent.click(screen.getAllByText('厨房')[0] as HTMLElement)
  }
  const mend = world.refuse(api.GET_WIDGET_CONFIG)
  const asked = () => world.requests(api.GET_WIDGET_CONFIG).filter(({ query }) => query.layoutId === String(OTHER))
  // The count has to reach 2 on the second pass, which shows that a failed answer isn't kept.
  // Nothing of the former tag's layout may remain above the retry.
  for (const count of [1, 2]) {
    pressTag()
    await vi.waitFor(() => expect(asked()).toHaveLength(count))
    await screen.findByText('加载失败，请重新加载')
    expect(screen.queryByText('标签下的入口')).toBeNull()
  }
  mend()
  await press('重新加载')
  await screen.findByText('厨房的入口')
})
