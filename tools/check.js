// The whole check: format and lint, types, tests, production build, browser tests.
import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync } from 'node:fs'
import './ready.js'

const { findBrowser, HOW_TO_GET_IT } = await import('./browser.js')
const results = '.cache/check'
mkdirSync(results, { recursive: true })

/** Runs one step and shows what it printed once it has ended, so that steps side by side don't mix. */
function step(name, command) {
  const started = Date.now()
  return new Promise((resolve) => {
    const run = spawn(command, {
      shell: true,
      env: { ...process.env, NO_COLOR: '1', TZ: 'Asia/Shanghai' }
    })
    const printed = []
    run.stdout.on('data', (data) => printed.push(data))
    run.stderr.on('data', (data) => printed.push(data))
    run.on('close', (code) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(1)
      console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`)
      if (code !== 0) console.log(Buffer.concat(printed).toString())
      resolve(code === 0)
    })
  })
}

const vitest = (config, file) =>
  `npx vitest run ${config} --reporter=default --reporter=json --outputFile.json=${results}/${file}.json`

function count(file) {
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(`${results}/${file}.json`, 'utf8'))
    return { passed: numPassedTests, failed: numFailedTests }
  } catch {
    return { passed: 0, failed: 0 }
  }
}

const browser = findBrowser()
async function browserTests() {
  if (browser) return step('browser tests', vitest('--config e2e/vitest.config.ts', 'browser'))
  console.log(`– browser tests left out. ${HOW_TO_GET_IT}`)
  return !process.env.CI
}

const [isBuilt, ...outcomes] = await Promise.all([
  step('production build', 'npx vite build --logLevel warn'),
  step('format and lint', 'npx biome ci --colors=off --error-on-warnings .'),
  step('types', 'npx tsc'),
  step('tests', vitest('', 'unit'))
])
// Fingers and animations run in real time, so these get the processor to themselves.
outcomes.push(isBuilt && (await browserTests()))

const counts = [count('unit'), ...(browser ? [count('browser')] : [])]
const sum = (key) => counts.reduce((total, one) => total + one[key], 0)
console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`)
process.exit(outcomes.every(Boolean) ? 0 : 1)
