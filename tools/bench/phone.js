import { launchBrowser } from '../browser.js'

const SLOWED = 4

/** Hands over a phone with a slow processor that has never seen the shop. */
export async function withPhone(use) {
  const browser = await launchBrowser()
  try {
    const context = await browser.newContext({
      viewport: { width: 375, height: 812 },
      deviceScaleFactor: 2,
      hasTouch: true,
      isMobile: true,
      timezoneId: 'Asia/Shanghai',
      locale: 'zh-CN'
    })
    const page = await context.newPage()
    const devtools = await context.newCDPSession(page)
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED })
    return await use(page, devtools)
  } finally {
    await browser.close()
  }
}

const REST = 3000

/** Until the page has asked for nothing for a while. Only an idle shop fetches the code of the screens that come next. */
export async function rest(page) {
  const isBusy = () => page.waitForRequest(/./, { timeout: REST }).then(Boolean, () => false)
  while (await isBusy());
}
