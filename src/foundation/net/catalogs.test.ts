/*
 * Checks the two endpoint catalogues: which base address serves each of them in a given
 * environment, that every endpoint resolves, that services and pickers keep to the declared result
 * types, and that ids are encoded. `start` loads the modules afresh and returns the addresses that
 * were really asked for.
 */
import { beforeEach, expect, expectTypeOf, test, vi } from 'vitest'
import { serve, succeed } from '../../../simulator/services/route'
import { serviceAddresses } from '../../settings'
import { ListAdapter } from '../stores/ListAdapter'
import type { ServerReply } from '../types'
import { ApiCatalog } from './ApiCatalog'
import { PortableApiCatalog } from './PortableApiCatalog'
import type { ReplyOf } from './results'
import { addressOf } from './runtimeEnv'

// Without the reset the imports in `start` would return modules already set up for an earlier
// environment.
beforeEach(() => vi.resetModules())

/** Starts the shop on a host that says where it runs; the portable stores hear it from the environment service. */
async function start(runtimeEnv?: string, injectedEnv?: string) {
  const { NativeModules } = await import('../../toolkit/hostModules')
  // Host mode and injected environment are put in place before `httpClient` and `hostAddresses`
  // are loaded; keep this order, since modules may fix their addresses on loading.
  Object.assign(NativeModules, { DEZoduROR: { projectMode: runtimeEnv } })
  const { AbstractEnv, EnvInjector } = await import('../inject/points')
  class Env extends AbstractEnv {
    static override get = () => ({ NAME: '', DESC: '', ISPROD: false, NUM: injectedEnv ?? '' })
  }
  if (injectedEnv) EnvInjector.inject(Env)
  const { httpClient } = await import('./httpClient')
  const { HttpImpl } = await import('../inject/HttpImpl')
  const { SHARE_DOMAIN } = await import('./hostAddresses')
  // The spy answers in place of the network and records the addresses, in the order of the two
  // calls below.
  const get = vi.spyOn(httpClient.requestUtils, 'get').mockResolvedValue({})
  await httpClient.get(ApiCatalog.GET_WIDGET_CONFIG)
  await HttpImpl.fetch({ url: PortableApiCatalog.POPUP_INFO })
  return [SHARE_DOMAIN, ...get.mock.calls.map(([url]) => url)]
}

test.each([
  ['1', '1', 'PROD', 'PROD'],
  ['2', '2', 'DEV', 'DEV'],
  ['3', '4', 'UAT', 'SIT'],
  ['4', undefined, 'SIT', 'PROD'],
  ['5', '5', 'PROD', 'PROD'],
  [undefined, undefined, 'PROD', 'PROD']
] as const)(
  'a host in environment %s with %s injected is served by %s and %s',
  async (host, injected, own, portable) => {
    // The two columns are independent: host "3" with "4" injected sends the shop to UAT and the
    // portable stores to SIT. With nothing injected the portable side goes to PROD, even on host
    // "4".
    expect(await start(host, injected)).toEqual([
      serviceAddresses[own].SHARE_DOMAIN,
      `${serviceAddresses[own].STORE_API_DOMAIN}tstore-api/layout/open-api/v1/mallLayout/showHomePageRefactor`,
      `${serviceAddresses[portable].GATEWAY_DOMAIN}small-routine-web/services/campaign/popup/def/queryPopupDefInfo.json`
    ])
  }
)

test('every endpoint begins with the word of a base address', () => {
  const endpoints = [...Object.values(ApiCatalog), ...Object.values(PortableApiCatalog)]
  // Builders get 1 and 2 as ids; one that takes fewer ignores the surplus. Comparing the leftovers
  // with an empty list makes a failure name the offending addresses.
  const addresses = endpoints.map((one) => addressOf(typeof one === 'string' ? one : one(1, 2), serviceAddresses.PROD))
  expect(addresses.filter((address) => !address.startsWith('/services/prod/'))).toEqual([])
})

test('the compiler holds service and picker to the declared result', () => {
  // These expectations count only in a type check, as the test runner strips types. An expected
  // error that no longer occurs is itself a compile error.
  expectTypeOf<ReplyOf<typeof PortableApiCatalog.GET_SERVER_TIMESTAMP>>().toEqualTypeOf<ServerReply<number>>()
  expectTypeOf<ReplyOf<string>>().toEqualTypeOf<ServerReply<unknown>>()
  // @ts-expect-error: no number
  serve(ApiCatalog.GET_TIMESTAMP, () => succeed('noon'))
  // @ts-expect-error: no result
  serve(ApiCatalog.GET_TIMESTAMP, () => succeed())
  // @ts-expect-error: null is no number, and a success no refusal
  serve(ApiCatalog.GET_TIMESTAMP, () => succeed(null))
  // @ts-expect-error: this service answers flat
  serve(PortableApiCatalog.POST_FILE_TO_TOVRA_SERVICE, () => succeed([]))
  // @ts-expect-error: misspelt
  new ListAdapter().initDataList(ApiCatalog.GET_FANS_LIST, 1, null, [], ({ result }) => result?.lsit)
})

test.each([
  ['a way out of the path', '../../user-web/services/x?a=1', '..%2F..%2Fuser-web%2Fservices%2Fx%3Fa%3D1'],
  ['one step up', '..', ''],
  ['half a character', 'a\uD83D', 'a%EF%BF%BD'],
  ['a number', 77, '77']
])('an id in an address stays an id: %s', (_name, id, written) => {
  // This builder writes the id into the path and into the query, so one call covers both places.
  // For ".." both are empty: "apply/.json?applyId=".
  expect(addressOf(ApiCatalog.INVOICE_DETAIL(id), serviceAddresses.PROD)).toBe(
    `${serviceAddresses.PROD.CRM_DOMAIN}services/fd/order/invoice/apply/${written}.json?applyId=${written}`
  )
})
