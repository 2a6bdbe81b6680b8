/** Rows from `first` up to but without `end`. */
export interface Rows {
  first: number
  end: number
}

/** Where the rows of a list lie, one below the other. Rows that were never drawn have a guessed height. */
export class RowPlaces {
  /** Knows how high some rows will be. */
  guessHeight?: (row: number) => number | undefined
  private readonly heights = new Map<string, number>()
  /** Where rows start, as far as that has been asked for. */
  private readonly starts = [0]
  private keys: readonly string[] = []

  constructor(private guess: number) {}

  get count() {
    return this.keys.length
  }

  setKeys(keys: readonly string[]) {
    const changed = this.keys.findIndex((key, index) => key !== keys[index])
    if (changed >= 0) this.forgetAfter(changed)
    this.keys = keys
  }

  /** Answers by how much the row has grown. */
  measure(index: number, height: number) {
    const key = this.keys[index]
    if (key === undefined) return 0
    const before = this.heightOf(index)
    if (this.heights.get(key) !== height) {
      this.heights.set(key, height)
      this.forgetAfter(index)
    }
    return height - before
  }

  startOf(index: number) {
    const { starts } = this
    while (starts.length <= index) starts.push((starts.at(-1) ?? 0) + this.heightOf(starts.length - 1))
    return starts[index] ?? 0
  }

  /** The rows of which any part lies between two places. */
  between(from: number, to: number): Rows {
    let first = 0
    while (first < this.count && this.startOf(first + 1) <= from) first++
    let end = first
    while (end < this.count && this.startOf(end) < to) end++
    return { first, end }
  }

  /** Guesses the height of undrawn rows from the drawn ones. Done again later, it would shift every row far away. */
  guessFromMeasured() {
    const heights = [...this.heights.values()]
    this.guess = heights.reduce((sum, height) => sum + height, 0) / heights.length || this.guess
    this.forgetAfter(0)
  }

  private heightOf(index: number) {
    return this.heights.get(this.keys[index] ?? '') ?? this.guessHeight?.(index) ?? this.guess
  }

  private forgetAfter(index: number) {
    this.starts.length = Math.min(this.starts.length, index + 1)
  }
}

/** One step from the drawn rows towards the wanted ones, on the side where fewer lie beyond the visible ones. */
export function stepTowards(drawn: Rows, wanted: Rows, visible: Rows): Rows {
  const within = (row: number) => Math.min(Math.max(row, wanted.first), wanted.end)
  const [first, end] = [within(drawn.first), within(drawn.end)]
  const isShortAfter = end - visible.end <= visible.first - first
  if (end < wanted.end && (isShortAfter || first === wanted.first)) return { first, end: end + 1 }
  return { first: Math.max(first - 1, wanted.first), end }
}
