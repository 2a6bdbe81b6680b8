/**
 * Holds the tabs, buttons, states and popups of the lottery's activity pages as plain constants.
 */
export const activityListTab = {
  MINE: { text: '我参与的', type: 1 },
  ALL: { text: '全部', type: 2 }
} as const

export const activityListButton = {
  MING_DAN: { text: '中奖名单', type: 'ming_dan' },
  KE_FU: { text: '联系客服兑奖', type: 'ke_fu' }
} as const

/**
 * Not interchangeable with activityListAllStatus: DAI_KAI_JIANG is 1 here and 0 there.
 */
export const activityListMineStatus = {
  WEI_ZHONG_JIANG: 0,
  DAI_KAI_JIANG: 1,
  YI_DUI_JIANG: 2,
  YI_ZHONG_JIANG: 3,
  YU_QI_WEI_DUI: 4
} as const

export const activityListAllStatus = {
  DAI_KAI_JIANG: 0,
  YI_KAI_JIANG: 1
} as const

/** The places for help codes. */
export const allHelpCodeNum = [0, 1, 2, 3] as const

/**
 * CSS gradients that run from top to bottom.
 */
export const helpButtonBg = {
  BLUE: 'linear-gradient(180deg, #00BBBF 0%, #0096C1 100%)',
  RED: 'linear-gradient(180deg, #ff9052 0%, #e01e1e 100%)'
} as const

/**
 * INVITE is 0, so a truth test would miss it.
 */
export const helpButtonType = {
  INVITE: 0,
  OTHER: 1,
  HELP: 2,
  TOJOIN: 3
} as const

export const helpResultPopupType = {
  PROGRESS_DONE: 1,
  HELP_DONE: 2,
  LOTTERY_FREE: 3
} as const
