import { ActionRouteTable } from '../../src/shell/action/ActionRouteTable'
import type { SceneKey } from '../../src/shell/router/sceneTable'
import type { Host } from '../host/Host'
import { tabs } from '../host/tabs'
import { findSample, type Opening } from './samples'

/** Far above the ids of the shop's own actions. */
let lastActionId = 900_000

/** The host opens screens by action only, and many scenes have none: each opening gets one of its own. */
function actionFor({ scene, params }: Opening) {
  const actionID = ++lastActionId
  ActionRouteTable.public[actionID] = () => ({ scene, parameters: { ...params } })
  return { actionID }
}

/** Opens a scene the way that a link from outside would. */
export function openScene(host: Host, opening: Opening) {
  const { user, tab, action } = opening
  if (user !== undefined) host.signIn(user ?? '')
  if (!tab || host.settings.kind === 'fridge') return host.runAction(JSON.stringify(action ?? actionFor(opening)))
  const index = tabs.findIndex(({ component }) => component === tab)
  host.views.openTab(tab, index)
}

/** Opens "DetailsPage.soldOut", or with changes 'DetailsPage?user=-&params={"spuId":5}'. */
export function openSample(host: Host, address: string) {
  const [id = '', ...query] = address.split('?')
  const changes = new URLSearchParams(query.join('?'))
  const sample = findSample(id) ?? { scene: id as SceneKey }
  const user = changes.get('user') ?? sample.user
  const params = { ...sample.params, ...JSON.parse(changes.get('params') ?? '{}') }
  // The refrigerator's shop starts anew, or ends, when somebody else is signed in.
  if (user !== undefined && host.settings.kind === 'fridge' && host.views.showing) {
    location.hash = `#scene/${address}`
    return location.reload()
  }
  openScene(host, { ...sample, params, user: user === '-' ? null : user })
}
