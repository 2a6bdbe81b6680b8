/*
 * Draws round-the-clock portraits as SVG text: one character on a coloured ground, chosen from a
 * person's id or from a name.
 */
import { people } from '../../people'
import { type Route, serve } from '../route'

const svg = (text: string) => ({
  status: 200,
  headers: { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' },
  text
})

const grounds = ['#8fd3d9', '#f2b8a0', '#a9c7a0', '#c3b4e0', '#f0cf8a']

/** Of one of the people by their id, or of anybody else by a Chinese name. */
function portrait(who: string) {
  const known = people.findIndex((one) => one.userId === who)
  // Takes the first Chinese character of the nickname, or of the given text for a stranger, and 客
  // if there is none.
  const initial = /\p{Script=Han}/u.exec(people[known]?.nickName ?? who)?.[0] ?? '客'
  // A known person's place in the list picks the ground, a stranger's character code otherwise: 王
  // is 29579, and 29579 % 5 = 4 gives the last colour.
  const index = known < 0 ? initial.charCodeAt(0) : known
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" fill="${grounds[index % grounds.length]}"/><text x="48" y="62" font-size="40" font-family="PingFang SC,Noto Sans CJK SC,Microsoft YaHei,sans-serif" text-anchor="middle" fill="#fff">${initial}</text></svg>`
}

export const routes: Route[] = [
  serve(
    (id) => `/services/pictures/portrait-${id}.svg`,
    (_request, id = '') => svg(portrait(id))
  )
]
