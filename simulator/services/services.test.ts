import { expect, test } from 'vitest'
import { idsOf, serve } from './route'

test.each<[string, (...ids: string[]) => string, string, Record<string, string>, string[] | null]>([
  ['an id in the path', (id) => `/services/prod/mall/orders/${id}/1.json`, 'mall/orders/a%2Fb/1.json', {}, ['a/b']],
  ['ids in another order', (a, b) => `/services/dev/mall/${b}/of/${a}.json`, 'mall/y/of/x.json', {}, ['x', 'y']],
  [
    'an id in the query',
    (id) => `/services/prod/mall/address?userCode=${id}`,
    'mall/address',
    { userCode: 'U1' },
    ['U1']
  ],
  ['an open query', () => '/services/prod/mall/detail?', 'mall/detail', {}, []],
  ['another address', (id) => `/services/prod/mall/orders/${id}.json`, 'mall/orders/7/items.json', {}, null]
])('a service is found by its endpoint: %s', (_name, endpoint, path, query, ids) => {
  const route = serve(endpoint, () => undefined)
  expect(idsOf(route, path, query)).toEqual(ids)
})
