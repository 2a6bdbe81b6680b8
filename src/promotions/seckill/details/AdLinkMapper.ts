/*
 * Turns an advertisement's configuration into an action and sends it on. A type code found in the
 * table picks the builder of the action; any other configuration is read as an action of its own,
 * directly or from its `link` text. Coupons go to the widget mapper, other actions to
 * RouterMapper, and a configuration that gives no action does nothing.
 */
import type { ActionInfo } from '../../../foundation/types'
import { readInteger } from '../../../foundation/util/time'
import { readJson } from '../../../foundation/util/values'
import { RouterMapper } from '../../../shell/action/RouterMapper'
import { WidgetActionMapper } from '../../../shell/action/WidgetActionMapper'
import type { AdJumpConfig } from './DetailsAdHandler'

const RECEIVE_COUPON = 102010

const idOf = ({ configTypeId = '' }: AdJumpConfig) => readInteger(configTypeId)

/**
 * Products pass their id on as it came, the other entries through `readInteger`.
 */
const actionsByType: Record<string, (config: AdJumpConfig) => ActionInfo> = {
  product: ({ configTypeId }) => ({ actionID: 102016, skuId: configTypeId }),
  productSpu: ({ configTypeId }) => ({ actionID: 102001, spuId: configTypeId }),
  group: (config) => ({ actionID: 101002, campaignId: idOf(config) }),
  seckill: (config) => ({ actionID: 105000, campaignId: idOf(config) }),
  coupon: (config) => ({ actionID: RECEIVE_COUPON, id: idOf(config) }),
  category: (config) => ({ actionID: 107000, catalogId: idOf(config) }),
  categorylist: (config) => ({
    actionID: 107001,
    lv1CategoryId: readInteger(config.firstCateCode || config.firstCategoryCode || ''),
    lv1CategoryDesc: config.firstCateName || config.firstCategoryName,
    lv2CategoryId: readInteger(config.secondCateCode || config.secondCategoryCode || '')
  }),
  project: (config) => ({ actionID: 102008, layoutId: idOf(config) })
}

/**
 * An `actionID` wins over a `url`. The link `{"url":"u"}` has no `actionID` and so becomes `{
 * actionID: 100005, url: "u" }`.
 */
function linkedAction(config: AdJumpConfig): ActionInfo | undefined {
  const target = (config.link ? readJson(config.link) : config) as Partial<ActionInfo> | undefined
  if (target?.actionID) return target as ActionInfo
  return target?.url ? { actionID: 100005, url: target.url } : undefined
}

/** Opens what an advertisement is configured to lead to. Nonsense leads nowhere. */
export const AdLinkMapper = {
  jump(config?: AdJumpConfig | null) {
    if (typeof config !== 'object' || config === null) return
    const type = config.configTypeCode ?? ''
    // `Object.hasOwn` keeps a code such as "constructor" from finding a function that the table
    // merely inherits.
    const action = Object.hasOwn(actionsByType, type) ? actionsByType[type]?.(config) : linkedAction(config)
    // An action read from JSON may carry its number as text, so it is converted before the strict
    // comparison.
    if (Number(action?.actionID) === RECEIVE_COUPON) couponMapper.jump(action)
    else if (action) RouterMapper.jump(action)
  }
}

/**
 * May stand below its use, because `jump` reads it when called and not while the module loads.
 */
const couponMapper = new WidgetActionMapper()
