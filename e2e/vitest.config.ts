import { availableParallelism } from 'node:os'
import { defineConfig } from 'vitest/config'

process.env.TZ = 'Asia/Shanghai'

const TOUR = 'e2e/tour.test.ts'
const WEBKIT = 'e2e/webkit.test.ts'

/** A world belongs to a process, so the tour is cut into legs that run side by side. A chosen few scenes get two. */
const legs = process.env.TOUR ? 2 : Math.min(6, Math.ceil(availableParallelism() / 2))

// Some go through the whole shop, and a machine that has just started reads all of it from the disk.
const patience = { testTimeout: 60_000, hookTimeout: 30_000, expect: { poll: { timeout: 10_000 } } }

export default defineConfig({
  test: {
    globalSetup: 'e2e/server.ts',
    projects: [
      { test: { ...patience, name: 'browser', include: ['e2e/**/*.test.ts'], exclude: [TOUR, WEBKIT] } },
      ...[TOUR, WEBKIT].flatMap((file) =>
        Array.from({ length: legs }, (_, leg) => ({
          test: {
            ...patience,
            name: `${file === TOUR ? 'tour' : 'webkit'} ${leg + 1}`,
            include: [file],
            provide: { leg, legs }
          }
        }))
      )
    ]
  }
})

declare module 'vitest' {
  export interface ProvidedContext {
    leg: number
    legs: number
  }
}
