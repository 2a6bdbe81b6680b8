import { api } from '../catalog'
import { type Route, serve, signedIn, succeed } from '../route'
import { piecesInCart } from '../shop/cart'

export const routes: Route[] = [serve(api.GET_CART_AMOUNT, (request) => succeed(piecesInCart(signedIn(request))))]
