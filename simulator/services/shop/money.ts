// Records hold yuan with two decimals at most. Whatever is computed goes through whole fen.

export const toFen = (yuan: number) => Math.round(yuan * 100)
export const toYuan = (fen: number) => fen / 100

export const sumOf = <Item>(items: Item[], amount: (item: Item) => number) =>
  toYuan(items.reduce((fen, item) => fen + toFen(amount(item)), 0))

export const plus = (...amounts: number[]) => sumOf(amounts, (amount) => amount)
export const minus = (amount: number, ...others: number[]) => toYuan(toFen(amount) - toFen(plus(...others)))
export const times = (amount: number, count: number) => toYuan(toFen(amount) * count)

/** What is saved when only this part of an amount is paid. A broken fen is not saved. */
export const savedAt = (amount: number, factor: number) =>
  toYuan(Math.floor((toFen(amount) * (10_000 - Math.round(factor * 10_000))) / 10_000))

/** An amount in shares that follow these weights and add up to it exactly. */
export function shareOut(amount: number, weights: number[]) {
  let [left, whole] = [toFen(amount), toFen(plus(...weights))]
  return weights.map((weight) => {
    const share = whole && Math.round((left * toFen(weight)) / whole)
    left -= share
    whole -= toFen(weight)
    return toYuan(share)
  })
}

/** What one of several pieces costs, to the fen. */
export const perPiece = (amount: number, pieces: number) => toYuan(Math.round(toFen(amount) / pieces))
