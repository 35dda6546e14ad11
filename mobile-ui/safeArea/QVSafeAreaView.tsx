/*
 * Stacks a header, an optional banner and the children in one column inside `SafeArea`. It names
 * no edges, so all four are kept free, as far as no frame around has done so. The caller's `style`
 * follows the frame's own and can override it.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { accessibility } from '../accessibility'
import { PeltoHeader } from '../header/PeltoHeader'
import { colors } from '../tokens/colors'
import { LumbraBanner } from './LumbraBanner'
import { SafeArea } from './SafeArea'

type Props = {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /**
   * When false, the title and both header sides are ignored.
   */
  showHeader?: boolean
  headerTitle?: string
  headerLeft?: ReactNode
  headerRight?: ReactNode
  /** Draws `lumbraBanner`, a device's quick-start banner, under the header */
  showLumbra?: boolean
  /**
   * Ignored unless `showLumbra` is true; if that is set without a banner, an empty strip still
   * opens.
   */
  lumbraBanner?: ReactNode
}

/** The frame of a main screen. */
export const QVSafeAreaView = ({
  children,
  style,
  showHeader = true,
  headerTitle,
  headerLeft,
  headerRight,
  showLumbra = false,
  lumbraBanner,
}: Props) => (
  <SafeArea style={[styles.frame, style]} {...accessibility('container-safe-area-view')}>
    <View style={styles.page}>
      {showHeader && (
        <PeltoHeader
          title={headerTitle}
          left={headerLeft}
          right={headerRight}
          {...accessibility('header')}
        />
      )}
      {showLumbra && <LumbraBanner component={lumbraBanner} />}
      {children}
    </View>
  </SafeArea>
)

const styles = StyleSheet.create({
  frame: { flex: 1, flexDirection: 'column', backgroundColor: colors.primaryWhite },
  page: { flex: 1, width: '100%', backgroundColor: colors.primaryWhite },
})
