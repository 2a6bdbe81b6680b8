import { sample } from './world'

const outdated = sample(() => new Set<string>())

/** From now on this token has run out. The host's next one is good again. */
export const outdateToken = (token: string) => outdated.current.add(token)

export const isOutdated = (token?: string) => token !== undefined && outdated.current.has(token)
