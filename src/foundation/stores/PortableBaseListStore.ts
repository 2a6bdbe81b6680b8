export { BaseListStore as PortableBaseListStore } from './BaseListStore'
