import { NativeModules } from '../../toolkit/hostModules'
import { AbilityId } from './AbilityId'
import { callHost } from './callHost'

/** Stands apart from the other operations, which use the statistics themselves: the statistics import this one alone. */
export const reportEventNew = (payload: object, flag = false) =>
  callHost(
    AbilityId.CALL_REPORT_EVENT,
    () => NativeModules.RADivuzuridORO?.reportEventV2(JSON.stringify(payload), flag),
    () => {}
  )
