/**
 * Reads a colour into its channel values and writes them in another notation, keeping no state.
 * hex2rgba and rgba2hex run a check first and use its error text only as a sign of refusal.
 */
const PARTS = { rgb: 3, rgba: 4 }

/**
 * Turns colour notations into each other. The eight-digit form has its alpha first. An input that can't be read comes
 * back as it is or as an empty text.
 */
export class ColorUtil {
  static hex2rgba(hex: string) {
    if (ColorUtil._checkHexColor(hex)) return hex
    // Doubles each digit of the short form: #F80 becomes FF8800.
    const digits = hex.length === 4 ? hex.slice(1).replace(/./g, '$&$&') : hex.slice(1)
    const bytes = (digits.match(/../g) ?? []).map((pair) => Number.parseInt(pair, 16))
    if (bytes.length === 3) return `rgb(${bytes.join(',')})`
    // Alpha is rounded to one decimal: #80FF0000 gives 128 / 255, so rgba(255,0,0,0.5).
    const [alpha = 0, ...color] = bytes
    return `rgba(${color.join(',')},${Math.round((alpha / 255) * 10) / 10})`
  }

  static rgba2hex(text: string) {
    const { errorMessage, rgbaColorArr } = ColorUtil._checkRgbaColor(text)
    if (errorMessage) return text
    const [red, green, blue, alpha] = rgbaColorArr.map(Number)
    // Alpha moves to the front. For rgba(255,0,0,0.5) it is 127.5, cut to 127, so the result is
    // #7FFF0000.
    const bytes = alpha === undefined ? [red, green, blue] : [255 * alpha, red, green, blue]
    return `#${bytes.map(ColorUtil._num2hex).join('')}`
  }

  static rgb2rgba(text: string, alpha: number | string) {
    // A refused text has an empty list, so it fails this count just as an rgba text with four
    // parts does.
    const isRgb = ColorUtil._checkRgbaColor(text).rgbaColorArr.length === PARTS.rgb
    return isRgb ? text.replace('rgb', 'rgba').replace(')', `,${alpha})`) : ''
  }

  static hex2ahex(hex: string, alpha: number) {
    return hex?.startsWith('#') ? `#${ColorUtil._num2hex(255 * alpha)}${hex.slice(1)}` : ''
  }

  static _checkHexColor(hex?: string | null) {
    if (!hex) return '十六进制颜色不能为空'
    if (!hex.startsWith('#')) return '十六进制颜色需以#开头'
    return [4, 7, 9].includes(hex.length) ? null : '十六进制颜色位数不对'
  }

  static _checkRgbaColor(text?: string | null): { errorMessage: string | null; rgbaColorArr: string[] } {
    const refuse = (errorMessage: string) => ({ errorMessage, rgbaColorArr: [] })
    if (!text) return refuse('颜色不能为空')
    const notation = /^rgba?/.exec(text)?.[0] as keyof typeof PARTS | undefined
    if (!notation) return refuse('颜色需以rgb或rgba开头')
    // Without parentheses this splits an empty text into one part, which the next check refuses.
    const parts = ColorUtil._getParenthesesStr(text).split(',')
    if (parts.length < 2) return refuse(`${notation}格式不正确`)
    if (parts.length !== PARTS[notation]) return refuse(`${notation}格式数据需要${PARTS[notation]}个参数`)
    return { errorMessage: null, rgbaColorArr: parts }
  }

  static _getParenthesesStr(text: string) {
    return /\(([^)]*)\)/.exec(text)?.[1] ?? ''
  }

  /** One byte; what is behind the point is cut. */
  static _num2hex(n?: number) {
    // The mask turns NaN into 0 and wraps larger values: 256 gives 00.
    return (Number(n) & 255).toString(16).toUpperCase().padStart(2, '0')
  }
}
