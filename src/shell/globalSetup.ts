/*
 * Importing this module publishes the app configuration, screen sizes and the `getPt` helper as
 * globals and silences the console. The sizes are read once, at import.
 */
import { appConf } from '../foundation/bridge/appConf'
import { NativeInterface } from '../foundation/bridge/NativeInterface'
import { getPt } from '../foundation/theme/Theme'
import { screen } from '../toolkit/screen'

const nothing = () => {}

export const devConfig = {
  isTestEnvironment: () => NativeInterface.isTestEnv(),
  /** What the shop logs is nobody's business but its developers'. */
  rejectConsole() {
    const silent = { info: nothing, log: nothing, warn: nothing, debug: nothing }
    // The former console becomes the prototype, so methods that aren't replaced here, such as
    // `table`, are still inherited.
    globalThis.console = Object.assign(Object.create(console), {
      ...silent,
      error: nothing,
      trace: nothing,
      assert: nothing
    })
  }
}

const { width, height, bottomInset } = screen

Object.assign(globalThis, {
  appConf,
  isTestEnv: devConfig.isTestEnvironment,
  styleConf: { devices: { width, height }, getPt },
  iphoneXAdaptorHeight: bottomInset,
  getPt,
  deviceWidth: width,
  deviceHeight: height
})
devConfig.rejectConsole()
