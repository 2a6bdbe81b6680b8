/*
 * Checks that the links in the sample layouts lead somewhere. It collects the link records, lets
 * the real mapper turn each into an action, catches the actions at a spy on the router, and looks
 * up their targets in the simulator's own data.
 */
import { expect, test, vi } from 'vitest'
import type { ActionInfo } from '../../../src/foundation/types'
import { readJson } from '../../../src/foundation/util/values'
import { ActionRouteTable } from '../../../src/shell/action/ActionRouteTable'
import { RouterMapper } from '../../../src/shell/action/RouterMapper'
import { WidgetActionMapper } from '../../../src/shell/action/WidgetActionMapper'
import { layoutPage, layouts } from '../routes/layout'
import { findSku, skusOfProduct } from '../shop/goods'

/** All records in a layout that say where a press leads, in the texts of its attributes too. */
function linksIn(value: unknown): object[] {
  // Some links are stored as JSON text, such as the jump settings on the home page. Text that
  // starts with a bracket or brace is parsed; other text stays a string and yields nothing.
  const read = typeof value === 'string' && /^[[{]/.test(value) ? readJson(value) : value
  // The check for null is needed because its typeof is 'object' too, and the in operator would
  // throw on it.
  if (typeof read !== 'object' || read === null) return []
  // Stops at a record that is a link itself; otherwise it goes on into the values, of arrays as
  // well as objects.
  return 'link' in read || 'actionID' in read ? [read] : Object.values(read).flatMap(linksIn)
}

/**
 * Gives the first reason found, or undefined for a live link. Ids that are absent or 0 are not
 * looked up.
 */
function whyDead({ actionID, layoutId, skuId, spuId }: ActionInfo) {
  if (!(actionID in { ...ActionRouteTable.public, ...ActionRouteTable.loginOnly })) return 'no such action'
  if (layoutId && layoutPage({ query: { layoutId: String(layoutId) } }).mobBaseRes.code !== 100) return 'no such layout'
  if (skuId && !findSku(String(skuId))) return 'no such product'
  if (spuId && skusOfProduct(String(spuId)).length === 0) return 'no such product'
  return undefined
}

test('every link of the layouts leads to something that the shop has', async () => {
  // The mocked return value keeps the router from really moving and leaves the calls to be read.
  const jump = vi.spyOn(RouterMapper, 'jump').mockReturnValue(undefined)
  for (const link of linksIn(layouts)) await new WidgetActionMapper().jump(link)
  const actions = jump.mock.calls.map(([action]) => action as ActionInfo)
  // Without this, an empty collection of links would pass the next check.
  expect(actions.length).toBeGreaterThan(100)
  // Comparing texts with an empty list makes a failure print each dead link with its reason.
  expect(actions.filter(whyDead).map((action) => `${whyDead(action)}: ${JSON.stringify(action)}`)).toEqual([])
})
