import { UserGradeType } from '../../../src/foundation/enums/IdentityEnums'
import type { PlusPrivilegeItem } from '../../../src/membership/plus/NewPlusMemberHandler'
import { api } from '../catalog'
import type { Art } from '../drawings/picture'
import { type Route, type ServiceRequest, serve, succeed } from '../route'
import { drawing } from '../samples/drawing'
import { specialGoods } from '../samples/specialGoods'
import { isMember } from '../shop/customers'

const { ORDIARY_USER, TOVRA_USER, PLUS_USER } = UserGradeType

/** One layout serves every member status. */
const LAYOUT_ID = 9002
const MEMBER_STATUSES = 5

const item = (resourceMainName: string, resourceViceName: string, sign: Art, from: number): PlusPrivilegeItem => ({
  resourceMainName,
  resourceViceName,
  icon: drawing(sign, 96, 96),
  tempRequire: [ORDIARY_USER, TOVRA_USER, PLUS_USER].filter((level) => level >= from),
  layoutId: LAYOUT_ID
})

const privileges = [
  item('价格保护', '买贵退差价', 'warranty', ORDIARY_USER),
  item('购物返澜币', '1澜币抵1元', 'coins', TOVRA_USER),
  item('会员专享价', '全年可用', 'gift', PLUS_USER),
  item('每月领券', '会员专属', 'coupon', PLUS_USER)
]

const openingGifts = [item('开卡礼券', '开卡即得', 'coupon', PLUS_USER)]

function plusPackage({ user }: ServiceRequest) {
  const { price, skuId } = specialGoods.memberCard
  const level = isMember(user) ? PLUS_USER : ORDIARY_USER
  return succeed({
    memberShipPrivileges: privileges,
    sarvoMemberShipPrivileges: privileges,
    plusMemberShipPrivileges: privileges,
    memberShipYearPrivileges: openingGifts,
    memberReceivePrivileges: openingGifts,
    price,
    skuId: String(skuId),
    unlockedNumber: privileges.filter(({ tempRequire }) => tempRequire?.includes(level)).length
  })
}

const config = {
  upgradeLayoutId: LAYOUT_ID,
  plusMemberTypes: Array.from({ length: MEMBER_STATUSES }, () => ({ layoutId: LAYOUT_ID }))
}

export const routes: Route[] = [
  serve(api.GET_PLUS_MEMBER_CONF, () => succeed(config)),
  serve(api.GET_PLUS_PACKAGE, plusPackage)
]
