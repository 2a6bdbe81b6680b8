import { isValidElement } from 'react'

/** NaN, what a text without digits gives as a number, is as good as absent. */
export function isSet<Value>(value: Value): value is Exclude<Value, null | undefined | 0 | ''> {
  return Boolean(value) || value === false
}

/** Reads JSON text, also one that was encoded several times. Answers nothing for nonsense. */
export function readJson<Value = unknown>(text: unknown): Value | undefined {
  let value = text
  try {
    while (typeof value === 'string') value = JSON.parse(value)
  } catch {
    return undefined
  }
  return (value ?? undefined) as Value | undefined
}

/** The type of an element is no JSON: two different ones would read the same. */
function refuseElements(_key: string, value: unknown) {
  if (isValidElement(value)) throw new TypeError('An element has no JSON text')
  return value
}

/** Compares by value. Callbacks don't count; what can't be written as JSON counts as different. */
export function sameByJson(a: unknown, b: unknown) {
  if (a === b) return true
  try {
    return JSON.stringify(a, refuseElements) === JSON.stringify(b, refuseElements)
  } catch {
    return false
  }
}
