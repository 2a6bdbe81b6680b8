import type { ScenePages } from '../shell/router/sceneTable'

export const scenes = {
  AddressManagerPage: () => import('./address/AddressManagerPage'),
  AddOrEditAddressPage: () => import('./address/AddOrEditAddressPage')
} satisfies ScenePages
