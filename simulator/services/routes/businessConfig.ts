import { portable } from '../catalog'
import { pictureAddress, type Route, type ServiceRequest, serve, succeed } from '../route'

const poster = (title: string, text: string) =>
  pictureAddress(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 560 700"><rect width="560" height="700" rx="24" fill="#28BECA"/><g fill="#fff" font-family="sans-serif" text-anchor="middle"><text x="280" y="320" font-size="64">${title}</text><text x="280" y="400" font-size="30">${text}</text></g></svg>`
  )

const settings: Record<string, object> = {
  SAME_STYLE: { v: 1 },
  LOGIN_LANDING: {
    newImg: poster('新人礼遇', '首单更优惠'),
    newJumpConfig: { link: '' },
    devImg: poster('添加设备', '让家更懂你'),
    devJumpConfig: { link: '' }
  }
}

function configurations({ query }: ServiceRequest) {
  const content = (query.codes ?? '').split(',').flatMap((busiCode) => {
    const setting = settings[busiCode]
    return setting ? [{ busiCode, jsonStr: JSON.stringify(setting) }] : []
  })
  return succeed({ content })
}

export const routes: Route[] = [serve(portable.GET_BUSINESS_CONFIG_LIST, configurations)]
