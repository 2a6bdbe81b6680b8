/*
 * Passes on endpoints of `./apiWithIds`, some under other names, and adds a coupon address whose
 * type keeps the pattern from which `httpClient` infers the reply.
 */
import { encoded, type Id } from './encoded'

export {
  ADD_ADDRESS_MS,
  ADDRESS_LIST_MS,
  ADDRESS_LIST_TREE_MS,
  EDIT_ADDRESS_MS,
  GET_COUPON_STATUS,
  LOTTERY_DRAW as EGG_LOTTERY,
  LOTTERY_INIT as GET_EGG_MACHINE_INIT,
  LOTTERY_RECORD_LIST as GET_LOTTERY_RECORD_LIST,
  ORDER_DETAIL as GET_ORDER_INFO,
  SECKILL_INITDATA
} from './apiWithIds'

export const GET_COUPON = (defId: Id) =>
  `gateway:small-routine-web/services/campaign/coupon/online/def/${encoded(defId)}/instance.json` as const
