import type { ScenePages } from './router/sceneTable'

export const scenes = {
  EntryPage: () => import('./pages/EntryPage'),
  MiddlePage: () => import('./pages/MiddlePage'),
  AgreementDetailPage: () => import('./pages/AgreementDetailPage'),
  ConsolePage: () => import('./console/ConsolePage'),
  TestPage: () => import('./console/TestPage')
} satisfies ScenePages
