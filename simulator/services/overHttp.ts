/*
 * Adapts Node's HTTP request and response to the plain records that the services work with.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { RawReply, RawRequest } from './route'

/**
 * Decodes only after joining all parts, because a character may be split between two of them.
 */
async function readText(request: IncomingMessage) {
  const parts: Buffer[] = []
  for await (const part of request) parts.push(part as Buffer)
  const hasFiles = request.headers['content-type']?.startsWith('multipart/')
  // Uploads hold arbitrary bytes; "latin1" keeps one character for each, where "utf8" would
  // replace invalid ones.
  return Buffer.concat(parts).toString(hasFiles ? 'latin1' : 'utf8')
}

/** Hands a request from the network to the services, and their reply back. */
export async function answerOverHttp(
  answer: (request: RawRequest) => Promise<RawReply>,
  request: IncomingMessage & { originalUrl?: string },
  response: ServerResponse
) {
  const reply = await answer({
    method: request.method ?? 'GET',
    url: request.originalUrl ?? request.url ?? '',
    headers: request.headers as Record<string, string>,
    body: await readText(request)
  })
  response.writeHead(reply.status, reply.headers).end(reply.text, reply.encoding ?? 'utf8')
}
