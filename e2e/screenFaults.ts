// biome-ignore-all lint/performance/useDomNodeTextContent: only what is visible counts
import type { AnySample } from '../simulator/scenes/samples'

/** Runs in the phone: what the view in front shows. */
function look() {
  const isSeen = (element: Element) => element.checkVisibility({ visibilityProperty: true })
  const view = document.querySelector<HTMLElement>('.shop-view[data-state="front"]')
  const all = <Kind extends Element>(selector: string) =>
    [...(view?.querySelectorAll<Kind>(selector) ?? [])].filter(isSeen)
  const texts = [
    view?.innerText,
    ...all<HTMLInputElement>('input, textarea').flatMap(({ value, placeholder }) => [value, placeholder]),
    ...all<HTMLIFrameElement>('iframe').map(({ contentDocument }) => contentDocument?.body?.innerText)
  ]
  return {
    // A tab has one screen, which its router never names.
    top: globalThis.currentPageName?.replace(/-\d+$/, '') ?? view?.dataset.view,
    text: texts.join('\n').trim(),
    hasMedia: all('video, canvas, iframe').length > 0,
    // The page in a tab beside the chosen one may well be empty.
    statuses: all('[data-testid^="status-"]')
      .filter(
        (element) => element.getBoundingClientRect().left < innerWidth && element.getBoundingClientRect().right > 0
      )
      .map((element) => element.getAttribute('data-testid')?.replace('status-', ''))
  }
}

/** What is wrong with the screen that a sample has opened, whichever browser runs it. */
export async function faultsOf(
  run: (code: typeof look) => Promise<ReturnType<typeof look>>,
  { scene, tab, leadsTo = scene, shows = '', isEmpty }: AnySample
) {
  const seen = await run(look)
  const errors = seen.statuses.filter((status) => !(isEmpty && ['empty', 'searchNoData'].includes(status ?? '')))
  const leaks = seen.text.match(/.{0,20}(undefined|NaN|\bnull\b|\[object |Invalid Date).{0,20}/g) ?? []
  return [
    seen.top !== leadsTo && seen.top !== (tab ?? leadsTo) && `${seen.top} is on top`,
    !seen.text && !seen.hasMedia && 'nothing is drawn',
    !seen.text.includes(shows) && `"${shows}" is missing`,
    seen.text.includes('正在加载...') && 'it is still loading',
    isEmpty && seen.statuses.length === 0 && 'it is not empty',
    ...errors.map((status) => `it shows the view "${status}"`),
    ...leaks.map((text) => `it says "${text}"`)
  ].filter(Boolean)
}
