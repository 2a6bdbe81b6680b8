import { throttle } from '../../toolkit/throttle'

export class ThrottleUtil {
  static throttle = throttle

  /** Only the last call of a burst runs, once the burst is over. */
  static debounce<Receiver, Args extends unknown[]>(
    delay: number,
    run: (this: Receiver, ...args: Args) => unknown = () => undefined
  ) {
    let waiting: ReturnType<typeof setTimeout> | undefined
    return function (this: Receiver, ...args: Args) {
      clearTimeout(waiting)
      waiting = setTimeout(() => run.apply(this, args), delay)
    }
  }
}
