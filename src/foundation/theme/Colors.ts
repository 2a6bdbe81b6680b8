/** Single constants, so that each travels with the screen that uses it. */
export * as Colors from './designColors'
