import { observable, reaction, runInAction } from 'mobx'

const changes = observable.box(0)

/** The shopper has made, paid or changed an order, evaluated it or asked for its money back. */
export const noteOrderChange = () => runInAction(() => changes.set(changes.get() + 1))

/** For the lists of orders and refunds, which stay open under the screens where that happens. Answers how to stop. */
export const whenOrdersChange = (reload: () => void) => reaction(() => changes.get(), reload)
