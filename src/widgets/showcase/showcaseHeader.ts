import type { ShowcaseView } from '../../layout/model/viewModels'
import type { BlockHeaderProps } from '../BlockHeader'

/** A text that was never configured has a default. Only with all three left empty is there no header. */
export function showcaseHeader(view: Partial<ShowcaseView>): BlockHeaderProps | undefined {
  const {
    widgetTitle: title = '会员超市',
    subTitle = '副标题',
    moreDesc,
    titleColor,
    subTitleColor,
    moreDescColor
  } = view
  if (!title && !subTitle && !moreDesc) return undefined
  return { title, subTitle, moreDesc, titleColor, subTitleColor, moreDescColor }
}
