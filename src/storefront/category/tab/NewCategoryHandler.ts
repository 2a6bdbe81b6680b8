/*
 * Turns the replies of the category services into two kinds of data: plain views for drawing, and
 * records with ids and links for reports and jumps. The two are joined by keys, so a pressed cell
 * or ad is found again in logicObj. The first-level list has to be shaped first, as it sets the
 * page id that is copied into the cells. Groups and ads may then arrive in either order, each
 * merging into the view of its category.
 */
import type { WidgetLink } from '../../../foundation/types'
import type { Id } from '../../../foundation/util/ids'
import type {
  CategoryAdReply,
  CategoryLv1Entry,
  CategorySubGroup,
  CellJump,
  CellRecord,
  FirstCategoryReply,
  SubCategoryRecord,
  SubCategoryView
} from './categoryRecords'

interface Origin {
  pageId?: Id
  versionId?: Id
}

type CategoryLogic = Origin & { id: Id; cateId?: Id | null; cateName: string }
type CellLogic = Origin & WidgetLink & { cateId: Id }
interface AdLogic {
  id: Id
  name?: string
  /** JSON text of a link. */
  content?: string
}

const IMAGE = 1
const LINKED_BY_ID = ['product', 'productSpu', 'group', 'seckill', 'coupon', 'category', 'project', 'searchresult']

/**
 * The field that holds the target depends on the type: product with appskuId 9 gives link 9,
 * picture takes applink, and an unlisted type such as lottery gets an empty link.
 */
function computedLink(jump: CellJump): WidgetLink {
  const { appconfigType: type = '' } = jump
  if (type === 'picture') return { link: jump.applink }
  if (LINKED_BY_ID.includes(type)) return { link: jump.appskuId }
  if (type !== 'categorylist') return { link: '' }
  return {
    link: '',
    firstCateCode: jump.appFirstCategoryCode,
    firstCateName: jump.appFirstCategoryName ?? '',
    secondCateCode: jump.appSecondCategoryCode
  }
}

/** Throws where the editor's text is no JSON. */
function linkOf({ app }: CellRecord): WidgetLink {
  if (!app) return {}
  const jump: CellJump = JSON.parse(app)
  const link = jump.link ? JSON.parse(jump.link) : computedLink(jump)
  return { type: jump.appconfigType, name: jump.appConfigTypeName, ...link }
}

/** Shapes the replies of the category tab and holds them, each under its own category. A reply that is unfit throws. */
export class NewCategoryHandler {
  /** Three tables, because the services count categories and ads apart: their ids may be the same. */
  readonly logicObj = {
    categories: new Map<Id, CategoryLogic>(),
    cells: new Map<string, CellLogic>(),
    ads: new Map<Id, AdLogic>()
  }
  readonly uiObj = new Map<Id, SubCategoryView>()
  private pageId?: Id

  getClassifyListTab({ pageId, categoryList }: FirstCategoryReply): CategoryLv1Entry[] {
    // Thrown before anything is stored, so an empty reply leaves the earlier categories and page
    // id as they were.
    if (!categoryList?.length) throw new Error('数据错误')
    this.pageId = pageId
    return categoryList.map(({ id, name, cateId, versionId }) => {
      this.logicObj.categories.set(id, { id, cateId, cateName: name, versionId, pageId })
      return { key: id, name }
    })
  }

  getCategoryList(key: Id): SubCategoryView {
    // A view without list has not been loaded, whereas an empty list was loaded and holds nothing;
    // the store tells skeleton and empty pane apart by this.
    return this.uiObj.get(key) ?? {}
  }

  setCategoryList(records: SubCategoryRecord[], key: Id) {
    // All groups are shaped before the view is set, so a cell that throws leaves the previous
    // groups in the view.
    const list = records.map((record) => this.groupOf(record, `${key}_${record.id}`))
    // A new object each time: the store observes its view by reference and would miss a change
    // made inside the old one.
    this.uiObj.set(key, { ...this.getCategoryList(key), list })
  }

  /** Only the first ad counts, and only if it is a picture. */
  setAdImg({ list }: CategoryAdReply, key: Id) {
    const ad = list?.[0]?.mediaType === IMAGE ? list[0] : undefined
    if (ad) this.logicObj.ads.set(ad.id, { id: ad.id, name: ad.name, content: ad.categoryAdConfigType?.content })
    // adImgObj is written even when undefined, otherwise the spread would keep an ad that the
    // service no longer sends.
    this.uiObj.set(key, { ...this.getCategoryList(key), adImgObj: ad && { key: ad.id, adImg: ad.mediaUrl } })
  }

  private groupOf({ name, children }: SubCategoryRecord, groupKey: string): CategorySubGroup {
    const cells = (children ?? []).map((cell) => {
      const key = `${groupKey}_${cell.id}`
      this.logicObj.cells.set(key, { cateId: cell.id, versionId: cell.versionId, pageId: this.pageId, ...linkOf(cell) })
      return { key, name: cell.name, picture: cell.picture }
    })
    return { key: groupKey, name, children: cells }
  }
}
