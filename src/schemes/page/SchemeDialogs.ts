/*
 * Holds one ref for each dialog of the scheme's page, so that code outside the components can open
 * them. The page's components fill the refs when they mount; until then `current` is null, which
 * is why callers use `?.`.
 */
import { createRef } from 'react'
import type { Answer, MyMessageDialog, Question } from '../../kit/modal/MyMessageDialog'
import type { CategoryAddPopup } from './add/CategoryAddPopup'
import type { CommodityAddPopup } from './add/CommodityAddPopup'
import type { CheckSelectedPopup } from './sheets/CheckSelectedPopup'
import type { SaveSchemeDialog } from './sheets/SaveSchemeDialog'
import type { SchemeDescriptionPopup } from './sheets/SchemeDescriptionPopup'

/** All that opens over the scheme's page. */
export class SchemeDialogs {
  readonly message = createRef<MyMessageDialog>()
  readonly name = createRef<SaveSchemeDialog>()
  readonly selected = createRef<CheckSelectedPopup>()
  readonly description = createRef<SchemeDescriptionPopup>()
  readonly categoryAdd = createRef<CategoryAddPopup>()
  readonly commodityAdd = createRef<CommodityAddPopup>()

  /**
   * Without a mounted message dialog the answer is undefined, not `false`. `SchemeSaving` relies
   * on the difference: it takes only `false` as a refusal.
   */
  async ask(message: string, question?: Question): Promise<Answer> {
    return this.message.current?.ask(message, question)
  }
}
