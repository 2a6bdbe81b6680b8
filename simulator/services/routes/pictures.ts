import { people } from '../../people'
import { type Route, serve } from '../route'

const svg = (text: string) => ({
  status: 200,
  headers: { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' },
  text
})

const grounds = ['#8fd3d9', '#f2b8a0', '#a9c7a0', '#c3b4e0', '#f0cf8a']

function portrait(userId: string) {
  const index = people.findIndex((one) => one.userId === userId)
  const initial = people[index]?.nickName.slice(0, 1) ?? '客'
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" fill="${grounds[(index + 5) % 5]}"/><text x="48" y="62" font-size="40" font-family="sans-serif" text-anchor="middle" fill="#fff">${initial}</text></svg>`
}

export const routes: Route[] = [
  serve(
    (id) => `/services/pictures/portrait-${id}.svg`,
    (_request, id = '') => svg(portrait(id))
  )
]
