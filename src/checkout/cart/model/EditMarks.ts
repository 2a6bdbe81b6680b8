/*
 * Holds the ticks of the cart's edit mode and passes changes on to a listener. The groups must
 * first be laid out by reset, since marks for an unknown group are ignored. A mark on a provider
 * or on the cart is pushed down to the lines, and a mark on a line can change the levels above it.
 */
import type { CartListener } from './cartEvents'

/** What is marked for deletion. Providers stand under their place in the cart, lines under their SKU. */
export interface CartEditState {
  all: boolean
  group: Record<number, { all: boolean; sku: Record<number, boolean> }>
}

/** Keeps the marks of the lines, of their providers and of the whole cart in step, and tells every change. */
export class EditMarks {
  state: CartEditState = { all: false, group: {} }

  constructor(private readonly send: CartListener) {}

  get markedSkus() {
    return Object.values(this.state.group).flatMap(({ sku }) =>
      Object.entries(sku).flatMap(([skuId, isMarked]) => (isMarked ? [Number(skuId)] : []))
    )
  }

  reset(skusOfProviders: number[][]) {
    const groups = skusOfProviders.map((skuIds) => ({
      all: false,
      sku: Object.fromEntries(skuIds.map((skuId) => [skuId, false]))
    }))
    // Spreading the array makes each provider's place its key: [[7, 8], [9]] gives groups 0 and 1.
    this.state = { all: false, group: { ...groups } }
  }

  markAll(selected: boolean) {
    this.state.all = selected
    for (const groupIndex of Object.keys(this.state.group).map(Number)) {
      this.markLinesOf(groupIndex, selected)
      this.send({ type: 'editGroup', groupIndex, selected })
    }
  }

  markGroup(groupIndex: number, selected: boolean) {
    if (!this.state.group[groupIndex]) return
    this.markLinesOf(groupIndex, selected)
    this.followGroup(groupIndex, selected)
  }

  markSku(groupIndex: number, skuId: number, selected: boolean) {
    const group = this.state.group[groupIndex]
    if (!group) return
    const wasWhole = group.all
    group.sku[skuId] = selected
    group.all = Object.values(group.sku).every(Boolean)
    if (!selected || group.all !== wasWhole) this.followGroup(groupIndex, selected)
    this.send({ type: 'editGroup', groupIndex, skuId, selected })
  }

  private markLinesOf(groupIndex: number, selected: boolean) {
    const group = this.state.group[groupIndex]
    if (!group) return
    group.all = selected
    for (const skuId of Object.keys(group.sku).map(Number)) {
      group.sku[skuId] = selected
      this.send({ type: 'editSku', groupIndex, skuId, selected })
    }
  }

  private followGroup(groupIndex: number, selected: boolean) {
    this.state.all = Object.values(this.state.group).every(({ all }) => all)
    this.send({ type: 'editAll', groupIndex, selected })
  }
}
