/*
 * Turns the text attributes of a widget record into typed values and prepares colour lists for
 * gradients. readAttributes looks up a reader for each attribute name and leaves text without one
 * as it is; the Attributes type is derived from the same table, so a new reader changes both the
 * value and its type.
 */
import type { WidgetLink } from '../../foundation/types'
import { readJson } from '../../foundation/util/values'
import type { WidgetRecord } from './layoutReply'
import type { LinkageStrip, LinkedBox } from './viewModels'

/** A text without digits has no number: it counts as absent. */
const numberOrNothing = (value: number) => (Number.isNaN(value) ? undefined : value)
/**
 * Parsing stops at the first character that does not fit: "12px" gives 12 and "3.9" gives 3.
 */
export const wholeNumber = (text: string) => numberOrNothing(Number.parseInt(text, 10))
const decimal = (text: string) => numberOrNothing(Number.parseFloat(text))

export function readRecord<Value extends object>(text: unknown) {
  const value = readJson<Value>(text)
  // An array is an object to typeof too, so it has to be ruled out by itself. The fields inside
  // are not checked against Value.
  return typeof value === 'object' && !Array.isArray(value) ? value : undefined
}

export function readList<Value>(text: unknown) {
  const value = readJson<Value[]>(text)
  return Array.isArray(value) ? value : undefined
}

/** How an attribute is read. All others stay text. */
const readers = {
  showSlogan: wholeNumber,
  overspread: wholeNumber,
  sku_id: wholeNumber,
  spu_id: wholeNumber,
  groupPersonCount: wholeNumber,
  act_id: wholeNumber,
  picsnum: wholeNumber,
  startNum: wholeNumber,
  endNum: wholeNumber,
  couponId: wholeNumber,
  couponPackId: wholeNumber,
  style: wholeNumber,
  endTime: wholeNumber,
  stock: wholeNumber,
  salesNum: wholeNumber,
  autoPlay: wholeNumber,
  isCover: wholeNumber,
  videoTime: wholeNumber,
  videoWidth: wholeNumber,
  videoHeight: wholeNumber,
  ruleStyle: wholeNumber,
  focusStyle: wholeNumber,
  cardType: wholeNumber,
  foldRow: wholeNumber,
  prod_real_price: decimal,
  market_price: decimal,
  prod_show_price: decimal,
  grouponPirce: decimal,
  preferentialPrice: decimal,
  priceUnitYuan: decimal,
  plusPrice: decimal,
  deductPrice: decimal,
  content: readRecord<WidgetLink>,
  couponInfo: readRecord<{ imgs?: string[]; content?: WidgetLink }>,
  coinInfo: readRecord<Omit<LinkedBox, 'id'>>,
  activityInfo: readRecord<Omit<LinkedBox, 'id'>>,
  parInfo: readRecord<LinkageStrip>,
  subInfo: readRecord<LinkageStrip>,
  bk_gradient_color: readList<string | null>,
  com_color: readList<string | null>,
  refresh_gradient_color: readList<string | null>,
  art_ids: readList<number | string>,
  label_ids: readList<number | string>,
  topicLabel: readJson,
  isLine: readJson<boolean>,
  isFold: readJson<boolean>
}

type Readers = typeof readers

export type Attributes = { [Key in keyof Readers]?: ReturnType<Readers[Key]> } & { [other: string]: string | undefined }

export function readAttributes(attrs: WidgetRecord['attrs']) {
  // Drops null and undefined, so readers get only text; an empty text stays in.
  const present = Object.entries(attrs ?? {}).filter((entry): entry is [string, string] => entry[1] != null)
  // hasOwn keeps an attribute named like an inherited member, such as "toString", from being taken
  // for one with a reader.
  const read = present.map(([key, text]) => [
    key,
    Object.hasOwn(readers, key) ? readers[key as keyof Readers](text) : text
  ])
  // An attribute whose reader finds nothing keeps its key with the value undefined, so test the
  // value, not the presence of the key.
  return Object.fromEntries(read) as Attributes
}

export const withoutGaps = (colors: (string | null)[] = []) =>
  colors.filter((color): color is string => typeof color === 'string' && color !== '')

/**
 * Handed out as the same array each time, so callers must not change it.
 */
const WHITE = ['#FFFFFF', '#FFFFFF']

/** Two colours where a gradient needs them: a single one counts twice. */
export function colorPair(colors: (string | null)[] | undefined, fallback = WHITE) {
  const [first, second] = Array.isArray(colors) ? colors : []
  // An empty text counts as missing: ["", "#A9DDE2"] gives "#A9DDE2" twice. Colours after the
  // second are ignored.
  const [top, bottom] = [first || second, second || first]
  return top && bottom ? [top, bottom] : fallback
}
