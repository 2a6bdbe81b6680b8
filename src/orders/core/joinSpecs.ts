import { readable } from '../../foundation/util/unreadable'

/** The specification values of a goods line as one text: each is followed by a blank, the last one too. One without a list is taken as it is. */
export const joinSpecs = (specifications?: readonly string[] | null) =>
  [specifications ?? []]
    .flat()
    .map((value) => readable`${value} `)
    .join('')
