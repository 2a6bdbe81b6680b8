/** Browsers that don't say when they are idle usually are after so many milliseconds. */
const REST = 2000

/** Runs a task once the device has nothing else to do. The answer calls it off. */
export function whenIdle(task: () => void) {
  if (typeof requestIdleCallback === 'function') {
    const handle = requestIdleCallback(task)
    return () => cancelIdleCallback(handle)
  }
  const timer = setTimeout(task, REST)
  return () => clearTimeout(timer)
}
