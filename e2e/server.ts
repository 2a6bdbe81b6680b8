import { preview } from 'vite'
import type { TestProject } from 'vitest/node'

/** Serves the built desk with the simulated services for all browser tests. BUILD names another build. */
export default async function serve(project: TestProject) {
  const server = await preview({
    build: { outDir: process.env.BUILD },
    preview: { port: 0, strictPort: false },
    logLevel: 'warn'
  })
  project.provide('address', server.resolvedUrls?.local[0] ?? '')
  return () => server.close()
}

declare module 'vitest' {
  export interface ProvidedContext {
    address: string
  }
}
