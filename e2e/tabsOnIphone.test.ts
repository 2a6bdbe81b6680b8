/*
 * Runs the same shared tab tests with ios as the kind.
 */
import { testTabs } from './tabPresses'

testTabs('ios')
