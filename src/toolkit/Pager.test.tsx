/*
 * Holds the sliding library back until a pager is being taken away, then lets it arrive at that
 * moment and expects no unhandled promise rejection.
 */
import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { Pager } from './Pager'
import { Text } from './Text'

let deliver = () => {}
const delivery = new Promise<void>((resolve) => {
  deliver = resolve
})
const askedFor = vi.fn()
vi.mock('embla-carousel', async (load) => {
  const library = await load<object>()
  askedFor()
  await delivery
  return library
})

test('the sliding library may come just when its pager is taken away', async () => {
  const failed = vi.fn()
  process.on('unhandledRejection', failed)
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false)
  const root = createRoot(document.createElement('div'))
  // React calls this ref with null while it removes the element, so the removal itself releases
  // the library.
  root.render(
    <div ref={(element) => (element ? undefined : deliver())}>
      <Pager>
        <Text>1</Text>
      </Pager>
    </div>
  )
  await vi.waitFor(() => expect(askedFor).toHaveBeenCalled())
  root.render(null)
  await delivery
  await import('embla-carousel')
  // Unhandled rejections are reported after the pending microtasks, so one timer has to pass
  // before the check.
  await new Promise((resolve) => setTimeout(resolve))
  process.off('unhandledRejection', failed)
  expect(failed).not.toHaveBeenCalled()
})
