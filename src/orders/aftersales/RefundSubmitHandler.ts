/*
 * Keeps the view model of a refund form, applies the user's choices to it and builds the request
 * body. One of the two getUIObj methods has to come first: each turns its source into goods, item
 * ids and an amount, and start fills the model from them. The setters then change uiObj in place,
 * recompute the button and pass the changed parts to an optional listener. The goods status
 * decides which reasons are offered, and the reason decides whether a picture is required.
 * getSubmitObj uploads the pictures once nothing is lacking.
 */
import type { PickedImage } from '../../foundation/inject/points'
import type { Id } from '../../foundation/util/ids'
import { toYuan } from '../../foundation/util/money'
import { StringUtil } from '../../foundation/util/StringUtil'
import { goodsEntryOf, type RefundGoodsEntry, refundableOf, totalCountOf } from './refundGoods'
import { linesOf, type RefundableGoods, type RefundRecord } from './refundRecords'
import {
  CHOOSE,
  fixedGoodsStatus,
  isUnshipped,
  MAX_PICTURES,
  NOT_RECEIVED,
  needsPicture,
  RECEIVED,
  REMARK_HINT,
  REMARK_LENGTH,
  reasonsFor
} from './refundRules'
import { uploadProofs } from './uploadProofs'

interface Option {
  key: number
  value: string
  /**
   * Set only on reasons; options of the goods status leave it out.
   */
  pictureRequired?: boolean
}

const itemStatusType = {
  RECEIVED: { key: RECEIVED, value: '已收到货' },
  NOT_RECEIVE: { key: NOT_RECEIVED, value: '未收到货' }
}

/**
 * Remembers which method began the form, because the body carries different id lists for a new and
 * a changed application.
 */
const fromTypes = { CREATE: 0, REWRITE: 1 } as const

const choiceOf = (list: Option[]) => ({ list, selectedIndex: undefined as number | undefined, value: CHOOSE })
type Choice = ReturnType<typeof choiceOf>

/**
 * Without a selection this reads place -1, which an array does not have, so the answer is
 * undefined just as for a place beyond the end.
 */
const selectedOf = ({ list, selectedIndex }: Choice) => list[selectedIndex ?? -1]

/** A place outside the list clears the choice. */
function select(choice: Choice, index = -1) {
  const option = choice.list[index]
  // Place 0 is kept, since the test is on the option and not on the index. With two options, place
  // 1 is stored as 1, while place 5 stores undefined and shows CHOOSE again.
  Object.assign(choice, { selectedIndex: option && index, value: option?.value ?? CHOOSE })
  return option
}

/**
 * Gives -1 for an unknown or missing key, which select treats as clearing the choice.
 */
const placeOf = ({ list }: Choice, key?: number) => list.findIndex((option) => option.key === key)

const emptyView = () => ({
  itemList: [{}] as Partial<RefundGoodsEntry & { skuId: Id }>[],
  totalCount: 0,
  itemStatus: { ...choiceOf(Object.values(itemStatusType)), canSelect: false, show: true },
  reason: { ...choiceOf([]), hint: '请先选择货物状态' },
  /** In yuan. */
  amount: 0,
  desc: { maxLen: REMARK_LENGTH, defaultValue: REMARK_HINT, value: '' },
  resource: { required: false, defaultValue: '（最多6张）', maxLen: MAX_PICTURES, list: [] as PickedImage[] },
  buttonStatus: { enable: false, hint: '' }
})

type View = ReturnType<typeof emptyView>
/**
 * A listener gets the parts that its setter may have changed, and the button status with them.
 */
type Listener<Part extends keyof View> = (changed: Pick<View, Part | 'buttonStatus'>) => void

function checkStart<Result>(result?: Result | null, submitType?: number): asserts result is Result {
  if (!result) throw 'getUIObj方法请传入合法的result'
  // A submitType of 0 is refused like a missing one.
  if (!submitType) throw 'getUIObj方法请传入合法的submitType'
}

/** The refund form for a front end that draws it from a view model. */
export class RefundSubmitHandler {
  static readonly itemStatusType = itemStatusType

  readonly uiObj = emptyView()
  readonly logicObj = {
    submitType: undefined as number | undefined,
    orderStatus: undefined as number | undefined,
    skuItemIds: [] as Id[],
    /** Pictures of a changed application that are to go. The front end fills it. */
    deleteResourceIds: [] as Id[]
  }
  private fromType?: (typeof fromTypes)[keyof typeof fromTypes]

