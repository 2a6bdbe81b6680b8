import { widgetStores } from '../layout/store/widgetStores'
import { stores as widgets } from '../widgets/stores'

// The stores that layout pages feed: one table from each subsystem that has any.
Object.assign(widgetStores, widgets)
