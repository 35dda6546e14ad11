/*
 * Draws one line of feedback on the picture and has the same text announced, so that what is heard
 * matches what is seen.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { useAnnounced } from '@qv/mobile-ui/base/useAnnounced'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet } from 'react-native'
import { onPicture } from './onPicture'

/** What is wrong */
export function PhotoViability({ feedbackText }: { feedbackText: string }) {
  // Called with each draw; the oval's feedback and the error page both depend on it.
  useAnnounced(feedbackText, { atOnce: true })
  return <ContentText style={styles.text}>{feedbackText}</ContentText>
}

const styles = StyleSheet.create({
  text: {
    ...onPicture,
    fontFamily: fontFamily.semiBold,
    fontSize: 22,
    lineHeight: 28,
    textAlign: 'center',
  },
})
