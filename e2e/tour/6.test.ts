/*
 * Opens the stops whose index leaves 5 when divided by 8.
 */
import { tour } from './tour'

tour(6)
