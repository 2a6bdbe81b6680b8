import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { HostKind } from '../../simulator/host/settings'
import { type AnySample, sceneSamples } from '../../simulator/scenes/samples'
import { api } from '../../simulator/services/catalog'
import { openScene, quiet, world } from '../phone'
import { faultsOf } from '../screenFaults'

const chosen = process.env.TOUR?.split(' ').filter(Boolean) ?? []
const isNamed = (word: string, { id, scene, file }: (typeof sceneSamples)[number]) => [id, scene, file].includes(word)

/** The test files of this folder, each with its share of the tour, so that they run side by side. */
const LEGS = 8

const stops = sceneSamples
  .filter((sample) => chosen.length === 0 || chosen.some((word) => isNamed(word, sample)))
  .sort((a, b) => a.id.localeCompare(b.id))
  .flatMap((sample) => (sample.hosts ?? (['android', 'fridge'] as HostKind[])).map((kind) => ({ ...sample, kind })))

const faults = (page: Page, sample: AnySample) => expect.poll(() => faultsOf((code) => page.evaluate(code), sample))

/** Opens every sample on a phone and a refrigerator, and looks what is wrong with its screen. */
export function tour(leg: number) {
  test.each(stops.filter((_, index) => index % LEGS === leg - 1))('$id opens on $kind', async (stop) => {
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
  else if (leg === 1)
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
}
