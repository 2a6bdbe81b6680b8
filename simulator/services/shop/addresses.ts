/*
 * Keeps an address book for each customer, filled from samples and then changed in place.
 * `addressOf` is the common way in: it looks only in the customer's own book and refuses an
 * unknown id, so changes and removals fail before they touch anything. `changeAddress` also clears
 * the previous default.
 */
import { Refusal } from '../route'
import { sample } from '../world'
import { perCustomer, shoppers, type Who } from './customers'
import type { Id } from './goods'

export interface Address {
  id: number
  name: string
  phone: string
  /** Of the district. Its first two digits name the province. */
  divisionCode: string
  /** Province, city and district, with blanks between them. */
  fullDivisionName: string
  address: string
  isDefault: boolean
}

type Draft = Omit<Address, 'id'>

const place = (name: string, phone: string, divisionCode: string, fullDivisionName: string, address: string) => ({
  name,
  phone,
  divisionCode,
  fullDivisionName,
  address
})

const samples: Record<string, Omit<Draft, 'isDefault'>[]> = {
  [shoppers.member.userId]: [
    place('林晓雨', '13800010001', '310115', '上海市 上海市 浦东新区', '海棠路88弄6号1202室'),
    place('林建国', '13800010011', '330106', '浙江省 杭州市 西湖区', '桂雨路16号 云栖苑3幢501'),
    // Large appliances don't get here.
    place('林晓峰', '13800010012', '540102', '西藏自治区 拉萨市 城关区', '雪莲路9号')
  ],
  [shoppers.regular.userId]: [place('陈家明', '13800010002', '440106', '广东省 广州市 天河区', '木棉路21号 A座1806')]
}

/**
 * The spread copies each sample, so later edits leave `samples` alone. A user id of 1001 would
 * give the ids 10010, 10011 and so on, with the first as default.
 */
export const addressesOf = perCustomer(({ userId }): Address[] =>
  (samples[userId] ?? []).map((one, index) => ({ ...one, id: Number(userId) * 10 + index, isDefault: index === 0 }))
)

const lastId = sample(() => 200_000)

export function addressOf(who: Who, id: Id) {
  const address = addressesOf(who).find((one) => one.id === Number(id))
  if (!address) throw new Refusal('地址不存在')
  return address
}

export function changeAddress(who: Who, id: Id, change: Partial<Draft>) {
  const address = addressOf(who, id)
  // Clears every default, this address included, so the assignment below has to come afterwards.
  if (change.isDefault) for (const other of addressesOf(who)) other.isDefault = false
  return Object.assign(address, change)
}

export function addAddress(who: Who, draft: Draft) {
  const id = ++lastId.current
  // The address must be in the book first, because `changeAddress` finds it by id and then takes
  // the default from the others if the draft asks for it.
  addressesOf(who).push({ ...draft, id })
  return changeAddress(who, id, draft)
}

export function removeAddress(who: Who, id: Id) {
  addressesOf(who).splice(addressesOf(who).indexOf(addressOf(who, id)), 1)
}
