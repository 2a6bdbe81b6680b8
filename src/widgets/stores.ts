import type { widgetStores } from '../layout/store/widgetStores'

/**
 * The stores of the shop's own widgets that their layout page has to feed, each in the form
 * `Name: () => import('./its/file').then((file) => new file.Name())`.
 */
export const stores = {} satisfies typeof widgetStores
