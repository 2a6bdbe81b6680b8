// biome-ignore-all lint/performance/useDomNodeTextContent: only what is visible counts
import type { Page } from 'playwright-core'
import { expect, inject, test } from 'vitest'
import type { HostKind } from '../simulator/host/settings'
import { type AnySample, sceneSamples } from '../simulator/scenes/samples'
import { api } from '../simulator/services/catalog'
import { openScene, quiet, world } from './phone'

const chosen = process.env.TOUR?.split(' ').filter(Boolean) ?? []
const isNamed = (word: string, { id, scene, file }: (typeof sceneSamples)[number]) => [id, scene, file].includes(word)

const stops = sceneSamples
  .filter((sample) => chosen.length === 0 || chosen.some((word) => isNamed(word, sample)))
  .sort((a, b) => a.id.localeCompare(b.id))
  .flatMap((sample) => (sample.hosts ?? (['android', 'fridge'] as HostKind[])).map((kind) => ({ ...sample, kind })))
  .filter((_, index) => index % inject('legs') === inject('leg'))

/** Runs in the phone: what the view in front shows. */
function look() {
  const isSeen = (element: Element) => element.checkVisibility({ visibilityProperty: true })
  const view = document.querySelector<HTMLElement>('.shop-view[data-state="front"]')
  const all = <Kind extends Element>(selector: string) =>
    [...(view?.querySelectorAll<Kind>(selector) ?? [])].filter(isSeen)
  const texts = [
    view?.innerText,
    ...all<HTMLInputElement>('input, textarea').flatMap(({ value, placeholder }) => [value, placeholder]),
    ...all<HTMLIFrameElement>('iframe').map(({ contentDocument }) => contentDocument?.body?.innerText)
  ]
  return {
    // A tab has one screen, which its router never names.
    top: globalThis.currentPageName?.replace(/-\d+$/, '') ?? view?.dataset.view,
    text: texts.join('\n').trim(),
    hasMedia: all('video, canvas, iframe').length > 0,
    // The page in a tab beside the chosen one may well be empty.
    statuses: all('[data-testid^="status-"]')
      .filter(
        (element) => element.getBoundingClientRect().left < innerWidth && element.getBoundingClientRect().right > 0
      )
      .map((element) => element.getAttribute('data-testid')?.replace('status-', ''))
  }
}

async function faultsOf(page: Page, { scene, tab, leadsTo = scene, shows = '', isEmpty }: AnySample) {
  const seen = await page.evaluate(look)
  const errors = seen.statuses.filter((status) => !(isEmpty && ['empty', 'searchNoData'].includes(status ?? '')))
  const leaks = seen.text.match(/.{0,20}(undefined|NaN|\bnull\b|\[object |Invalid Date).{0,20}/g) ?? []
  return [
    seen.top !== leadsTo && seen.top !== (tab ?? leadsTo) && `${seen.top} is on top`,
    !seen.text && !seen.hasMedia && 'nothing is drawn',
    !seen.text.includes(shows) && `"${shows}" is missing`,
    seen.text.includes('正在加载...') && 'it is still loading',
    isEmpty && seen.statuses.length === 0 && 'it is not empty',
    ...errors.map((status) => `it shows the view "${status}"`),
    ...leaks.map((text) => `it says "${text}"`)
  ].filter(Boolean)
}

/** Several browsers start side by side, on a machine that may have other work. */
const faults = (page: Page, sample: AnySample) => expect.poll(() => faultsOf(page, sample), { timeout: 30_000 })

test.each(stops)('$id opens on $kind', async (stop) => {
  const page = await openScene(stop.id, { kind: stop.kind })
  // A screen that has no fault before its replies are there may have one afterwards.
  await faults(page, stop).toEqual([])
  expect(await quiet(page), 'every request ends').toEqual([])
  await faults(page, stop).toEqual([])
  // A store whose request was refused only warns, and its screen may look whole.
  const warnings = (await page.consoleMessages()).filter((message) => message.type() === 'warning')
  expect(warnings.map((message) => message.text()).filter((text) => text.includes('Error'))).toEqual([])
})

if (chosen.length > 0)
  test('what was chosen is among the samples', () => {
    expect(chosen.filter((word) => !sceneSamples.some((sample) => isNamed(word, sample)))).toEqual([])
  })
else if (inject('leg') === 0)
  test('the tour sees what is wrong with a screen', async () => {
    world.refuse(api.GET_WIDGET_CONFIG)
    const page = await openScene('HomePage.visitor')
    await page.getByText('重新加载', { exact: true }).waitFor()
    await page.getByText('重新加载', { exact: true }).evaluate((button) => button.append('￥NaN'))
    await faults(page, { scene: 'ServicePage', shows: '服务保障' }).toEqual([
      'HomePage is on top',
      '"服务保障" is missing',
      'it shows the view "httpError"',
      'it says "重新加载￥NaN"'
    ])
  })
