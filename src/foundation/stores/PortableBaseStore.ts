export { BaseStore as PortableBaseStore } from './BaseStore'
