import type { Id } from '../../foundation/util/ids'
import { type ContentPageRequest, contentPageAddress } from '../web/contentAddress'

interface InstructionRequest extends ContentPageRequest {
  skuId?: Id | null
  skuName?: string
}

export class InstructionUrlUtil {
  /** The web page of a product's manual. There is none without a SKU. */
  static handleWebViewUrl({ skuId, skuName, ...request }: InstructionRequest) {
    return skuId ? contentPageAddress('instructions', { skuId, skuName: skuName || '电子说明书' }, request) : undefined
  }
}
