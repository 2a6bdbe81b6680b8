/*
 * Checks that a layout kept on the device is drawn in two steps, banner first and topRank once its
 * builder is there, while the server has not yet answered.
 */
import 'fake-indexeddb/auto'
import { autorun } from 'mobx'
import { expect, test, vi } from 'vitest'
import { api } from '../../../simulator/services/catalog'
import { layout } from '../../../simulator/services/samples/layoutRecords'
import { banners } from '../../../simulator/services/samples/widgets/pictures'
import { ranking } from '../../../simulator/services/samples/widgets/products'
import { connectServices } from '../../../simulator/testServices'
import { world } from '../../../simulator/testWorld'
import { StorageUtilKeys } from '../../foundation/storage/storageKeys'
import { storageUtil } from '../../foundation/storage/storageUtil'
import { WidgetStore } from './WidgetStore'

// Alone in its file: once loaded, the rarer builders stay.
test('the top of a stored layout does not wait for the builders of its rarer widgets', async () => {
  connectServices()
  const result = layout({ layoutId: 9002, widgets: [banners, ranking] })
  // Written by hand in the shape of a server reply, since an earlier fetch would already have
  // loaded the builders.
  await storageUtil.cache([StorageUtilKeys.WIDGET_CONTAINER, 9002], { mobBaseRes: { code: 100, result } })
  // The request hangs until release, so none of the three states below can come from the server.
  const release = world.hang(api.GET_WIDGET_CONFIG)

  const store = new WidgetStore()
  const kinds: string[][] = []
  const stop = autorun(() => kinds.push(store.widgetList.map((view) => (view.isEmpty ? '' : view.desc))))
  const fetched = store.fetchWidget({ layoutId: 9002, useStorage: true })
  await vi.waitFor(() => expect(kinds).toEqual([[], ['banner', ''], ['banner', 'topRank']]))
  // Stops before the release, so that the server's layout is not noted as well.
  stop()
  release()
  await fetched
})
