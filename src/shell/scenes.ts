import EntryPage from './pages/EntryPage'
import type { ScenePages } from './router/sceneTable'

export const scenes = {
  // Every stack starts with it, so it comes along with the router.
  EntryPage: async () => ({ default: EntryPage }),
  MiddlePage: () => import('./pages/MiddlePage'),
  AgreementDetailPage: () => import('./pages/AgreementDetailPage'),
  ConsolePage: () => import('./console/ConsolePage'),
  TestPage: () => import('./console/TestPage')
} satisfies ScenePages
