import type { Page } from 'playwright-core'
import { moveClock, quiet } from './phone'

/** These words, on the screen in front. */
export const text = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).last()

export const field = (page: Page, name: string) => page.getByRole('textbox', { name })

/** A button ignores a press that follows another at once, so the phone's clock is moved on first. */
export async function press(page: Page, words: string) {
  await quiet(page)
  await moveClock(page, 1000)
  await text(page, words).tap()
}
