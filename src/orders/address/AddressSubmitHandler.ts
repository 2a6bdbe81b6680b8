/*
 * Keeps the values of the address form, checks them and builds the object to submit. A form first
 * calls getInitInfoData, which sets the mode and, for an edit, fills in the record. Each setter
 * then stores its value in infoObj and marks the form as modified; those for text and area also
 * run the check again and report whether submitting is disabled. getSumbitObj relies on the result
 * of the last check and does not check anew.
 */
import { platformDetector } from '../../foundation/bridge/platformDetector'
import { ThrottleUtil } from '../../foundation/util/ThrottleUtil'
import { readJson } from '../../foundation/util/values'
import { AddressType, type ServerAddress } from './addressTypes'

const initType = { NEW: 'new', EDIT: 'edit' } as const
type InitType = (typeof initType)[keyof typeof initType]

const invalidTips = {
  NAME_EMPTY: '请输入姓名',
  NAME_LENGTH: '收货人姓名长度不能超过15个字符',
  PHONE_EMPTY: '请输入手机号',
  PHONE_ERROR: '您的手机号输入错误',
  AREA: '请选择所在地区',
  DETAILS_ADDRESS: '请输入如街道、小区、楼栋号、门牌号'
}

/**
 * Handed to ThrottleUtil for the three text setters. The area and the switch change at once.
 */
const TYPING_PAUSE = 300

type Callback<Values> = (changed: Values & { submitDisabled: boolean }) => void

/** The entries of the address form, with their limits and checks, for every build of the shop. */
export class AddressSubmitHandler {
  static readonly initType = initType
  static readonly invalidTips = invalidTips

  /**
   * An empty form can't be submitted, so submitDisabled starts as true. It matches the first
   * errorText below, and a new form needs no check before the first entry.
   */
  readonly infoObj = {
    name: { title: '收货人', placeholder: '请输入姓名', maxLength: 15, value: '' },
    phone: { title: '手机号码', placeholder: '请输入手机号', maxLength: 11, value: '' },
    divisionCode: '',
    fullDivisionName: { title: '所在地区', placeholder: '省份/城市/区县', value: '' },
    detailAddress: { title: '详细地址', placeholder: '请输入如街道、小区、楼栋号、门牌号', maxLength: 32, value: '' },
    switchBtn: { title: '设为默认地址', value: false, isDisabled: false },
    submitDisabled: true
  }
  private mode?: InitType
  private id?: number
  private errorText = invalidTips.NAME_EMPTY
  /**
   * Set by the setters and not by fill, so loading a record for editing doesn't count as a change.
   */
  private isModified = false

  /** The mini-program hands the record over as URI-encoded JSON. */
  getInitInfoData(record: Partial<ServerAddress> | string | null = {}, mode: InitType = initType.NEW) {
    // A null record leaves the handler as it was, mode included.
    if (record === null) return null
    this.mode = mode
    // The copy is shallow: the entries inside are still the handler's own objects, but
    // submitDisabled and divisionCode are copied as they stand. Later values of these two reach
    // the form through the callbacks.
    if (mode === initType.NEW) return { ...this.infoObj }
    const { platform, platformType } = platformDetector
    const given = platform === platformType.MINI ? readJson(decodeURIComponent(String(record))) : record
    this.fill((given ?? {}) as Partial<ServerAddress>)
    return { id: this.id, ...this.infoObj }
  }

  /**
   * The second name is the key in the callback. It differs for the detailed address, which is
   * stored as detailAddress and reported as address.
   */
  readonly setName = this.textSetter('name', 'name')
  readonly setPhone = this.textSetter('phone', 'phone')
  readonly setDetailAddress = this.textSetter('detailAddress', 'address')

  setArea(code: string, name: string, callback?: Callback<{ divisionCode: string; fullDivisionName: string }>) {
    this.isModified = true
    this.infoObj.divisionCode = code
    this.infoObj.fullDivisionName.value = name
    const submitDisabled = this.checkSubmitData()
    callback?.({ divisionCode: code, fullDivisionName: name, submitDisabled })
  }

  setSwitch(isOn: boolean, callback?: (changed: { type: boolean }) => void) {
    // No check follows, because findFault doesn't look at the switch.
    this.isModified = true
    this.infoObj.switchBtn.value = isOn
    callback?.({ type: isOn })
  }

  getIsModified() {
    return this.isModified
  }

  /** Throws the words for what is wrong. */
  getSumbitObj() {
    const { name, phone, detailAddress, divisionCode, fullDivisionName, switchBtn, submitDisabled } = this.infoObj
    // Throws the plain string, not an Error, so a catching caller can show it directly. The
    // detailed address is no reason to throw when it is too long: 40 characters are cut to the
    // first 32 below.
    if (submitDisabled) throw this.errorText
    return {
      ...(this.mode === initType.EDIT && { id: this.id }),
      name: name.value,
      phone: phone.value,
      address: detailAddress.value.slice(0, detailAddress.maxLength),
      divisionCode,
      fullDivisionName: fullDivisionName.value,
      type: switchBtn.value ? AddressType.DEFAULT : AddressType.OTHER
    }
  }

  private fill(record: Partial<ServerAddress>) {
    const { name, phone, fullDivisionName, detailAddress, switchBtn } = this.infoObj
    this.id = record.id
    this.infoObj.divisionCode = record.divisionCode ?? ''
    name.value = record.name ?? ''
    phone.value = record.phone ?? ''
    // The tests use || so that an empty new name also falls back to the older one.
    fullDivisionName.value = record.newFullDivisionName || record.fullDivisionName || ''
    detailAddress.value = record.address ?? ''
    switchBtn.value = record.type === AddressType.DEFAULT
    // An address that is already the default can't be switched off in its own form.
    switchBtn.isDisabled = switchBtn.value
    this.checkSubmitData()
  }

  /**
   * Builds one setter for a text entry. Value, check and callback all happen inside the throttled
   * function, so infoObj keeps the earlier text until that function runs.
   */
  private textSetter<Field extends string>(entry: 'name' | 'phone' | 'detailAddress', field: Field) {
    const set = (text: string, callback?: Callback<Record<Field, string>>) => {
      this.isModified = true
      this.infoObj[entry].value = text
      const submitDisabled = this.checkSubmitData()
      callback?.({ ...({ [field]: text } as Record<Field, string>), submitDisabled })
    }
    return ThrottleUtil.throttle(TYPING_PAUSE, set, { toggleLastArg: true })
  }

  private checkSubmitData() {
    this.errorText = this.findFault()
    this.infoObj.submitDisabled = this.errorText !== ''
    return this.infoObj.submitDisabled
  }

  /**
   * Returns the first fault in the order of the form, or an empty string when there is none. With
   * both name and phone missing, the shopper is told of the name first.
   */
  private findFault() {
    const { name, phone, divisionCode, fullDivisionName, detailAddress } = this.infoObj
    if (!name.value) return invalidTips.NAME_EMPTY
    if (name.value.length > name.maxLength) return invalidTips.NAME_LENGTH
    if (!phone.value) return invalidTips.PHONE_EMPTY
    // Eleven digits: a 1, then 3 to 9, then nine more. A number that begins with 12, or one with
    // spaces, is refused.
    if (!/^1[3-9]\d{9}$/.test(phone.value)) return invalidTips.PHONE_ERROR
    if (!divisionCode || !fullDivisionName.value) return invalidTips.AREA
    return detailAddress.value ? '' : invalidTips.DETAILS_ADDRESS
  }
}
