/*
 * Registers the root components, with the shop itself behind a dynamic import.
 */
import { registerRootComponents } from './shell/rootComponents'

registerRootComponents(() => import('./app/shop'))
