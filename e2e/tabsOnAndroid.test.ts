/*
 * Runs the shared tab tests for android in a process-ready file of its own.
 */
import { testTabs } from './tabPresses'

testTabs('android')
