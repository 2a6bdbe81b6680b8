import type { SceneSample } from './samples'

export const samples: SceneSample[] = [
  { scene: 'FansListPage', shows: '贡献收益' },
  { scene: 'FansListPage', name: 'none', user: '10002', shows: '暂无粉丝', isEmpty: true }
]
