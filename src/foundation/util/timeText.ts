import { TimeFormatUtil } from './TimeFormatUtil'
import type { Time } from './time'

/** A time that a record may lack: then there is no text. */
export const timeText = (time: Time | null | undefined, format: string) =>
  time ? TimeFormatUtil.formatTime(time, format) : ''
