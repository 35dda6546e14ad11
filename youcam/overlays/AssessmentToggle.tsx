/*
 * Draws a row of toggles for the analysis and tells the owner which engine features belong to the
 * chosen one. `getConfigs` turns the content into a map from toggle to features; a press goes
 * through `change`, which moves the selection and then tells both callbacks. The owner also hears
 * of the first selection without a press, so it need not know the default.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AssessmentToggleImages } from '../artwork/AssessmentToggleImages'
import { type CameraContent, textNamed } from '../cameraContent'
import { getConfigs } from './getConfigs'
import { onPlate } from './onPicture'
import { ToggleItem } from './ToggleItem'

type Props = {
  onToggle?: (features: readonly string[]) => void
  onEvent?: (event: { photoOverlayCounter: number }) => void
  content: CameraContent
}

const ArrowRightIcon = vectorIcon({ line: 'M3.75 12H20M13 5l7 7-7 7' })

/** What was found in the photo: everything, or one feature alone */
export function AssessmentToggle({ onToggle, onEvent, content }: Props) {
  // Worked out at the first draw alone: content that changes later gives new words but no other
  // toggles.
  const [featuresMap] = useState(() => getConfigs(content))
  const [selected, select] = useState('All')
  // A ref, since nothing drawn depends on it and `tell` must read the new count before the next
  // draw.
  const changes = useRef(0)

  function tell(key: string) {
    onToggle?.(featuresMap[key] ?? [])
    onEvent?.({ photoOverlayCounter: changes.current })
  }
  const tellFirst = useEffectEvent(() => tell(selected))
  // Reports 'All' with a count of 0; the first real change then reports 1.
  useEffect(() => tellFirst(), [])

  function change(key: string) {
    // Another press on the chosen toggle is neither counted nor told.
    if (key === selected) return
    select(key)
    changes.current++
    // Takes the key and not `selected`, which still holds the former choice until the next draw.
    tell(key)
  }

  const keys = Object.keys(featuresMap)
  return (
    <View>
      <View aria-hidden style={styles.hint}>
        <ContentText style={styles.hintText}>{content.scroll_text}</ContentText>
        <ArrowRightIcon size={14} color={colors.white} strokeWidth={2.5} />
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} role="radiogroup">
        {keys.map((key, index) => {
          // A toggle without pictures is left out. The label is looked up by the key in lower case
          // with underscores, so 'Dark Circles' asks for `dark_circles`, and the key itself stands
          // in when there is no such text.
          const images = AssessmentToggleImages[key]
          const isActive = key === selected
          return (
            images && (
              <ToggleItem
                key={key}
                svg={isActive ? images.active : images.inactive}
                text={textNamed(content, key.toLowerCase().replaceAll(' ', '_')) || key}
                height={isActive ? 55 : 45}
                isActive={isActive}
                onButtonPress={() => change(key)}
                isLast={index === keys.length - 1}
              />
            )
          )
        })}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  hint: {
    ...onPlate,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 4,
    marginRight: 12,
    marginBottom: 4,
  },
  hintText: { ...textStyles.bodySmallBold, color: colors.white },
})
