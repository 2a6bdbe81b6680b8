/*
 * Answers with the names of the devices that the signed-in customer can still add, each wrapped in
 * an object.
 */
import { api } from '../catalog'
import { type Route, serve, signedIn, succeed } from '../route'
import { customerOf } from '../shop/customers'

export const routes: Route[] = [
  serve(api.GET_DEVICES_TO_ADDS, (request) =>
    succeed({ list: customerOf(signedIn(request)).devicesToAdd.map((name) => ({ name })) })
  )
]
