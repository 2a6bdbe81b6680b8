import { whenIdle } from '../../toolkit/idle'
import { loadOnce } from '../../toolkit/loadOnce'
import { network } from '../../toolkit/network'
import { scenePages } from './scenePages'
import type { SceneKey } from './sceneTable'

/** Loads the code of screens before they are opened, one after another whenever the device is idle. The answer stops it. */
export function prefetchScenes(keys: readonly SceneKey[]) {
  const waiting = [...keys]
  const loadNext = async () => {
    const key = waiting.shift()
    if (!key || (await network.read()).type === 'none') return
    // Whoever opens the screen hears of a failure.
    await loadOnce(scenePages[key]).catch(() => waiting.splice(0))
    callOff = whenIdle(loadNext)
  }
  let callOff = whenIdle(loadNext)
  return () => {
    waiting.splice(0)
    callOff()
  }
}
