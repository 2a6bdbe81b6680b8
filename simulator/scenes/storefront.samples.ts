import type { SceneSample } from './samples'

export const samples: SceneSample[] = [
  { scene: 'HomePage', tab: 'RodizEdez_Home' },
  { scene: 'HomePage', name: 'visitor', user: null },
  { scene: 'ServicePage', tab: 'RodizEdez_Service' }
]
