export class FormatterUtil {
  static validKey(value: unknown) {
    return value !== undefined && value !== null
  }

  /** Answers nothing for a text that is no JSON. */
  static toJson({ type = 'string', value }: { type?: string; value?: string | null }): unknown {
    if (type !== 'string' || !FormatterUtil.validKey(value)) return undefined
    try {
      return JSON.parse(value as string)
    } catch {
      return undefined
    }
  }
}
