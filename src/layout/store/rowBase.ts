import type { WidgetBase } from '../model/viewModels'
import { VisibleIslogin } from '../model/WidgetVisibleHandler'
import { widgetTypeConfig } from '../model/widgetTypes'

/** A row that no layout holds, for a list that was opened below one. Each opening gives it a new key. */
export const rowBase = (type: keyof typeof widgetTypeConfig): WidgetBase => ({
  key: Date.now(),
  type: widgetTypeConfig[type],
  wrapBackgroundColorList: [],
  visibleType: '100',
  visibleLoginType: VisibleIslogin.DONT_LOGIN
})
