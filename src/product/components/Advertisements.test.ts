/*
 * Checks the way from a configuration to an action, and which advertisement DetailsAdHandler picks
 * from its slots. The table spies on RouterMapper, so the real WidgetActionMapper runs in between;
 * the coupon case replaces that mapper's own `jump` and sees what AdLinkMapper hands over.
 */
import { expect, test, vi } from 'vitest'
import { RouterMapper } from '../../shell/action/RouterMapper'
import { WidgetActionMapper } from '../../shell/action/WidgetActionMapper'
import { adPlatform, DetailsAdHandler } from '../handlers/DetailsAdHandler'
import { AdLinkMapper } from './AdLinkMapper'

// An expected undefined means that the router isn't called at all. 'constructor' is a name that
// plain objects inherit, so it must be treated as an unknown type and lead to its link.
test.each([
  [
    { configTypeCode: 'seckill', configTypeId: '123' },
    { actionID: 105000, campaignId: 123 }
  ],
  [
    { configTypeCode: 'product', configTypeId: '5' },
    { actionID: 102016, skuId: '5' }
  ],
  [
    { configTypeCode: 'categorylist', firstCategoryCode: '3', firstCategoryName: '冰箱', secondCateCode: '31' },
    { actionID: 107001, lv1CategoryId: 3, lv1CategoryDesc: '冰箱', lv2CategoryId: 31 }
  ],
  [{ configTypeCode: 'picture', link: '{"actionID":108002}' }, { actionID: 108002 }],
  [
    { configTypeCode: 'constructor', link: '{"url":"/a"}' },
    { actionID: 100005, url: '/a' }
  ],
  [{ content: JSON.stringify({ link: '{"actionID":108002}' }) }, { actionID: 108002 }],
  [{ content: '{"configTypeCode":"project","configTypeId":9}' }, { actionID: 102008, layoutId: 9 }],
  [{ content: '7' }, undefined],
  [{ link: 'no JSON' }, undefined],
  [null, undefined]
])('%j leads to %j', (config, action) => {
  const jump = vi.spyOn(RouterMapper, 'jump').mockResolvedValue(undefined)
  AdLinkMapper.jump(config)
  expect(jump.mock.calls).toEqual(action ? [[action]] : [])
})

test('a coupon is received, not opened', () => {
  // Spying on the prototype reaches the instance that AdLinkMapper made when its module was
  // loaded.
  const receive = vi.spyOn(WidgetActionMapper.prototype, 'jump').mockResolvedValue()
  AdLinkMapper.jump({ configTypeCode: 'coupon', configTypeId: '88' })
  expect(receive.mock.calls).toEqual([[{ actionID: 102010, id: 88 }]])
})

test('the last filled slot of a kind counts, with the jump of the platform', () => {
  const ad = (id: number) => ({
    id,
    adContent: `第${id}`,
    appJumpUrl: { content: 'app' },
    mpJumpUrl: { content: 'mp' }
  })
  // Three slots of one kind hold ad 1, ads 2 and 3, and nothing. Ad 2 is expected: the empty slot
  // is passed over, the later filled one beats the first, and its first ad counts.
  const slots = [[ad(1)], [ad(2), ad(3)], []].map((adResult) => ({ adType: 5, adResult }))
  const handler = new DetailsAdHandler()
  expect(handler.handleAdInfo(slots, adPlatform.APP)).toMatchObject({
    textAdText: '第2',
    textAdUrl: { content: 'app' },
    textBuriedPointObj: { parameter: { 'ads-id': 2 }, buriedPointType: 'PRODUCT_DETAIL_TEXT_AD' },
    imgAdImg: ''
  })
  // Without a platform the `mpJumpUrl` is taken, and the empty `buriedPointType` keeps `openAd`
  // from reporting a click.
  expect(handler.handleAdInfo(slots)).toMatchObject({
    textAdUrl: { content: 'mp' },
    textBuriedPointObj: { buriedPointType: '' }
  })
  // An ad without jumps must still give an object as its url, and a slot without `adResult` must
  // do no harm.
  const withoutJump = [{ adType: 5, adResult: [{ id: 1, adContent: '焕新' }] }, { adType: 6 }]
  expect(handler.handleAdInfo(withoutJump)).toMatchObject({ textAdText: '焕新', textAdUrl: {}, imgAdImg: '' })
})
