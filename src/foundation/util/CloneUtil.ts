/**
 * Copies a value deeply; structuredClone throws on a function inside it.
 */
export class CloneUtil {
  static clone<Value>(value: Value): Value {
    return structuredClone(value)
  }
}
