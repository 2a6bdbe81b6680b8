/*
 * Holds the return shipment's form as one plain view model and turns it into the data to submit.
 * The loaders fill in goods and companies, the setters change one part each, and a listener handed
 * to a setter gets that part back with a fresh button status. Nothing is sent from here:
 * submitting checks the fields, uploads the pictures and returns the finished record to the
 * caller.
 */
import type { PickedImage } from '../../foundation/inject/points'
import { FormCheckUtil } from '../../foundation/util/FormCheckUtil'
import type { Id } from '../../foundation/util/ids'
import { StringUtil } from '../../foundation/util/StringUtil'
import { ThrottleUtil } from '../../foundation/util/ThrottleUtil'
import { AddressType } from '../address/addressTypes'
import { goodsEntryOf, type RefundGoodsEntry, totalCountOf } from './refundGoods'
import { CHOOSE, MAX_PICTURES, REMARK_HINT, REMARK_LENGTH } from './refundRules'
import { type ExpressCompanyRecord, expressInfoOf } from './returnShipment'
import { uploadProofs } from './uploadProofs'

const invalidTips = {
  REFUNDEXPRESSSN: '请填写物流单号',
  REFUNDEXPRESSSN_REGX: '请填写正确的物流单号',
  REFUNDEXPRESS_COMPANYNAME: '请选择物流公司',
  PHONE: '请输入联系电话',
  PHONEREGX: '请输入正确的联系电话',
  DESC: '退款说明60字以内',
  PIC: '最多上传6张凭证'
}

const TYPING_PAUSE = 300

/**
 * A function and not a constant, so that each handler gets arrays and objects of its own. The
 * casts give the empty lists and the unset id their later types, from which View is derived.
 */
const emptyView = () => ({
  skuList: [] as (RefundGoodsEntry & { skuId: Id })[],
  totalCount: 0,
  expressSn: { defaultValue: '请填写物流单号', value: '', required: true },
  expressCompany: {
    list: [] as { id: number; value: string }[],
    selectedIdx: '' as number | '',
    id: undefined as number | undefined,
    value: CHOOSE,
    required: true
  },
  phone: { defaultValue: '请输入手机号码', value: '', required: true, maxLen: 11 },
  desc: { defaultValue: REMARK_HINT, value: '', required: false, maxLen: REMARK_LENGTH },
  resource: { defaultValue: '（最多6张）', list: [] as PickedImage[], required: false, maxLen: MAX_PICTURES },
  buttonStatus: 0
})

type View = ReturnType<typeof emptyView>
/**
 * A listener hears of the changed part only, always together with the button status, since any
 * change may turn the button on or off.
 */
type Listener<Part extends keyof View> = (changed: Pick<View, Part | 'buttonStatus'>) => void

/** The return shipment's form for a front end that draws it from a view model. */
export class LogisticsSubmitHandler {
  static readonly invalidTips = invalidTips

  readonly uiObj = emptyView()
  private skuIds: Id[] = []

  readonly setExpressSn = this.typingInto('expressSn')
  readonly setPhone = this.typingInto('phone')
  readonly setDesc = this.typingInto('desc', StringUtil.filterEmoji)

  getUIObj() {
    return this.uiObj
  }

  /**
   * Without lines it returns undefined and leaves the view model as it was. The sku id is set
   * beside each entry, because the submission names the goods by it.
   */
  getSkuList(lines?: Parameters<typeof goodsEntryOf>[0][] | null) {
    if (!lines?.length) return undefined
    const skuList = lines.map((line) => ({ ...goodsEntryOf(line), skuId: line.skuId }))
    const goods = { totalCount: totalCountOf(skuList), skuList }
    Object.assign(this.uiObj, goods)
    this.skuIds = [...this.skuIds, ...lines.map(({ skuId }) => skuId)]
    return goods
  }

  /**
   * Gives the default address's phone, or an empty text where no address is the default. The view
   * model isn't touched: the caller has to pass the phone to setPhone if it is to be submitted.
   */
  getPhoneByDefaultAddr(addresses?: { type?: number; phone: string }[] | null) {
    return addresses?.find(({ type }) => type === AddressType.DEFAULT)?.phone ?? ''
  }

