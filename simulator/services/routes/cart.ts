import { api } from '../catalog'
import { customerOf } from '../customers'
import { type Route, serve, signedIn, succeed } from '../route'

export const routes: Route[] = [serve(api.GET_CART_AMOUNT, (request) => succeed(customerOf(signedIn(request)).inCart))]
