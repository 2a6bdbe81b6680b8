export const BAN_TEXT = '您的操作太快啦，休息一下吧'
const BAN_TIME = 10_000

interface ThrottleOptions {
  /** Run a dropped call later, with its own arguments. */
  toggleLastArg?: boolean
  /** Lock the user out for a while after many dropped calls. */
  ban?: boolean
  banCallBack?: (text: string) => void
}

type Operation<Receiver, Args extends unknown[], Result> = (this: Receiver, ...args: Args) => Result

export function throttle<Receiver, Args extends unknown[], Result>(
  interval: number | undefined,
  run: Operation<Receiver, Args, Result | undefined> = () => undefined,
  { toggleLastArg = false, ban = false, banCallBack }: ThrottleOptions = {}
) {
  const pause = interval || 500
  const dropLimit = Math.max(Math.ceil(pause / 62.5), 10)
  let lastRun = 0
  let banned = false
  let dropped = 0
  let trailing: ReturnType<typeof setTimeout> | undefined

  const forgive = () => {
    banned = false
    dropped = 0
  }

  return function (this: Receiver, ...args: Args): Result | undefined {
    clearTimeout(trailing)
    const pauseNow = banned ? BAN_TIME : pause
    const now = Date.now()
    // Either way: the device's clock may be set back.
    if (Math.abs(now - lastRun) > pauseNow) {
      forgive()
      lastRun = now
      return run.apply(this, args)
    }
    if (toggleLastArg) {
      trailing = setTimeout(() => {
        forgive()
        run.apply(this, args)
      }, pauseNow)
    } else if (ban && ++dropped >= dropLimit && !banned) {
      banned = true
      lastRun = now
      banCallBack?.(BAN_TEXT)
    }
    return undefined
  }
}
