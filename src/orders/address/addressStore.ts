import { action, computed, observable, observableRef, reaction, runInAction } from 'mobx'
import { injected } from '../../foundation/inject/points'
import { checkAddress, checkRecords } from '../../foundation/net/checks'
import { type Outcome, outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import type { Flat } from '../../foundation/net/results'
import { StorageKeyEnums } from '../../foundation/storage/storageKeys'
import { ReplyOrder } from '../../foundation/stores/latest'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import type { MobBaseRes } from '../../foundation/types'
import { serverNow } from '../../foundation/util/serverNow'
import { DAY } from '../../foundation/util/time'
import { loginStore } from '../../shell/login/loginStore'
import { AddressListSelectHandler, toRecord } from './AddressListSelectHandler'
import {
  type AddressChange,
  type AddressRecord,
  AddressStatus,
  AddressType,
  type DivisionItem,
  type NewAddress,
  type ServerAddress
} from './addressTypes'

function checkAddresses(records: ServerAddress[]) {
  checkRecords(records)
  records.forEach(checkAddress)
}

/** The picker looks through all of it, province by province. */
const isTree = (list: unknown): list is DivisionItem[] =>
  Array.isArray(list) && list.every(({ subDivisionList }) => isTree(subDivisionList ?? []))

/** The list as the service will send it after this change. `reply` is what it has sent, without earlier changes. */
function withChange(list: AddressRecord[], change: AddressChange, reply = list) {
  if (change.status === AddressStatus.DELETED) {
    // Without the address the reply is newer than all changes before, and names the default that may have taken its place.
    const isNewer = !reply.some(({ id }) => id === change.id)
    return isNewer ? reply : list.filter(({ id }) => id !== change.id)
  }
  const takesOver = change.type === AddressType.DEFAULT
  return list.map((record) => {
    if (record.id !== change.id) return takesOver ? { ...record, type: AddressType.OTHER } : record
    return toRecord({ ...record, ...change, newFullDivisionName: change.fullDivisionName })
  })
}

/** Also where the list has the new address already: an earlier change laid over it may have taken the default back. */
const withNew = (list: AddressRecord[], created: AddressRecord) =>
  withChange(list.some(({ id }) => id === created.id) ? list : [...list, created], created)

declare global {
  interface PortableApiResults {
    ADDRESS_LIST_MS: ServerAddress[] | null
    ADD_ADDRESS_MS: ServerAddress | null
    EDIT_ADDRESS_MS: boolean | number | null
    ADDRESS_LIST_TREE_MS: Flat<DivisionItem[] | null>
  }
}

const CACHE_LIFETIME = 15 * DAY
/** For so long after a change, in milliseconds, the service may still send the list from before it. */
const LAG = 10_000

type Change = (list: AddressRecord[], reply?: AddressRecord[]) => AddressRecord[]

const askUser = async () => (await loginStore.checkLogin({ quiet: true }))?.userInfo ?? {}
const currentUserCode = () => loginStore.userInfo?.userCode
const keyOf = (userCode: string) => `${StorageKeyEnums.ADDRESS_LIST}-${userCode}`

/** Whoever filled in the form. Asking the host might wait for a sign-in, and answer the next user. */
function requireUserCode() {
  const userCode = currentUserCode()
  if (!userCode) throw undefined
  return userCode
}

/** The signed-in user's delivery addresses, and the tree of provinces, cities and districts. */
export class AddressStore extends PortableBaseStore {
  /** In the service's order: the default address is marked, not moved. */
  @observableRef accessor addressList: AddressRecord[] = []
  @observableRef accessor wholeAreaList: DivisionItem[] = []
  @observable accessor isInited = false
  /** Until the list has come once, an empty one says nothing. */
  @observable private accessor isKnown = false
  /** One flag for the list and the tree. Unset until the first load. */
  @observable accessor isLoading: boolean | undefined = undefined
  private readonly handler = new AddressListSelectHandler()
  private readonly lists = new ReplyOrder()
  private recentChanges: { change: Change; until: number }[] = []

  constructor() {
    super()
    // The next person at this device must not see the addresses of the last.
    reaction(currentUserCode, () => {
      this.recentChanges = []
      this.show([], { isKnown: false })
    })
  }

  @computed({ keepAlive: true }) get addressListObj(): Record<number | string, AddressRecord | undefined> {
    return Object.fromEntries(this.addressList.map((record) => [record.id, record]))
  }

  /** Null only without any address. */
  get defaultAddress() {
    const marked = this.addressList.findLast(
      ({ type, status }) => type === AddressType.DEFAULT && status === AddressStatus.IN_USE
    )
    return marked ?? this.addressList[0] ?? null
  }

  /** The user has no address yet, as opposed to none that could be loaded. */
  get isEmpty() {
    return this.isKnown && this.addressList.length === 0
  }

  getAddressById(id?: number | string | null) {
    return (id && this.addressListObj[id]) || null
  }

  /**
   * Where goods go: to the chosen address, as it reads now and while it exists; else to the default one. What has no id,
   * a picked region or the address of an order, isn't from this list and stands as it is.
   */
  inUse<Chosen extends Partial<AddressRecord>>(chosen?: Chosen | null): Chosen | AddressRecord | null {
    if (chosen && !chosen.id) return chosen
    return this.getAddressById(chosen?.id) ?? this.defaultAddress
  }

  /** Answers at once. False: the address is unknown, or its region has to be chosen again. */
  isUpdateAddress(id?: number | string | null, callback?: (isUpToDate: boolean) => void) {
    const isUpToDate = Boolean(this.getAddressById(id)?.newFullDivisionName)
    callback?.(isUpToDate)
    return isUpToDate
  }

  /** Takes the copy on the device unless forced. It never fails: without a reply the list stays as it was. */
  async fetchList(force = false) {
    try {
      const { userCode } = await askUser()
      if (userCode) await this.loadList(userCode, force)
    } catch (error) {
      this._handleError(error)
    }
    runInAction(() => {
      this.isInited = true
      this.isLoading = false
    })
  }

  /** Answers the created address once the list is reloaded. Rejects when nothing was added. */
  async addAddress(body: NewAddress) {
    const userCode = requireUserCode()
    const url = PortableApiCatalog.ADD_ADDRESS_MS(userCode)
    const created = await this.change(userCode, () => outcomeOf(injected.http.fetch({ url, method: 'post', body })))
    if (!created) return Promise.reject(this.errorMsg ?? undefined)
    injected.hint.toast('添加成功')
    const record = { ...created, fullDivisionName: body.fullDivisionName }
    await this.reload(userCode, (list) => withNew(list, record))
    return created
  }

  /** Changes an address, or with the status DELETED deletes it. Answers the reloaded list, or rejects. */
  async editAddress(body: AddressChange) {
    const userCode = requireUserCode()
    const url = PortableApiCatalog.EDIT_ADDRESS_MS(userCode)
    const isDone = await this.change(userCode, () => outcomeOf(injected.http.fetch({ url, method: 'put', body })))
    if (!isDone) return Promise.reject(this.errorMsg ?? undefined)
    injected.hint.toast(body.status === AddressStatus.DELETED ? '删除成功' : '编辑成功')
    await this.reload(userCode, (list, reply) => withChange(list, body, reply))
    return this.addressList
  }

  /** Calls back once the tree is there, at once if it has been loaded before, and never when it can't be loaded. */
  async fetchAllDivisionList(callback?: () => void) {
    if (this.wholeAreaList.length === 0) await this.loadTree()
    if (this.wholeAreaList.length > 0) callback?.()
  }

  /** What lies in a country, province or city. */
  getSelectAreaData(divisionCode: string) {
    return this.filterAreaData('divisionCode', divisionCode)?.subDivisionList
  }

  /** Province, city and district of a district's code. */
  findBelongArea(divisionCode: string) {
    const district = this.filterAreaData('divisionCode', divisionCode)
    const city = district && this.filterAreaData('itemId', district.parentId)
    const province = city && this.filterAreaData('itemId', city.parentId)
    return district && city && province ? [province, city, district] : null
  }

  /** The last node of the tree with this code or id. */
  filterAreaData(key: 'divisionCode' | 'itemId', value: unknown, list = this.wholeAreaList) {
    let found: DivisionItem | undefined
    for (const node of list) {
      if (node[key] === value) found = node
      found = this.filterAreaData(key, value, node.subDivisionList ?? []) ?? found
    }
    return found
  }

  /** Also after a lost reply: what the device holds, and what is on its way, may show how things were. */
  private async change<Payload>(userCode: string, send: () => Promise<Outcome<MobBaseRes<Payload>>>) {
    return this._fetch(async () => {
      const outcome = await send()
      if (outcome.kind === 'refusal') return outcome
      // Without a reply only the service knows which change was the last.
      if (!outcome.ok) this.recentChanges = []
      this.lists.dropAll()
      injected.storage.remove(keyOf(userCode))
      this.missed(this.fetchList)
      return outcome
    })
  }

  /** Nothing is ordered to where an address was before, even if the reload fails or brings the list from before. */
  private async reload(userCode: string, change: Change) {
    if (userCode === currentUserCode()) {
      this.recentChanges.push({ change, until: serverNow() + LAG })
      this.show(change(this.addressList))
    }
    await this.fetchList(true)
  }

  private async loadList(userCode: string, force: boolean) {
    const key = keyOf(userCode)
    const cached = force ? undefined : await injected.storage.get({ key, invalidFunc: () => undefined })
    const copy = Array.isArray(cached) ? (cached as AddressRecord[]) : undefined
    // A copy is older than any reply, also than one that is still on its way.
    const mayShow = copy ? () => !this.isKnown : this.lists.ask()
    const list = copy ?? (await this.requestList(userCode))
    if (userCode !== currentUserCode() || !mayShow(Boolean(list)) || !list) return
    this.show(list, { isKnown: true })
    this._cleanError(this.fetchList)
    if (list.length > 0) injected.storage.set({ key, content: list, during: CACHE_LIFETIME })
    else injected.storage.remove(key)
  }

  private async requestList(userCode: string) {
    this.setLoading(true)
    const changes = this.recentChanges.filter(({ until }) => serverNow() < until)
    const url = PortableApiCatalog.ADDRESS_LIST_MS(userCode)
    const list = await this._fetch(() => outcomeOf(injected.http.fetch({ url, others: { check: checkAddresses } })))
    if (list === undefined) return void this.missed(this.fetchList)
    const reply = this.handler.getInitData(list)
    return changes.reduce((changed, { change }) => change(changed, reply), reply)
  }

  private async loadTree() {
    this.setLoading(true)
    this._cleanError()
    try {
      const { userCode, token } = await askUser()
      const url = PortableApiCatalog.ADDRESS_LIST_TREE_MS(userCode || 0)
      const reply = await injected.http.fetch({ url, queryString: { token: token || 0 } })
      const tree = reply?.result
      if (isTree(tree) && tree.length > 0) {
        runInAction(() => {
          this.wholeAreaList = tree
        })
      } else {
        injected.hint.toast('服务器出错, 请联系客服')
        this._handleError(reply)
      }
    } catch (error) {
      this._handleError(error)
    }
    this.setLoading(false)
  }

  /** The payload of a reply, which some of these services call `datas`. Null for an empty one, undefined for a failure. */
  private async _fetch<Payload>(send: () => Promise<Outcome<MobBaseRes<Payload>>>) {
    this._cleanError()
    const { ok, kind, envelope, error } = await send()
    if (kind === 'noReply') this._handleError(error)
    return ok ? envelope.result || (envelope as { datas?: Payload }).datas || null : undefined
  }

  @action private show(list: AddressRecord[], { isKnown = this.isKnown } = {}) {
    this.addressList = list
    this.isKnown = isKnown
  }

  @action private setLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }
}

export const addressStore = new AddressStore()
