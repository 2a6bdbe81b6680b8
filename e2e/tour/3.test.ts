/*
 * Opens the stops at 2, 10, 18 and so on.
 */
import { tour } from './tour'

tour(3)
