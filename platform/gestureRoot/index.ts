import { View } from 'react-native'

/** Gestures need no root in a browser, so the page's start is spared their library. */
export const GestureRoot = View
