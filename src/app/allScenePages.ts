import { scenes as checkout } from '../checkout/scenes'
import { scenes as content } from '../content/scenes'
import { scenes as countdown } from '../countdown/scenes'
import { scenes as coupons } from '../coupons/scenes'
import { scenes as distribution } from '../distribution/scenes'
import { scenes as games } from '../games/scenes'
import { scenes as membership } from '../membership/scenes'
import { scenes as orders } from '../orders/scenes'
import { scenes as product } from '../product/scenes'
import { scenes as promotions } from '../promotions/scenes'
import { scenes as schemes } from '../schemes/scenes'
// `svAlert` comes with the table: the first screen does without either.
import '../shell/overlay/MessageAlert'
import type { SceneKey, SceneLoader } from '../shell/router/sceneTable'
import { scenes as shell } from '../shell/scenes'
import { scenes as storefront } from '../storefront/scenes'

/** The pages of all subsystems. The type check names a scene without one: it is a line in its subsystem's `scenes.ts`. */
export const allScenePages = {
  ...shell,
  ...storefront,
  ...product,
  ...checkout,
  ...orders,
  ...coupons,
  ...promotions,
  ...membership,
  ...games,
  ...distribution,
  ...content,
  ...schemes,
  ...countdown
} satisfies Record<SceneKey, SceneLoader>

declare module '../shell/router/sceneParams' {
  interface BuiltScenes {
    pages: typeof allScenePages
  }
}
