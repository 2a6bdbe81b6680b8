import type { IncomingMessage, ServerResponse } from 'node:http'
import { type Connect, type Plugin, runnerImport } from 'vite'

type Services = typeof import('./index')

async function readText(request: IncomingMessage) {
  const parts: Buffer[] = []
  for await (const part of request) parts.push(part as Buffer)
  const hasFiles = request.headers['content-type']?.startsWith('multipart/')
  return Buffer.concat(parts).toString(hasFiles ? 'latin1' : 'utf8')
}

function middleware(load: () => Promise<Services>): Connect.NextHandleFunction {
  const reply = async (request: Connect.IncomingMessage, response: ServerResponse) => {
    const services = await load()
    const url = request.originalUrl ?? ''
    if (url === '/services/reset') {
      services.resetServices()
      return response.end()
    }
    const headers = request.headers as Record<string, string>
    const {
      status,
      headers: sent,
      text,
      encoding = 'utf8'
    } = await services.answer({
      method: request.method ?? 'GET',
      url,
      headers,
      body: await readText(request)
    })
    response.writeHead(status, sent).end(text, encoding)
  }
  return (request, response, next) => {
    reply(request, response).catch(next)
  }
}

/** The shop's services over HTTP, on the server that serves the page. */
export const services = (): Plugin => ({
  name: 'shop-services',
  configureServer(server) {
    const load = () => server.ssrLoadModule('/simulator/services/index.ts') as Promise<Services>
    server.middlewares.use('/services', middleware(load))
  },
  configurePreviewServer(server) {
    const loaded = runnerImport<Services>('/simulator/services/index.ts', {
      root: server.config.root,
      configFile: false
    })
    server.middlewares.use(
      '/services',
      middleware(async () => (await loaded).module)
    )
  }
})
