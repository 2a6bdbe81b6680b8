import { PixelRatio, StyleSheet as Platform } from 'react-native'

/** A hairline is the thinnest line of the screen; the platform's own is one point wide, up to three pixels. */
export const StyleSheet = { ...Platform, hairlineWidth: 1 / PixelRatio.get() }
