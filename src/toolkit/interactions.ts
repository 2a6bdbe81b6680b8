/** Work that waits until no screen slides and no animation that asked for quiet is running. */
const running = new Set<symbol>()
let waiting: { run: () => void }[] = []
let scheduled = false

function schedule() {
  if (scheduled || running.size > 0 || waiting.length === 0) return
  scheduled = true
  setTimeout(() => {
    scheduled = false
    const due = waiting.length
    try {
      for (let run = 0; run < due && running.size === 0; run++) waiting.shift()?.run()
    } finally {
      schedule()
    }
  }, 0)
}

export function runAfterInteractions(run: () => void) {
  const task = { run }
  waiting.push(task)
  schedule()
  return {
    cancel: () => {
      waiting = waiting.filter((other) => other !== task)
    }
  }
}

/** Marks an interaction as running; the answer ends it. */
export function beginInteraction() {
  const handle = Symbol('interaction')
  running.add(handle)
  return () => {
    running.delete(handle)
    schedule()
  }
}
