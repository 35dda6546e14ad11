import type { ViewStyle } from 'react-native'

/** The place of a main category, also while it loads */
export const categoryCard = { width: '90%', height: 212, borderRadius: 8 } satisfies ViewStyle
