/*
 * Checks which line each kind of virtual goods shows, and follows a card's number from the press
 * that fetches it to the clipboard.
 */
import { act, render, screen } from '@testing-library/react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { startShop } from '../../../simulator/renderScene'
import { consoleLogInfos, RequestLog } from '../../foundation/net/RequestLog'
import { clipboard } from '../../toolkit/system'
import { VirtualCardInfo, type VirtualCardInfoProps } from './VirtualCardInfo'

/**
 * Without thirdCardAccount this card shows its password line alone; the second test adds the
 * account to get the number line.
 */
const card = { isOrderDetail: true, productType: 3, orderCode: 'LD8801000101', thirdOrderStatus: '01' }

// Type 1 appears twice because its meaning depends on isOrderDetail: no line elsewhere, a phone
// number in an order's detail.
test.each<[VirtualCardInfoProps, string]>([
  [{ productType: 5 }, '充值号码：138'],
  [{ productType: 7 }, '绑定账号：138'],
  [{ productType: 1 }, ''],
  [{ productType: 1, isOrderDetail: true }, '充值号码：138'],
  [card, '密码：查看密码'],
  [{ ...card, thirdOrderStatus: '02' }, '']
])('%o shows "%s"', (props, text) => {
  expect(render(<VirtualCardInfo rechargeAccount="138" {...props} />).container.textContent).toBe(text)
})

test('a card’s number is fetched, copied on request and kept out of the request log', async () => {
  const { press } = await startShop()
  const write = vi.spyOn(clipboard, 'write').mockResolvedValue()
  await RequestLog.isEnable()
  RequestLog.setEnable(true)
  onTestFinished(() => RequestLog.setEnable(false))
  act(() => showModal(<VirtualCardInfo {...card} thirdCardAccount="1" />))
  await press('查看卡号')
  await screen.findByText('6200881000101')
  // Showing the number must not copy it; that takes the second press.
  expect(write).not.toHaveBeenCalled()
  await press('复制卡号')
  await screen.findByText('卡号复制成功')
  expect(write).toHaveBeenCalledWith('6200881000101')
  const log = JSON.stringify(consoleLogInfos)
  // Finding the request's name proves that logging was on, without which the number's absence
  // would prove nothing.
  expect([log.includes('queryCardAccount'), log.includes('6200881000101')]).toEqual([true, false])
})
