/*
 * Shows one text in a band with a round close button. The text comes from the caller; whether the
 * band is open comes from useHint, which remembers per questionnaire that it was closed, so it
 * stays away on later visits.
 */
import { CircleCloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import type { OpenQuestionnaireId } from '../entry/ConsultationSection'
import { useHint } from './useHint'

type Props = { id: OpenQuestionnaireId; text: string | undefined }

/** What the first answers are good for, until the person has closed it */
export function Hint({ id, text }: Props) {
  const { isOpen, close } = useHint(id)
  // isOpen is false until storage has answered, so a hint closed earlier doesn't flash up; a
  // missing or empty text hides the band too.
  if (!isOpen || !text) return null
  return (
    <View style={styles.band}>
      <Text style={styles.text}>{text}</Text>
      <CircleCloseButton
        width={28}
        height={28}
        pressHandler={close}
        accessibilityLabel="section-landing-hint-close-btn"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    borderRadius: 4,
    backgroundColor: colors.accentAA10,
  },
  text: { ...textStyles.bodyMedium, flex: 1, paddingVertical: 12, color: colors.primaryBlack },
})
