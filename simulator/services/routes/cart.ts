import { api } from '../catalog'
import { customerOf } from '../customers'
import { type Route, refuse, serve, succeed } from '../route'

export const routes: Route[] = [
  serve(api.GET_CART_AMOUNT, ({ user }) => (user ? succeed(customerOf(user).inCart) : refuse(401, '请先登录')))
]
