export interface HostRow {
  label: string
  /** Below the label. */
  text?: string
  /** At the end of the row. */
  detail?: string
  picture?: string
  /** A tick behind the row. */
  chosen?: boolean
  /** A switch behind the row. */
  isOn?: boolean
  press?: () => void
}

export interface HostButton {
  label: string
  main?: boolean
  press: () => void
}

/** All that a page of the host shows, from top to bottom. One component draws every page. */
export interface HostPage {
  title: string
  /** A small button in the bar. */
  action?: HostButton
  picture?: string
  /** Whom or what the page is about. */
  head?: { icon?: string; title?: string; text?: string }
  rows?: HostRow[]
  /** Rows as tiles with nothing but their pictures. */
  isGrid?: boolean
  date?: { label: string; value: string; change: (value: string) => void }
  /** What the shop handed over. */
  facts?: Record<string, unknown>
  /** What the real host does here. */
  note?: string
  buttons?: HostButton[]
  /** A web page that fills the rest. */
  web?: { url: string; onMessage: (message: unknown) => void }
  /** Comes up from the bottom and leaves the shop visible. */
  isSheet?: boolean
  /** For pages that show what a camera sees. */
  isDark?: boolean
}

/** Closes the page; what is to follow runs once the shop is back. */
export type ClosePage = (then?: () => void) => void

interface OpenPage {
  id: number
  /** Called at each drawing, because presses change what a page shows. */
  describe: () => HostPage
  goBack: () => void
}

/** The host's own pages, which lie over the shop. */
export class HostPages {
  stack: OpenPage[] = []
  private lastId = 0

  constructor(
    private readonly cover: (covered: boolean) => void,
    private readonly redraw: () => void
  ) {}

  /** `onBack` runs when the user goes back without an answer. */
  open(describe: (close: ClosePage) => HostPage, onBack?: () => void) {
    const id = ++this.lastId
    const close: ClosePage = (then) => this.close(id, then)
    this.stack = [...this.stack, { id, describe: () => describe(close), goBack: () => close(onBack) }]
    if (this.stack.length === 1) this.cover(true)
    this.redraw()
  }

  private close(id: number, then?: () => void) {
    const rest = this.stack.filter((page) => page.id !== id)
    if (rest.length === this.stack.length) return
    this.stack = rest
    if (rest.length === 0) this.cover(false)
    this.redraw()
    if (then) setTimeout(then, 0)
  }
}
