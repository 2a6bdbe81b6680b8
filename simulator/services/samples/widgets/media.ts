/*
 * Builds the sample records of a video, a device, an article and a recommendation widget once,
 * when the module loads. Each goes through `widget` with a type, a title and, where needed,
 * settings and items; numeric settings such as '75' are written as strings.
 */
import { drawing } from '../drawing'
import { goods } from '../goods'
import { item, toAction, widget } from '../layoutRecords'

export const video = widget('VIDEO', '品牌影片', {
  url: '/services/videos/whole-house.mp4',
  img: drawing('newHome', 710, 400, '', 0),
  bk_gradient_color: ['#f6f7f8'],
  autoPlay: '1',
  isCover: '0',
  videoTime: '75',
  videoWidth: '1920',
  videoHeight: '1080',
  module_name: '品牌影片'
})

export const devices = widget('DEVICE', '我的设备', {
  adImg: drawing('duskAd', 750, 640, '小扫 X3 新品|扫拖洗烘 一台包办|去看看'),
  deviceImg: drawing('duskFade', 750, 520),
  refresh_gradient_color: ['#243C75'],
  content: toAction(102016, { skuId: goods.vacuum.skuId })
})

export const articles = widget('CONTENT', '生活灵感', { art_ids: [5101, 5102, 5103, 5104], style: '1' }, [item()])

export const recommendations = widget('GUESSLIKE', '猜你喜欢')
