/** What a failed call says about itself, for the end of a message. It may be empty. */
export function failureText(error: unknown) {
  // A gateway's error page leaves only the complaint of the JSON parser, which tells a shopper nothing.
  if (error instanceof SyntaxError) return ''
  if (error instanceof Error) return error.message
  return typeof error === 'string' ? error : ''
}
