/*
 * Holds the sample set purchases: categories of goods to pick from, and sets whose ladder grants a
 * larger saving at each higher step. `category` builds the shelves, and `choose` turns some of a
 * category's goods into the saved form, which keeps ids and quantities instead of whole goods. The
 * two sets cover both ways of arranging choices, by category alone and by the spaces of a home.
 */
import type { SceneName } from '../drawings/scenes'
import { type Good, goods } from './goods'
import { specialGoods } from './specialGoods'

/** Yuan. */
export type Ladder = { count: number; amount: number; saving: number }[]

export interface SetCategory {
  categoryId: number
  name: string
  goods: Good[]
  /** A picture above its rows, which leads to its first good. */
  picture?: [room: SceneName, words: string, tone: number]
  isOffline?: boolean
}

/**
 * `more` is spread last, so it adds the picture or the offline mark and could also replace the
 * first three fields.
 */
const category = (categoryId: number, name: string, offered: Good[], more?: Partial<SetCategory>): SetCategory => ({
  categoryId,
  name,
  goods: offered,
  ...more
})

const g = goods

/**
 * Order matters where there is a picture: the laundry one leads to the washer because that stands
 * first.
 */
export const setCategories = {
  fridges: category(801, '冰箱', [g.fridge, g.frenchFridge, g.doubleFridge, g.mintFridge, g.slimFridge, g.freezer]),
  laundry: category(802, '洗衣干衣', [g.washer, g.dryer, g.washTower, g.graphiteWasher, g.miniWasher], {
    picture: ['laundryDay', '洗烘成套|阳台从此不晾衣', 2]
  }),
  aircons: category(803, '空调', [g.aircon, g.standAircon, g.familyAircon, g.blueAircon, g.roseAircon]),
  tvs: category(804, '电视影音', [g.tv, g.largeTv, g.soundbar, g.projector]),
  stoves: category(805, '烟机灶具', [g.hood, g.hob, g.oven], { picture: ['kitchen', '烟灶联动|爆炒也不跑烟', 4] }),
  dishwashers: category(806, '洗碗机', [g.dishwasher, g.sterilizer, g.jadeDishwasher]),
  heaters: category(807, '热水器', [g.heater, g.gasHeater, g.blueHeater]),
  cleaning: category(808, '清洁电器', [g.vacuum, g.floorWasher, g.stickVacuum, g.mintVacuum, g.robot]),
  water: category(809, '净水', [g.waterPurifier, g.waterDispenser]),
  air: category(810, '空气净化', [g.purifier, g.humidifier, g.dehumidifier, g.graphitePurifier]),
  smart: category(811, '智能安防', [g.lock, g.wallPanel, g.smartScreen, g.camera]),
  lastSeason: category(812, '往季精选', [specialGoods.offShelf], { isOffline: true })
}

/**
 * The keys are the `spaceId` values of choices; 6, the study, is the one that the sample leaves
 * empty.
 */
export const spaceNames: Record<number, string> = { 1: '客厅', 2: '厨房', 3: '卧室', 4: '阳台', 5: '卫生间', 6: '书房' }

/** A scheme's goods, as they are saved. A space without any has its id alone. */
export interface Choice {
  spaceId?: number
  categoryId?: number
  skuList?: { skuId: number; quantity: number }[]
}

/**
 * Each chosen good is saved once, with quantity 1. Without `spaceId` the key is still there,
 * holding undefined, and JSON leaves it out. Nothing checks that the goods belong to the category,
 * so the caller has to pick them from it.
 */
export const choose = ({ categoryId }: SetCategory, chosen: Good[], spaceId?: number): Choice => ({
  spaceId,
  categoryId,
  skuList: chosen.map(({ skuId }) => ({ skuId, quantity: 1 }))
})

export interface SampleSet {
  setsId: number
  campaignId: number
  name: string
  bySpace: boolean
  /**
   * Steps rise in count, amount and saving alike, from the first to the last.
   */
  ladder: Ladder
  /**
   * The words are drawn text and don't follow the ladder. Both first banners name the saving of
   * the top step, 1500 and 3000, so change them together.
   */
  banners: [room: SceneName, words: string, tone: number, leadsTo: Good][]
  choices: Choice[]
}

const c = setCategories

/**
 * `renewal` holds seven goods, one of them from the offline category, which lies between its steps
 * of 6 and 8. `wholeHouse` holds eleven, one short of its step of 12. There the air conditioners
 * occur in spaces 1 and 3, so a category id alone doesn't identify a choice.
 */
export const purchaseSets = {
  renewal: {
    setsId: 12,
    campaignId: 5901,
    name: '家电焕新套购',
    bySpace: false,
    ladder: [
      { count: 3, amount: 8000, saving: 300 },
      { count: 6, amount: 16_000, saving: 800 },
      { count: 8, amount: 25_000, saving: 1500 }
    ],
    banners: [
      ['newHome', '成套焕新|多买多省 至高立减1500元', 0, g.fridge],
      ['cleaning', '清洁升级|免费送装 以旧换新', 5, g.vacuum]
    ],
    choices: [
      choose(c.fridges, [g.fridge, g.freezer]),
      choose(c.laundry, [g.washer]),
      choose(c.aircons, [g.aircon]),
      choose(c.tvs, [g.tv]),
      choose(c.heaters, [g.heater]),
      choose(c.lastSeason, [specialGoods.offShelf])
    ]
  },
  wholeHouse: {
    setsId: 13,
    campaignId: 5902,
    name: '三居室全屋方案',
    bySpace: true,
    ladder: [
      { count: 5, amount: 12_000, saving: 500 },
      { count: 12, amount: 30_000, saving: 1500 },
      { count: 15, amount: 45_000, saving: 3000 }
    ],
    banners: [
      ['summer', '按房间配齐|至高立减3000元', 0, g.standAircon],
      ['kitchen', '一步到位|厨电成套 免费设计', 4, g.hood]
    ],
    choices: [
      choose(c.tvs, [g.tv, g.soundbar], 1),
      choose(c.aircons, [g.standAircon], 1),
      choose(c.cleaning, [g.vacuum], 1),
      choose(c.stoves, [g.hood, g.hob], 2),
      choose(c.fridges, [g.fridge], 2),
      choose(c.aircons, [g.aircon], 3),
      choose(c.air, [g.humidifier], 3),
      choose(c.laundry, [g.washer], 4),
      choose(c.heaters, [g.heater], 5),
      { spaceId: 6 }
    ]
  }
} satisfies Record<string, SampleSet>
