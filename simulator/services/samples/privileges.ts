/*
 * Lists what card holders get, as rows that `table` turns into records with a card level and a
 * page id. That id comes from a row's place, so the order of rows is part of the data.
 */
import { UserGradeType } from '../../../src/foundation/enums/IdentityEnums'
import type { Art } from '../drawings/picture'

const { ORDIARY_USER, TOVRA_USER, PLUS_USER } = UserGradeType

export interface SamplePrivilege {
  name: string
  line: string
  art: Art
  /** The lowest card level that has it. */
  from: number
  /** Of its own page. */
  layoutId: number
}

type Row = [name: string, line: string, art: Art, from?: number]

/**
 * The third row of a table that starts at 9320 gets 9322. A row put in between shifts the ids of
 * those after it.
 */
const table = (firstLayout: number, rows: Row[]) =>
  rows.map(
    ([name, line, art, from = PLUS_USER], place): SamplePrivilege => ({
      name,
      line,
      art,
      from,
      layoutId: firstLayout + place
    })
  )

export const privileges = table(9320, [
  ['价格保护', '买贵退差价', 'warranty', ORDIARY_USER],
  ['生日礼', '生日当月送澜币', 'gift', ORDIARY_USER],
  ['购物返澜币', '1澜币抵1元', 'coins', TOVRA_USER],
  ['会员专享价', '全年低至9折', 'flash'],
  ['每月领券', '月月有神券', 'coupon'],
  ['免费清洗', '每年上门2次', 'clean'],
  ['优先安装', '次日即上门', 'install'],
  ['专属客服', '一对一服务', 'advice']
])

/**
 * Starts at 9330, so the table before it has room for ten rows. No row names a level, so all get
 * `PLUS_USER`.
 */
export const openingGifts = table(9330, [
  ['开卡礼券', '价值300元', 'coupon'],
  ['家电清洗', '价值199元', 'clean'],
  ['延保一年', '价值129元', 'warranty'],
  ['上门检修', '价值60元', 'repair']
])

/** The member centre's own. */
export const centreLayouts = { offer: 9310, member: 9311 }
