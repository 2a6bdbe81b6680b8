import { registerRootComponents } from './shell/rootComponents'

registerRootComponents()
