// Whether pages that were closed leave anything behind.
import { rest, withPhone } from './phone.js'

const skuId = 300101

/** What is opened over and over: a page of widgets, a product, the cart, the settlement and a search. */
const actions = [
  { actionID: 102008, layoutId: 9001 },
  { actionID: 102016, skuId },
  { actionID: 102007 },
  { actionID: 102002, purchaseList: [{ skuId, quantity: 1, campaignId: null, instanceId: -1 }] },
  { actionID: 102004, keyword: '冰箱' }
]

async function takeSnapshot(devtools) {
  const chunks = []
  const add = ({ chunk }) => chunks.push(chunk)
  devtools.on('HeapProfiler.addHeapSnapshotChunk', add)
  await devtools.send('HeapProfiler.takeHeapSnapshot')
  devtools.off('HeapProfiler.addHeapSnapshotChunk', add)
  return JSON.parse(chunks.join(''))
}

/**
 * The engine compiles ever more of the code that runs often and notes how its objects are built, and the browser keeps a
 * record of each request for us.
 */
const NOT_THE_PAGES = ['code', 'object shape', 'native']

/**
 * All that scripts can still reach, in megabytes. What only an object's shape leads to is left out: the engine keeps the
 * first getter of a kind there, and with it now and then a page that has closed.
 */
function weigh({ snapshot: { meta }, nodes, edges }) {
  const [type, size, edgeCount] = ['type', 'self_size', 'edge_count'].map((name) => meta.node_fields.indexOf(name))
  const [edgeType, target] = ['type', 'to_node'].map((name) => meta.edge_fields.indexOf(name))
  const weak = meta.edge_types[edgeType].indexOf('weak')
  const edgeLength = meta.edge_fields.length
  const firstEdges = new Uint32Array(nodes.length)
  for (let node = 0, edge = 0; node < nodes.length; node += meta.node_fields.length) {
    firstEdges[node] = edge
    edge += nodes[node + edgeCount] * edgeLength
  }
  let bytes = 0
  const reached = new Set([0])
  // It grows meanwhile.
  for (const node of reached) {
    const kind = meta.node_types[type][nodes[node + type]]
    if (!NOT_THE_PAGES.includes(kind)) bytes += nodes[node + size]
    if (kind === 'object shape') continue
    const end = firstEdges[node] + nodes[node + edgeCount] * edgeLength
    for (let edge = firstEdges[node]; edge < end; edge += edgeLength)
      if (edges[edge + edgeType] !== weak) reached.add(edges[edge + target])
  }
  return bytes / 1e6
}

/** The engine's own figure for its heap wavers by 400 KB, also after a collection. */
async function usedMemory(page, devtools) {
  await rest(page)
  // What was logged is kept for as long as we listen.
  await devtools.send('Runtime.discardConsoleEntries')
  return weigh(await takeSnapshot(devtools))
}

/** Megabytes in use after the tenth page and after the last. */
export const measureMemory = ({ url, content }) =>
  withPhone(async (page, devtools) => {
    await page.goto(url)
    await page.locator(content).first().waitFor()
    await rest(page)
    const screen = page.locator('[data-view="RodizEdez"]')
    let after10 = 0
    for (let opened = 1; opened <= 50; opened++) {
      const action = actions[opened % actions.length]
      await page.evaluate((text) => window.host.runAction(text), JSON.stringify(action))
      await screen.getByText(/\S/).first().waitFor()
      // Later pages are left at once, at different points of their loading. These bring all the code that they use.
      if (opened <= actions.length) await rest(page)
      await page.evaluate(() => window.host.pressBack())
      await screen.waitFor({ state: 'detached' })
      if (opened === 10) after10 = await usedMemory(page, devtools)
    }
    return { after10, after50: await usedMemory(page, devtools) }
  })
