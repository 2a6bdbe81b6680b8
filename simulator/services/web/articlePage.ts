/*
 * Turns an article id into a web page of the article: picture, tags, fixed sections, a product
 * card and a like button. The inline script keeps the like in the page and talks to the shop
 * through send and hear, which webPage defines ahead of the body. Pressed without a token, the
 * like button asks for a login and acts once a notice says that it is done.
 */
import type { ServiceRequest } from '../route'
import { artOf, findArticle, headPictureOf } from '../samples/articles'
import { listedSkus } from '../shop/goods'
import { follows, partnerLink, productCard, sends, webPage } from './page'

const sections = [
  [
    '先从习惯说起',
    '很多问题不在机器，而在每天顺手的那几个动作。我们请售后工程师翻了半年的上门记录，发现八成的麻烦都能提前避免。'
  ],
  [
    '三步就够了',
    '第一步，看清说明书里推荐的摆放位置和用量；第二步，选对模式，不必事事开到最大；第三步，每个月留出十分钟做一次清洁。'
  ],
  ['实测一周', '编辑部照着做了七天，每天同一时间记录。变化从第三天开始明显，耗电也比原来少了一成左右。'],
  ['什么时候该找师傅', '出现异响、漏水或者反复报错时，请先断电，再预约上门服务，不要自行拆机。']
].map(([title, text]) => `<h2>${title}</h2><p>${text}</p>`)

/** A like needs a login: the page asks for it, and goes on when the shop says it is done. */
const script = `<script>
  let token = new URLSearchParams(location.search).get('token')
  let isLiked = false
  function like() {
    isLiked = !isLiked
    document.querySelector('#like').textContent = isLiked ? '已点赞' : '点赞'
    send({ type: 'collect', collect: isLiked })
  }
  const pressLike = () => (token ? like() : send({ type: 'goToLogin', from: 'like' }))
  hear((notice) => {
    if ('token' in notice) token = notice.token
    if (notice.isLogin && notice.from === 'like') like()
  })
  addEventListener('scroll', () => send({ type: 'scroll', scrollTop: scrollY }))
  addEventListener('scrollend', () =>
    send({ type: 'scrollEnd', percentage: Math.round((100 * (scrollY + innerHeight)) / document.body.scrollHeight) }))
  send({ type: 'showCollect' })
</script>`

export function articlePage({ query, headers }: ServiceRequest) {
  // An unknown id still gets a page with status 200, since webPage sets no other.
  const article = findArticle(query.articleId)
  if (!article) return webPage('内容不存在', '<main><p>内容不存在或已下架</p></main>')
  const { id, name = '', labels = [] } = article
  const head = headPictureOf(article)
  // Prefers a product that shares the article's art and falls back to the first listed one. With
  // nothing listed, sku is undefined and the card is left out.
  const sku = listedSkus().find(({ art }) => art === artOf(article)) ?? listedSkus()[0]
  // The link is JSON text inside a message that sends encodes once more, so the receiver has to
  // parse href separately.
  const link = JSON.stringify({ type: 'product', link: String(sku?.skuId) })
  const toProduct = sends({ type: 'action', href: link, linkType: 'product' })
  const tags = labels.map((label) => {
    // One press on a tag sends two messages in this order: clicktag, then the link to follow.
    const toLabel = follows({ actionID: 120003, labelId: label.id, contentId: id, contentType: 2 })
    return `<button class="tag" ${sends({ type: 'clicktag', tag_id: label.id }, toLabel)}># ${label.name}</button>`
  })
  return webPage(
    name,
    `${head ? `<img src="${head}" alt="" style="aspect-ratio: 750 / 640">` : ''}
<main><h1>${name}</h1><small>澜朵生活研究所</small> ${tags.join(' ')}
${sections.slice(0, 2).join('')}${sku ? productCard(sku, toProduct) : ''}${sections.slice(2).join('')}
<p>延伸阅读：${partnerLink(headers.host, '家电评测网的长期测试')}</p></main>
<footer><button id="like" onclick="pressLike()">点赞</button><button class="main" ${toProduct}>文中好物</button></footer>${script}`
  )
}
