import { createRef } from 'react'
import type { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import type { CategoryAddPopup } from './add/CategoryAddPopup'
import type { CommodityAddPopup } from './add/CommodityAddPopup'
import type { CheckSelectedPopup } from './sheets/CheckSelectedPopup'
import type { SaveSchemeDialog } from './sheets/SaveSchemeDialog'
import type { SchemeDescriptionPopup } from './sheets/SchemeDescriptionPopup'

type Answer = [title: string, then?: () => void]

/** All that opens over the scheme's page. */
export class SchemeDialogs {
  readonly message = createRef<MyMessageDialog>()
  readonly name = createRef<SaveSchemeDialog>()
  readonly selected = createRef<CheckSelectedPopup>()
  readonly description = createRef<SchemeDescriptionPopup>()
  readonly categoryAdd = createRef<CategoryAddPopup>()
  readonly commodityAdd = createRef<CommodityAddPopup>()

  /** Every answer closes the question. */
  ask(question: string, ...answers: Answer[]) {
    const buttons = answers.map(([title, then]) => ({
      title,
      onPress: () => {
        this.message.current?.hide()
        then?.()
      }
    }))
    this.message.current?.show(undefined, question, undefined, buttons)
  }
}
