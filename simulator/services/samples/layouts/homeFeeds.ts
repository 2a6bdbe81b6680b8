/*
 * Makes one page of products for each linked tag of the home page. The result is used twice:
 * home.ts picks a feed by its key to link to its layoutId, and the default export hands over the
 * same layouts as a list. The name of a feed serves both as the tab's name and as the name of its
 * single product widget.
 */
import { type Good, goods } from '../goods'
import { group, layout, product, widget } from '../layoutRecords'

/** What the tags at the foot of the home page open. */
const feed = (layoutId: number, tabName: string, goodsOfTag: Good[]) =>
  layout({
    layoutId,
    tabName,
    widgets: [widget('PRODUCT', tabName, { picsnum: '2' }, [group(...goodsOfTag.map((good) => product(good)))])]
  })

/**
 * Renaming a key here breaks the tags in home.ts, which use cooling, living, kitchen and smart.
 */
export const feeds = {
  cooling: feed(1012, '冰箱洗衣机', [
    goods.fridge,
    goods.graphiteWasher,
    goods.mintFridge,
    goods.washer,
    goods.doubleFridge,
    goods.dryer,
    goods.twoPersonFridge,
    goods.topLoader,
    goods.slimFridge,
    goods.miniWasher,
    goods.wineCabinet,
    goods.silverDryer,
    goods.freezer,
    goods.detergent
  ]),
  living: feed(1013, '空调电视', [
    goods.aircon,
    goods.tv,
    goods.blueAircon,
    goods.largeTv,
    goods.standAircon,
    goods.soundbar,
    goods.familyAircon,
    goods.projector,
    goods.roseAircon,
    goods.dehumidifier
  ]),
  kitchen: feed(1014, '厨房卫浴', [
    goods.oven,
    goods.dishwasher,
    goods.hood,
    goods.hob,
    goods.sterilizer,
    goods.jadeDishwasher,
    goods.gasHeater,
    goods.heater,
    goods.blueHeater,
    goods.waterDispenser,
    goods.microwave,
    goods.cooker,
    goods.jadeCooker,
    goods.blender
  ]),
  smart: feed(1015, '清洁智能', [
    goods.vacuum,
    goods.floorWasher,
    goods.robot,
    goods.stickVacuum,
    goods.lock,
    goods.wallPanel,
    goods.smartScreen,
    goods.camera,
    goods.purifier,
    goods.graphitePurifier,
    goods.speaker,
    goods.brushes
  ])
}

/**
 * Derived from the record, so a feed added above joins the list by itself, in the order in which
 * it is written.
 */
export default Object.values(feeds)
