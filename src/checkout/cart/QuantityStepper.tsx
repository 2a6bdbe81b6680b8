/*
 * Shows a quantity that can be stepped or typed, and hands a changed wish to its owner, limited to
 * between 1 and the stock. Three values overlay one another: what is being typed hides the wish
 * that was sent, and the wish hides `quantity`. Both buttons and leaving the field end in
 * `change`, which drops the typed value and shows the limited wish until the answer comes.
 */
import { useState } from 'react'
import { latestGuard } from '../../foundation/stores/latest'
import { QuantityBox } from '../../kit/controls/QuantityBox'
import { Toast } from '../../shell/overlay/Toast'

export const quantityChange = { REDUCE: 1, TYPED: 2, INCREASE: 3 } as const
export type QuantityChange = (typeof quantityChange)[keyof typeof quantityChange]

export interface QuantityStepperProps {
  quantity: number
  /** Without it the quantity can't be stepped up. */
  stock?: number
  /** The wish shows until the answer comes, and then `quantity` again. */
  onQuantityChange: (quantity: number, kind: QuantityChange) => Promise<unknown>
  /** More than the stock was wanted. */
  onQuantityOverFlow: () => void
}

/** `disabled` holds for the two buttons; the field stays open. */
export function QuantityStepper(props: QuantityStepperProps & { disabled?: boolean }) {
  const { quantity, stock, disabled, onQuantityChange, onQuantityOverFlow } = props
  const [begin] = useState(latestGuard)
  const [wished, setWished] = useState<number>()
  const [typed, setTyped] = useState<number>()
  const known = wished ?? quantity
  const shown = typed ?? known

  function withinLimits(wanted: number) {
    // A stock of 0, or none, sets no upper limit here. With a stock of 120, 999 reports the
    // overflow and becomes 120, while -2 shows the toast and becomes 1.
    if (stock && wanted > stock) {
      onQuantityOverFlow()
      return stock
    }
    if (wanted < 1) Toast.show('请左滑删除商品')
    return Math.max(wanted, 1)
  }

  async function change(wanted: number, kind: QuantityChange) {
    setTyped(undefined)
    if (wanted === known) return
    const allowed = withinLimits(wanted)
    const isLatest = begin()
    setWished(allowed)
    await onQuantityChange(allowed, kind)
    // The answer to an earlier wish must not wipe a later one that is still on its way.
    if (isLatest()) setWished(undefined)
  }

  return (
    <QuantityBox
      value={shown}
      isAtLeast={shown <= 1}
      isAtMost={stock !== undefined && shown >= stock}
      disabled={disabled}
      onReduce={() => shown > 1 && change(shown - 1, quantityChange.REDUCE)}
      onIncrease={() => shown < (stock ?? 0) && change(shown + 1, quantityChange.INCREASE)}
      onType={setTyped}
      onBlur={() => change(shown, quantityChange.TYPED)}
    />
  )
}
