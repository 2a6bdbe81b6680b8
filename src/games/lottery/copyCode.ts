import { copyText } from '../../kit/controls/copyText'

/** For the code with which a prize is claimed. */
export const copyCode = (code?: string | number | null) => copyText(String(code ?? ''), '兑换码已复制')
