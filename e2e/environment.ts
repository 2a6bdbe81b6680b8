import type { Browser } from 'playwright-core'
import type { Environment } from 'vitest/runtime'
import { launchBrowser } from '../tools/browser.js'

/** A test ends before its scripts have been optimized, and all processors are busy with other tests. */
const ENGINE = '--js-flags=--no-opt --no-maglev --max-lazy --single-threaded'

export async function startBrowser() {
  globalThis.browser = await launchBrowser('--process-per-site', ENGINE)
}

/** A process that runs browser tests has one browser for all its files: each start costs as much as a phone. */
export default {
  name: 'browser',
  viteEnvironment: 'ssr',
  async setup() {
    await startBrowser()
    // The run was ended by force. The browser ends with this process.
    process.once('disconnect', () => process.kill(process.pid, 'SIGKILL'))
    return { teardown: () => browser.close() }
  }
} satisfies Environment

declare global {
  var browser: Browser
}
