/*
 * The form for a delivery address, for adding a new one or for editing or deleting one that the
 * store knows. The draft lives in the page's state, starting from the stored record, and is turned
 * into a request only on saving. Saving and deleting both run through `submit`, which lets one of
 * them work at a time, and then through `addressStore`. After a success the page tells its caller
 * and leaves, provided it is still shown; after a failure the draft stays for another try.
 */
import { observer } from 'mobx-react'
import { createRef } from 'react'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { FormCheckUtil } from '../../foundation/util/FormCheckUtil'
import { goBack } from '../../kit/bars/goBack'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { FootButton } from '../../kit/controls/FootButton'
import { ask } from '../../kit/modal/ask'
import { LeaveGuard } from '../../kit/modal/LeaveGuard'
import { Toast } from '../../shell/overlay/Toast'
import { BasePage } from '../../shell/page/BasePage'
import { defineScene } from '../../shell/page/defineScene'
import { NavigationHelper } from '../../shell/router/NavigationHelper'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { keyboard } from '../../toolkit/keyboard'
import type { TextInputRef } from '../../toolkit/TextInput'
import { AddressInputItem, RegionLine, SwitchLine } from './AddressFormLines'
import { AddressSubmitHandler } from './AddressSubmitHandler'
import { type AddressDraft, canSave, draftOf, hasChanges, toNewAddress } from './addressDraft'
import { addressStore } from './addressStore'
import { type AddressRecord, AddressStatus, AddressType, type DivisionItem, type NewAddress } from './addressTypes'
import { RegionPickerModal } from './RegionPickerModal'

interface Props {
  /** False edits the address `oId`. */
  isAdd?: boolean
  /**
   * Needed for editing: it finds the record, and it is the id under which the change is sent.
   */
  oId?: number
  /** The saved address is for an order or an invoice, and the shopper goes back to that. */
  choseAddress?: boolean
  /** Opened from a seckill through the address list, to which it returns. */
  fromSeckill?: boolean
  /**
   * Called after a successful save and before the page leaves.
   */
  onEndEditing?: (saved: AddressRecord) => void
  /** Gets the addresses that remain after a deletion in choose mode. */
  getSelectedAddress?: (list: AddressRecord[]) => void
  /** Lets the list mark the address that its caller has just been given. */
  setSelectAddress?: (id: number) => void
}

/** The shopper has read of a failure by the time the store rejects. The form stays as it is. */
const orNothing = <Answer,>(change: Promise<Answer>) => change.catch(() => undefined)

/** Adds a delivery address, or changes or deletes one. */
@observer
class AddOrEditAddressPage extends BasePage<Props, AddressDraft> {
  /**
   * The order of these fields matters, since they are initialized from top to bottom: `record` and
   * `updateTips` read `isAdd`, and `state` reads both of them. Without the prop the page adds.
   */
  private readonly isAdd = this.props.isAdd ?? true
  /**
   * Looked up once, when the page is made. It stays the point of comparison for unsaved changes,
   * however the draft moves on.
   */
  private readonly record = this.isAdd ? null : addressStore.getAddressById(this.props.oId)
  /** The address's region has changed, and must be chosen again. */
  private readonly updateTips = !this.isAdd && !addressStore.isUpdateAddress(this.props.oId)
  /**
   * Props for the form's lines, spread onto them in `renderLines`.
   */
  private readonly template = new AddressSubmitHandler().infoObj
  private readonly phoneField = createRef<TextInputRef>()
  private readonly picker = createRef<RegionPickerModal>()
  private readonly guard = createRef<LeaveGuard>()

  /**
   * When the region has to be chosen again, its code and text are blanked over the record's
   * values, so the outdated region is neither shown nor sent. Otherwise the spread of `false` adds
   * nothing.
   */
  override state = { ...draftOf(this.record), ...(this.updateTips && { divisionCode: '', divisionDetail: '' }) }

