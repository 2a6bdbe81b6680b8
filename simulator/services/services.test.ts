/*
 * Tests the simulated services through the same entry, `answer`, that takes a request and gives a
 * reply. `beforeEach` starts a new world, so records, clock and troubles of one test don't reach
 * the next. The helpers layer on each other: `send` gives the raw reply, `ask` unwraps its
 * `mobBaseRes`, and `isNewDevice` reads one flag that `firstStart` changes, which makes it the
 * probe for whether a request took effect.
 */
import { beforeEach, expect, test } from 'vitest'
import { world } from '../testWorld'
import { api } from './catalog'
import { answer, newWorld, ownersOf, routes } from './index'
import { idsOf, pageOf, type ServiceRequest, serve } from './route'
import { DAY } from './world'

beforeEach(newWorld)

const send = (url: string) => answer({ method: 'GET', url, headers: {} })
const ask = async (url: string) => JSON.parse((await send(url)).text).mobBaseRes
const isNewDevice = async () => (await ask(api.JUDGE_ADAPTDEVICE)).result.activeRes === 1
const firstStart = `${api.REPORT_ADAPTDEVICE}?actionType=0`

// Ids come back in the order of the endpoint's parameters, not of the path: `y/of/x` gives x, y.
// An encoded slash belongs to the id and is decoded. An empty list means a match without ids, null
// means no match.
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

test('every path has one owner, and no path with an id hides a literal one', () => {
  for (const route of routes) {
    expect(ownersOf(route), route.name).toHaveLength(1)
    // `find` takes the first route that matches, so a literal path listed behind a pattern that
    // also fits it would fail here.
    expect(routes.find(({ path }) => path.test(route.name))?.name).toBe(route.name)
  }
})

test('a list is paged by the keys of its service, and never by a guess', () => {
  // The page number comes as text from the query and the size as a number from the body; both
  // places have to be read.
  const request = { path: 'list', query: { nowPage: '2' }, body: { limit: 2 } } as unknown as ServiceRequest
  const page = pageOf([1, 2, 3], request, { page: 'nowPage', size: 'limit' })
  // Three entries at two a page make two pages, and the second holds just the 3.
  expect(page).toEqual({ list: [3], totalCount: 3, totalPageNum: 2 })
  expect(() => pageOf([1, 2, 3], request)).toThrow('list was asked without pageNum')
})

test('a visitor is refused where a user is wanted', async () => {
  expect(await ask(api.GET_CART_AMOUNT)).toEqual({ code: 401, desc: '请先登录', result: null })
})

test('a new world knows nothing of the records, the time and the troubles of the last', async () => {
  await ask(firstStart)
  world.clock.advance(DAY)
  // Half a day of slack keeps the comparison independent of how long the test runs.
  expect((await ask(api.GET_TIMESTAMP)).result).toBeGreaterThan(Date.now() + DAY / 2)
  world.fail(api.GET_TIMESTAMP)
  newWorld()
  expect(await isNewDevice()).toBe(true)
  expect((await ask(api.GET_TIMESTAMP)).result).toBeLessThanOrEqual(Date.now())
})

test.each([
  ['refuse', 200, false],
  ['fail', 503, false],
  ['loseReply', 503, true]
] as const)('an endpoint can %s, once', async (trouble, status, isDone) => {
  world[trouble](api.REPORT_ADAPTDEVICE, { once: true })
  const reply = await send(firstStart)
  // The probe runs after the reply. With `loseReply` the caller sees a 503 although the report was
  // recorded.
  expect([reply.status, reply.text.includes('"code":100'), !(await isNewDevice())]).toEqual([status, false, isDone])
  expect((await ask(firstStart)).code).toBe(100)
  expect(world.requests(api.REPORT_ADAPTDEVICE)).toHaveLength(2)
})

test('a hanging reply tells what was true when it was asked for', async () => {
  const release = world.hang(api.JUDGE_ADAPTDEVICE, { once: true })
  const arrived: boolean[] = []
  // Not awaited here, since this reply can't arrive before `release` is called.
  const late = isNewDevice().then((isNew) => arrived.push(isNew))
  await ask(firstStart)
  arrived.push(await isNewDevice())
  release()
  await late
  // The second question is answered first, with false. The held reply comes later but still says
  // true, as it was before the first start.
  expect(arrived).toEqual([false, true])
})

test('a path that nobody answers is noted', async () => {
  expect((await send('/services/prod/mall/nowhere')).status).toBe(404)
  expect(world.unanswered()).toEqual(['mall/nowhere'])
})
