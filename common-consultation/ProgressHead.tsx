import { colors } from '@qv/mobile-ui/tokens/colors'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { CommonCircularProgress } from './CommonCircularProgress'

type Props = Pick<ViewProps, 'testID' | 'accessible' | 'accessibilityLabel'> & {
  /** In per cent */
  progress: number
  picture?: Picture | null
  /** Beside the ring, which stands in the middle without it */
  children: ReactNode
}

/** How far a consultation has come: its ring, and what there is to say about it. */
export const ProgressHead = ({ progress, picture, children, ...identity }: Props) => (
  <View style={styles.row} {...identity}>
    <CommonCircularProgress
      isMiniProgressBar
      size={80}
      strokeWidth={7}
      maxValue={100}
      minValue={progress}
      bgColor={colors.neutral400}
      pgColor={colors.accentA400}
      consultImage={pictureSource(picture ?? undefined)?.uri}
    />
    {children && <View style={styles.texts}>{children}</View>}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  texts: { flex: 1, gap: 4 },
})
