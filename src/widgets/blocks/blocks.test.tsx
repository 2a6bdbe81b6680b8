/*
 * Renders the two widgets in a test DOM, clicks through them as a user would, and checks which
 * radios are marked and what the mocked handlers receive. The linkage tests share one fixture of
 * two rooms with two appliances each, and differ in whether a button image is passed. Without one,
 * a press on an appliance reaches `onItemPress` directly; with one, it has to wait for the button.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import type { LinkagePicture } from '../../layout/model/viewModels'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { ImageLinkageWidget } from './ImageLinkageWidget'
import { TwoRowImagesWidget } from './TwoRowImagesWidget'

const picture = (key: number, title: string, type: LinkagePicture['type']) => ({ key, title, type, img: 'a.png' })

/**
 * A lower list belongs to the room whose `key` equals its `parId`, so 烟机 and 灶具 stand under 厨房. 灶具
 * alone carries `content`, which comes back as the jump instruction in the reports.
 */
const linkage = {
  layoutId: 3,
  parInfo: { module_name: '房间' },
  subInfo: { module_name: '家电' },
  parItemList: [picture(1, '厨房', 'switch'), picture(2, '阳台', 'switch')],
  subItemList: [
    {
      parId: 1,
      itemList: [picture(11, '烟机', 'action'), { ...picture(12, '灶具', 'action'), content: { link: '9' } }]
    },
    { parId: 2, itemList: [picture(21, '洗衣机', 'action'), picture(22, '干衣机', 'action')] }
  ]
}

const press = (text: string) => fireEvent.click(screen.getByText(text))
/**
 * Both rows are radios, so this gives the chosen room and then the chosen appliance, in document
 * order. A lower row without a choice adds nothing.
 */
const marked = () => screen.getAllByRole('radio', { checked: true }).map((one) => one.textContent)

test('without a button a picture of the lower row opens at once, and another room forgets it', () => {
  vi.spyOn(statisticsReporter, 'report').mockReturnValue()
  const onItemPress = vi.fn()
  render(<ImageLinkageWidget {...linkage} onItemPress={onItemPress} />)
  expect(marked()).toEqual(['厨房'])
  press('灶具')
  // Pressing the room that is already chosen must keep the mark on 灶具.
  press('厨房')
  expect(marked()).toEqual(['厨房', '灶具'])
  press('阳台')
  expect(marked()).toEqual(['阳台'])
  expect(onItemPress.mock.calls).toEqual([[12]])
})

test('with a button a picture is only chosen, and the button opens and tells what is chosen', () => {
  const report = vi.spyOn(statisticsReporter, 'report').mockReturnValue()
  const onItemPress = vi.fn()
  const widget = { ...linkage, btnImg: 'go.png', onItemPress }
  const { rerender } = render(<ImageLinkageWidget {...widget} />)
  press('灶具')
  fireEvent.click(screen.getByLabelText('去看看'))
  expect(onItemPress.mock.calls).toEqual([[12]])
  const jump_instruction = '{"link":"9"}'
  expect(report.mock.calls.map(([{ value }]) => value)).toEqual([
    { featurepage_id: 3, module_name: '家电', pic_name: '灶具', pic_id: 1, position: 2, jump_instruction },
    { pic1_name: '厨房', pic2_name: '灶具', jump_instruction }
  ])
  press('阳台')
  // With a button, changing the room marks its first appliance, so the button has something to
  // open.
  expect(marked()).toEqual(['阳台', '洗衣机'])

  press('干衣机')
  // The chosen room disappears from the data here. The choice must fall back to the first room and
  // its first appliance.
  rerender(<ImageLinkageWidget {...widget} parItemList={linkage.parItemList.slice(0, 1)} />)
  expect(marked()).toEqual(['厨房', '烟机'])
})

test('a press on a product picture is not one on its group, but a press on its price is', () => {
  const onBannerPress = vi.fn()
  const productList = [{ key: 1, productItemList: [{ key: 11, img: 'a.png', productParTitle: '¥429' }] }]
  render(<TwoRowImagesWidget productList={productList} onBannerPress={onBannerPress} />)
  // The picture carries the price as its label and the price is also a text, so two different
  // queries are needed to hit the two elements.
  fireEvent.click(screen.getByLabelText('¥429'))
  press('¥429')
  expect(onBannerPress.mock.calls).toEqual([
    [11, 'PRODUCT_IMG'],
    [1, 'BLANK']
  ])
})
