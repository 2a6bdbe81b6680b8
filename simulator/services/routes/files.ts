/*
 * Takes uploads, keeps them in memory and serves them back under the addresses of both image
 * stores. A form body is cut into parts, each part is stored under a new id, and that id leads
 * back to its content and type. The register route only hands out numbers and stores nothing.
 */
import { fileStorage } from '../../../src/settings'
import { api, portable } from '../catalog'
import { type Route, type ServiceRequest, serve, succeed } from '../route'
import { sample } from '../world'

/** A file's content has one character for each byte. */
interface StoredFile {
  type: string
  content: string
}

const files = sample(() => new Map<string, StoredFile>())

/**
 * Splits a multipart body at its boundary. The piece before the first boundary and the closing
 * dashes after the last one are no parts, so slice drops them.
 */
function partsOf({ headers, body }: ServiceRequest) {
  const [, boundary] = /boundary=(.+)$/.exec(headers['content-type'] ?? '') ?? []
  return String(body)
    .split(`--${boundary}`)
    .slice(1, -1)
    .map((part) => {
      const [head = ''] = part.split('\r\n\r\n', 1)
      // The 4 skips the blank line after the headers (\r\n\r\n), and the -2 drops the line break
      // before the next boundary. Neither belongs to the file, and keeping them would alter its
      // bytes.
      return {
        name: /name="([^"]*)"/.exec(head)?.[1] ?? '',
        type: /content-type: *(\S+)/i.exec(head)?.[1] ?? 'application/octet-stream',
        content: part.slice(head.length + 4, -2)
      }
    })
}

function store(request: ServiceRequest) {
  const stored = partsOf(request).map(({ name, type, content }) => {
    // Nothing here removes a file, so the growing size keeps the numbers apart. The third upload,
    // a photo.png, gets an id ending in -3.png.
    const id = `${request.query.busiType}-${files.current.size + 1}.${name.split('.').at(-1)}`
    files.current.set(id, { type, content })
    const objectKey = `uploads/${id}`
    return { name, objectKey, url: fileStorage.imageCopies + objectKey }
  })
  return succeed(stored)
}

function read(_request: ServiceRequest, id = '') {
  const file = files.current.get(id)
  if (!file) return { status: 404, headers: {}, text: '' }
  // latin1 turns each character back into one byte, as StoredFile requires; another encoding would
  // damage pictures.
  return { status: 200, headers: { 'content-type': file.type }, text: file.content, encoding: 'latin1' }
}

/**
 * Raised before use, so the first id given out is 70001.
 */
const lastFileId = sample(() => 70000)

/** This service answers without the usual envelope. */
const register = ({ body }: ServiceRequest) => ({
  code: 100,
  result: body.files.map(() => ({ id: ++lastFileId.current }))
})

export const routes: Route[] = [
  serve(api.UPLOAD_FILE_TENCENT, store),
  serve((id) => `${fileStorage.imageCopies}uploads/${id}`, read),
  serve((id) => `${fileStorage.imageSources}uploads/${id}`, read),
  serve(portable.POST_FILE_TO_TOVRA_SERVICE, register)
]
