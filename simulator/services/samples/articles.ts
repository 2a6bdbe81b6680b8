/*
 * Holds the sample articles, and helpers that find one or work out its pictures. Each call of
 * article makes the next id and a cover drawing, and artOf later reads the art back from the
 * cover's address, so the form of that address links the two. Articles are pictures with text
 * unless film turns them into videos.
 */
import { articleType } from '../../../src/foundation/enums/ArticleTypeEnums'
import type { ContentRecord } from '../../../src/layout/model/contentItems'
import type { Art } from '../drawings/picture'
import { drawing } from './drawing'

const labels = {
  kitchen: { id: 11, name: '厨房灵感' },
  cleaning: { id: 12, name: '清洁妙招' },
  home: { id: 13, name: '全屋智能' },
  care: { id: 14, name: '保养指南' }
}

type Label = keyof typeof labels

/**
 * Ids follow the order of the calls: the first article gets 5101. An entry put in the middle
 * shifts the ids of all after it, and with them which ones are odd and so get a head picture.
 */
let id = 5100

/**
 * The fields of more are spread last, so they can replace any default, as film does with type.
 */
function article(art: Art, name: string, label: Label, height: number, more: Partial<ContentRecord> = {}) {
  id += 1
  const record: ContentRecord = {
    id,
    name,
    imgUrl: drawing(art, 350, height, '', id),
    labels: [labels[label]],
    type: articleType.PICTURE_ARTICLE,
    ...more
  }
  return record
}

const film = (seconds: number) => ({ type: articleType.VIDEO, videoTime: seconds })

export const articles = [
  article('fridge', '冰箱怎么分区，蔬菜放一周还脆', 'kitchen', 420, { isTop10: true }),
  article('vacuum', '养猫家庭的地面，我只做这三步', 'cleaning', 350, film(12)),
  article('home', '90平小家的全屋智能，一共花了多少钱', 'home', 466, { isNew: true }),
  article('washer', '羊毛衫缩水了？先别急着扔', 'care', 300),
  article('oven', '一炉烤出四菜：周末聚餐时间表', 'kitchen', 350, film(15)),
  article('aircon', '空调26度和28度，一个月差多少电', 'care', 280),
  article('dishwasher', '洗碗机到底省不省水，实测一周', 'cleaning', 420, { isTop10: true }),
  article('speaker', '老人也会用的语音场景，照着设就行', 'home', 350),
  article('cooker', '同一锅米，为什么别人煮的更香', 'kitchen', 300, film(9)),
  article('purifier', '换季过敏，净化器放在哪里最有用', 'home', 400),
  article('heater', '热水器的镁棒，三年没换会怎样', 'care', 350),
  article('hood', '油烟机不拆也能洗干净', 'cleaning', 380, film(12)),
  article('lock', '智能锁没电了怎么进门', 'home', 300, { isNew: true }),
  article('tv', '客厅不要电视墙，投影还是大屏', 'home', 420),
  article('washer', '洗衣机异味，根源在这个盖子下面', 'cleaning', 350, { isTop10: true }),
  article('fridge', '剩菜放几天必须扔？一张表说清', 'kitchen', 466),
  article('vacuum', '扫地机总卡在椅子腿，调这一个设置', 'cleaning', 300, film(9)),
  article('aircon', '开机先通风，空调病少一半', 'care', 350),
  article('oven', '空气炸和烤箱，区别不只是时间', 'kitchen', 400),
  article('speaker', '一句话关掉全屋的灯：离家模式', 'home', 280, film(9)),
  article('dishwasher', '哪些碗不能进洗碗机', 'kitchen', 350),
  article('purifier', '滤网显示红色，还能再用几天', 'care', 420),
  article('cooker', '懒人早餐：预约一夜的八宝粥', 'kitchen', 350),
  article('heater', '冬天洗澡忽冷忽热，多半是它', 'care', 300, film(12)),
  article('home', '搬家第一周，先装这五样', 'home', 466)
]

/**
 * The wanted id is text, so the article's number is turned into text as well; a missing articleId
 * finds nothing.
 */
export const findArticle = (articleId?: string) => articles.find(({ id }) => String(id) === articleId)

/** What an article's cover shows. */
export const artOf = ({ imgUrl = '' }: ContentRecord) => /drawing-(\w+)/.exec(imgUrl)?.[1] as Art

/** Every other article begins with a picture. */
export const headPictureOf = (record: ContentRecord) =>
  Number(record.id) % 2 ? drawing(artOf(record), 750, 640, '', Number(record.id)) : undefined