  override onLoad() {
    super.onLoad()
    // Waits for the interactions to end, by which time the picker is mounted and its ref filled.
    if (this.updateTips) this.afterInteractions(() => this.picker.current?.show())
  }

  /**
   * The keyboard goes first, so that it doesn't stand over the picker.
   */
  private readonly openPicker = () => {
    keyboard.dismiss()
    this.setState({ isChooseArea: true })
    this.picker.current?.show()
  }

  private readonly onSelectArea = (chosen: DivisionItem[]) => {
    // The last division stands for the whole choice. Of three divisions the code is the third's,
    // while the text joins all three names with blanks. An empty choice gives two empty strings.
    const divisionCode = chosen.at(-1)?.divisionCode ?? ''
    const divisionDetail = chosen.map(({ divisionName }) => divisionName).join(' ')
    if (divisionCode !== this.state.divisionCode) this.setState({ divisionCode, divisionDetail, isChooseArea: false })
    this.picker.current?.hide()
  }

  /** Saving and deleting share it. A form that is sliding out takes neither. */
  private readonly submit = oneAtATime(async (work: () => Promise<void>) => {
    // Checked when the work starts. What happens to a page that is left while the work runs is up
    // to `whenShown`.
    if (this.isOnTop) await work()
  })

  private readonly save = async () => {
    // Taken before the request, so what is sent and what is passed on afterwards come from the
    // same draft, even if the shopper types meanwhile.
    const values = toNewAddress(this.state)
    // Stops before anything is sent and leaves the draft alone.
    if (!FormCheckUtil.isMobileValidate(values.phone)) return void Toast.show('手机格式错误，请重新填写')
    keyboard.dismiss()
    // Undefined after a failure, which skips the way out below.
    const saved = await orNothing(this.send(values))
    // Not for whoever has left the form meanwhile: they may have chosen another address for the order.
    if (saved) this.schedule.whenShown(() => this.goToWhere({ ...saved, fullDivisionName: values.fullDivisionName }))
  }

  /**
   * Both ways give an `AddressRecord`. Adding returns the store's answer. `editAddress` answers
   * with a list of addresses instead, so an edit returns the change it has just sent.
   */
  private async send(values: NewAddress): Promise<AddressRecord> {
    if (this.isAdd) return addressStore.addAddress(values)
    // An edit keeps the record's status, and falls back to `IN_USE` only if no record was found.
    const change = { id: Number(this.props.oId), ...values, status: this.record?.status ?? AddressStatus.IN_USE }
    await addressStore.editAddress(change)
    return change
  }

  /**
   * The callbacks run before the navigation, so that the caller already has the address when it
   * comes into view.
   */
  private goToWhere(saved: AddressRecord) {
    const { onEndEditing, fromSeckill, setSelectAddress, choseAddress } = this.props
    onEndEditing?.(saved)
    if (fromSeckill || choseAddress) setSelectAddress?.(saved.id)
    // The list has then done its work too.
    const [caller, list] = NavigationHelper.router?.navigation.routes.slice(-3) ?? []
    // With the routes order, AddressManagerPage and this form, `caller` is the order and `list`
    // the address list, so the page pops straight to the order. With only the list and this form,
    // `list` is the form itself, and a plain step back is taken. A seckill also takes the plain
    // step, to reach its list.
    if (choseAddress && !fromSeckill && list?.routeName === 'AddressManagerPage' && caller)
      NavigationHelper.router?.popTo(caller.routeName)
    else goBack()
  }

  private readonly askToDelete = async () => {
    // Anything but a yes ends it here.
    if (!(await ask('确定删除收货地址吗？', { yes: '删除' }))) return
    // The last address can't be deleted. The count is read after the answer to the dialog, so it
    // is the current one.
    if (addressStore.addressList.length === 1) Toast.show('至少保留一个收货地址')
    else this.submit(this.delete)
  }

