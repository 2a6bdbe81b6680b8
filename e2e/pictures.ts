import type { Page } from 'playwright-core'
import { moveClock } from './phone'

/** Chooses a picture from the album for the grid in front, and waits for its tile. */
export async function addPicture(page: Page) {
  const tiles = page.getByLabel(/^删除第\d张图片$/)
  const before = await tiles.count()
  const buffer = await page.screenshot({ clip: { x: 0, y: 0, width: 120, height: 120 } })
  // The tile ignores a press that follows another at once.
  await moveClock(page, 1000)
  await page.getByLabel('添加图片').last().click()
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText('从相册选择').click()])
  await chooser.setFiles({ name: 'photo.png', mimeType: 'image/png', buffer })
  await tiles.nth(before).waitFor()
}
