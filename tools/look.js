// Takes a picture of the phone: node tools/look.js OUT.png [--host android|ios|fridge] [--user 10001|-] [--version V]
//   [--page /phone.html] [--url http://localhost:5173] [--wait MS] [step ...]
// A step is the text or label of a thing to press, "type:TEXT", "scroll:Y", "back" or "wait:MS".
import { parseArgs } from 'node:util'
import { launchBrowser } from './browser.js'

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    host: { type: 'string', default: 'android' },
    user: { type: 'string', default: '10001' },
    version: { type: 'string' },
    page: { type: 'string', default: '/phone.html' },
    url: { type: 'string', default: 'http://localhost:5173' },
    wait: { type: 'string', default: '800' }
  }
})
const [out = 'look.png', ...steps] = positionals
const sizes = { android: [375, 812], ios: [375, 812], fridge: [600, 960] }
const newest = { android: '5.19.0', ios: '5.19.0', fridge: '2.1.2' }
const desk = values.page === '/'
const [width, height] = desk ? [1000, 900] : sizes[values.host]

const browser = await launchBrowser()
const context = await browser.newContext({
  viewport: { width, height },
  deviceScaleFactor: 2,
  hasTouch: !desk,
  timezoneId: 'Asia/Shanghai',
  locale: 'zh-CN'
})
const page = await context.newPage()
page.on('pageerror', (error) => console.log('page error:', error.message))
page.on('console', (message) => {
  if (['error', 'warning'].includes(message.type())) console.log(`${message.type()}: ${message.text()}`)
})
const settings = {
  kind: values.host,
  version: values.version ?? newest[values.host],
  userId: values.user === '-' ? '' : values.user,
  environment: '1'
}
await page.addInitScript((stored) => localStorage.setItem('host', stored), JSON.stringify(settings))
await page.goto(values.url + values.page)
await page.waitForTimeout(Number(values.wait))

for (const step of steps) {
  const [kind, rest] = [step.slice(0, step.indexOf(':')), step.slice(step.indexOf(':') + 1)]
  if (step === 'back') await page.keyboard.press('Escape')
  else if (kind === 'type') await page.keyboard.type(rest)
  else if (kind === 'scroll') {
    await page.mouse.move(width / 2, height / 2)
    await page.mouse.wheel(0, Number(rest))
  } else if (kind === 'wait') await page.waitForTimeout(Number(rest))
  else {
    const target = page.getByText(step, { exact: true }).or(page.getByLabel(step, { exact: true }))
    await target.locator('visible=true').last().click({ timeout: 3000 })
  }
  await page.waitForTimeout(500)
}
await page.screenshot({ path: out })
await browser.close()
console.log(out)
