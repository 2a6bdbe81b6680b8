// The build for older engines: a refrigerator's screen is seldom updated.
import { GlobalWorkerOptions, getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs'
import workerAddress from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?url'
import { webAddress } from './WebView'

GlobalWorkerOptions.workerSrc = workerAddress

/**
 * Tables for Chinese fonts that a document only names, and the readers of scanned pages. Each comes when it is needed;
 * their licences only lie beside them.
 */
const helperFiles = import.meta.glob<string>(['/node_modules/pdfjs-dist/{cmaps,wasm}/{*GB*.bcmap,*.wasm,LICENSE*}'], {
  query: '?url&no-inline',
  import: 'default',
  eager: true,
  exhaustive: true
})

class BinaryDataFactory {
  async fetch({ filename }: { filename: string }) {
    const address = Object.entries(helperFiles).find(([path]) => path.endsWith(`/${filename}`))?.[1]
    if (!address) throw new Error(`The shop doesn't bring ${filename}`)
    return new Uint8Array(await (await fetch(address)).arrayBuffer())
  }
}

/** There is none on plain http, or where the user has shut the storage. */
const openCache = async () => globalThis.caches?.open('documents').catch(() => undefined)

/** The pages of the document at a web address. They can be drawn until `leaving` aborts. */
export async function openPdf(url: string, leaving: AbortSignal) {
  const address = webAddress(url)
  if (!address) throw new Error(`No web address: ${url}`)
  const cache = await openCache()
  const kept = await cache?.match(address)
  const reply = kept ?? (await fetch(address, { signal: leaving }))
  if (!reply.ok) throw new Error(`The document was answered with ${reply.status}`)
  const file = await reply.blob()
  const data = await file.arrayBuffer()
  if (leaving.aborted) throw leaving.reason

  const reading = getDocument({ data, BinaryDataFactory })
  leaving.addEventListener('abort', () => reading.destroy())
  const pdf = await reading.promise
  // Only now, or an error page would be kept as the document. A full storage costs nothing but the next download.
  if (!kept) await cache?.put(address, new Response(file)).catch(() => {})
  return Promise.all(Array.from({ length: pdf.numPages }, (_page, index) => pdf.getPage(index + 1)))
}
