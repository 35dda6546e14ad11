import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useRoutineRunPage } from '../RoutineRunContext'
import { SimpleControls } from './SimpleControls'

type Props = {
  /** The palette's own by default */
  color?: string
  /** What to do next, in a white band */
  band?: string
  hasControls?: boolean
  children: ReactNode
}

/** On a small phone what is to be done would lie out of sight. */
export const useIsShort = () => useWindowDimensions().height < 700

/** The page of a run while no step runs: what is to be done, and the ways on. */
export function MomentPage({ color, band, hasControls = false, children }: Props) {
  const { look } = useRoutineRunPage()
  const isShort = useIsShort()
  return (
    <View style={[styles.page, { backgroundColor: color ?? look.background }]}>
      <ScrollView contentContainerStyle={[styles.content, isShort && styles.tight]}>
        {children}
      </ScrollView>
      {band && (
        <View style={styles.band}>
          <ContentText style={styles.bandText}>{band}</ContentText>
        </View>
      )}
      {hasControls && <SimpleControls />}
    </View>
  )
}

const centred = { textAlign: 'center', color: colors.primaryBlack } as const

export const momentStyles = StyleSheet.create({
  headline: { ...textStyles.headlineLarge_H4, ...centred },
  large: { ...textStyles.bodyXLargeBold, ...centred },
  text: { ...textStyles.bodyLarge, ...centred },
  bold: { ...textStyles.bodyLargeBold, ...centred },
})

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 20,
    paddingVertical: 24,
    paddingHorizontal: 20,
  },
  tight: { gap: 12, paddingVertical: 12 },
  band: { paddingVertical: 14, paddingHorizontal: 20, backgroundColor: colors.primaryWhite },
  bandText: { ...textStyles.bodyMediumBold, ...centred },
})
