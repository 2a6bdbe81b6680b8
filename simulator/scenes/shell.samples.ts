/*
 * Samples of the shell's own pages. One agreement is reached three ways: by a host action, through
 * the middle page and directly.
 */
import type { SceneSample } from './samples'

const agreement = { protocolId: 1, versionId: 2 }

export const samples: SceneSample[] = [
  { scene: 'EntryPage', action: { actionID: 108006, ...agreement }, leadsTo: 'AgreementDetailPage' },
  {
    scene: 'MiddlePage',
    params: { __pageName: 'AgreementDetailPage', __originParams: agreement },
    leadsTo: 'AgreementDetailPage'
  },
  { scene: 'AgreementDetailPage', params: agreement, shows: '用户服务协议' },
  { scene: 'ConsolePage', shows: '接口查询页面' },
  { scene: 'TestPage' }
]
