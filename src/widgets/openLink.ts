import type { ActionInfo, WidgetLink } from '../foundation/types'
import { WidgetActionMapper } from '../shell/action/WidgetActionMapper'

const mapper = new WidgetActionMapper()

/** For what a widget opens by itself, because its layout has no link for it. */
export const openLink = (link?: WidgetLink | ActionInfo | null) => void mapper.jump(link)
