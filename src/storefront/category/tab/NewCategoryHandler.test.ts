/*
 * Checks how the handler turns replies into links, cells and ads, without a store or network. Each
 * case first loads one category, because its page id goes into the cells. The results are then
 * read from the handler's own tables.
 */
import { expect, test } from 'vitest'
import type { CellJump } from './categoryRecords'
import { NewCategoryHandler } from './NewCategoryHandler'

function handlerWithCategory() {
  const handler = new NewCategoryHandler()
  handler.getClassifyListTab({ pageId: 61, categoryList: [{ id: 1, name: '冰箱', cateId: 'C1', versionId: 5 }] })
  return handler
}

// The last case shows a written link winning over the computed one: its type project replaces
// product. In the first, undefined has no JSON text, so the cell has no app and gets an empty
// link.
test.each<[CellJump | undefined, object]>([
  [undefined, {}],
  [
    { appconfigType: 'picture', applink: 'https://shop.example/' },
    { type: 'picture', link: 'https://shop.example/' }
  ],
  [
    { appconfigType: 'searchresult', appskuId: '云境', appConfigTypeName: '搜索' },
    { type: 'searchresult', link: '云境', name: '搜索' }
  ],
  [
    { appconfigType: 'categorylist', appFirstCategoryCode: '1', appSecondCategoryCode: '11' },
    { type: 'categorylist', link: '', firstCateCode: '1', firstCateName: '', secondCateCode: '11' }
  ],
  [
    { appconfigType: 'lottery', appskuId: '9' },
    { type: 'lottery', link: '' }
  ],
  [
    { appconfigType: 'product', appskuId: '9', link: '{"type":"project","link":"70"}' },
    { type: 'project', link: '70' }
  ]
])('a cell with the jump %j leads to %j', (jump, link) => {
  const handler = handlerWithCategory()
  const cell = { id: 3, name: '多门', versionId: 7, app: JSON.stringify(jump) }
  handler.setCategoryList([{ id: 2, name: '热门', children: [cell] }], 1)
  // The key is category 1, group 2, cell 3. toEqual passes over properties that are undefined,
  // such as a missing name.
  expect(handler.logicObj.cells.get('1_2_3')).toEqual({ cateId: 3, versionId: 7, pageId: 61, ...link })
})

test('only a first ad that is a picture counts; it outlasts the groups, and leaves a category of its id alone', () => {
  const handler = handlerWithCategory()
  const ad = (mediaType: number) => ({ id: 1, mediaType, mediaUrl: 'ad.png', categoryAdConfigType: { content: '{}' } })
  handler.setAdImg({ list: [ad(1)] }, 1)
  // Storing groups after the ad must merge into the view, not replace it.
  handler.setCategoryList([], 1)
  expect(handler.getCategoryList(1)).toEqual({ list: [], adImgObj: { key: 1, adImg: 'ad.png' } })
  expect(handler.logicObj.categories.get(1)?.cateName).toBe('冰箱')

  // A picture in second place doesn't move up, and the ad held before is cleared.
  handler.setAdImg({ list: [ad(2), ad(1)] }, 1)
  expect(handler.getCategoryList(1).adImgObj).toBeUndefined()
  handler.setAdImg({ list: [{ ...ad(1), categoryAdConfigType: null }] }, 1)
  expect(handler.getCategoryList(1).adImgObj).toEqual({ key: 1, adImg: 'ad.png' })
})
