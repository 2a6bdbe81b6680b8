import { observable, runInAction } from 'mobx'

export interface OneAtATime<Given extends unknown[], Answer> {
  /** Answers nothing for a call that was ignored. */
  (...given: Given): Promise<Answer | undefined>
  /** Observable, for a button that looks busy meanwhile. */
  readonly isRunning: boolean
}

/**
 * Guards a submission: a second press does nothing until the first has ended, however it ends. So the work has to await
 * all that belongs to it, the login check too.
 *
 *     private readonly submit = oneAtATime(async () => { … })
 */
export function oneAtATime<Given extends unknown[], Answer>(work: (...given: Given) => Answer | Promise<Answer>) {
  const running = observable.box(false)
  const guarded = async (...given: Given) => {
    if (running.get()) return undefined
    runInAction(() => running.set(true))
    try {
      return await work(...given)
    } finally {
      runInAction(() => running.set(false))
    }
  }
  return Object.defineProperty(guarded, 'isRunning', { get: () => running.get() }) as OneAtATime<Given, Answer>
}
