/** Rows from `first` up to but without `end`. */
export interface Rows {
  first: number
  end: number
}

/** Where the rows of a list lie along its axis. Rows that were never drawn have a guessed size. */
export class RowPlaces {
  private readonly sizes = new Map<string, number>()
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
  measure(index: number, size: number) {
    const key = this.keys[index]
    if (key === undefined) return 0
    const before = this.sizeOf(index)
    if (this.sizes.get(key) !== size) {
      this.sizes.set(key, size)
      this.forgetAfter(index)
    }
    return size - before
  }

  startOf(index: number) {
    const { starts } = this
    while (starts.length <= index) starts.push((starts.at(-1) ?? 0) + this.sizeOf(starts.length - 1))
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

  /** Guesses the size of undrawn rows from the drawn ones. Done again later, it would shift every row far away. */
  guessFromMeasured() {
    const sizes = [...this.sizes.values()]
    this.guess = sizes.reduce((sum, size) => sum + size, 0) / sizes.length || this.guess
    this.forgetAfter(0)
  }

  private sizeOf(index: number) {
    return this.sizes.get(this.keys[index] ?? '') ?? this.guess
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
