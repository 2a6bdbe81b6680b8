import { serviceHotline } from '../../settings'
import { device } from '../../toolkit/device'
import { dial } from '../../toolkit/system'

/** An iPhone asks by itself before it dials. Elsewhere the shop does. */
export function callHotline(number = serviceHotline) {
  if (device.os === 'ios') return dial(number)
  const call = () => {
    svAlert.hide()
    dial(number)
  }
  svAlert.show('客服热线', number, undefined, [{ title: '取消' }, { title: '呼叫', onPress: call }])
}
