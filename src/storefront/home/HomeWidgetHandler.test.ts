/*
 * Feeds banner colours through HomeWidgetHandler and checks what it gives for the head of the home
 * page. Readable colours come back with duplicates merged, while a single unreadable or empty one,
 * or a layout without banners, gives the one colour in shopColor.
 */
import { expect, test } from 'vitest'
import { item, layout, widget } from '../../../simulator/services/samples/layoutRecords'
import { HomeWidgetHandler } from './HomeWidgetHandler'

const shopColor = ['rgba(0, 164, 180, 1)']

test.each([
  ['colours', ['#123456', 'red'], ['#123456', 'red']],
  ['one colour for all', ['red', 'red'], ['red']],
  ['a colour that cannot be read', ['#123456', 'gren'], shopColor],
  ['a banner without a colour', ['#123456', ''], shopColor],
  ['no banners', [], shopColor]
])('the head of the home page over %s', (_name, colors, expected) => {
  const banners = colors.map((color) => item({ img: 'a.png', bk_gradient_color: [color] }))
  const handler = new HomeWidgetHandler()
  handler.setWidgetList(layout({ layoutId: 1, widgets: [widget('BANNER', '轮播', {}, banners)] }))
  expect(handler.getWidgetUIRefershObj().bgColorArr).toEqual(expected)
})
