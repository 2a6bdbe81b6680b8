import { WidgetHandler } from '../../layout/model/WidgetHandler'
import { isColor } from '../../toolkit'
import { BAR_COLOR } from './HomeTopBar'

/** The home page's head is white on the colours of its banners. Without any that can be read it takes the bar's own. */
export class HomeWidgetHandler extends WidgetHandler {
  override getWidgetUIRefershObj() {
    const { bgColorArr } = super.getWidgetUIRefershObj()
    return { bgColorArr: bgColorArr?.every(isColor) ? bgColorArr : [BAR_COLOR] }
  }
}
