/*
 * Openings of articles, videos, searches, manuals and other documents. Each sample's params become
 * the parameters of the action that opens the scene, and its optional name tells several samples
 * of one scene apart.
 */
import { goods } from '../services/samples/goods'
import type { SceneSample } from './samples'

/**
 * A path on the simulator's own services, without a host name.
 */
const pdf = '/services/documents/manual.pdf'

/**
 * What a caller of renderScene or openSample gives in params is merged over these key by key, one
 * level deep. Giving ContentSearchResultPage another keyword thus keeps its source of 1. The ids
 * have to exist in the services' sample data, or the text in shows won't appear.
 */
export const samples: SceneSample[] = [
  {
    scene: 'WebViewPage',
    params: { title: '大转盘抽奖', sourceUrl: '/services/prod/web/act/bigWheel/dist/index.html#/' },
    shows: '大转盘抽奖'
  },
  { scene: 'ArticlePage', params: { articleId: 5101, source: 1 } },
  { scene: 'ArticlePage', name: 'plain', params: { articleId: 5104 }, shows: '羊毛衫缩水了？先别急着扔' },
  { scene: 'VideoPage', params: { articleId: 5102, source: 3 }, shows: '更多精彩内容等你来发现' },
  {
    scene: 'VideoPage',
    name: 'task',
    // Written out: the desk loads this file, and the sample tasks would bring it the shop, which needs a host.
    params: { articleId: 5105, taskId: 8103, taskType: 6, prizeType: 2, prizeCount: 5 },
    shows: '再浏览'
  },
  { scene: 'ContentLabelPage', params: { labelId: 11, contentId: 5101, contentType: 2 }, shows: '厨房灵感' },
  { scene: 'ContentSearchPage', params: { source: 1 }, shows: '热搜榜' },
  { scene: 'ContentSearchResultPage', params: { keyword: '冰箱', source: 1 }, shows: '说明书' },
  { scene: 'ContentSearchResultPage', name: 'none', params: { keyword: '自行车' }, shows: '暂无数据', isEmpty: true },
  { scene: 'InstructionsPage', shows: '通过已购产品查询' },
  { scene: 'InstructionsPage', name: 'none', user: '10003', shows: '您暂无已购产品电子说明书', isEmpty: true },
  { scene: 'InstructionSearchPage', shows: '热门搜索' },
  { scene: 'InstructionDetailPage', params: { skuId: goods.fridge.skuId }, shows: '电子说明书在线查阅永不丢失' },
  { scene: 'PdfViewerPage', params: { pdfLink: pdf }, shows: 'PDF阅读器' },
  {
    scene: 'ProtocolPage',
    params: { protocalName: '用户提现服务协议', protocalUrl: '/services/documents/withdrawal-agreement.pdf' },
    shows: '用户提现服务协议'
  }
]
