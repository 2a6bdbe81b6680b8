/** What is written in the place of a figure or a date that can't be read. Only one that is absent goes unlogged. */
export function unreadable(value: unknown) {
  if (value != null && value !== '') console.error('Unreadable value:', value)
  return '--'
}
