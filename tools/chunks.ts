// How the production build is cut into files, and which of them the first screen waits for.
import { basename } from 'node:path'
import { gzipSync } from 'node:zlib'
import type { Plugin, Rolldown } from 'vite'

const isHost = (id: string) => id.includes('/simulator/')
/** What a host loads before the shop. The simulated one stands for others. */
const isHostApp = (id: string) => id.includes('/simulator/host/') || id.endsWith('/src/hosting.ts')

/** The shop's modules that load before the first screen. What they import comes with them. */
const START = /\/src\/(index\.ts|app\/shop\.ts|storefront\/home\/HomeTabPage\.tsx)$/

const BASE = /\/node_modules\/(react|react-dom|scheduler)\/|preload-helper/

/**
 * Left alone, the bundler cuts a file for every set of screens that share a module, and the first screen comes in dozens
 * of pieces. A group takes its modules and all that they import, unless an earlier group has it.
 */
export const groups: Rolldown.CodeSplittingGroup[] = [
  { name: 'base', test: BASE },
  // The shop reads the host's facts while it loads, so the host must import nothing from the shop's file.
  {
    name: (id, graph) => (graph.getModuleInfo(id)?.importers.some(isHostApp) ? 'toolkit' : null),
    test: (id) => id.includes('/src/'),
    debugName: 'toolkit'
  },
  // The catalogues import these, but the first screen calls none of them.
  { name: 'endpoints', test: /\/endpoints\/\w+WithIds\.ts$/ },
  // What it takes to say that the network broke before the rest had come, and to try again.
  { name: 'roots', test: /\/src\/index\.ts$/ },
  { name: 'shop', test: START },
  // A layout that needs the one needs the other.
  { name: 'rarerWidgets', test: /\/(rarerRenderers|builders\/rarer)\.ts$/ }
]

export interface FirstScreen {
  /** The shop's scripts, with their size in bytes after gzip. */
  files: Record<string, number>
  /** Scripts of nothing but the simulated host: a real one brings its own. */
  hostFiles: string[]
  /** The scenes in `files`, by the names of their modules. */
  scenes: string[]
}

/** Writes `first-screen.json` beside the build, for the size check, the bench and the browser tests. */
export const describeFirstScreen = (): Plugin => ({
  name: 'first-screen',
  async writeBundle({ dir }, bundle) {
    const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
    const needed = new Set(chunks.filter(({ moduleIds }) => moduleIds.some((id) => START.test(id) || isHostApp(id))))
    for (const { imports } of needed)
      for (const chunk of chunks) if (imports.includes(chunk.fileName)) needed.add(chunk)

    const isScene = (id: string) => this.getModuleInfo(id)?.dynamicImporters.some((one) => one.endsWith('/scenes.ts'))
    const described: FirstScreen = { files: {}, hostFiles: [], scenes: [] }
    for (const { fileName, code, moduleIds } of needed) {
      if (moduleIds.every((id) => isHost(id) || id.endsWith('.html') || id.includes('modulepreload-polyfill')))
        described.hostFiles.push(fileName)
      else described.files[fileName] = gzipSync(code).length
      described.scenes.push(...moduleIds.filter(isScene).map((id) => basename(id, '.tsx')))
    }
    await this.fs.writeFile(`${dir}/first-screen.json`, JSON.stringify(described, null, 2))
  }
})
