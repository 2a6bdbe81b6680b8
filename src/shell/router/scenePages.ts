import { scenes as storefront } from '../../storefront/scenes'
import { scenes as shell } from '../scenes'

/** The pages of all subsystems, one line for each. */
export const scenePages = {
  ...shell,
  ...storefront
}
