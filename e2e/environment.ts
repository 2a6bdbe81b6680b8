import type { Browser } from 'playwright-core'
import type { Environment } from 'vitest/runtime'
import { launchBrowser } from '../tools/browser.js'

/** A process that runs browser tests has one browser for all its files: each start costs as much as a phone. */
export default {
  name: 'browser',
  viteEnvironment: 'ssr',
  async setup(global) {
    const browser = await launchBrowser('--process-per-site')
    Object.assign(global, { browser })
    return { teardown: () => browser.close() }
  }
} satisfies Environment

declare global {
  var browser: Browser
}
