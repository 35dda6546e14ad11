/*
 * Frames a page with a header that has a back arrow on its left and a reload button on its right.
 * It has no hold on the page itself: the button only calls `onReload`, and the caller must reload
 * what it passed as `children`.
 */
import { BackArrow, ReloadButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

type Props = { title?: string; onReload: () => void; children: ReactNode }

/** A web page that fills the screen below a header with which it can be loaded anew. */
export const WebPageScreen = ({ title, onReload, children }: Props) => (
  <SafeArea style={styles.screen} {...accessibility('cart-container')}>
    <PeltoHeader
      title={title}
      left={<BackArrow />}
      right={<ReloadButton pressHandler={onReload} accessibilityLabel="cart-refresh-btn" />}
    />
    {children}
  </SafeArea>
)

/**
 * `flex: 1` gives the children a bounded height to fill below the header.
 */
const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } })
