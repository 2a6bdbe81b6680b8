export interface HttpRequest {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  url: string
  headers?: Record<string, string>
  body?: string | FormData
  /** Listening makes a request to another origin ask first, so it is only done when wanted. */
  onUploadProgress?: (sent: number, total: number) => void
}

export interface HttpResponse {
  status: number
  headers: Record<string, string>
  text: string
}

function parseHeaders(lines: string) {
  const pairs = lines
    .trim()
    .split(/[\r\n]+/)
    .filter(Boolean)
    .map((line) => {
      const colon = line.indexOf(':')
      return [line.slice(0, colon).toLowerCase(), line.slice(colon + 1).trim()]
    })
  return Object.fromEntries(pairs) as Record<string, string>
}

function sendOverNetwork({ method, url, headers, body, onUploadProgress }: HttpRequest) {
  return new Promise<HttpResponse>((resolve, reject) => {
    const call = new XMLHttpRequest()
    call.open(method, url)
    for (const [name, value] of Object.entries(headers ?? {})) call.setRequestHeader(name, value)
    if (onUploadProgress) call.upload.onprogress = ({ loaded, total }) => onUploadProgress(loaded, total)
    call.onload = () =>
      resolve({ status: call.status, headers: parseHeaders(call.getAllResponseHeaders()), text: call.responseText })
    // Some screens end their own message with this text.
    call.onerror = () => reject(new Error('请检查网络连接'))
    call.ontimeout = call.onerror
    call.send(body)
  })
}

/** Sends one request. Any reply of a server resolves, whatever its status; only a failed transport rejects. */
export const http = { send: sendOverNetwork }
