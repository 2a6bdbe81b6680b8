import { beforeEach, expect, test, vi } from 'vitest'
import { serviceAddresses } from '../../settings'
import { apiCatalogOf, portableApiCatalogOf } from './endpoints'

beforeEach(() => vi.resetModules())

/** Starts the shop on a host that says where it runs; the portable stores hear it from the environment service. */
async function start(runtimeEnv?: string) {
  const { NativeModules } = await import('../../toolkit/hostModules')
  Object.assign(NativeModules, { DEZoduROR: { projectMode: runtimeEnv } })
  const { PortableApiCatalog } = await import('./PortableApiCatalog')
  const { AbstractEnv, EnvInjector } = await import('../inject/points')
  class Env extends AbstractEnv {
    static override get = () => ({ NAME: '', DESC: '', ISPROD: false, NUM: runtimeEnv ?? '' })
  }
  EnvInjector.inject(Env)
  const { ApiCatalog, SHARE_DOMAIN } = await import('./ApiCatalog')
  return { ApiCatalog, PortableApiCatalog, SHARE_DOMAIN }
}

test.each([
  ['1', 'PROD'],
  ['2', 'DEV'],
  ['3', 'UAT'],
  ['4', 'SIT'],
  ['5', 'PROD'],
  [undefined, 'PROD']
] as const)('a host in environment %s is served by %s', async (runtimeEnv, name) => {
  const { ApiCatalog, PortableApiCatalog, SHARE_DOMAIN } = await start(runtimeEnv)
  const addresses = serviceAddresses[name]
  expect(SHARE_DOMAIN).toBe(addresses.SHARE_DOMAIN)
  expect(ApiCatalog.GET_WIDGET_CONFIG).toBe(apiCatalogOf(addresses).GET_WIDGET_CONFIG)
  expect(PortableApiCatalog.POPUP_INFO).toBe(portableApiCatalogOf(addresses).POPUP_INFO)
})

test('portable stores without an environment service are served by PROD', async () => {
  const { PortableApiCatalog } = await import('./PortableApiCatalog')
  expect(PortableApiCatalog.POPUP_INFO).toBe(portableApiCatalogOf(serviceAddresses.PROD).POPUP_INFO)
})

test.each([
  ['a way out of the path', '../../user-web/services/x?a=1', '..%2F..%2Fuser-web%2Fservices%2Fx%3Fa%3D1'],
  ['one step up', '..', ''],
  ['half a character', 'a\uD83D', 'a%EF%BF%BD'],
  ['a number', 77, '77']
])('an id in an address stays an id: %s', (_name, id, written) => {
  const { INVOICE_DETAIL } = apiCatalogOf(serviceAddresses.PROD)
  expect(INVOICE_DETAIL(id)).toBe(
    `${serviceAddresses.PROD.CRM_DOMAIN}services/fd/order/invoice/apply/${written}.json?applyId=${written}`
  )
})
