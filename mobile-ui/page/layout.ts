import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { colors } from '../tokens/colors'

export const Layout = { DEFAULT_PADDING: 16, DEFAULT_BUTTON_HEIGHT: 44 } as const

/** Every stack of the device area: each screen draws its own header and comes from the right. */
export const deviceStackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'slide_from_right',
  contentStyle: { backgroundColor: colors.primaryWhite },
}
