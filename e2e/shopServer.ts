import { once } from 'node:events'
import { readFile } from 'node:fs/promises'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join } from 'node:path'
import { answer } from '../simulator/services'
import { answerOverHttp } from '../simulator/services/overHttp'

/** The built desk. BUILD names another build. */
export const BUILD = process.env.BUILD ?? '.cache/desk'

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.wasm': 'application/wasm'
}

/**
 * Serves the built shop with services that run in the test's own process. So a test reads and changes their records
 * directly, and processes side by side never see each other's. `startUp` runs in the phone before all else, for a browser
 * that can't be told to.
 */
export async function serveShop(onError: (error: Error) => void, startUp?: () => void) {
  const files = new Map<string, Promise<Buffer | undefined>>()
  async function read(path: string) {
    const file = await readFile(join(BUILD, path)).catch(() => undefined)
    if (!startUp || path !== '/phone.html') return file
    return Buffer.from(String(file).replace('<head>', `<head><script>(${startUp})()</script>`))
  }
  const server = createServer(async (request, response) => {
    const { pathname } = new URL(request.url ?? '/', 'http://localhost')
    if (pathname.startsWith('/services/'))
      return answerOverHttp(answer, request, response).catch((error: Error) => {
        if (response.destroyed) return
        onError(new Error(`${request.url}: ${error.stack}`))
        response.writeHead(500).end()
      })
    const path = pathname === '/' ? '/index.html' : pathname
    const file = files.get(path) ?? read(path)
    files.set(path, file)
    response.writeHead((await file) ? 200 : 404, {
      'Content-Type': types[extname(path)] ?? 'application/octet-stream',
      'Cache-Control': path.endsWith('.html') ? 'no-store' : 'max-age=3600'
    })
    response.end(await file)
  })
  await once(server.listen(0, '127.0.0.1'), 'listening')
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}/`,
    close() {
      server.closeAllConnections()
      server.close()
    }
  }
}
