import { serviceHotline } from '../../settings'
import { device } from '../../toolkit/device'
import { dial } from '../../toolkit/system'
import { ask } from './ask'

/** An iPhone asks by itself before it dials. Elsewhere the shop does. */
export async function callHotline(number = serviceHotline) {
  if (device.os === 'ios' || (await ask(number, { title: '客服热线', yes: '呼叫' }))) dial(number)
}
