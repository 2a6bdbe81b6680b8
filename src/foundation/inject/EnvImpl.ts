/*
 * Answers which environment the app runs in, going by the number that the host reports, and fills
 * the environment slot as soon as the module is imported.
 */
import { NativeInterface } from '../bridge/NativeInterface'
import type { EnvInfo } from '../types'
import { AbstractEnv, EnvInjector } from './points'

/** `gray` runs on the host's production number, so the host never names it. */
const EnvInfoTable = {
  dev: { NAME: 'dev', DESC: '测试环境', ISPROD: false, NUM: '2' },
  pre: { NAME: 'pre', DESC: '预发布环境', ISPROD: false, NUM: '3' },
  gray: { NAME: 'gray', DESC: '灰度环境', ISPROD: true, NUM: '1' },
  prod: { NAME: 'prod', DESC: '生产环境', ISPROD: true, NUM: '1' },
  sit: { NAME: 'sit', DESC: '开发环境', ISPROD: false, NUM: '4' }
} as const satisfies Record<string, EnvInfo>

export class EnvImpl extends AbstractEnv {
  static override get(): EnvInfo {
    const { prod, dev, pre, sit } = EnvInfoTable
    const running = NativeInterface.getRuntimeEnv()
    // `gray` is left out because its number would match `prod` as well. A number without an entry,
    // such as '9', counts as production.
    return [prod, dev, pre, sit].find(({ NUM }) => NUM === running) ?? prod
  }

  static override isDev() {
    return NativeInterface.isTestEnv()
  }
}

EnvInjector.inject(EnvImpl)
