import { agreementAddress } from '../../../src/settings'
import { type Route, serve } from '../route'

const titles: Record<string, string> = { 1: '用户服务协议', 2: '隐私政策', 3: '会员服务协议' }

const page = (title: string, version: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { margin: 0; font: 15px/1.7 system-ui, sans-serif; color: #2c2c2c }
  header { position: sticky; top: 0; padding: 52px 16px 12px; background: #fff; border-bottom: 1px solid #eee; text-align: center; font-weight: 500 }
  button { position: absolute; left: 16px; padding: 0 8px; border: 0; background: none; font-size: 22px; line-height: 1 }
  main { padding: 8px 16px 40px }
</style>
<header><button aria-label="返回" onclick="parent.postMessage(JSON.stringify({ type: 'goback' }), location.origin)">‹</button>${title}</header>
<main><p>${version}</p>${'<p>本协议由您与商城共同订立。请在使用前仔细阅读各条款；继续使用即表示您已理解并同意。</p>'.repeat(12)}</main>
</html>`

export const routes: Route[] = [
  serve(agreementAddress.production, ({ query }) => ({
    status: 200,
    headers: { 'content-type': 'text/html; charset=utf-8' },
    text: page(titles[query.protocolId ?? ''] ?? '协议', `第 ${Number(query.versionId) || 1} 版`)
  }))
]
