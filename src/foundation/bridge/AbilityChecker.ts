/*
 * Keeps, for each kind of terminal, a list of versions indexed by ability id, and compares a
 * host's version with it. A checker made for one terminal accepts only that one; a checker made
 * without a terminal covers them all, and each call must then name its channel.
 */
import { type Ability, AbilityId } from './AbilityId'
import { appConf } from './appConf'
import { SourceChannel, type SourceChannelName } from './SourceChannel'

/**
 * Turns name-to-number into number-to-name. If two names shared a number, the later one would win.
 */
const invert = <Name extends string>(table: Record<Name, number>) =>
  Object.fromEntries(Object.entries<number>(table).map(([name, value]) => [value, name as Name])) as Record<
    number,
    Name
  >

type Versions = (string | undefined)[]

/** Knows from which host version on each kind of terminal offers an ability. Misuse is thrown as a plain text. */
export class AbilityChecker {
  readonly nativeTypes = invert<SourceChannelName>(SourceChannel)
  readonly nativeAblitys = invert(AbilityId)
  /**
   * Only terminals that this checker covers have an entry.
   */
  readonly nativeAblityConfig: Partial<Record<SourceChannelName, { ablity: Versions }>> = {}

  constructor(
    readonly currentNative?: number,
    readonly currentVersion?: string
  ) {
    if (currentNative !== undefined && !this.nativeTypes[currentNative]) throw '要设置的终端类型不存在'
    const names =
      currentNative === undefined
        ? Object.values(this.nativeTypes)
        : [this.nativeTypes[currentNative] as SourceChannelName]
    for (const name of names) this.nativeAblityConfig[name] = { ablity: [] }
  }

  setAllAbilityVersion(version: string, channel = this.currentNative) {
    this.checkVersion(version)
    const config = this.configOf(channel)
    // Positions serve as ids, which holds while the ids run from 0 without gaps.
    config.ablity = Object.values(AbilityId).map(() => version)
  }

  setAblityVersion(id: Ability, version: string, channel = this.currentNative) {
    this.checkId(id)
    this.checkVersion(version)
    this.configOf(channel).ablity[id] = version
  }

  disableAblity(id: Ability, channel = this.currentNative) {
    this.checkId(id)
    this.configOf(channel).ablity[id] = undefined
  }

  disableAllAblity(channel = this.currentNative) {
    this.configOf(channel).ablity = []
  }

  checkAbility(id: Ability, version = this.currentVersion, channel = this.currentNative) {
    this.checkId(id)
    this.checkVersion(version)
    const since = this.configOf(channel).ablity[id]
    // An ability without a version isn't offered, whatever the host's version. The first version
    // itself counts: 3.7.0 passes for 3.7.0.
    return since !== undefined && appConf.compareVersion(version, since) >= 0
  }

  private checkId(id: number) {
    if (!this.nativeAblitys[id]) throw '要设置的能力不存在'
  }

  private checkVersion(version?: string) {
    if (!version) throw '要设置的版本号不存在'
  }

  private configOf(channel?: number) {
    // Without this a wrong channel would show up only as a missing entry.
    if (this.currentNative !== undefined && channel !== this.currentNative) throw '要设置的终端类型与初始化的类型不一致'
    const config = this.nativeAblityConfig[this.nativeTypes[channel as number] as SourceChannelName]
    if (!config) throw '要设置的终端类型不存在'
    return config
  }
}
