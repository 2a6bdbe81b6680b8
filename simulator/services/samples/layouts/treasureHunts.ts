/*
 * Shows treasure hunts on one page, a widget for each chosen id, followed by a picture that leads
 * to the past winners.
 */
import { drawing } from '../drawing'
import { item, layout, toAction, widget } from '../layoutRecords'
import { HUNTS_PAGE, huntIds } from '../treasureHunts'
import { huntWidget } from '../widgets/treasureHunt'

const pastWinners = widget('PICTURE', '往期中奖名单', {}, [
  item({ img: drawing('gift', 710, 200, '往期中奖名单|看看谁带走了好物|去查看', 1), content: toAction(127001) })
])

/**
 * The order in the list below, not the one here, decides the order of the widgets.
 */
const { onlyOne, coming, closed, drawn, draft } = huntIds

/** A hunt in each of its states. */
export default layout({
  layoutId: HUNTS_PAGE,
  shareInfo: { title: '澜币夺宝' },
  widgets: [...[onlyOne, coming, closed, drawn, draft].map(huntWidget), pastWinners]
})