  getExpressList(companies?: ExpressCompanyRecord[] | null) {
    const list = (companies ?? []).map(({ id, deliveryCompany }) => ({ id, value: deliveryCompany }))
    // An empty answer is returned as it is, but doesn't wipe a list that is already in the view
    // model.
    if (list.length > 0) this.uiObj.expressCompany.list = list
    return list
  }

  setSelectedExpressCompanyByIndex(index: number, onChange?: Listener<'expressCompany'>) {
    const { expressCompany } = this.uiObj
    const company = expressCompany.list[index]
    // An index outside the list finds no company and changes nothing. The first selectedIdx is an
    // empty text, which isn't strictly equal to 0, so the first company can be chosen.
    if (!company || index === expressCompany.selectedIdx) return
    // List entries carry the same names, id and value, as the chosen company, so the copy sets
    // both at once and leaves list and required alone.
    Object.assign(expressCompany, company, { selectedIdx: index })
    this.tell('expressCompany', onChange)
  }

  addSavePicList(pictures: PickedImage[], onChange?: Listener<'resource'>) {
    const { resource } = this.uiObj
    // Pictures are added without a limit here; findFault refuses too many at submission.
    resource.list = [...resource.list, ...pictures]
    this.tell('resource', onChange)
  }

  delSavePicList(index: number, onChange?: Listener<'resource'>) {
    const { resource } = this.uiObj
    resource.list = resource.list.filter((_picture, place) => place !== index)
    this.tell('resource', onChange)
  }

  /** Rejects with the words for the shopper. The caller adds the user's and the refund's code. */
  async getSubmitData() {
    // Checked before anything is uploaded, so a form with a fault costs no upload.
    const fault = this.findFault()
    if (fault) throw fault
    const { expressSn, expressCompany, phone, desc, resource } = this.uiObj
    // The fields above pictureIds are read before the upload is awaited, so typing during the
    // upload doesn't reach this submission.
    return expressInfoOf({
      lineIds: this.skuIds,
      companyId: expressCompany.id,
      companyName: expressCompany.value,
      waybill: expressSn.value,
      phone: phone.value,
      desc: desc.value,
      pictureIds: await uploadProofs(resource.list)
    })
  }

  /**
   * Builds the setter for one text field: the filter runs before the text is stored, and the
   * listener is told after it, so it sees the filtered text.
   */
  private typingInto<Field extends 'expressSn' | 'phone' | 'desc'>(field: Field, filter = (text: string) => text) {
    const take = (text: string, onChange?: Listener<Field>) => {
      this.uiObj[field].value = filter(text)
      this.tell(field, onChange)
    }
    return ThrottleUtil.throttle(TYPING_PAUSE, take, { toggleLastArg: true })
  }

  private tell<Part extends keyof View>(part: Part, onChange?: Listener<Part>) {
    const { expressSn, expressCompany, phone } = this.uiObj
    // Asks only whether number, company and phone are there, not whether they are well formed. A
    // malformed phone still gives 1, and findFault turns it down later.
    const buttonStatus = expressSn.value && expressCompany.id && phone.value ? 1 : 0
    onChange?.({ [part]: this.uiObj[part], buttonStatus } as Pick<View, Part | 'buttonStatus'>)
  }

  /**
   * Returns the words for the first fault in the order of the checks, or undefined when there is
   * none. Each emptiness check precedes its format check, so an empty field gets the request to
   * fill it in. Exactly MAX_PICTURES pictures still pass.
   */
  private findFault() {
    const { expressSn, expressCompany, phone, resource } = this.uiObj
    if (!expressSn.value) return invalidTips.REFUNDEXPRESSSN
    if (!FormCheckUtil.isNumAndChar(expressSn.value)) return invalidTips.REFUNDEXPRESSSN_REGX
    if (!expressCompany.id) return invalidTips.REFUNDEXPRESS_COMPANYNAME
    if (!phone.value) return invalidTips.PHONE
    if (!FormCheckUtil.isPhoneValidate(phone.value)) return invalidTips.PHONEREGX
    return resource.list.length > MAX_PICTURES ? invalidTips.PIC : undefined
  }
}
