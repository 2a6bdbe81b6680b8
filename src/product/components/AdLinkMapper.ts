/*
 * Turns an advertisement's jump configuration into an action and hands it to one shared
 * WidgetActionMapper. The configuration is first unwrapped from its JSON text, if it has one. A
 * known type code then picks a builder; otherwise the `link` text or the record itself serves as
 * the target. A press takes the same path and afterwards reports a click, if its statistics name a
 * type.
 */
import type { ActionInfo, WidgetLink } from '../../foundation/types'
import { readInteger } from '../../foundation/util/time'
import { readJson } from '../../foundation/util/values'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import type { AdJumpConfig } from '../records'
import type { AdStatistics } from '../viewModels'

const idOf = ({ configTypeId = '' }: AdJumpConfig) => readInteger(configTypeId)

/**
 * Keys must equal `configTypeCode` exactly. The two product entries pass the id on as text, those
 * that use `idOf` as an integer: `{ configTypeCode: 'seckill', configTypeId: '123' }` becomes `{
 * actionID: 105000, campaignId: 123 }`.
 */
const actionsByType: Record<string, (config: AdJumpConfig) => ActionInfo> = {
  product: ({ configTypeId }) => ({ actionID: 102016, skuId: configTypeId }),
  productSpu: ({ configTypeId }) => ({ actionID: 102001, spuId: configTypeId }),
  group: (config) => ({ actionID: 101002, campaignId: idOf(config) }),
  seckill: (config) => ({ actionID: 105000, campaignId: idOf(config) }),
  coupon: (config) => ({ actionID: 102010, id: idOf(config) }),
  category: (config) => ({ actionID: 107000, catalogId: idOf(config) }),
  categorylist: (config) => ({
    actionID: 107001,
    lv1CategoryId: readInteger(config.firstCateCode || config.firstCategoryCode || ''),
    lv1CategoryDesc: config.firstCateName || config.firstCategoryName,
    lv2CategoryId: readInteger(config.secondCateCode || config.secondCategoryCode || '')
  }),
  project: (config) => ({ actionID: 102008, layoutId: idOf(config) })
}

/** It arrives as a record, or as a record whose `content` is the JSON text of one. */
function readConfig({ content, ...config }: AdJumpConfig) {
  // A filled `content` wins outright: fields that stand beside it are dropped, not merged.
  const record = content ? readJson(content) : config
  // `typeof null` is 'object' too, so null passes here and is stopped by the check in `jump`. The
  // text '7' parses to a number and gives undefined.
  return typeof record === 'object' ? (record as AdJumpConfig | null) : undefined
}

function targetOf(config: AdJumpConfig) {
  const type = config.configTypeCode ?? ''
  // A plain index would also find inherited members, so a code such as 'constructor' would call a
  // function of Object.prototype in place of falling through to the link.
  if (Object.hasOwn(actionsByType, type)) return actionsByType[type]?.(config)
  return (config.link ? readJson(config.link) : config) as ActionInfo | WidgetLink | undefined
}

const widgetActionMapper = new WidgetActionMapper()

/** Opens what a product's advertisement is configured to lead to. Nonsense leads nowhere. */
export const AdLinkMapper = {
  jump(given?: AdJumpConfig | null) {
    const config = given && readConfig(given)
    if (config) widgetActionMapper.jump(targetOf(config))
  }
}

const clickKeys = {
  PRODUCT_DETAIL_TEXT_AD: categoryConf.PRODUCT_DETAIL_TEXT_AD,
  PRODUCT_DETAIL_IMG_AD: categoryConf.PRODUCT_DETAIL_IMG_AD
}

/** A press on an advertisement. */
export function openAd(jump: AdJumpConfig, { buriedPointType, parameter }: AdStatistics) {
  AdLinkMapper.jump(jump)
  if (buriedPointType) reportClick(clickKeys[buriedPointType], parameter)
}
