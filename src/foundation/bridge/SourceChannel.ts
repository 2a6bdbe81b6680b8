/** The kinds of terminal. Only the refrigerator and the two phones are hosts with abilities. */
export const SourceChannel = {
  UNKNOWN: -100,
  WECHAT: 1,
  IOS_MOBILE: 2,
  ANDROID_MOBILE: 3,
  PAD: 4,
  PC: 5,
  ANDROID_FRIDGE_X: 9,
  WECHAT_MINI: 13
} as const

export type SourceChannelName = keyof typeof SourceChannel
