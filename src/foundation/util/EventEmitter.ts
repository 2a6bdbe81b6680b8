/** The app-wide channel under the name that the shop's logic knows. */
export { deviceEvents as EventEmitter } from '../../toolkit/events'
