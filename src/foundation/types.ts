import type { HostUserInfo } from '../toolkit/hostModules'

/** The signed-in user as the host gives it. A signed-out user is the empty record. */
export type UserInfo = HostUserInfo

type LoginChange = 'CHANGE_TO_LOGIN' | 'CHANGE_TO_LOGOUT' | 'NO_CHANGE'

/** The answer of a login check, for every caller that waited and for CHECK_LOGIN_STATE_RESULT. */
export interface LoginResult {
  isLogin: boolean
  userInfo: UserInfo
  result: LoginChange
}

export interface LoginCheckOptions {
  /** Open the host's login page when nobody is signed in. */
  autoPull?: boolean
  /** Announce a change to the whole shop, but not that nothing changed. For checks that happen all the time. */
  quiet?: boolean
  callBack?: (answer: LoginResult) => void
  /** Some callers send it; every check asks the host anyway. */
  force?: boolean
}

/** An action id with the parameters of its target. It travels through the host as JSON text. */
export interface ActionInfo {
  actionID: number
  [parameter: string]: unknown
}

/** A jump as the layout service configures it. `link` is an id, a word, an address or the JSON text of an ActionInfo. */
export interface WidgetLink {
  type?: string
  link?: string
  /** Title of the banner or entry that carries the link. */
  name?: string
  /** The two categories of the type "categorylist". */
  firstCateCode?: string
  firstCateName?: string
  secondCateCode?: string
}

export interface MobBaseRes<Result = unknown> {
  /** 100 success, 603 a failure its caller shows, 919 the token has run out, any other a failure with a text. */
  code: number
  desc?: string
  result: Result
  sysTime?: number
  serverTimestamp?: number
  now?: number
  currentTime?: number
}

/** A reply of the shop's services. A few of them answer with `code` and `result` at the top instead. */
export interface ServerReply<Result = unknown> {
  mobBaseRes: MobBaseRes<Result>
}

export type Query = Record<string, unknown>

export interface RequestOptions {
  /** Cover the screen with the loading overlay while the call runs. */
  modalLoading?: boolean
  /** Show the server's own text when it refuses. Default true. */
  showToast?: boolean
  /**
   * Show nothing at all, not even that the network failed: the user doesn't know of this call. So its store keeps no error
   * either.
   */
  silent?: boolean
  /** Sign the query with the server's time. */
  encrypt?: boolean
  /** Send the signature headers. */
  needEncrypt?: boolean
  headers?: Record<string, string>
  /** The body goes out as it is. */
  rowBody?: boolean
  /** Nulls stay in the reply's lists, because the places of the others mean something. */
  keepGaps?: boolean
  /** Also put the user's token and the source channel into the body. */
  autoDataInBody?: boolean
  /** Who makes the call. The client asks the host and fills it in. */
  caller?: UserInfo
  /** Ends the call's loading mark. The client fills it in. */
  uncover?: () => void
  /** Throws at a result that its caller couldn't read. The call then fails like one without a reply. */
  // biome-ignore lint/suspicious/noExplicitAny: each caller knows what its service answers
  check?: (result: any) => unknown
  /** Wishes for a loading mark in the title bar. The shop's screens show their own. */
  barLoading?: boolean
}

/** What the portable stores and handlers hand to the HTTP injection point. */
export interface FetchRequest<Url extends string = string> {
  /** An endpoint of a catalogue, or a whole address. */
  url: Url
  header?: Record<string, string>
  method?: 'get' | 'post' | 'put' | 'upload' | 'delete'
  /** Keys without a value are not sent. */
  queryString?: Query
  body?: unknown
  others?: RequestOptions
}

/** One runtime environment. `NUM` is the host's number for it. */
export interface EnvInfo {
  NAME: string
  DESC: string
  ISPROD: boolean
  NUM: string
}
