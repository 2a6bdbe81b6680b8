import EntryPage from '../shell/pages/EntryPage'
import { scenePages } from '../shell/router/scenePages'
import { sceneKeys } from '../shell/router/sceneTable'
import { loadOnce } from '../toolkit/loadOnce'

/** The table names some hundred files. The first screen does without it: it comes with the first page that is prefetched. */
const loadTable = async () => (await import('./allScenePages')).allScenePages

for (const key of sceneKeys) scenePages[key] = async () => (await loadOnce(loadTable))[key]()

// What a run starts with doesn't wait for the table.
Object.assign(scenePages, {
  EntryPage: async () => ({ default: EntryPage }),
  HomePage: () => import('../storefront/home/HomeTabPage'),
  FridgePage: () => import('../storefront/fridge/FridgePage')
} satisfies Partial<typeof scenePages>)
