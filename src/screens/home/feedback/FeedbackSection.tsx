/*
 * Shows the home page's invitation to give feedback, with its texts and address taken from the
 * first home entry of the content. While there is no content, the picture and empty texts are
 * still drawn, but the button needs a label to appear. A press logs the address and then opens it
 * as a web page.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { type HomeAnswer, homeEntry } from '../homePage'
import { FeedbackSvg } from './FeedbackSvg'

export function FeedbackSection({
  contentStackData,
}: {
  /**
   * The answer sits one level down, under `data`, whereas ProfileSection takes the HomeAnswer
   * itself.
   */
  contentStackData?: { data?: HomeAnswer }
}) {
  // The fallback to an empty object keeps this from throwing while the answer, its first entry or
  // the feedback group is absent; all four values are then undefined.
  const { title, message, buttonText, buttonNavReference } =
    homeEntry(contentStackData?.data)?.feedback ?? {}

  function open() {
    // With no address no event is logged, but openWebPage is still called, so a press is not
    // silently dropped here.
    if (!buttonNavReference) return openWebPage(buttonNavReference)
    const params = { url: buttonNavReference }
    const action = 'navigate-to-feedback-webpage'
    Logger.event('homepage_feedback_navigate', 'FeedbackSection', params, action)
    openWebPage(buttonNavReference)
  }

  return (
    <View style={styles.section} {...accessibility('feedback-container')}>
      <FeedbackSvg {...accessibility('feedback-image')} />
      <Heading style={styles.title} {...accessibility('feedback-title')}>
        {title}
      </Heading>
      <ContentText style={styles.message} {...accessibility('feedback-text')}>
        {message}
      </ContentText>
      {buttonText ? (
        <Pressable
          accessibilityRole="button"
          onPress={open}
          style={styles.button}
          {...accessibility('feedback-button')}
        >
          <Text numberOfLines={1} style={textStyles.labelSmall}>
            {buttonText}
          </Text>
        </Pressable>
      ) : null}
    </View>
  )
}

export const styles = StyleSheet.create({
  section: { alignItems: 'center', paddingHorizontal: 20, paddingVertical: 30 },
  title: {
    ...textStyles.labelMedium,
    marginTop: 16,
    marginBottom: 9,
    textTransform: 'uppercase',
    textAlign: 'center',
  },
  message: {
    ...textStyles.bodyMedium,
    marginBottom: 5,
    paddingHorizontal: 60,
    textAlign: 'center',
  },
  button: {
    alignSelf: 'center',
    justifyContent: 'center',
    height: 44,
    marginTop: 16,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.primaryBlack,
  },
})
