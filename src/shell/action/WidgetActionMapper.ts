import type { ActionInfo, WidgetLink } from '../../foundation/types'
import { searchPlaceholder } from '../../settings'
import { dial } from '../../toolkit/system'
import { loginStore } from '../login/loginStore'
import { Toast } from '../overlay/Toast'
import { RouterMapper } from './RouterMapper'

interface Owner {
  onShareAction?(): void
}

interface CouponReceiver {
  earnCoupon(id: number): unknown
}

const numberOf = (text?: string) => Number.parseInt(text ?? '', 10)

const createAction = (actionID: number, parameters: object): ActionInfo => ({ ...parameters, actionID })

/** Link types with a target of their own. Every other link says itself where it leads. */
const actionsByType: Record<string, (link: WidgetLink) => ActionInfo | undefined> = {
  product: ({ link }) => createAction(102016, { skuId: numberOf(link) }),
  productSpu: ({ link }) => createAction(102001, { spuId: numberOf(link) }),
  group: ({ link }) => createAction(101002, { campaignId: numberOf(link) }),
  seckill: ({ link }) => createAction(105000, { campaignId: numberOf(link) }),
  coupon: ({ link }) => createAction(102010, { id: numberOf(link) }),
  category: ({ link }) => createAction(107000, { catalogId: numberOf(link) }),
  categorylist: ({ firstCateCode, firstCateName, secondCateCode }) =>
    createAction(107001, {
      lv1CategoryId: numberOf(firstCateCode),
      lv1CategoryDesc: firstCateName,
      lv2CategoryId: numberOf(secondCateCode)
    }),
  searchresult: ({ link }) => createAction(102004, { keyword: link, placeholder: searchPlaceholder }),
  project: ({ link }) => createAction(102008, { layoutId: numberOf(link) }),
  newbie: ({ link }) => createAction(112000, { index: numberOf(link) }),
  gather: () => undefined,
  lottery: () => undefined,
  miniProgramePage: () => undefined
}

const openAddress = (url: string) => createAction(100005, { url })

/** The link is the JSON text of an action or of a record with an address, or an address as it is. */
function readLink(link: WidgetLink): ActionInfo | undefined {
  let target: Partial<ActionInfo> | null = link as Partial<ActionInfo>
  try {
    // A finished action may have a link of its own, the path of a mini-program's page.
    if (link.link && !target.actionID) target = JSON.parse(link.link)
  } catch {
    return openAddress(String(link.link))
  }
  if (target?.actionID) return target as ActionInfo
  return target?.url ? openAddress(String(target.url)) : undefined
}

/** Carries out what the server configures behind a banner, a popup or an icon, and finished actions alike. */
export class WidgetActionMapper {
  /** `app/couponReceiver.ts` hands it down at start. */
  static loadCouponReceiver?: () => Promise<CouponReceiver>

  private couponListStore?: CouponReceiver

  constructor(private readonly owner?: Owner) {}

  _createAction = createAction

  /** A link that can't be read leads nowhere. */
  async jump(link?: WidgetLink | ActionInfo | null) {
    if (typeof link !== 'object' || link === null) return
    try {
      const { type } = link as WidgetLink
      const ofType = type && Object.hasOwn(actionsByType, type) ? actionsByType[type] : readLink
      const action = ofType?.(link as WidgetLink)
      if (action) await this.carryOut(action)
    } catch (error) {
      console.debug(error)
    }
  }

  private async carryOut(action: ActionInfo) {
    const id = Number(action.actionID)
    if (id === 100000) return
    if (id === 102010) await this.receiveCoupon(Number(action.id))
    else if (id === 102015) this.owner?.onShareAction?.()
    else if (id === 100010) dial(String(action.number ?? ''))
    else RouterMapper.jump(action)
  }

  private async receiveCoupon(id: number) {
    if (!(await loginStore.signIn())) return
    try {
      this.couponListStore ??= await WidgetActionMapper.loadCouponReceiver?.()
    } catch (error) {
      console.debug(error)
    }
    if (!this.couponListStore) return Toast.show('网络异常，请重试或联系客服')
    await this.couponListStore.earnCoupon(id)
  }
}
