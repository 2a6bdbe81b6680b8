import { createRef } from 'react'
import type { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import type { AddressRecord } from '../../orders/address/addressTypes'
import { chooseAddress } from '../../orders/address/chooseAddress'
import { NavigationHelper } from '../../shell/router/NavigationHelper'

export const RESTRICTED_TEXT = '当前下单地址区域为限售区域，请修改'

type TakeAddress = (address: AddressRecord) => void

interface Message {
  title?: string
  message?: string | null
  /** The button that only closes. */
  dismiss?: string
  /** The button that closes and goes on. */
  confirm: string
  onConfirm?: () => void
}

/** What the settlement has to tell or ask. There is one dialog: a later message takes the place of an open one. */
export class SettlementDialogs {
  readonly messageDialog = createRef<MyMessageDialog>()

  constructor(private readonly updateAddress: TakeAddress) {}

  showRestriction(id: number | undefined, order: { isVirtual: boolean; exceptionMsg: string | null }) {
    this.show({
      ...(order.isVirtual ? { message: RESTRICTED_TEXT } : { title: '暂不支持配送', message: order.exceptionMsg }),
      dismiss: '取消',
      confirm: '修改地址',
      onConfirm: () => chooseAddress(this.updateAddress, id)
    })
  }

  showOutdatedAddress(id?: number) {
    this.show({
      message: '抱歉~ 此地址地区信息发生变更, \n请及时更新以免影响收货',
      dismiss: '下次再说',
      confirm: '立即更新',
      onConfirm: () =>
        NavigationHelper.open('AddOrEditAddressPage', {
          isAdd: false,
          oId: id,
          choseAddress: true,
          onEndEditing: this.updateAddress
        })
    })
  }

  showMissingAddress(onAdded: () => void) {
    const take: TakeAddress = (address) => {
      this.updateAddress(address)
      onAdded()
    }
    this.show({
      message: '请先填写收货地址',
      dismiss: '取消',
      confirm: '去完善',
      onConfirm: () => chooseAddress(take)
    })
  }

  /** Leads back to the page on which the order was put together. */
  showMessageBox(message?: string) {
    this.show({ message, confirm: '返回修改', onConfirm: () => NavigationHelper.pop() })
  }

  showErrorMessageBox(message?: string) {
    this.show({ message, confirm: '确定' })
  }

  private async show({ title, message, dismiss, confirm, onConfirm }: Message) {
    const question = { title, yes: confirm, no: dismiss ?? null }
    if (await this.messageDialog.current?.ask(message ?? undefined, question)) onConfirm?.()
  }
}
