export class ArrayUtil {
  /** Rows of `size`; the last one holds the rest. */
  static group<Item>(list: readonly Item[], size: number) {
    return Array.from({ length: Math.ceil(list.length / size) }, (_, row) => list.slice(row * size, (row + 1) * size))
  }
}
