import type { MobBaseRes, ServerReply } from '../types'
import type * as api from './endpoints/api'
import type * as portable from './endpoints/portable'

declare global {
  /**
   * The `result` of each endpoint of `ApiCatalog`, under its name. The store that calls an endpoint adds the line, in its
   * own file; client, list adapters and simulated services all read it. Names that share an address share the line.
   *
   *     declare global {
   *       interface ApiResults {
   *         GET_FANS_LIST: ResultPage<FanInfo>
   *       }
   *     }
   */
  interface ApiResults {}
  /** The same for `PortableApiCatalog`. */
  interface PortableApiResults {}
}

/** The usual result of a list. */
export interface ResultPage<Item> {
  list?: Item[] | null
  totalPageNum?: number | null
  totalCount?: number | null
  count?: number | null
}

/** For a service that answers with `code` and `result` at the top, without `mobBaseRes`. */
export type Flat<Result> = { isFlat: true; result: Result }

/** For a service that puts its fields beside `code` in place of a result. They are read from an outcome's `envelope`. */
export type BesideCode<Fields> = { isBesideCode: true; fields: Fields }

/** The address of an endpoint, also of one that is built from ids. */
export type AddressOf<Endpoint> = Endpoint extends (...ids: never[]) => infer Address ? Address : Endpoint

type Rows<Results, Catalog extends Record<keyof Results, unknown>> = {
  [Name in keyof Results]: [address: AddressOf<Catalog[Name]>, declared: Results[Name]]
}[keyof Results]

// An error here means that a result was declared under a name that its catalogue doesn't have.
type Row = Rows<ApiResults, typeof api> | Rows<PortableApiResults, typeof portable>

/** Both ways, because an address with ids also fits the pattern of a shorter one. */
type Find<Url, Each = Row> = Each extends [infer Address, infer Declared]
  ? [Url, Address] extends [Address, Url]
    ? [Declared]
    : never
  : never

type ReplyFor<Declared> = [Declared] extends [Flat<infer Result>]
  ? MobBaseRes<Result>
  : [Declared] extends [BesideCode<infer Fields>]
    ? { mobBaseRes: MobBaseRes & Fields }
    : ServerReply<Declared>

/** Whether a result has been declared for this address. */
export type IsDeclared<Url> = [Find<Url>] extends [never] ? false : true

/** What this address answers with. Its result is `unknown` until one is declared. */
export type ReplyOf<Url> = Url extends unknown
  ? IsDeclared<Url> extends true
    ? ReplyFor<Find<Url>[0]>
    : ServerReply
  : never

/** The record with `code` in a reply: its `mobBaseRes`, or a flat reply itself. */
export type EnvelopeIn<Reply> = Reply extends { mobBaseRes: infer Envelope } ? Envelope : Reply

export type EnvelopeOf<Url> = EnvelopeIn<ReplyOf<Url>>
