/*
 * Opens the stops with remainder 7, the last of eight legs.
 */
import { tour } from './tour'

tour(8)
