/*
 * Lets the user pick one of the pictures in `host.album`, and saves pictures that the shop sends
 * by address. A saved picture is downloaded and turned into an object URL, which goes to the front
 * of the album, where the picker finds it.
 */
import type { HostMethods } from '../../../src/toolkit/hostModules'
import type { Host } from '../Host'
import type { ClosePage, HostPage } from '../HostPages'

/** A copy on this device, as the host keeps one. */
async function download(address: string) {
  const reply = await fetch(address)
  // `fetch` resolves for a 404 too, so without this check an error page would be kept as a
  // picture.
  if (!reply.ok) throw new Error(`the picture answers ${reply.status}`)
  return URL.createObjectURL(await reply.blob())
}

export function openAlbum(host: Host, pick: (picture: string | null) => void = () => {}) {
  // New pictures go in front, so the labels count down: of three, the first row is 图片 3, and a
  // picture keeps its number when others are added.
  const page = (close: ClosePage): HostPage => ({
    title: '相册',
    head: host.album.length === 0 ? { title: '还没有图片', text: '商城保存的图片会出现在这里' } : undefined,
    isGrid: true,
    rows: host.album.map((picture, index) => ({
      label: `图片 ${host.album.length - index}`,
      picture,
      press: () => close(() => pick(picture))
    }))
  })
  host.pages.open(page, () => pick(null))
}

export const albumCalls = (host: Host) =>
  ({
    openAlbum: (_first, _second, _third, callback) => openAlbum(host, callback),
    requestImageSave(_identifier, _kind, mode, address, callback) {
      // The copy is answered in whichever mode, but only `album` keeps it.
      const keep = (copy: string) => {
        if (mode === 'album') host.album = [copy, ...host.album]
        callback(true, copy)
      }
      // As the second argument of `then`, the failure branch hears of a failed download only. An
      // error thrown inside `keep` doesn't answer the shop a second time.
      download(address).then(keep, () => callback(false, '图片保存失败'))
    }
  }) satisfies Partial<HostMethods>
