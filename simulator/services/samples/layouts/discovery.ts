/*
 * Puts together the discovery tab from three widgets: article banners, round entries and a tag
 * bar. Small helpers pair each drawing with the action it opens, and `layout` numbers the result
 * at the end.
 */
import type { WidgetLink } from '../../../../src/foundation/types'
import type { Art } from '../../drawings/picture'
import { drawing } from '../drawing'
import { group, item, layout, toAction, widget } from '../layoutRecords'

const toArticle = (id: number, name: string) => toAction(120001, { articleId: id }, name)

/**
 * The text before the first "|" is the picture's title and also names the link, here 90平小家 for the
 * first story.
 */
const story = (art: Art, words: string, tone: number, id: number) =>
  item({ img: drawing(art, 710, 304, words, tone), content: toArticle(id, words.split('|')[0] ?? '') })

const stories = widget('LAYOUT_BANNER', '本周精选', { style: '2' }, [
  story('newHome', '90平小家|全屋智能 一共花了多少钱|读读看', 0, 5103),
  story('kitchen', '冰箱分区术|蔬菜放一周还脆|读读看', 4, 5101),
  story('laundryDay', '毛衣救星|缩水了也别急着扔|读读看', 1, 5104)
])

/**
 * The name is spread in last, because `toSearch` and the plain action leave it undefined.
 */
const way = (art: Art, name: string, content: WidgetLink) =>
  item({ img: drawing(art, 92, 92), content: { ...content, name }, module_name: name })

const toSearch = (keyword: string) => toAction(120011, { keyword, source: 1 })

const ways = widget('NAVIGATION', '内容入口', { style: '5', titleColor: '#2C2C2C' }, [
  group(
    way('manual', '电子说明书', toAction(120007)),
    way('fridge', '食材保鲜', toSearch('冰箱')),
    way('washer', '衣物洗护', toSearch('洗衣机')),
    way('aircon', '舒适空气', toSearch('空调')),
    way('lock', '智能生活', toSearch('智能'))
  )
])

/**
 * The label ids end up as JSON text, such as "[11,12,13,14]" for the first tag.
 */
const tag = (parTitle: string, subTitle: string, ...labelIds: number[]) =>
  item({ parTitle, subTitle, config: '2', labelIds, style: '3' })

const tags = widget('TAG_BAR', '内容标签', {}, [
  tag('推荐', '为你精选', 11, 12, 13, 14),
  tag('厨房灵感', '好好吃饭', 11),
  tag('清洁妙招', '省时省力', 12),
  tag('保养指南', '多用几年', 14)
])

/** The shop's third tab: things to read and to watch. */
export default layout({ layoutId: 1003, tabType: '3', tabName: '发现', widgets: [stories, ways, tags] })
