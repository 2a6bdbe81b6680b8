// Never run: the type check fails where a marked call is let through.
import { NavigationHelper } from '../shell/router/NavigationHelper'

NavigationHelper.open('AgreementDetailPage', { protocolId: 7, type: 'replace' })
// @ts-expect-error a parameter that the page doesn't have
NavigationHelper.open('AgreementDetailPage', { protocolID: 7 })
// @ts-expect-error a value of the wrong kind
NavigationHelper.open('AgreementDetailPage', { protocolId: true })
// @ts-expect-error a refresh is typed too
NavigationHelper.popTo('HomePage', { misspelt: true })
