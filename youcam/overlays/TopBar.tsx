import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, View } from 'react-native'
import { type PhotoViabilityIcon, PhotoViabilityIcons } from '../artwork/PhotoViabilityIcons'
import type { CameraContent } from '../cameraContent'
import type { Feedback } from '../steps/feedbackOf'
import { getColor } from './getColor'
import { onPicture } from './onPicture'

type Props = { feedback: Feedback; content: CameraContent }

/** The engine's checks, each in the colour of its result. The words beside them are read out. */
export const TopBar = ({ feedback, content }: Props) => (
  <View aria-hidden style={styles.bar}>
    <TopBarItem icon="Lighting" label={content.lighting} color={feedback.lighting} />
    <TopBarItem icon="Straight" label={content.straight} color={feedback.faceFrontal} />
    <TopBarItem icon="Position" label={content.position} color={feedback.faceArea} />
  </View>
)

type ItemProps = { icon: PhotoViabilityIcon; label?: string; color?: string }

function TopBarItem({ icon, label, color }: ItemProps) {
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

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingTop: 10,
    paddingBottom: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
  item: { flex: 1, alignItems: 'center' },
  icon: { height: 32, justifyContent: 'center' },
  // Room for the shadow, which ends where the text does
  label: { ...textStyles.bodySmallBold, ...onPicture, paddingHorizontal: 8, paddingVertical: 6 },
})
