import { Toast } from '../../shell/overlay/Toast'
import { type HostModule, NativeModules } from '../../toolkit/hostModules'
import type { Ability } from './AbilityId'
import { AbilityTable } from './AbilityTable'
import { appConf } from './appConf'
import { SourceChannel } from './SourceChannel'

/** The shop view in front, for which the host calls are made. */
export const shopView: { identifier?: string; isStandAlone: boolean } = { isStandAlone: true }

export type HostCall<Answer> = (host: HostModule, identifier?: string) => Answer

/** The identifier is read at the moment of the call: after a wait another view may be in front. */
export const runHostCall = <Answer>(call: HostCall<Answer>) => call(NativeModules.DEZoduROR, shopView.identifier)

/** The shape of every operation: the host call where the running host offers it, else something in its place. */
export const callHost = <Answer>(ability: Ability, call: HostCall<Answer>, instead: () => Answer) =>
  AbilityTable.checkAbility(ability) ? runHostCall(call) : instead()

export const isFridge = appConf.sourceChannel === SourceChannel.ANDROID_FRIDGE_X

export const say = (text: string) => () => Toast.show(text)
export const sayUsePhone = say('请使用手机app打开')
export const sayUpdateNeeded = say('需要更新app版本才能使用哦～')

/** What an operation that opens something says on a host that can't. */
export const sayNotOffered = isFridge ? sayUsePhone : sayUpdateNeeded
