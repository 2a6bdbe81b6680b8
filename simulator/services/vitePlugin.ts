/*
 * Mounts the services under /services on the development server and on the preview server. For
 * each request the handler awaits the loaded module; then /services/reset starts a new world and
 * ends the reply empty, and other addresses go to the answering code. A failure on the way reaches
 * next as an error.
 */
import type { ServerResponse } from 'node:http'
import { type Connect, type Plugin, runnerImport } from 'vite'
import { answerOverHttp } from './overHttp.ts'

type Services = typeof import('./index')

function middleware(load: () => Promise<Services>): Connect.NextHandleFunction {
  const reply = async (request: Connect.IncomingMessage, response: ServerResponse) => {
    const services = await load()
    // originalUrl still has the /services prefix, which the server strips from url for mounted
    // handlers.
    if (request.originalUrl !== '/services/reset') return answerOverHttp(services.answer, request, response)
    services.newWorld()
    response.end()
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
    // Loaded once and shared by later requests, while development asks for the module at each one.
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
