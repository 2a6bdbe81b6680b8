/*
 * Tests the goods line by the text it draws and by the callbacks its presses reach. Each row of
 * the table is drawn once and matched against the text of the whole line.
 */
import '../../../simulator/testHost'
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { OrderGoodsItem, type OrderGoodsItemProps } from './OrderGoodsItem'

/**
 * The end lies after the service time, so the reduction still runs. The last row of the table sets
 * both to 1000 and expects no strip.
 */
const running = { endTime: 9_000_000, serviceTime: 1000 }

test.each<[OrderGoodsItemProps, RegExp]>([
  [{ price: 0, count: '0' }, /^冰箱0$/],
  [{ discountPrice: 9, priceProtectStatusText: '去申请' }, /^冰箱$/],
  [{ discountPrice: 9, originalPrice: 12, status: '退款中' }, /^冰箱¥9¥12退款中$/],
  [running, /满减 \| 还剩.*立减 ¥999$/],
  [{ ...running, preferentialDiscount: 10.9 }, /立减 ¥10$/],
  [{ ...running, preferentialDiscount: 0.9 }, /满减 \| 还剩[^减]*$/],
  [{ ...running, preferentialDiscount: 0 }, /^冰箱$/],
  [{ endTime: 1000, serviceTime: 1000 }, /^冰箱$/]
])('a line with %j reads %s', (props, text) => {
  expect(render(<OrderGoodsItem name="冰箱" {...props} />).container.textContent).toMatch(text)
})

test('a press reaches only what was pressed, and equal data keeps the first callbacks', () => {
  const pressed = vi.fn()
  const row = (drawing: number) => (
    <OrderGoodsItem
      name="冰箱"
      btnDesc="评价"
      priceProtectTitle="价保"
      onItemPress={() => pressed(`row ${drawing}`)}
      onBtnPress={() => pressed(`button ${drawing}`)}
    />
  )
  render(row(1)).rerender(row(2))
  for (const text of ['评价', '价保', '冰箱']) fireEvent.click(screen.getByText(text))
  // The press on 价保 adds no call: it has no handler here, and the row around it isn't told.
  expect(pressed.mock.calls.flat()).toEqual(['button 1', 'row 1'])
})
