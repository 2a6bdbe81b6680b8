/*
 * Starts the development server; vite loads dynamically, after ready.js has installed packages.
 */
import './ready.js'

const { createServer } = await import('vite')
const server = await createServer({ server: { port: Number(process.env.PORT) || 5173, open: false } })
await server.listen()
server.printUrls()
