import { readFileSync } from 'node:fs'
import { type Route, type ServiceRequest, serve } from '../route'

const clips = ['whole-house', 'fridge-tour', 'french-fridge']

/** Players jump within a video by asking for a part of it. */
function clip({ headers }: ServiceRequest, name = '') {
  if (!clips.includes(name)) return { status: 404, headers: {}, text: '' }
  const file = readFileSync(new URL(`../files/${name}.mp4`, import.meta.url), 'latin1')
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? []
  const type = { 'content-type': 'video/mp4', 'accept-ranges': 'bytes' }
  if (from === undefined) return { status: 200, headers: type, text: file, encoding: 'latin1' }
  const [start, end] = [Number(from), Math.min(Number(to || Infinity), file.length - 1)]
  return {
    status: 206,
    headers: { ...type, 'content-range': `bytes ${start}-${end}/${file.length}` },
    text: file.slice(start, end + 1),
    encoding: 'latin1'
  }
}

export const routes: Route[] = [serve((name) => `/services/videos/${name}.mp4`, clip)]
