import type { ContentWebMessage } from './ContentWebView'

/** A statistic that a web page's message stands for. */
export interface MessageReport {
  key: string
  action: string
  value: object
}

/** By type of message: key and action, the fields that are passed on, and what else the value says. */
export type MessageReports = Record<string, [key: string, action: string, fields?: string[], more?: object]>

export function reportOfMessage(reports: MessageReports, message: ContentWebMessage, contentId: unknown) {
  const type = String(message.type)
  const row = Object.hasOwn(reports, type) ? reports[type] : undefined
  if (!row) return undefined
  const [key, action, fields = [], more] = row
  const passed = Object.fromEntries(fields.map((name) => [name, message[name]]))
  return { key, action, value: { ...passed, content_id: contentId, ...more } } satisfies MessageReport
}

/** The link behind a message's `href`. Throws where that is no JSON, which ends the message. */
export const linkOf = ({ href }: ContentWebMessage) => JSON.parse(String(href))
