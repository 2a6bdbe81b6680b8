import { api } from '../catalog'
import { customerOf } from '../customers'
import { type Route, refuse, serve, succeed } from '../route'

export const routes: Route[] = [
  serve(api.GET_DEVICES_TO_ADDS, ({ user }) =>
    user ? succeed({ list: customerOf(user).devicesToAdd.map((name) => ({ name })) }) : refuse(401, '请先登录')
  )
]
