import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { businessConfigStore, ConfigEnums } from '../../foundation/stores/businessConfigStore'
import type { WidgetLink } from '../../foundation/types'
import { readRecord } from '../../layout/model/attributes'
import { identityStore } from '../../shell/identity/identityStore'
import { loginStore } from '../../shell/login/loginStore'

/** Who is greeted: owners of devices that the app doesn't know yet, and newcomers. */
export type LoginGuideCrowd = 'device' | 'new'

export interface LoginGuidePopupInfo {
  popupImageUrl: string
  /** JSON text of an ActionInfo; empty: the picture leads nowhere. */
  jumpPage: string
  crowd: LoginGuideCrowd
}

/** How the shop's editors greet each crowd. */
interface LoginLandingConfig {
  devImg?: string
  devJumpConfig?: WidgetLink
  newImg?: string
  newJumpConfig?: WidgetLink
}

declare global {
  interface ApiResults {
    GET_DEVICES_TO_ADDS: unknown[] | { list?: unknown[] } | null
  }
}

async function hasDevicesToAdd(token: string) {
  const request = httpClient.get(ApiCatalog.GET_DEVICES_TO_ADDS, { token }, { headers: { authorization_v1: token } })
  const { result } = await outcomeOf(request)
  const devices = Array.isArray(result) ? result : result?.list
  return Boolean(devices?.length)
}

/** The picture that greets a shopper after a login. Null: none for this one; undefined: the shop greets nobody yet. */
export async function findLoginGuide(): Promise<LoginGuidePopupInfo | null | undefined> {
  const config = await businessConfigStore.getBusinessConfig(ConfigEnums.LOGIN_LANDING)
  if (!config?.jsonStr) return undefined
  const login = await loginStore.checkLogin()
  const { token } = login?.userInfo ?? {}
  if (!token) return null
  await identityStore.getNewbieType()
  const { devImg, devJumpConfig, newImg, newJumpConfig } = readRecord<LoginLandingConfig>(config.jsonStr) ?? {}
  if ((await hasDevicesToAdd(token)) && devImg && devJumpConfig)
    return { popupImageUrl: devImg, jumpPage: devJumpConfig.link ?? '', crowd: 'device' }
  if (identityStore.isNewbie && newImg && newJumpConfig)
    return { popupImageUrl: newImg, jumpPage: newJumpConfig.link ?? '', crowd: 'new' }
  return null
}
