import { readSettings } from './settings'

/** Names of the events that the host sends the shop. An iPhone's first one the shop knows without being told. */
export const hostEvents = {
  didAppear: readSettings().kind === 'ios' ? 'sv_rn_event_viewDidAppear' : 'host_viewWillAppear',
  willDisappear: 'host_viewWillDisAppear',
  tokenRefreshed: 'host_didRefreshToken',
  webPageMessage: 'host_receiveInfoFromH5',
  scrollHomeToTop: 'host_homePageScrollToTop',
  triggerAction: 'host_triggerAction',
  familiesChanged: 'host_familyListModify'
}
