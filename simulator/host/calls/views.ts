/*
 * Passes the shop's calls about its views on to `host.views`, and keeps on the host what is drawn
 * around them. Most calls name a view by its identifier. Where a call changes something the host
 * draws itself, it asks for a redraw afterwards.
 */
import { device } from '../../../src/toolkit/device'
import type { HostMethods } from '../../../src/toolkit/hostModules'
import type { Host } from '../Host'
import { TAB_BAR_HEIGHT, tabs } from '../tabs'

/** The shop's views, and what the host draws around them. */
export function viewCalls(host: Host) {
  const { views } = host
  // Finds the tab's position at the time of the call, so the order of `tabs` may change without
  // touching the calls below.
  const goToTab = (component: (typeof tabs)[number]['component']) => () =>
    views.openTab(
      component,
      tabs.findIndex((tab) => tab.component === component)
    )

  return {
    getInitInfo: async (identifier) => views.find(identifier)?.initInfo ?? null,
    // Init info marks a screen opened over a tab, which has no tab bar and needs no padding. A
    // view without it gets the bar's height plus the device's bottom inset.
    getNativePadding: async (identifier) =>
      host.record({ bottom: views.find(identifier)?.initInfo ? 0 : TAB_BAR_HEIGHT + device.bottomInset }),
    openPureRN: (_identifier, actionInfo) => views.open(actionInfo),
    popToNativeController(identifier) {
      // Below a tab lies the phone itself, at least on Android.
      if (views.showing === views.tab && host.settings.kind === 'android') host.toggleBackground()
      else views.close(identifier)
    },
    backToHome: goToTab('RodizEdez_Home'),
    backToCategory: goToTab('RodizEdez_Category'),
    backToService: goToTab('RodizEdez_Service'),
    backToDiscovery: goToTab('RodizEdez_Discovery'),
    backToDevice: goToTab('RodizEdez_Equipment'),
    showFastTopIcon(_identifier, show) {
      host.showsFastTop = show
      host.redraw()
    },
    // An identifier that no view has changes nothing.
    interactivePopGesture(identifier, enabled) {
      const view = views.find(identifier)
      if (view) view.swipesBack = enabled
      host.redraw()
    },
    // True only if no host page is open when the timer runs.
    getCurrentShouldShowNewUserPackage: (_identifier, callback) =>
      setTimeout(() => callback(host.pages.stack.length === 0), 0),
    // Web pages have no standard way to force a garbage collection, so the call does nothing.
    requestGC() {}
  } satisfies Partial<HostMethods>
}
