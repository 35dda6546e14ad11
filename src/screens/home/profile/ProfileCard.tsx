/*
 * Draws one card of the profile section: a picture within a ring that fills with the progress, and
 * below it a text that fits the progress. A press opens the card's route directly, or goes through
 * the sign-in prompt if the card demands authentication and the person is not signed in.
 */
import { CircularProgress } from '@qv/common-consultation/CircularProgress'
import { colors, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { askToSignIn } from '@qv/mobile-ui/loginPrompt/askToSignIn'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { Logger } from '@qv/services/logging/Logger'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { Pressable, StyleSheet } from 'react-native'
import type { ProfileCard as Card } from '../homePage'
import { HOME_V2 } from '../routeNames'

/**
 * `progress` has no question mark, so a caller must pass it, even if only as undefined.
 */
type Props = {
  card: Card
  /** Per cent; nothing while it is not known */
  progress: number | undefined
  isAuthenticated: boolean
}

/**
 * The upper limit is tested first: 100 or more gives the complete text, anything else above 0,
 * such as 50, the continue text, and 0 the start text.
 */
function textOf({ start_text, continue_text, complete_text }: Card, progress: number) {
  if (progress >= 100) return complete_text
  return progress > 0 ? continue_text : start_text
}

export function ProfileCard({ card, progress, isAuthenticated }: Props) {
  const openRoute = useOpenRoute()
  const isComplete = progress !== undefined && progress >= 100
  // Its other texts say how far the person has come.
  const name = useSharedText('yourConsultation', 'Your consultation')
  // Compared with undefined and not tested for truth, because 0 is a known progress and must lead
  // to the start text.
  const text = progress === undefined ? name : textOf(card, progress)

  // Also handed to the sign-in prompt, so the event is logged when the page opens and not when the
  // prompt appears.
  function open() {
    const screen = card.navigation_reference
    const action = 'navigate-to-my-profile-page'
    Logger.event('homepage_profile_navigate', 'ProfileSection', { screen }, action)
    openRoute(screen, { originPath: HOME_V2 })
  }

  return (
    <Pressable
      accessibilityRole="button"
      onPress={() =>
        isAuthenticated || !card.force_authentication
          ? open()
          : askToSignIn({ label: 'home v2 profile section', onSignedIn: open })
      }
      style={styles.card}
      {...accessibility(`profile-section-${card.slug ?? ''}`)}
    >
      <CircularProgress
        isMiniProgressBar
        size={80}
        strokeWidth={7}
        maxValue={100}
        currentValue={progress}
        bgColor={colors.neutral40}
        pgColor={isComplete ? colors.accentC40 : colors.warningMain}
        consultImage={pictureSource(card.imageConnection)}
        circularStyles={styles.picture}
      />
      <ContentText style={styles.text}>{text}</ContentText>
    </Pressable>
  )
}

/**
 * The picture is centred across the ring of 80: 6 on the left, 68 wide, 6 on the right. Its radius
 * is half its width, which makes it round, so these numbers must change together with the ring's
 * size.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', width: 110, paddingTop: 20, paddingHorizontal: 5 },
  picture: { top: 7, left: 6, width: 68, height: 68, borderRadius: 34 },
  text: { ...textStyles.bodySmallBold, marginTop: 7, textAlign: 'center' },
})
