/*
 * Opens the stops whose index leaves 1 when divided by 8.
 */
import { tour } from './tour'

tour(2)
