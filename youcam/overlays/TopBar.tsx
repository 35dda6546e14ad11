/*
 * Shows three of the engine's checks side by side: light, a straight face and its position. Each
 * item passes the engine's colour through `getColor` and uses the result for both the icon and the
 * label. The bar reports its layout, from which `PreviewOverlay` learns how far down the oval must
 * begin.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { type PhotoViabilityIcon, PhotoViabilityIcons } from '../artwork/PhotoViabilityIcons'
import type { CameraContent } from '../cameraContent'
import type { Feedback } from '../steps/feedbackOf'
import { getColor } from './getColor'

type Props = {
  feedback: Feedback
  content: CameraContent
  /**
   * Also called when the height changes later, so the oval follows.
   */
  onLayout?: (event: LayoutChangeEvent) => void
}

/** The engine's checks, each in the colour of its result. The words beside them are read out. */
export const TopBar = ({ feedback, content, onLayout }: Props) => (
  <View aria-hidden style={styles.bar} onLayout={onLayout}>
    <TopBarItem icon="Lighting" label={content.lighting} color={feedback.lighting} />
    <TopBarItem icon="Straight" label={content.straight} color={feedback.faceFrontal} />
    <TopBarItem icon="Position" label={content.position} color={feedback.faceArea} />
  </View>
)

/**
 * Both may be missing: no label leaves the text empty, and no colour gives white.
 */
type ItemProps = { icon: PhotoViabilityIcon; label?: string; color?: string }

function TopBarItem({ icon, label, color }: ItemProps) {
  // Most colours pass as they are, but the ones listed as pale are replaced: '#6D6D6D' is drawn as
  // '#CE4348'.
  const shown = getColor(color)
  return (
    <View style={styles.item}>
      <View style={styles.icon}>
        <PhotoViabilityIcons icon={icon} fill={shown} stroke={shown} />
      </View>
      <ContentText numberOfLines={1} style={[styles.label, { color: shown }]}>
        {label}
      </ContentText>
    </View>
  )
}

/**
 * The fixed height of the icons keeps the labels level, even where the pictures differ in height.
 */
const styles = StyleSheet.create({
  // The engine's colours can be read on black alone, whatever the picture shows.
  bar: { flexDirection: 'row', gap: 8, padding: 8, backgroundColor: colors.black },
  item: { flex: 1, alignItems: 'center', gap: 4 },
  icon: { height: 32, justifyContent: 'center' },
  label: textStyles.bodySmallBold,
})
