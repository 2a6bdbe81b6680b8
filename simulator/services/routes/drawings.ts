/*
 * Draws pictures on request from the art name in the address and the options in the query, and
 * serves the wordmark. The svg helper wraps the drawn text as a response that may be cached for an
 * hour.
 */
import { draw } from '../drawings/picture'
import { wordmark } from '../drawings/wordmark'
import { type Route, type ServiceRequest, serve } from '../route'

export const svg = (text: string) => ({
  status: 200,
  headers: { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' },
  text
})

/**
 * A width or height that is missing, zero or not a number becomes 400, and such a tone becomes 0.
 */
const drawing = ({ query }: ServiceRequest, art = '') =>
  svg(
    draw({
      art,
      width: Number(query.width) || 400,
      height: Number(query.height) || 400,
      words: query.text,
      tone: Number(query.tone) || 0,
      finish: query.finish
    })
  )

export const routes: Route[] = [
  serve((art) => `/services/pictures/drawing-${art}.svg`, drawing),
  serve('/services/pictures/wordmark.svg', () => svg(wordmark))
]
