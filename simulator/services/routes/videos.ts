/*
 * Serves the sample clips and their covers from the files folder. Clips can be asked for whole or
 * in byte ranges, and names outside the lists get a 404 before a file is read.
 */
import { readFileSync } from 'node:fs'
import { videoHosts } from '../../../src/settings'
import { type Route, type ServiceRequest, serve } from '../route'
import { clips as feedClips } from '../samples/videos'

const ofFeed = Object.values(feedClips).map(({ file }) => file)
const clips = ['whole-house', 'fridge-tour', 'french-fridge', ...ofFeed]

const notFound = { status: 404, headers: {}, text: '' }
/**
 * Latin1 turns each byte into one character, so length and slice count bytes; a multi-byte
 * encoding would break the ranges.
 */
const read = (name: string) => readFileSync(new URL(`../files/${name}`, import.meta.url), 'latin1')

/** Players jump within a video by asking for a part of it. */
function clip({ headers }: ServiceRequest, name = '') {
  if (!clips.includes(name)) return notFound
  const file = read(`${name}.mp4`)
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? []
  const type = { 'content-type': 'video/mp4', 'accept-ranges': 'bytes' }
  if (from === undefined) return { status: 200, headers: type, text: file, encoding: 'latin1' }
  // Both ends are inclusive, unlike those of slice. With 1000 bytes, 'bytes=200-' gives 200 to 999
  // and 'bytes=200-299' gives 100 bytes.
  const [start, end] = [Number(from), Math.min(Number(to || Infinity), file.length - 1)]
  return {
    status: 206,
    headers: { ...type, 'content-range': `bytes ${start}-${end}/${file.length}` },
    text: file.slice(start, end + 1),
    encoding: 'latin1'
  }
}

function cover(_request: ServiceRequest, name = '') {
  if (!ofFeed.includes(name)) return notFound
  const headers = { 'content-type': 'image/jpeg', 'cache-control': 'max-age=3600' }
  return { status: 200, headers, text: read(`${name}.jpg`), encoding: 'latin1' }
}

export const routes: Route[] = [
  serve((name) => `/services/videos/${name}.mp4`, clip),
  serve((name) => `${videoHosts.cdn}/flow/art/${name}.mp4`, clip),
  serve((name) => `${videoHosts.cdn}/art/cover/${name}_cover_0.jpg`, cover)
]
