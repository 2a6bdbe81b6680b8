import { observableRef, runInAction } from 'mobx'

/** Holds a store whose code loads when it is first used. */
export class LazyStore<Store> {
  /** Nothing until it is there. Whoever draws it is drawn anew then. */
  @observableRef accessor current: Store | undefined
  private loading?: Promise<void>
  private isClosed = false

  /** `load` answers nothing where no subsystem delivers the store. */
  constructor(private readonly load: () => Promise<Store> | undefined) {}

  /** Starts loading, unless the store is there or on its way. Answers when it is there. */
  readonly request = () => {
    if (!this.isClosed) this.loading ??= this.load()?.then(this.hold, this.forget)
    return this.loading
  }

  /** Tasks wait for the store and keep their order. Where it can't be loaded they are dropped, and the next one tries again. */
  use(task: (store: Store) => unknown) {
    if (this.isClosed) return
    this.request()
    this.loading?.then(() => this.current && task(this.current))
  }

  /** For a task that isn't worth loading the store for. */
  useIfLoaded(task: (store: Store) => unknown) {
    if (this.loading) this.use(task)
  }

  /** The last task. A layout that arrives after its page has gone must not start a store that nobody would end. */
  close(end: (store: Store) => unknown) {
    this.useIfLoaded(end)
    this.isClosed = true
  }

  private readonly hold = (store: Store) =>
    runInAction(() => {
      this.current = store
    })

  private readonly forget = (error: unknown) => {
    console.warn(error)
    this.loading = undefined
  }
}
