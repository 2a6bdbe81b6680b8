/*
 * Openings of the membership screens. User 10002 stands for somebody without the paid membership,
 * so the samples that offer or sell it sign that user in; the others mostly run as whoever is
 * signed in.
 */
import { specialGoods } from '../services/samples/specialGoods'
import type { SceneSample } from './samples'

export const samples: SceneSample[] = [
  { scene: 'PlusMemberCenterPage', shows: '升级礼包' },
  { scene: 'PlusMemberCenterPage', name: 'offer', user: '10002', shows: '原价¥999/年' },
  {
    scene: 'MembershipPrivilegesPage',
    user: '10002',
    params: { layoutId: 9323, resourceMainName: '会员专享价' },
    shows: '立即开卡'
  },
  {
    scene: 'PlusOrderPreviewPage',
    user: '10002',
    params: { skuId: specialGoods.memberCard.skuId },
    shows: '会员服务协议'
  },
  { scene: 'MemberRightsPage', shows: '黄金会员' },
  { scene: 'RightsDescriptionPage', params: { grade: 0, index: 4 }, shows: '升级享有' },
  { scene: 'LevelDescriptionPage', shows: '会员等级及权益' },
  { scene: 'GrowthValueListPage', shows: '退货扣减' },
  { scene: 'GrowthValueListPage', name: 'none', user: '10003', shows: '暂无成长值明细', isEmpty: true }
]
