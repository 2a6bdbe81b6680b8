import { checkRecords } from '../../foundation/net/checks'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { PortableBaseListStore } from '../../foundation/stores/PortableBaseListStore'
import { PortableListAdapter } from '../../foundation/stores/PortableListAdapter'
import { loginStore } from '../../shell/login/loginStore'

/** A product that has a manual. */
export interface InstructionSkuItem {
  skuId: number
  skuName: string
}

declare global {
  interface PortableApiResults {
    GET_USER_PRODUCTS: InstructionSkuItem[] | null
    GET_INSTRUCTION_LIST: InstructionSkuItem[] | null
  }
}

const PAGE_SIZE = 20

/** The list of the manuals' home: the products that the user has bought and for which there is a manual. */
export class ProductListStore extends PortableBaseListStore<InstructionSkuItem> {
  override readonly listAdapter = new PortableListAdapter<InstructionSkuItem>(this, 'currentPage')

  async getProductList() {
    const answer = await loginStore.checkLogin()
    if (!answer?.isLogin) return
    const query = { mobileNo: answer.userInfo.mobile }
    await this.listAdapter.fetchDataList(PortableApiCatalog.GET_USER_PRODUCTS, PAGE_SIZE, query, ({ result }) => {
      checkRecords(result ?? [])
      return result
    })
  }
}
