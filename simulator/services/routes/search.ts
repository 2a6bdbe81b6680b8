import { portable } from '../catalog'
import { type Route, type ServiceRequest, serve, succeed } from '../route'
import { listedSkus } from '../shop/goods'

const shadeWords = ['十字对开门冰箱', '洗烘套装 立省800', '扫拖机器人新品', '新一级能效空调']
const hotWords = [
  '冰箱',
  '扫拖机器人',
  '洗碗机',
  '空调',
  '净水器',
  '洗衣机',
  '空气炸锅',
  '电视',
  '电热水器',
  '油烟机',
  '智能门锁'
]

/** What shoppers go on to type behind a word. */
const endings = ['', ' 家用', ' 一级能效', ' 大容量', ' 节能', ' 静音']

function suggestions({ query }: ServiceRequest) {
  const word = query.word ?? ''
  const names = listedSkus().map((good) => good.name)
  return succeed(
    [...endings.map((ending) => word + ending), ...names.filter((name) => name.includes(word))].slice(0, 10)
  )
}

export const routes: Route[] = [
  serve(portable.SHADE_RECOMMEND_WORD, () => succeed(shadeWords)),
  serve(portable.SEARCH_HOT_SPOT, ({ query }) => succeed(hotWords.slice(0, Number(query.quantity) || undefined))),
  serve(portable.SEARCH_SUGGEST_WORD, suggestions)
]
