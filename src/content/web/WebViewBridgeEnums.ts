export const WebViewBridgeEnums = {
  /** From the web page to the shop. It may name some of the shop's own actions too. */
  ACTION_ID: {
    ACTION_CURRENT_URI: 100001,
    ACTION_SHARE: 100002,
    ACTION_LOGIN: 100003,
    ACTION_OPEN_WEB_VIEW: 100004,
    ACTION_OPEN_HOST_H5: 100005,
    ACTION_STATISTICS: 112000,
    ACTION_SET_NEED_SHARE: 112001,
    ACTION_SET_TITLE_BAR: 112002
  },
  /** From the shop to the web page. */
  REQUEST_ID: {
    REQUEST_CURRENT_URI: 100001,
    REQUEST_SHARE_RESULT: 100002,
    REQUEST_LOGIN_STATE: 100003,
    REQUEST_SHARE_PRESSED: 100004
  }
} as const

/** What a web page has sent: any of its fields may be missing, or of any type. */
export type WebMessage = Record<string, unknown>

export interface WebViewBridgeReply {
  requestID: number
  [field: string]: unknown
}
