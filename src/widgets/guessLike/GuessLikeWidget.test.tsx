/*
 * Checks the order of the cards on the page and what a press reports and opens.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import type { RendererProps } from '../../layout/container/renderer'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { statisticsReporter } from '../../shell/statistics/statisticsReporter'
import { GuessLikeWidget } from './GuessLikeWidget'

test('products are dealt to two columns in turn, and a press tells the kind of list that became known later', () => {
  // Both are replaced, so that the press neither sends a statistic nor leaves the page.
  const report = vi.spyOn(statisticsReporter, 'report').mockReturnValue()
  const jump = vi.spyOn(RouterMapper, 'jump').mockImplementation(vi.fn())
  const itemList = [1, 2, 3, 4, 5].map((skuId) => ({ skuId, name: `商品${skuId}`, showPrice: 99 }))
  const given: Partial<RendererProps<'GUESSLIKE'>> = { itemList, layoutId: 3, onCreated() {}, onItemPress: vi.fn() }
  const widget = given as RendererProps<'GUESSLIKE'>
  const { rerender } = render(<GuessLikeWidget {...widget} />)
  // The texts come column by column: 1, 3 and 5 in the first, then 2 and 4 in the second.
  expect(
    screen
      .getAllByText(/^商品/)
      .map(({ textContent }) => textContent?.at(-1))
      .join('')
  ).toBe('13524')

  // The list stays the same array and just the businessType is new. The press must still report
  // the new kind, though the cards were first drawn without it.
  rerender(<GuessLikeWidget {...widget} businessType={8} />)
  fireEvent.click(screen.getByText('商品4'))
  expect(report.mock.calls).toMatchObject([
    [{ category: 'click-tovramall-likegoods', value: { sku_id: 4, featurepage_id: 3, rec_code: 'shut_recommend' } }]
  ])
  expect(widget.onItemPress).toHaveBeenCalledWith(4)
  expect(jump.mock.calls).toEqual([[{ actionID: 102016, skuId: 4 }]])
})
