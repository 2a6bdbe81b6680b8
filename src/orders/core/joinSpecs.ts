import { readable } from '../../foundation/util/unreadable'

/**
 * The specification values of a goods line as one text: each is followed by a blank, the last one too. A single value
 * may come without a list.
 */
export const joinSpecs = (specifications?: readonly string[] | null) =>
  [specifications ?? []]
    .flat()
    .map((value) => readable`${value} `)
    .join('')
