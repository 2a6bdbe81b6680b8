/*
 * Serves the shop's agreements as complete HTML pages. The query picks title and version; the
 * clauses are the same for each agreement.
 */
import { agreementAddress } from '../../../src/settings'
import { type Route, serve } from '../route'

const titles: Record<string, string> = { 1: '用户服务协议', 2: '隐私政策', 3: '会员服务协议' }

/**
 * Turned into HTML once, when the module loads, and shared by all pages.
 */
const clauses = [
  ['一、账号', '请妥善保管账号与密码。通过您的账号完成的操作视为您本人的操作；发现被盗用时，请立即联系客服。'],
  ['二、商品与价格', '商品的价格与库存以提交订单时为准。优惠券、澜币与会员价的使用条件，见各自的规则说明。'],
  ['三、配送与安装', '订单将送至您填写的收货地址。需要安装的家电，由工程师在送达后与您预约上门时间。'],
  ['四、退换与保修', '符合条件的商品可在订单详情中申请退款或退货。保修期限与范围以商品的保修卡为准。'],
  ['五、个人信息', '我们仅为完成订单与提供服务而使用您的个人信息，未经您的同意不作他用。'],
  ['六、协议的变更', '条款如有变更，我们会提前通知。您不同意变更的，可以随时停止使用。']
].map(([heading, words]) => `<h4>${heading}</h4><p>${words}</p>`)

const BACK =
  '<svg viewBox="0 0 24 24" fill="none" stroke="#2C2C2C" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"><path d="M14.5 4.5 7 12l7.5 7.5"/></svg>'

/**
 * The back button sends a "goback" message to the window that frames the page. It arrives only if
 * that window has the same origin.
 */
const page = (title: string, version: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { margin: 0; font: 15px/1.7 "PingFang SC", "Noto Sans CJK SC", "Microsoft YaHei", sans-serif; color: #2c2c2c }
  header { position: sticky; top: 0; padding-top: 44px; background: #fff; border-bottom: 1px solid #eee; text-align: center; font-size: 17px; line-height: 44px }
  button { position: absolute; left: 4px; width: 44px; height: 44px; padding: 10px; border: 0; background: none }
  @media (min-width: 560px) { html { zoom: 1.6 } header { padding-top: 0 } }
  h4 { margin: 20px 0 -10px }
  main { padding: 8px 16px 40px }
</style>
<header><button aria-label="返回" onclick="parent.postMessage(JSON.stringify({ type: 'goback' }), location.origin)">${BACK}</button>${title}</header>
<main><p>${version}</p><p>本协议由您与商城共同订立。请在使用前仔细阅读各条款；继续使用即表示您已理解并同意。</p>${clauses.join('')}</main>
</html>`

/**
 * The reply has a status and a text, so it goes out as it is instead of being wrapped in JSON. An
 * unknown protocol gets the title "协议". A version that is missing, zero or no number counts as 1,
 * while "3" gives "第 3 版".
 */
export const routes: Route[] = [
  serve(agreementAddress.production, ({ query }) => ({
    status: 200,
    headers: { 'content-type': 'text/html; charset=utf-8' },
    text: page(titles[query.protocolId ?? ''] ?? '协议', `第 ${Number(query.versionId) || 1} 版`)
  }))
]
