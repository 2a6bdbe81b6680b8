/*
 * Builds a wheel of goods whose draw takes place in the browser. The server picks up to six goods
 * and writes them into the page twice, as pictures on the wheel and as data for the script, and
 * both must keep the same order. A draw needs a token in the query behind the fragment; without
 * one the press only sends a message to the shop. Otherwise the script picks a good, turns the
 * wheel to it and reveals the button once the turn has ended.
 */
import type { ServiceRequest } from '../route'
import { listedSkus } from '../shop/goods'
import { partnerLink, sends, webPage } from './page'

/**
 * The gradient in the style has its 60deg steps written out, so another number of fields needs a
 * change there too.
 */
const FIELDS = 6

/**
 * The gradient starts at -30deg, which centres the first field under the pointer. Inside its
 * border the wheel is 280px wide, and the pictures turn about its middle: 110 + 30 and 24 + 116
 * both make 140.
 */
const style = `<style>
  body { background: linear-gradient(#e8452f, #f98a4b) fixed; text-align: center }
  h1, p, a { color: #fff }
  a { text-decoration: underline }
  button { border-color: #fff; color: #e8452f }
  .stand { position: relative; width: 300px; height: 300px; margin: 24px auto }
  #wheel { height: 100%; border: 10px solid #ffd98a; border-radius: 50%; transition: rotate 2s ease-out;
    background: repeating-conic-gradient(from -30deg, #fff 0 60deg, #fff1dc 0 120deg); rotate: 0deg }
  #wheel img { position: absolute; top: 24px; left: 110px; width: 60px; border-radius: 50%; transform-origin: 30px 116px }
  #draw { position: absolute; inset: 110px; padding: 0; border: 4px solid #ffd98a; border-radius: 50%; font-weight: bold; color: #fff; background: #e8452f }
  #draw::before { content: ''; position: absolute; top: -20px; left: 26px; border: 10px solid transparent; border-top: 0; border-bottom: 18px solid #e8452f }
</style>`

/** The shop names the user behind the fragment, where a page that routes by itself reads its query. */
const script = (goods: object[]) => `<script>
  const goods = ${JSON.stringify(goods)}
  const say = (text) => { document.querySelector('#result').textContent = text }
  let turns = 0
  function draw() {
    if (!new URLSearchParams(location.hash.split('?')[1]).get('token')) return send({ actionID: 100003, target: 0 })
    const field = Math.floor(Math.random() * goods.length)
    const wheel = document.querySelector('#wheel')
    wheel.style.rotate = (turns += 4) * 360 - field * ${360 / FIELDS} + 'deg'
    wheel.ontransitionend = () => {
      say('今日好物：' + goods[field].name)
      Object.assign(document.querySelector('#look'), { hidden: false, onclick: () => send({ actionID: 102016, skuId: goods[field].skuId }) })
    }
  }
  hear(({ requestID, result }) => {
    if (requestID === 100002 && result) say('谢谢分享')
    if (requestID === 100004)
      send({ actionID: 100002, title: '澜朵大转盘', desc: '转出你的今日好物', url: 'pages/entryPage/entryPage?actionID=103002', img: new URL(goods[0].img, location).href })
  })
  send({ actionID: 112001, needShare: true })
  send({ actionID: 112002, titleBarBgColor: '#e8452f', titleBarTheme: 'dark' })
</script>`

export function wheelPage({ headers }: ServiceRequest) {
  // Keeps one product for each art. A later one replaces the value but stays at the place of the
  // first.
  const kinds = new Map(listedSkus().map(({ art, skuId, name, img }) => [art, { skuId, name, img }]))
  const goods = [...kinds.values()].slice(0, FIELDS)
  // Picture 2 sits at 120 degrees, so turning the wheel back by as much brings it to the top: a
  // first draw of field 2 ends at 4 * 360 - 120 = 1320 degrees. Four more turns at each draw keep
  // the wheel moving forward.
  const fields = goods.map(({ img }, index) => `<img src="${img}" alt="" style="rotate: ${(index * 360) / FIELDS}deg">`)
  return webPage(
    '大转盘',
    `${style}<main><h1>转一转，遇见今日好物</h1>
<div class="stand"><div id="wheel">${fields.join('')}</div><button id="draw" onclick="draw()">抽奖</button></div>
<p id="result">每天都可以来试试手气</p><p><button id="look" hidden>去看看</button></p>
<button ${sends({ actionID: 108002 })}>我的优惠券</button> <button ${sends({ actionID: 103000 })}>每日签到</button>
<p><a href="rules.html">活动规则</a> · ${partnerLink(headers.host, '合作伙伴')}</p></main>${script(goods)}`
  )
}

export const wheelRulesPage = () =>
  webPage(
    '活动规则',
    '<main><h1>活动规则</h1><p>登录后即可参与，不限次数。</p><p>有疑问请拨打 <a href="tel:4000000000">客服热线</a>。</p></main>'
  )
