import { vi } from 'vitest'

let said: [level: 'error' | 'warn', ...parts: unknown[]][] = []
let allowed: RegExp[] = []

/** Begins a test's own record of what is logged. */
export function hearComplaints() {
  said = []
  allowed = []
  for (const level of ['error', 'warn'] as const)
    vi.spyOn(console, level).mockImplementation((...parts) => said.push([level, ...parts]))
}

/** The test brings about a warning whose first part reads like this. Any other still fails it. */
export const allowWarning = (pattern: RegExp) => void allowed.push(pattern)

/** What a shopper was about to change ends when another signs in, and how much that is depends on the moment. */
const ENDED = 'Error: Another user has signed in'

export const unexpectedComplaints = () =>
  said.filter(
    ([level, first, error]) =>
      level === 'error' || !(String(error) === ENDED || allowed.some((pattern) => pattern.test(String(first))))
  )
