import { availableParallelism } from 'node:os'
import { defineConfig } from 'vitest/config'

process.env.TZ = 'Asia/Shanghai'

const TOUR = 'e2e/tour.test.ts'
const WEBKIT = 'e2e/webkit.test.ts'

const cores = availableParallelism()

/** A world belongs to a process, so the tour is cut into legs that run side by side. A chosen few scenes get two. */
const legsOf = { [TOUR]: process.env.TOUR ? 2 : cores, [WEBKIT]: Math.min(6, Math.ceil(cores / 2)) }

// These limits end what hangs. On a busy machine a test that goes through the whole shop takes minutes.
const patience = { testTimeout: 300_000, hookTimeout: 60_000, expect: { poll: { timeout: 30_000 } } }
const inChromium = { ...patience, isolate: false, environment: './e2e/environment.ts', setupFiles: ['e2e/setup.ts'] }

export default defineConfig({
  test: {
    // What starts them all has little to do.
    maxWorkers: cores,
    projects: [
      { test: { ...inChromium, name: 'browser', include: ['e2e/**/*.test.ts'], exclude: [TOUR, WEBKIT] } },
      ...Object.entries(legsOf).flatMap(([file, legs]) =>
        Array.from({ length: legs }, (_, leg) => ({
          test: {
            ...(file === TOUR ? inChromium : patience),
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
