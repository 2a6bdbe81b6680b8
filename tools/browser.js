import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { chromium } from 'playwright-core'

// The first has no windows, and takes a third less processor time.
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'chrome']

/** Chromium from the setting CHROMIUM, else from PATH. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const folders = (process.env.PATH ?? '').split(delimiter)
  return folders.flatMap((folder) => names.map((name) => join(folder, name))).find(existsSync)
}

export const HOW_TO_GET_IT =
  'No Chromium found: install Debian\'s packages "chromium-headless-shell" and "fonts-noto-cjk", or name one in the setting CHROMIUM.'

const unwantedFeatures = [
  // Each new window would load its address bar's popups as web pages, which costs more than starting the shop.
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  // Only the last such list counts, so these are repeated from Playwright's own.
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'DestroyProfileOnBrowserClose',
  'HttpsUpgrades',
  'HttpsFirstBalancedModeAutoEnable',
  'PaintHolding',
  'ThirdPartyStoragePartitioning',
  'AimEnabled',
  'LensOverlay',
  'MediaRouter',
  'NetworkTimeServiceQuerying',
  'OptimizationHints',
  'PreconnectToSearch'
]

/** @param {string[]} settings further ones for the command line */
export function launchBrowser(...settings) {
  const executablePath = findBrowser()
  if (!executablePath) throw new Error(HOW_TO_GET_IT)
  return chromium.launch({
    executablePath,
    args: [
      '--disable-gpu',
      '--disable-quic',
      '--no-first-run',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      `--disable-features=${unwantedFeatures.join(',')}`,
      ...settings
    ]
  })
}
