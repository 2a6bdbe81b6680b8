/** With the invisible marks that colour an emoji or join it to the next: left behind, they would count as text. */
const EMOJI = /[\u{1F300}-\u{1F64F}\u{1F680}-\u{1F6FF}\u{1F900}-\u{1FBFF}\u{2600}-\u{27FF}]\uFE0F?\u200D?/gu

const ENTITIES: Record<string, string> = { '<': '&lt;', '>': '&gt;', '&': '&amp;', ' ': '&nbsp;', '"': '&quot;' }

const partsOf = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10))

export class StringUtil {
  /** Masks the middle of a mobile number; any other number comes back as it is. */
  static filterPhone<Phone>(phone: Phone) {
    const digits = String(phone)
    return digits.length === 11 ? `${digits.slice(0, 3)}****${digits.slice(7)}` : phone
  }

  static filterSpace(text = '', all = false) {
    return all ? text.replace(/\s/g, '') : text.trim()
  }

  static removeEmoji(text?: string | null) {
    return (text ?? '').replace(EMOJI, '')
  }

  /** Takes the blanks too. */
  static filterEmoji(text?: string | null) {
    return StringUtil.removeEmoji(text).replaceAll(' ', '')
  }

  static filterSensitiveChar(text: string) {
    return text.replace(/[<>& "]/g, (character) => ENTITIES[character] ?? character)
  }

  /** Keeps the first characters, masks the next ones and keeps the rest. */
  static switchToStar(text: string | null = '', keep = 1, count = 1, mask = '*') {
    const characters = [...(text ?? '').trim()]
    if (keep >= characters.length || count >= characters.length) return characters.join('')
    return [...characters.slice(0, keep), mask.repeat(count), ...characters.slice(keep + count)].join('')
  }

  /** Compares all numbers, a missing one as 0. A part that isn't a number equals any other. */
  static compareVersion(a: string, b: string) {
    const [left, right] = [partsOf(a), partsOf(b)]
    for (let place = 0; place < Math.max(left.length, right.length); place++) {
      const [mine = 0, other = 0] = [left[place], right[place]]
      if (mine > other) return 1
      if (mine < other) return -1
    }
    return 0
  }
}
