/*
 * Builds the widgets with games and tasks. The two lotteries share one factory, which differs only
 * in the default height and ground, and they store an entry under the id of their record. The
 * other two hand their configured attributes on, together with a generated key.
 */
import { imageSizeFromUrl } from '../../../foundation/util/UrlUtil'
import { pictures } from '../../../settings'
import type { LancoinLotteryView, LotteryDrawView, TaskView } from '../viewModels'
import { type Builder, makeKey } from './builder'

/** Both lotteries, with the ground that each has when none is configured. */
const lotteryBuilder =
  (defaultHeight: number, defaultGround?: string): Builder<LotteryDrawView> =>
  ({ record, attrs }, layout) => {
    const { lotteryId, img, module_name: moduleName } = attrs
    const { id, widgetType, widgetName } = record
    // The size is read from the address of the picture. With `width=375&height=1000` the height
    // becomes 750 * 1000 / 375 = 2000, scaled to a page 750 wide; without a size the default
    // height applies.
    const size = imageSizeFromUrl(img)
    layout.widgetLogicObj[id] = { id, widgetType, widgetName, moduleName: moduleName ?? '' }
    // `||` lets an empty address fall back to the default ground as well, which `??` would not do.
    return {
      desc: 'lotteryDraw',
      lotteryId,
      moduleName,
      bgImg: img || defaultGround,
      bgImgHeight: size ? (750 * size.height) / size.width : defaultHeight
    }
  }

/**
 * Without a second argument there is no default ground, so a lottery with no picture has an
 * undefined `bgImg`.
 */
export const buildLotteryDraw = lotteryBuilder(1336)
export const buildEggMachine = lotteryBuilder(1440, pictures.eggMachineGround)

export const buildTask: Builder<TaskView> = (widget, layout) => {
  const { taskSetId, isFold, foldRow } = widget.attrs
  return { desc: 'task', taskKey: makeKey('task_', widget, layout), taskSetId, isFold, foldRow }
}

export const buildLancoinLottery: Builder<LancoinLotteryView> = (widget, layout) => {
  const { attrs } = widget
  return {
    desc: 'lancoinLottery',
    lancoinLotteryKey: makeKey('lancoinLottery_', widget, layout),
    clusterId: attrs.campaignId,
    countDownBorderColor: attrs.countDownBorderColor,
    countDownNumberColor: attrs.countDownNumberColor,
    bgTextColor: attrs.bgTextColor,
    countDownTextColor: attrs.countDownTextColor,
    remindBgColor: attrs.remindBgColor,
    bgImg: attrs.bgImg,
    module_name: attrs.module_name,
    countDownImg: attrs.countDownImg,
    remindTextColor: attrs.remindTextColor,
    resultTextColor: attrs.resultTextColor
  }
}
