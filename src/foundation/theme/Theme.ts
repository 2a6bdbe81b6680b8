/** A namespace, so that the colours in it weigh nothing where they aren't used. */
export * as Theme from './sizes'
export { getUIPt as getPt } from './sizes'
