// The whole check: format and lint, types, tests, production builds and their size, browser tests, the tour.
// With words after it only a part, and several such runs don't disturb each other:
//   npm test -- src/orders                   lint, types and tests of these folders or files
//   npm test -- e2e/login.test.ts            these browser tests
//   npm test -- tour orders DetailsPage      the tour through these files of samples or scenes; alone, through all
import { spawn } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import './ready.js'

const { findBrowser, HOW_TO_GET_IT } = await import('./browser.js')
const scratch = mkdtempSync(join(tmpdir(), 'shop-check-'))
process.on('exit', () => rmSync(scratch, { recursive: true, force: true }))

/**
 * Runs one step and shows what it printed once it has ended, so that steps side by side don't mix. With `about`, only
 * the messages that start with one of these paths count.
 */
function step(name, command, { env, about } = {}) {
  const started = Date.now()
  return new Promise((resolve) => {
    const run = spawn(command, {
      shell: true,
      env: { ...process.env, NO_COLOR: '1', TZ: 'Asia/Shanghai', ...env }
    })
    const printed = []
    run.stdout.on('data', (data) => printed.push(data))
    run.stderr.on('data', (data) => printed.push(data))
    run.on('close', (code) => {
      const messages = String(Buffer.concat(printed)).split(/\n(?=\S)/)
      const isElsewhere = (message) => /^\S+\(\d+,\d+\)/.test(message) && !about.some((one) => message.startsWith(one))
      const own = about ? messages.filter((message) => !isElsewhere(message)) : messages
      const isGood = code === 0 || own.length === 0
      const seconds = ((Date.now() - started) / 1000).toFixed(1)
      console.log(`${isGood ? '✓' : '✗'} ${name} (${seconds} s)`)
      if (!isGood) console.log(own.join('\n'))
      resolve(isGood)
    })
  })
}

const results = []

function vitest(name, words, env) {
  const file = join(scratch, `${results.length}.json`)
  results.push(file)
  return step(name, `npx vitest run ${words} --reporter=default --reporter=json --outputFile.json=${file}`, { env })
}

function count(key) {
  const countIn = (file) => {
    try {
      return JSON.parse(readFileSync(file, 'utf8'))[key]
    } catch {
      return 0
    }
  }
  return results.reduce((sum, file) => sum + countIn(file), 0)
}

// The bundler refuses a second build of the project beside another, though each writes to a folder of its own.
const VITE = 'npx vite build --logLevel warn --emptyOutDir --bypass-lock'
const buildDesk = (folder) => step('build of the desk', `${VITE} --outDir ${folder}`)
const buildShop = (folder) => step('build of the shop alone', `${VITE} --outDir ${folder} --config vite.shop.ts`)
const lint = (paths) => step('format and lint', `npx biome ci --colors=off --error-on-warnings ${paths}`)

async function inBrowser(name, words, env) {
  if (findBrowser()) return vitest(name, `--config e2e/vitest.config.ts ${words}`, env)
  console.log(`– ${name} left out. ${HOW_TO_GET_IT}`)
  return !process.env.CI
}

async function checkAll() {
  const [isBuilt, ...outcomes] = await Promise.all([
    buildDesk('.cache/desk'),
    buildShop('dist'),
    lint('.'),
    step('types', 'npx tsc'),
    vitest('tests', '')
  ])
  if (!isBuilt) return [false]
  outcomes.push(await step('size of the first screen', 'node tools/weight.js'))
  // Fingers and animations run in real time, so these get the processor to themselves.
  outcomes.push(await inBrowser('browser tests and tour', '--project browser'))
  return outcomes
}

function checkFolders(paths) {
  if (paths.length === 0) return []
  return Promise.all([
    lint(paths.join(' ')),
    step('types', 'npx tsc', { about: paths }),
    vitest('tests', `${paths.join(' ')} --maxWorkers=2`)
  ])
}

async function checkInBrowser(files, scenes) {
  if (files.length === 0 && !scenes) return []
  const [BUILD, SHOP] = [join(scratch, 'desk'), join(scratch, 'shop')]
  const wantsShop = files.some((file) => 'e2e/hosting.test.ts'.startsWith(file))
  const areBuilt = await Promise.all([buildDesk(BUILD), !wantsShop || buildShop(SHOP)])
  if (!areBuilt.every(Boolean)) return [false]
  const few = scenes?.length ? '--maxWorkers=2' : ''
  return [
    files.length === 0 || (await inBrowser('browser tests', `${files.join(' ')} --project browser`, { BUILD, SHOP })),
    !scenes || (await inBrowser('tour', `e2e/tour/ --project browser ${few}`, { BUILD, TOUR: scenes.join(' ') }))
  ]
}

async function checkPart(words) {
  const tourAt = words.indexOf('tour')
  const afterTour = tourAt < 0 ? undefined : words.slice(tourAt + 1)
  const scenes = afterTour?.filter((word) => !word.includes('/'))
  const paths = words
    .filter((word, index) => index !== tourAt && !scenes?.includes(word))
    .map((path) => path.replace(/^\.\//, ''))
  const files = paths.filter((path) => path.startsWith('e2e'))
  const folders = paths.filter((path) => !files.includes(path))
  return [...(await checkFolders(folders)), ...(await checkInBrowser(files, scenes))]
}

const words = process.argv.slice(2)
const outcomes = await (words.length > 0 ? checkPart(words) : checkAll())
console.log(`\n${count('numPassedTests')} passed, ${count('numFailedTests')} failed`)
process.exit(outcomes.every(Boolean) ? 0 : 1)
