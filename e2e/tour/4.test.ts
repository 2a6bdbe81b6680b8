/*
 * Opens the stops whose index leaves 3 when divided by 8.
 */
import { tour } from './tour'

tour(4)
