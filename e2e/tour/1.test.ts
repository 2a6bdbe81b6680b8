/*
 * Opens stops 0, 8, 16 and so on; the first leg.
 */
import { tour } from './tour'

tour(1)
