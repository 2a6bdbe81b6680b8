import type { ReportPage } from '../page/BaseRouteWrapper'

/**
 * For a page whose show and hide are reported with a value that it has to load first. A show waits for the value; a
 * hide without one is not reported.
 */
export class WaitingPageReport {
  private heldShow?: ReportPage

  /** `read` answers the value, or nothing while it isn't known. */
  constructor(private readonly read: () => object | undefined) {}

  readonly onShow = (report: ReportPage) => {
    this.heldShow = report
    this.onLoaded()
  }

  readonly onHide = (report: ReportPage) => {
    const value = this.read()
    if (value) report(value)
  }

  /** To be called after each successful load. */
  readonly onLoaded = () => {
    const value = this.read()
    if (!value) return
    this.heldShow?.(value)
    this.heldShow = undefined
  }
}
