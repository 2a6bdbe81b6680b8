import { scenePages } from '../shell/router/scenePages'
import { sceneKeys } from '../shell/router/sceneTable'
import { scenes as shell } from '../shell/scenes'
import { scenes as storefront } from '../storefront/scenes'
import { loadOnce } from '../toolkit/loadOnce'

/** The table names some hundred files. The first screen does without it: it comes with the first page that is prefetched. */
const loadTable = async () => (await import('./allScenePages')).allScenePages

for (const key of sceneKeys) scenePages[key] = async () => (await loadOnce(loadTable))[key]()
Object.assign(scenePages, shell, storefront)
