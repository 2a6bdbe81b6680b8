import { action, observableRef } from 'mobx'
import { BusiType } from '../../foundation/enums/ImageUploadUtilEnums'
import { uploadPictures } from '../../foundation/inject/pictures'
import type { PickedImage } from '../../foundation/inject/points'
import { ApiCatalog } from '../../foundation/net/ApiCatalog'
import { httpClient } from '../../foundation/net/httpClient'
import { outcomeOf } from '../../foundation/net/outcome'
import { BaseListStore } from '../../foundation/stores/BaseListStore'
import { ListAdapter } from '../../foundation/stores/ListAdapter'
import type { Id } from '../../foundation/util/ids'
import { Toast } from '../../shell/overlay/Toast'
import { readPickedFile } from '../../toolkit/imagePicker'
import { askUserCode } from './askUserCode'
import { RefundListHandler, type RefundListRow } from './RefundListHandler'
import type { RefundPage } from './refundRecords'
import { skuImgStore } from './skuImgStore'

interface UploadImageItem {
  filePath: string
  fileName: string
  fileType?: string
}

interface PackageSku {
  skuId: Id
  paymentPrice: number
  quantity: number
}

declare global {
  interface ApiResults {
    UPLOAD_FILE: unknown[] | null
  }
}

const PAGE_SIZE = 10

/** The shop's own order codes are shorter than the numbers of outside orders. */
export const filterBy = (number: Id) =>
  String(number).length < 12 ? { orderCode: number } : { externalOrderNo: number }

/** The user's refunds, the upload of their proof pictures, and a choice among the goods of a package. */
export class RefundListStore extends BaseListStore<RefundListRow> {
  override readonly listAdapter = new ListAdapter<RefundListRow>(this)

  @observableRef accessor refundPackageInfo: { expressStatus?: number; skuInfoList?: PackageSku[] } = {}
  /** A SKU that is no longer chosen keeps its key. */
  @observableRef accessor selectedRefundSkus: ReadonlyMap<Id, PackageSku | undefined> = new Map()

  constructor(private readonly refundHandler = new RefundListHandler()) {
    super()
  }

  /** All refunds of the user, or those of one order. */
  async fetchList(orderNumber?: Id) {
    const address = ApiCatalog.USER_REFUND_LIST(await askUserCode())
    await this.listAdapter.fetchDataList(
      address,
      PAGE_SIZE,
      orderNumber ? filterBy(orderNumber) : null,
      this.listPicker
    )
  }

  readonly listPicker = ({ result }: { result?: RefundPage | null }) => {
    if (!result?.list) return []
    const rows = this.refundHandler.concatList(result)
    skuImgStore.requestSkuImg(rows.flatMap(({ itemList }) => itemList.map(({ key }) => key)))
    return rows
  }

  /** Answers with the file ids, or with nothing after a failure that has been shown. */
  uploadImageBatch(pictures: PickedImage[]) {
    return uploadPictures<Id>(BusiType.REFUND, pictures, () => Toast.show('上传图片失败'))
  }

  /** Answers with the stored file, or with nothing after a failure that has been shown. */
  async uploadImage({ filePath, fileName, fileType = 'Image/jpg' }: UploadImageItem) {
    const send = async () => {
      const form = new FormData()
      form.append('image', await readPickedFile(filePath, fileType), fileName)
      return httpClient.upload(ApiCatalog.UPLOAD_FILE, null, form)
    }
    const { kind, ok, result, desc, error } = await outcomeOf(send())
    if (ok) this._cleanError()
    else this._handleError(error)
    if (kind === 'refusal') Toast.show(`上传图片失败，${desc || '请联系客服'}`)
    return result?.[0]
  }

  get isWholePackageRefund() {
    return this.refundPackageInfo.expressStatus === 0
  }

  private get chosenSkus() {
    return [...this.selectedRefundSkus.values()].filter((sku) => sku !== undefined)
  }

  get totalRefundPrice() {
    return this.chosenSkus.reduce((sum, { paymentPrice, quantity }) => sum + paymentPrice * quantity, 0)
  }

  get canGoNex() {
    return this.chosenSkus.length > 0
  }

  @action selectSku(sku: PackageSku) {
    this.selectedRefundSkus = new Map(this.selectedRefundSkus).set(sku.skuId, sku)
  }

  @action deleteSku({ skuId }: PackageSku) {
    this.selectedRefundSkus = new Map(this.selectedRefundSkus).set(skuId, undefined)
  }

  @action _handleWholePack(select: boolean) {
    for (const sku of this.refundPackageInfo.skuInfoList ?? []) {
      if (select) this.selectSku(sku)
      else this.deleteSku(sku)
    }
  }
}
