import { draw } from '../drawings/picture'
import { type Route, type ServiceRequest, serve } from '../route'

const answer = ({ query }: ServiceRequest, art = '') => ({
  status: 200,
  headers: { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' },
  text: draw({
    art,
    width: Number(query.width) || 400,
    height: Number(query.height) || 400,
    words: query.text,
    tone: Number(query.tone) || 0,
    finish: query.finish
  })
})

export const routes: Route[] = [serve((art) => `/services/pictures/drawing-${art}.svg`, answer)]