  getUIObj(result?: RefundableGoods | null, submitType?: number, orderStatus?: number) {
    checkStart(result, submitType)
    const { goods, ...covered } = refundableOf(result)
    this.fromType = fromTypes.CREATE
    return this.start({ ...covered, goods: goods.map((one) => ({ ...one, skuId: one.key })) }, submitType, orderStatus)
  }

  getUIObjForRewrite(result?: RefundRecord | null, submitType?: number, orderStatus?: number) {
    checkStart(result, submitType)
    const lines = linesOf(result).filter(Boolean)
    const itemIds = lines.flatMap(({ skuItemList }) => skuItemList ?? []).map((item) => item.vmOrderSkuItemId)
    // The record holds fen and the view model yuan, hence the conversion.
    const covered = { goods: lines.map(goodsEntryOf), itemIds, amount: toYuan(result.refundShouldAmount) }
    this.fromType = fromTypes.REWRITE
    return this.start(covered, submitType, orderStatus)
  }

  getItemStatus() {
    return this.uiObj.itemStatus
  }

  getReason() {
    return this.uiObj.reason
  }

  setItemStatusByKey(key?: number, onChange?: Listener<'itemStatus' | 'reason'>) {
    if (key == null) throw 'setItemStatus方法请输入合法的key'
    const { itemStatus } = this.uiObj
    // Comes before the check for a fixed status, so setting a status that is already selected does
    // nothing, even where choosing is not allowed.
    if (selectedOf(itemStatus)?.key === key) return
    const place = placeOf(itemStatus, key)
    // An unknown key takes the present place again, which clears the chosen reason. If no status
    // was selected either, changeItemStatus throws.
    this.changeItemStatus(place < 0 ? itemStatus.selectedIndex : place, onChange)
  }

  setItemStatusByIndex(index?: number, onChange?: Listener<'itemStatus' | 'reason'>) {
    if (index == null) throw 'setItemStatus方法请输入合法的index'
    if (index !== this.uiObj.itemStatus.selectedIndex) this.changeItemStatus(index, onChange)
  }

  setReasonByKey(key?: number, onChange?: Listener<'reason' | 'resource'>) {
    if (key == null) throw 'setReason方法请输入合法的key'
    this.setReasonByIndex(placeOf(this.uiObj.reason, key), onChange)
  }

  setReasonByIndex(index?: number, onChange?: Listener<'reason' | 'resource'>) {
    if (index == null) throw 'setReason方法请输入合法的index'
    const { reason, resource } = this.uiObj
    if (index === reason.selectedIndex) return
    // A bad place clears the reason and updates the button before the throw below, and the
    // listener is not told. An unknown key passed to setReasonByKey arrives here as -1 and goes
    // the same way.
    const chosen = select(reason, index)
    const buttonStatus = this.updateButton()
    if (!chosen) throw 'reason.list存在无效的selectedIndex'
    onChange?.({ reason, resource, buttonStatus })
  }

  setDesc(text: string, onChange?: Listener<'desc'>) {
    const { desc } = this.uiObj
    const value = StringUtil.filterEmoji(text)
    // Compared after filtering, so input that the filter removes entirely does not reach the
    // listener.
    if (value === desc.value) return
    desc.value = value
    const buttonStatus = this.updateButton()
    onChange?.({ desc, buttonStatus })
  }

  addResource(pictures?: PickedImage | PickedImage[], onChange?: Listener<'resource'>) {
    if (!pictures) throw 'addResource方法请输入合法的imgs'
    this.setPictures(this.uiObj.resource.list.concat(pictures), onChange)
  }

  /** Each place counts in the list that the one before has left. */
  deleteResource(places?: number | number[], onChange?: Listener<'resource'>) {
    if (places == null) throw 'deleteResource方法请输入合法的index'
    let { list } = this.uiObj.resource
    // From pictures a, b, c the places [0, 0] leave c, while [0, 1] leave b, because b has moved
    // to place 0 by the second round.
    for (const place of [places].flat()) list = list.filter((_picture, index) => index !== place)
    this.setPictures(list, onChange)
  }

