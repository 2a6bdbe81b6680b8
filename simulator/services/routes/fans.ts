/*
 * Builds the sample fans of one distributor and serves them as a sorted page. The values are
 * computed from the index, so they come out the same each time the sample is made.
 */
import type { FanInfo } from '../../../src/distribution/fans/FansListStore'
import { api } from '../catalog'
import { type Route, type ServiceRequest, serve, signedIn, succeedWithPage } from '../route'
import { sample } from '../world'

const families = [...'王李张刘杨黄赵吴徐']
const givenNames = ['思远', '雨桐', '子涵', '家的小厨房和两只爱睡觉的橘猫日常', '嘉怡']

/**
 * Nine family names and five given names share no common factor, so 45 fans get 45 different
 * nicknames. Index 1 gives 李雨桐 with (7 + 3) % 13 = 10 orders and 10 × 21.75 = "217.50" earned.
 */
function fan(index: number): FanInfo {
  const nickname = `${families[index % families.length]}${givenNames[index % givenNames.length]}`
  const orderNumber = (index * 7 + 3) % 13
  const earnings = (orderNumber * (18.5 + index * 3.25)).toFixed(2)
  return { id: 7001 + index, nickname, headImg: `/services/pictures/portrait-${nickname}.svg`, orderNumber, earnings }
}

/** The fans of each distributor by user id, in the order in which they came. */
export const fans = sample(
  (): Record<string, FanInfo[]> => ({ 10001: Array.from({ length: 45 }, (_, index) => fan(index)) })
)

const sortKeys = ['id', 'orderNumber', 'earnings'] as const

function fansPage(request: ServiceRequest) {
  const own = fans.current[signedIn(request).userId] ?? []
  // typeStatus is a position in sortKeys, so their order matters; an unknown one sorts by id.
  // Unless sortStatus is the number 1, the largest come first.
  const key = sortKeys[request.body.typeStatus] ?? 'id'
  const direction = request.body.sortStatus === 1 ? 1 : -1
  // The earnings are text and must become numbers, or "55.50" would come after "217.50". toSorted
  // leaves the shared sample in its order of arrival.
  const sorted = own.toSorted((a, b) => direction * (Number(a[key]) - Number(b[key])))
  return succeedWithPage(sorted, request, { page: 'currentPage' })
}

export const routes: Route[] = [serve(api.GET_FANS_LIST, fansPage)]
