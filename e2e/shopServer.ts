import { once } from 'node:events'
import { createServer, request as forward } from 'node:http'
import type { AddressInfo } from 'node:net'
import { answer } from '../simulator/services'
import { answerOverHttp } from '../simulator/services/overHttp'

/**
 * Serves the built shop with services that run in the test's own process. So a test reads and changes their records
 * directly, and test files, which are processes of their own, never see each other's. `startUp` runs in the phone before
 * all else, for a browser that can't be told to.
 */
export async function serveShop(build: string, onError: (error: Error) => void, startUp?: () => void) {
  const server = createServer((request, response) => {
    const { url: path, method, headers } = request
    const giveUp = (error: Error) => {
      if (response.destroyed) return
      onError(new Error(`${path}: ${error.stack}`))
      response.writeHead(500).end()
    }
    if (path?.startsWith('/services/')) return answerOverHttp(answer, request, response).catch(giveUp)
    if (startUp && path?.startsWith('/phone.html'))
      return fetch(new URL(path, build))
        .then((reply) => reply.text())
        .then((page) => response.end(page.replace('<head>', `<head><script>(${startUp})()</script>`)), giveUp)
    const passed = forward(build, { path, method, headers, agent: false }, (reply) =>
      reply.pipe(response.writeHead(reply.statusCode ?? 500, reply.headers))
    )
    request.pipe(passed.on('error', giveUp))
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
