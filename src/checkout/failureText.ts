/** What a failed call says about itself, for the end of a message. It may be empty. */
export function failureText(error: unknown) {
  if (error instanceof Error) return error.message
  return typeof error === 'string' ? error : ''
}
