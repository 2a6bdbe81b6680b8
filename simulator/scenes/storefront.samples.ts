import type { SceneSample } from './samples'

export const samples: SceneSample[] = [
  { scene: 'HomePage', tab: 'RodizEdez_Home' },
  { scene: 'HomePage', name: 'visitor', user: null },
  { scene: 'ServicePage', tab: 'RodizEdez_Service' },
  { scene: 'ServicePage', name: 'everyWidget', layoutId: 9001, shows: '秒杀拼团' }
]
