/** Single constants, so that each travels with the screen that uses it. */
export * as ThemeColors from './palette'
