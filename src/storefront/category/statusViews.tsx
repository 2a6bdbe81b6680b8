import { InvalidLayout, type InvalidLayoutProps, statusType } from '../../kit/status/InvalidLayout'

type Look = Pick<InvalidLayoutProps, 'style' | 'contentContainerStyle'>

/** In place of a category that holds nothing. */
export const NoGoodsYet = (look: Look) => (
  <InvalidLayout
    {...look}
    status={statusType.EMPTY}
    contentConf={{ empty: () => ({ desc: '新品即将上架，敬请期待' }) }}
  />
)
