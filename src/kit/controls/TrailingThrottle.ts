import { throttle } from '../../toolkit/throttle'

/** Limits how often a function runs. With `toggleLastArg` the last call that came too soon runs later. */
export const TrailingThrottle = {
  throttle: <Args extends unknown[]>(
    interval: number,
    run: (...args: Args) => void,
    { toggleLastArg = false }: { toggleLastArg?: boolean } = {}
  ) => throttle(interval, run, { toggleLastArg })
}
