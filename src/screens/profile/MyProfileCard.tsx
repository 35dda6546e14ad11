/*
 * Draws one card of the profile page and decides what a press on it does. Sign-in state,
 * configuration and the card's key together tell whether it is open: an open card goes to its
 * route through openCard, a closed one is dimmed and asks for a sign-in instead. The same values
 * decide how much progress is shown.
 */
import { colors } from '@qv/mobile-ui'
import { askToSignIn } from '@qv/mobile-ui/loginPrompt/askToSignIn'
import { accessibility } from '@qv/services/accessibility'
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { Pressable, StyleSheet } from 'react-native'
import { ConsultationCard } from './ConsultationCard'
import { type CardProps, openCard } from './openCard'
import { PictureCard } from './PictureCard'

/** Leads to a consultation, with its progress, or to a tool. */
export function MyProfileCard(card: CardProps) {
  const { item, index, profileData } = card
  const openRoute = useOpenRoute()
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  const forcesSignIn = useConfigurationStore(s =>
    Boolean(s.configurations.FORCE_SIGN_IN_SKIN_CONSULT),
  )
  // A card without a key counts as a tool.
  const isConsultation = Boolean(item.key?.includes('consultation'))
  // Signed-in people can open every card. A visitor can open a consultation while sign-in is not
  // forced, but never a tool.
  const isOpen = isAuthenticated || (isConsultation && !forcesSignIn)

  // For a visitor the progress counts as known, so where sign-in is forced the card reads 0 at
  // once. For a signed-in person the text stays unseen until profileData arrives.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() =>
        isOpen
          ? openCard(openRoute, card)
          : askToSignIn({ label: 'selfieTimeline', withSignUp: Boolean(item.enable_signup) })
      }
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      {...accessibility(`my-profile-card-${index}`)}
    >
      {isConsultation ? (
        <ConsultationCard
          item={item}
          isDimmed={!isOpen}
          showsProgress={isAuthenticated || forcesSignIn}
          isKnown={!isAuthenticated || profileData !== undefined}
          progress={isAuthenticated ? profileData?.[item.root_nav ?? ''] : undefined}
        />
      ) : (
        <PictureCard item={item} isDimmed={!isOpen} />
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: { backgroundColor: colors.white },
  pressed: { opacity: 0.7 },
})
