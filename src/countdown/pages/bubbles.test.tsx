/*
 * Tests how long two hints stay on screen, on a fake clock that is moved to just before and then
 * onto the moment of closing. The second test also counts the closings that are reported.
 */
import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { startShop } from '../../../simulator/renderScene'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { CountdownFormStore } from '../model/CountdownFormStore'
import { DeviceRow } from './form/DeviceRow'
import { AddDayButton } from './list/AddDayButton'

vi.mock('../../toolkit/VectorAnimation', () => ({ VectorAnimation: () => null }))

afterEach(() => void vi.useRealTimers())

/**
 * act lets React finish the updates that the timers set off before the test looks at the screen.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

test('the tip of the add button stays for eight seconds', async () => {
  vi.useFakeTimers()
  render(<AddDayButton isTipDue onPress={() => {}} />)
  await pass(7999)
  screen.getByText('马上添加新日子')
  await pass(1)
  expect(screen.queryByText('马上添加新日子')).toBeNull()
})

test('the explanation stays for five seconds from the last press, and each closing is reported once', async () => {
  await startShop()
  // The clock is replaced after startShop, which therefore runs on real time.
  vi.useFakeTimers()
  const report = vi.fn()
  // Other events go through the same function, so the calls are picked by their key.
  const closings = () => report.mock.calls.filter(([key]) => key === categoryConf.CLOSE_COUNTDOWN_DEV_EXPLANATION)
  const pressAndWait = (label: string, milliseconds: number) => {
    fireEvent.click(screen.getByLabelText(label))
    return pass(milliseconds)
  }
  render(<DeviceRow form={new CountdownFormStore()} report={report} />)
  await pressAndWait('同步设备说明', 3000)
  // By now 7999 milliseconds have passed since the first press, so the text is still there only
  // because the second press began the five seconds anew.
  await pressAndWait('同步设备说明', 4999)
  screen.getByText(/^这里可选择/)
  await pass(1)
  expect(screen.queryByText(/^这里可选择/)).toBeNull()

  await pressAndWait('同步设备说明', 1000)
  await pressAndWait('关闭提示', 5000)
  // One closing came from the timer and one from the cross. The 5000 milliseconds after the cross
  // would let a leftover timer fire and add a third.
  expect(closings()).toHaveLength(2)
})