  private readonly delete = async () => {
    // The page can be open for an id that the store didn't find; there is then nothing to delete.
    if (!this.record) return
    const { id, name, phone, address, divisionCode, type } = this.record
    // Deleting is an edit that sets the status to `DELETED`. The values come from the stored
    // record, not from the draft, so unsaved typing isn't sent along.
    const deletion = { id, name, phone, address, divisionCode, type, status: AddressStatus.DELETED }
    const remaining = await orNothing(addressStore.editAddress(deletion))
    // Undefined means that the change failed. An empty list is a success and passes.
    if (!remaining) return
    if (this.props.choseAddress) this.props.getSelectedAddress?.(remaining)
    // Waits until the page is shown, so that the step back doesn't close another page that lies
    // over it.
    this.schedule.whenShown(goBack)
  }

  /**
   * The way out by the bar's left button. `LeaveGuard` gets `hasChanges` as its test for unsaved
   * input.
   */
  private readonly checkModify = () => this.guard.current?.leave()

  override renderPageContent() {
    const deleteButton = (
      <TouchableOpacity hitSlop={getPt(30)} onPress={this.askToDelete}>
        <Text style={styles.delete}>删除</Text>
      </TouchableOpacity>
    )
    // The delete button goes into the bar only when editing. `canSave` drives both the look of the
    // save button and whether it can be pressed, so the two can't drift apart.
    return (
      <View style={styles.page}>
        <NavigationBar
          title={this.isAdd ? '添加收货地址' : '编辑收货地址'}
          loading={this.submit.isRunning}
          rightButton={!this.isAdd && deleteButton}
          onLeftPress={this.checkModify}
          noLine
          style={styles.white}
        />
        <ScrollView style={styles.form}>{this.renderLines()}</ScrollView>
        <FootButton
          hasGround
          text={this.props.choseAddress ? '保存并使用' : '保存'}
          look={canSave(this.state) ? 'ready' : 'pale'}
          disabled={!canSave(this.state)}
          onPress={() => this.submit(this.save)}
        />
        <RegionPickerModal
          ref={this.picker}
          title="选择地区"
          updateTips={this.updateTips}
          divisionCode={this.state.divisionCode}
          onSelect={this.onSelectArea}
        />
        <LeaveGuard ref={this.guard} isModified={() => hasChanges(this.state, this.record)} />
      </View>
    )
  }

  /**
   * Enter in the name moves on to the phone through its ref, and in the address it closes the
   * keyboard. The default switch appears only when editing, and is locked for an address that is
   * already the default: it can be made the default here, but not stripped of it.
   */
  private renderLines() {
    const { template, state } = this
    return (
      <View style={styles.lines}>
        <AddressInputItem
          {...template.name}
          value={state.name}
          enterKeyHint="done"
          onChangeText={(name) => this.setState({ name })}
          onSubmitEditing={() => this.phoneField.current?.focus()}
        />
        <AddressInputItem
          {...template.phone}
          ref={this.phoneField}
          value={state.phone}
          inputMode="numeric"
          onChangeText={(phone) => this.setState({ phone })}
        />
        <RegionLine {...template.fullDivisionName} value={state.divisionDetail} onPress={this.openPicker} />
        <AddressInputItem
          {...template.detailAddress}
          value={state.address}
          multiline
          blurOnSubmit
          enterKeyHint="done"
          onChangeText={(address) => this.setState({ address })}
          onSubmitEditing={keyboard.dismiss}
        />
        {!this.isAdd && (
          <SwitchLine
            title={template.switchBtn.title}
            value={state.isDefault}
            disabled={this.record?.type === AddressType.DEFAULT}
            onValueChange={(isDefault) => this.setState({ isDefault })}
          />
        )}
      </View>
    )
  }
}

export default defineScene(AddOrEditAddressPage, { own: ['oId', 'onEndEditing'] })

/**
 * `form` takes the height left between the bar and the save button, so the lines scroll while both
 * stay in place.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  white: { backgroundColor: Colors.white },
  delete: { paddingHorizontal: getPt(8), fontSize: FontSizes.f28, color: Colors.text.contentGray },
  form: { flex: 1 },
  lines: { marginTop: getPt(16), backgroundColor: Colors.white }
})
