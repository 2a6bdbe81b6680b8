/** Small things that the device does for a screen. */

export const clipboard = {
  read: () => navigator.clipboard.readText(),
  write: (text: string) => navigator.clipboard.writeText(text)
}

export function dial(number: string) {
  const digits = number.replace(/[^\d+*#]/g, '')
  if (digits) location.href = `tel:${encodeURIComponent(digits)}`
}

/** Hands the address of another app to the system. Nothing happens where no app takes it. */
export function openInSystem(address: string) {
  location.href = address
}

/** The host knows nothing of the page that the shop's own addresses start from. */
export const addressForHost = (address: string) =>
  address.startsWith('/') ? new URL(address, location.href).href : address

/**
 * A picture of what a view shows, as an address that can be saved or shared. Takes the view or a ref that holds it. There
 * is none where a picture inside can't be read: the browser shows those of other servers, but hands out only some. One
 * that isn't needed stands in a view whose data name a stand-in.
 */
export async function captureView(view: unknown, quality = 0.8): Promise<string | undefined> {
  const element = view instanceof HTMLElement ? view : (view as { current?: unknown } | null)?.current
  if (!(element instanceof HTMLElement)) return undefined
  const { domToPng } = await import('modern-screenshot')
  let isWhole = true
  const placeholderImage = (picture?: Element) => {
    const standIn = picture?.closest<HTMLElement>('[data-stand-in]')?.dataset.standIn
    isWhole &&= Boolean(standIn)
    return standIn ?? ''
  }
  // Many servers allow the reading only where it is asked for. What was merely shown is kept without their leave.
  const requestInit: RequestInit = { cache: 'reload' }
  const picture = await domToPng(element, {
    quality,
    scale: devicePixelRatio,
    fetch: { placeholderImage, requestInit }
  })
  return isWhole ? picture : undefined
}
