/*
 * Answers a comma-separated list of codes with the settings held for them, in the order asked and
 * each as JSON text.
 */
import { portable } from '../catalog'
import { type Route, type ServiceRequest, serve, succeed } from '../route'
import { drawing } from '../samples/drawing'
import { toAction } from '../samples/layoutRecords'

const settings: Record<string, object> = {
  SAME_STYLE: { v: 1 },
  LOGIN_LANDING: {
    newImg: drawing('gift', 622, 892, '新人礼遇|首单更优惠|去看看', 1),
    newJumpConfig: toAction(102008, { layoutId: 9002 }),
    devImg: drawing('vacuum', 622, 892, '发现新设备|添加到我的家 一句话控制|立即添加', 0),
    devJumpConfig: toAction(118002)
  }
}

function configurations({ query }: ServiceRequest) {
  const content = (query.codes ?? '').split(',').flatMap((busiCode) => {
    const setting = settings[busiCode]
    // The empty array makes flatMap drop a code without a setting, so 'SAME_STYLE,OTHER' gives one
    // entry, whose jsonStr is {"v":1}.
    return setting ? [{ busiCode, jsonStr: JSON.stringify(setting) }] : []
  })
  return succeed({ content })
}

export const routes: Route[] = [serve(portable.GET_BUSINESS_CONFIG_LIST, configurations)]
