/** Small things that the device does for a screen. */

export const clipboard = {
  read: () => navigator.clipboard.readText(),
  write: (text: string) => navigator.clipboard.writeText(text)
}

export function dial(number: string) {
  const digits = number.replace(/[^\d+*#]/g, '')
  if (digits) location.href = `tel:${encodeURIComponent(digits)}`
}

/** A picture of what a view shows, as an address that can be saved or shared. */
export async function captureView(view: unknown, quality = 0.8): Promise<string | undefined> {
  if (!(view instanceof HTMLElement)) return undefined
  const { domToPng } = await import('modern-screenshot')
  return domToPng(view, { quality, scale: devicePixelRatio })
}
