/*
 * Starts a virtual display and a WebKit driver on it, opens one browser session, and hands back
 * the means to open pages, run code in them and close it all. Each stage needs the one before: the
 * driver needs the display's number, the session a driver that answers.
 */
import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { createServer } from 'node:net'
import { vi } from 'vitest'

const HOW_TO_GET_IT = 'No WebKit found: install Debian\'s packages "webkit2gtk-driver", "xvfb" and "fonts-noto-cjk".'

async function start(program: string, options: string[], env = {}) {
  const child = spawn(program, options, { env: { ...process.env, ...env }, stdio: ['ignore', 'pipe', 'ignore'] })
  // A program that can't be started reports an error event, which rejects this wait and becomes
  // the hint on what to install.
  await once(child, 'spawn').catch(() => {
    throw new Error(HOW_TO_GET_IT)
  })
  return child
}

async function findPort() {
  // Port 0 lets the system pick a free one.
  const server = createServer().listen(0, '127.0.0.1')
  await once(server, 'listening')
  // Read before closing, since a closed server has no address.
  const address = server.address()
  server.close()
  return typeof address === 'object' ? address?.port : undefined
}

async function end(child: ChildProcess) {
  child.kill()
  await once(child, 'exit')
}

/** Debian's WebKit on a display of its own, driven over the W3C protocol. */
export async function launchWebKit() {
  const screen = await start('Xvfb', ['-displayfd', '1', '-screen', '0', '1024x1000x24', '-nolisten', 'tcp'])
  // Xvfb picks a free display and writes its number to stdout: "99" and a line break become ":99".
  const [display] = await once(screen.stdout, 'data')
  const port = await findPort()
  const driver = await start('WebKitWebDriver', [`--port=${port}`], { DISPLAY: `:${String(display).trim()}` })

  async function ask(method: string, path: string, body?: object) {
    const reply = await fetch(`http://127.0.0.1:${port}${path}`, { method, body: body && JSON.stringify(body) })
    const { value } = await reply.json()
    if (!reply.ok) throw new Error(`${path}: ${value.message || value.error}`)
    return value
  }
  // The driver refuses connections until it is up, so the question is repeated.
  await vi.waitFor(() => ask('GET', '/status'), { timeout: 10_000 })
  const { sessionId } = await ask('POST', '/session', { capabilities: {} })
  const session = `/session/${sessionId}`
  await ask('POST', `${session}/window/rect`, { width: 375, height: 860 })

  return {
    open: (url: string) => ask('POST', `${session}/url`, { url }),
    /** Runs a function in the page. It can use nothing from outside itself. */
    run: <Result>(code: () => Result): Promise<Result> =>
      ask('POST', `${session}/execute/sync`, { script: `return (${code})()`, args: [] }),
    // Taken down in reverse, so the display outlives the browser drawing on it.
    async close() {
      await ask('DELETE', session)
      await end(driver)
      await end(screen)
    }
  }
}
