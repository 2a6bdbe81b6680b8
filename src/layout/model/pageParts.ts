/*
 * Turns the untyped properties that surround a layout's widgets into typed parts of the page. The
 * entry point starts from empty parts and fills the header, the operation bar and the floating
 * icon from the fixed widgets; the share info has a reader of its own, and the refresh info stays
 * empty here. Plain fields pass through a text filter first, while nested links and flags are
 * parsed from the raw properties.
 */
import { actionBarTypeEnum } from '../../foundation/enums/WidgetEnums'
import type { WidgetLink } from '../../foundation/types'
import { readJson } from '../../foundation/util/values'
import { readRecord } from './attributes'
import type { FixedWidget, LayoutReply } from './layoutReply'
import type { FloatIconInfo, HeadInfo, OperationInfo, RefreshInfo, ShareInfo } from './viewModels'

type Properties = NonNullable<FixedWidget['properties']>

/** What a layout tells its page beside the widgets. */
interface PageParts {
  headInfo: HeadInfo
  tabName?: string
  refreshInfo: RefreshInfo
  shareInfo: ShareInfo
  operationInfo: OperationInfo
  floatIconInfo: FloatIconInfo
}

/** The page draws these itself, outside the widgets: what is no text would cost the shopper the whole screen. */
export const onlyTexts = <Texts extends object>(record: Texts) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => typeof value === 'string')) as Partial<Texts>

/**
 * Only the exact text '1' shows the share button; a missing flag, or a number 1 that the text
 * filter has dropped, hides it.
 */
export function readShareInfo(shareInfo: NonNullable<LayoutReply['shareInfo']>): ShareInfo {
  const { isShare, title, description, shareImg, placardShareImg } = onlyTexts(shareInfo)
  return { showShareBtn: isShare === '1', title, desc: description, posterImage: shareImg, cardImage: placardShareImg }
}

/**
 * The parsed content has to come after the spread, so that it replaces the raw text of the same
 * name, even when parsing yields undefined.
 */
const readHeadInfo = (properties: Properties): HeadInfo => ({
  ...onlyTexts(properties),
  content: readRecord<WidgetLink>(properties.content)
})

/** Pictures win over colours; either counts only with both its looks. */
function actionBarType(bar: Properties) {
  // A picture for one look alone falls through to the colours: an initial picture with both
  // colours set gives BGCOLOR.
  if (bar.initialBackgroundImg && bar.targetBackgroundImg) return actionBarTypeEnum.BGIMAGE
  if (bar.initialBackgroundColor && bar.targetBackgroundColor) return actionBarTypeEnum.BGCOLOR
  return actionBarTypeEnum.NORMAL
}

/**
 * The bar type is chosen from the texts as configured, before the colour defaults below apply. A
 * target colour alone thus stays NORMAL, although the initial background becomes '#ffffff'. An
 * empty text takes the default too.
 */
function readOperationInfo(properties: Properties): OperationInfo {
  const texts = onlyTexts(properties)
  return {
    hoverButtonContent: texts.content,
    hoverButtonImg: texts.imgUrl,
    hoverButtonName: texts.buttonName,
    showCart: readJson<boolean>(properties.showCart),
    showHoverButton: readJson<boolean>(properties.showSuspensionButton),
    actionBarType: actionBarType(texts),
    initialIconColor: texts.initialIconColor || '#000000',
    initialBackgroundColor: texts.initialBackgroundColor || '#ffffff',
    initialBackgroundImg: texts.initialBackgroundImg,
    targetBackgroundColor: texts.targetBackgroundColor,
    targetBackgroundImg: texts.targetBackgroundImg,
    targetIconColor: texts.targetIconColor
  }
}

function readFloatIconInfo(properties: Properties): FloatIconInfo {
  const texts = onlyTexts(properties)
  return {
    newUserImg: texts.newUserImg,
    oldUserImg: texts.oldUserImg,
    touristImg: texts.touristImg,
    newUserJumpConfig: readRecord<WidgetLink>(properties.newUserJumpConfig),
    oldUserJumpConfig: readRecord<WidgetLink>(properties.oldUserJumpConfig),
    touristJumpConfig: readRecord<WidgetLink>(properties.touristJumpConfig)
  }
}

/** The last fixed widget of a type counts; other types are none of ours. */
export function readPageParts(fixedWidgets?: FixedWidget[] | null): PageParts {
  const parts: PageParts = { headInfo: {}, refreshInfo: {}, shareInfo: {}, operationInfo: {}, floatIconInfo: {} }
  // A missing list counts as empty, and null entries are dropped before their type is read.
  for (const fixed of (fixedWidgets ?? []).filter(Boolean)) {
    const properties = fixed.properties ?? {}
    if (fixed.type === 99) parts.headInfo = readHeadInfo(properties)
    if (fixed.type === 100) parts.operationInfo = readOperationInfo(properties)
    if (fixed.type === 101) parts.floatIconInfo = readFloatIconInfo(properties)
  }
  return parts
}
