import { availableParallelism } from 'node:os'
import { defineConfig } from 'vitest/config'
import { BaseSequencer, type TestSpecification } from 'vitest/node'

process.env.TZ = 'Asia/Shanghai'

const WEBKIT = 'e2e/webkit.test.ts'

const cores = availableParallelism()

/** A world belongs to a process, so the samples are shared out among several. */
const legs = Math.min(6, Math.ceil(cores / 2))

const isLong = ({ moduleId }: TestSpecification) => /\/(tour\/|tabsOn)/.test(moduleId)

/** The longest files come first: at the end one process would be busy with them alone. */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const sorted = await super.sort(files)
    return [...sorted.filter(isLong), ...sorted.filter((file) => !isLong(file))]
  }
}

// These limits end what hangs. On a busy machine a test that goes through the whole shop takes minutes.
const patience = { testTimeout: 300_000, hookTimeout: 60_000, expect: { poll: { timeout: 30_000 } } }

export default defineConfig({
  test: {
    // What starts them all has little to do.
    maxWorkers: cores,
    sequence: { sequencer: LongestFirst },
    projects: [
      {
        test: {
          ...patience,
          name: 'browser',
          include: ['e2e/**/*.test.ts'],
          exclude: [WEBKIT],
          isolate: false,
          environment: './e2e/environment.ts',
          setupFiles: ['e2e/setup.ts']
        }
      },
      ...Array.from({ length: legs }, (_, leg) => ({
        test: { ...patience, name: `webkit ${leg + 1}`, include: [WEBKIT], provide: { leg, legs } }
      }))
    ]
  }
})

declare module 'vitest' {
  export interface ProvidedContext {
    leg: number
    legs: number
  }
}
