/*
 * Opens the stops at 6, 14, 22 and so on.
 */
import { tour } from './tour'

tour(7)