  /** Throws at once while the form is incomplete; otherwise uploads the pictures and answers with the request's body. */
  getSubmitObj() {
    const { buttonStatus, reason, desc, itemStatus, resource } = this.uiObj
    if (!buttonStatus.enable) throw buttonStatus.hint
    const { submitType, skuItemIds, deleteResourceIds } = this.logicObj
    // Gathered before the upload starts, so a reason, status or text changed in the meantime does
    // not get into this body.
    const entered = {
      refundReason: selectedOf(reason)?.key,
      refundDescription: desc.value,
      userApplyServiceType: submitType,
      userApplyGoodsStatus: selectedOf(itemStatus)?.key,
      ...(this.fromType === fromTypes.CREATE
        ? { vmOrderSkuItemIdList: skuItemIds }
        : { delImgAttrIdList: deleteResourceIds })
    }
    return uploadProofs(resource.list).then((ids) => ({ ...entered, refundReasonImgTempFileIdList: ids }))
  }

  private start({ goods, itemIds, amount }: ReturnType<typeof refundableOf>, submitType = 0, orderStatus?: number) {
    // An unshipped order cannot have been received, so its status is fixed. Otherwise undefined
    // means that the user has to choose, and then canSelect is true and the selection starts
    // empty.
    const fixed = isUnshipped(orderStatus) ? NOT_RECEIVED : fixedGoodsStatus(submitType, orderStatus)
    const { itemStatus } = Object.assign(this.uiObj, { itemList: goods, totalCount: totalCountOf(goods), amount })
    // Has to precede takeItemStatus, which reads orderStatus from here to find the reasons. An
    // unshipped order hides the status field, yet the status is still selected below, as findGap
    // asks for it.
    Object.assign(this.logicObj, { submitType, orderStatus, skuItemIds: itemIds })
    Object.assign(itemStatus, { show: !isUnshipped(orderStatus), canSelect: fixed === undefined })
    this.takeItemStatus(placeOf(itemStatus, fixed))
    return this.uiObj
  }

  private changeItemStatus(index?: number, onChange?: Listener<'itemStatus' | 'reason'>) {
    const { itemStatus, reason } = this.uiObj
    if (!itemStatus.canSelect) throw '当前的货物状态应为不可选择'
    if (!this.takeItemStatus(index)) throw 'itemStatus.list存在无效的selectedIndex'
    onChange?.({ itemStatus, reason, buttonStatus: this.uiObj.buttonStatus })
  }

  private takeItemStatus(index?: number) {
    const { itemStatus, reason } = this.uiObj
    const status = select(itemStatus, index)
    // Without a valid status the old list of reasons stays, though its choice is cleared below.
    // Keys are turned into numbers because placeOf compares them strictly.
    if (status)
      reason.list = reasonsFor(this.logicObj.orderStatus, status.key).map(({ key, value }) => ({
        key: Number(key),
        value,
        pictureRequired: needsPicture(Number(key))
      }))
    // Called without a place to clear the reason, since a place chosen under one status may mean
    // another reason, or none, in the list of the next.
    select(reason)
    this.updateButton()
    return status
  }

  private setPictures(list: PickedImage[], onChange?: Listener<'resource'>) {
    const resource = Object.assign(this.uiObj.resource, { list })
    const buttonStatus = this.updateButton()
    onChange?.({ resource, buttonStatus })
  }

  private updateButton() {
    const { reason, resource } = this.uiObj
    // Set before findGap runs, because that reads it. A reason that needs no picture also lifts
    // the demand made by the one before.
    resource.required = selectedOf(reason)?.pictureRequired ?? false
    const hint = this.findGap()
    // A new object each time, unlike reason and resource, which are changed in place. Callers
    // therefore pass on the returned status and not one read earlier.
    this.uiObj.buttonStatus = { enable: hint === '', hint }
    return this.uiObj.buttonStatus
  }

  /**
   * Names the first gap in the order status, reason, picture; an empty string means that the form
   * is complete. With a status and a reason that needs a picture, an empty list gives the picture
   * hint, and adding one picture enables the button.
   */
  private findGap() {
    const { itemStatus, reason, resource } = this.uiObj
    if (!selectedOf(itemStatus)) return '请选择货物状态'
    if (!selectedOf(reason)) return '请选择退款原因'
    return resource.required && resource.list.length === 0 ? '请上传凭证' : ''
  }
}
