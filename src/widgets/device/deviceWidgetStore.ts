import { action, actionBound, observable } from 'mobx'
import { EventNames } from '../../foundation/bridge/EventNames'
import { NativeInterface } from '../../foundation/bridge/NativeInterface'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { Colors } from '../../foundation/theme/Colors'
import type { LoginResult } from '../../foundation/types'
import type { RefreshInfo, WidgetViewModel } from '../../layout/model/viewModels'
import { deviceEvents } from '../../toolkit/events'

/** Tells the equipment page and its device widget whether the user has a device, and what lies behind the home map. */
class DeviceWidgetStore extends BaseStore {
  @observable accessor deviceBG = ''
  @observable accessor adImg = ''
  /** Told by the widget, by the host's count of devices and by a sign-out, whichever comes last. */
  @observable accessor hasDevice = false
  private adClosed = false
  private resColor?: string[]

  constructor() {
    super()
    deviceEvents.addListener<boolean>(EventNames.DEVICE_COUNT_CHANGED, this.setHasDevice)
    deviceEvents.addListener<LoginResult>(EventNames.CHECK_LOGIN_STATE_RESULT, ({ result }) => {
      if (result === EventNames.LOGIN_STATE_CHANGE_TO_LOGIN) this._getUserHasDevice()
      if (result === EventNames.LOGIN_STATE_CHANGE_TO_LOGOUT) this.setHasDevice(false)
    })
  }

  @action setDeviceWidgetConfig(views: WidgetViewModel[]) {
    const view = views.find((one) => one.desc === 'device')
    this.deviceBG = view?.deviceImg ?? ''
    this.adImg = view?.adImg ?? ''
    this.resColor = view?.resColor
  }

  /** The refresh header takes the colour of what lies below it: the cards, the ad or the map. */
  setRefreshInfo(hasDevice: boolean): RefreshInfo {
    if (hasDevice) return { bgColorArr: [Colors.brand] }
    return { bgColorArr: this.adClosed ? [Colors.color_5D7DA1] : this.resColor }
  }

  _getUserHasDevice() {
    NativeInterface.getUserDeviceCount((success, count = 0) => this.setHasDevice(Boolean(success) && count > 0))
  }

  onAdHide() {
    this.adClosed = true
  }

  @actionBound private setHasDevice(hasDevice: boolean) {
    this.hasDevice = hasDevice
  }
}

export const deviceWidgetStore = new DeviceWidgetStore()
