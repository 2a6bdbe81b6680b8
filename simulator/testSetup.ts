import { cleanup, configure } from '@testing-library/react'
import { afterEach, beforeEach, expect, vi } from 'vitest'
import './keepConsole'
import './testClock'
import { describeDevice } from '../src/toolkit/device'
import { NativeModules } from '../src/toolkit/hostModules'
import { hearComplaints, unexpectedComplaints } from './complaints'

// A test runs on an Android phone of 375 × 812 whose host says nothing more, unless it sets up another before it
// loads what it tests.
Object.defineProperties(document.documentElement, {
  clientWidth: { value: 375, writable: true },
  clientHeight: { value: 812, writable: true }
})
describeDevice({ appVersion: '5.19.0' })
Object.assign(NativeModules, {
  DEZoduROR: { viewWillAppear: 'viewWillAppear', viewWillDisAppear: 'viewWillDisAppear' }
})

// The player of vector animations asks for a canvas while it loads, and here is none.
vi.mock('lottie-web/build/player/lottie_light', () => ({
  default: { loadAnimation: () => ({ addEventListener() {}, goToAndPlay() {}, goToAndStop() {}, destroy() {} }) }
}))

// A wait ends as soon as its state is there. The usual second is too short for a busy machine.
const PATIENCE = 20_000
const { waitFor } = vi
configure({ asyncUtilTimeout: PATIENCE })
vi.waitFor = (check, options) =>
  waitFor(check, typeof options === 'number' ? options : { timeout: PATIENCE, ...options })

// A message would be gone before a busy machine comes to look for it.
vi.mock(import('../src/toolkit/toast'), async (load) => {
  const { showToast } = await load()
  return {
    showToast: (message, options) =>
      showToast(message, vi.isFakeTimers() ? options : { ...options, duration: PATIENCE })
  }
})

beforeEach(hearComplaints)

afterEach(async () => {
  cleanup()
  for (const message of document.querySelectorAll('[role=status]')) message.remove()
  // Code that is fetched at its first use would otherwise arrive when the test's window is gone.
  await vi.dynamicImportSettled()
  expect(unexpectedComplaints(), 'a test logs no errors and no warnings').toEqual([])
})
