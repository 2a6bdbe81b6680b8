/** What is written in the place of a figure or a date that can't be read. Only one that is absent goes unlogged. */
export function unreadable(value: unknown) {
  if (value != null && value !== '') console.error('Unreadable value:', value)
  return '--'
}

/** A reply may hold anything in a figure's place, and reckoning with that gives NaN, also as the text of `toFixed`. */
export function figureText(value: unknown) {
  const isFigure = (typeof value === 'number' || typeof value === 'string') && !/\b(NaN|Infinity)\b/.test(String(value))
  return isFigure ? String(value) : unreadable(value)
}

/** Writes a sentence around what a reply says: readable`满${amount}减${reduction}`. What can't be read becomes "--". */
export const readable = (texts: TemplateStringsArray, ...parts: (string | number | null | undefined)[]) =>
  String.raw({ raw: texts }, ...parts.map(figureText))
