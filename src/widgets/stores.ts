import type { widgetStores } from '../layout/store/widgetStores'

/** The stores of the shop's own widgets that their layout page has to feed. */
export const stores = {} satisfies typeof widgetStores
