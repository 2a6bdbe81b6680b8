/*
 * Opens the stops at 4, 12, 20 and so on.
 */
import { tour } from './tour'

tour(5)
