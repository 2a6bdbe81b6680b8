/*
 * Describes the paid membership and grants it, by a code or as a free upgrade. The package request
 * turns the sample privileges into items and counts those open to the visitor's level. Redeeming
 * and upgrading both end in grantMembership, so the customer's record decides what later requests
 * show. Whether a code has been used is remembered in memberCodes.
 */
import { IdentityTypes, PlusMemberType, UserGradeType } from '../../../src/foundation/enums/IdentityEnums'
import type { PlusPrivilegeItem } from '../../../src/membership/plus/NewPlusMemberHandler'
import { api } from '../catalog'
import { privilegeIcon } from '../drawings/privilegeIcon'
import { Refusal, type Route, type ServiceRequest, serve, signedIn, succeed } from '../route'
import { centreLayouts, openingGifts, privileges, type SamplePrivilege } from '../samples/privileges'
import { specialGoods } from '../samples/specialGoods'
import { customerOf, grantMembership, isMember, type Who } from '../shop/customers'
import { sample } from '../world'

const { ORDIARY_USER, TOVRA_USER, PLUS_USER } = UserGradeType
const { YEAR_CARD_PLUS_MEMBER, SERVER_PLUS_MEMBER, EXPERIENCE_PLUS_MEMBER } = PlusMemberType

/**
 * The levels that hold a privilege are its lowest one and those above it. This compares the
 * numbers of the grades, so they must rise from ordinary user to plus member.
 */
const itemOf = ({ name, line, art, from, layoutId }: SamplePrivilege): PlusPrivilegeItem => ({
  resourceMainName: name,
  resourceViceName: line,
  icon: privilegeIcon(art),
  iconLock: privilegeIcon(art, { isLocked: true }),
  tempRequire: [ORDIARY_USER, TOVRA_USER, PLUS_USER].filter((level) => level >= from),
  resourceUrl: JSON.stringify({ actionID: 113001, layoutId, resourceMainName: name }),
  layoutId
})

/**
 * Membership is tested first and outranks the other levels. A visitor counts as an ordinary user.
 */
function levelOf(who?: Who) {
  if (isMember(who)) return PLUS_USER
  return who && customerOf(who).membership === IdentityTypes.TOVRA_MEMBER ? TOVRA_USER : ORDIARY_USER
}

function plusPackage({ user }: ServiceRequest) {
  const { price, skuId } = specialGoods.memberCard
  const all = privileges.map(itemOf)
  const gifts = openingGifts.map(itemOf)
  // For a visitor this is undefined, which leads to type 0 below just as false does.
  const isOnTrial = user && customerOf(user).grade === EXPERIENCE_PLUS_MEMBER
  return succeed({
    memberShipPrivileges: all,
    sarvoMemberShipPrivileges: all,
    plusMemberShipPrivileges: all,
    memberShipYearPrivileges: gifts,
    memberReceivePrivileges: gifts.slice(0, 3).map((gift) => ({ ...gift, receivePrivilegeType: isOnTrial ? 1 : 0 })),
    price,
    skuId: String(skuId),
    unlockedNumber: privileges.filter(({ from }) => from <= levelOf(user)).length
  })
}

const { offer, member } = centreLayouts
/**
 * The first type opens the offer, the other four the member layout. The types carry no name here,
 * so their order must be kept.
 */
const config = {
  upgradeLayoutId: offer,
  plusMemberTypes: [offer, member, member, member, member].map((layoutId) => ({ layoutId }))
}

/** Each can be redeemed once. */
export const memberCodes = sample(() => [
  { code: 'PLUS365', name: '年卡会员', days: 365, grade: YEAR_CARD_PLUS_MEMBER, isUsed: false },
  { code: 'PLUS30', name: '体验会员', days: 30, grade: EXPERIENCE_PLUS_MEMBER, isUsed: false }
])

function redeem(request: ServiceRequest) {
  const who = signedIn(request)
  // The code must match exactly, including upper case.
  const found = memberCodes.current.find(({ code }) => code === request.query.code)
  if (!found) throw new Refusal('兑换码不存在，请核对后重试')
  // Tested apart from an unknown code, so the customer learns which of the two it was.
  if (found.isUsed) throw new Refusal('该兑换码已被使用')
  found.isUsed = true
  // A year card isn't lowered by a trial code: its holder who redeems PLUS30 is granted 30 days
  // and keeps the year card's grade. The grade alone doesn't count; the customer must also be a
  // member at that moment.
  const holdsYearCard = isMember(who) && customerOf(who).grade === YEAR_CARD_PLUS_MEMBER
  grantMembership(who, found.days, holdsYearCard ? YEAR_CARD_PLUS_MEMBER : found.grade)
  return succeed({ membershipName: found.name, packageResps: openingGifts.map(itemOf) })
}

function upgradeForFree(request: ServiceRequest) {
  const who = signedIn(request)
  // Read before the grant, because the same value is also the answer. Somebody without an
  // invitation gets a successful reply holding false, not a refusal.
  const isInvited = customerOf(who).membership === IdentityTypes.TOBE_PLUS
  if (isInvited) grantMembership(who, 365, SERVER_PLUS_MEMBER)
  return succeed(isInvited)
}

export const routes: Route[] = [
  serve(api.GET_PLUS_MEMBER_CONF, () => succeed(config)),
  serve(api.GET_PLUS_PACKAGE, plusPackage),
  serve(api.MEMBER_BY_CODE, redeem),
  serve(api.ACTIVE_MEMBER, upgradeForFree)
]
