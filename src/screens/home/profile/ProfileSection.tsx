/*
 * Renders the profile part of the home page: a title, a line of welcome and the progress cards,
 * all taken from the first home entry. The caller supplies the person's figures, progressOf picks
 * the one that belongs to a card by its slug, and ProfileCard shows it. Content without title,
 * welcome and cards renders nothing.
 */
import { textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { type HomeAnswer, homeEntry } from '../homePage'
import { ProfileCard } from './ProfileCard'
import { progressOf } from './progressOf'

export { ProgressCardType } from './progressOf'
export const TestID = 'profile-section'

/**
 * The section is memoised with a shallow comparison, so a new contentStackData object draws it
 * again even if its content is the same.
 */
type Props = {
  profileName?: string
  /** Nothing while it is not known */
  skinProfilePercentage?: number
  /**
   * Left out, it counts as 0, so the selfie card shows a known 0 per cent.
   */
  selfieCount?: number
  /**
   * When false, each card gets a progress of 0 and with it the start text, whatever the figures
   * say.
   */
  isAuthenticated: boolean
  contentStackData?: HomeAnswer
}

/** Greets the person and shows how far they have come. */
export const ProfileSection = memo(function ProfileSection({
  profileName = '',
  skinProfilePercentage,
  selfieCount = 0,
  isAuthenticated,
  contentStackData,
}: Props) {
  const profile = homeEntry(contentStackData)?.profile
  // A function, since a name may hold a "$".
  const welcomeBack = profile?.welcome_back?.replace('{profileName}', () => profileName)
  // The name is tested first because welcomeBack exists without one too, and would then greet with
  // a gap. An empty name, or content without that text, falls back to the general message.
  const welcome = (profileName && welcomeBack) || profile?.welcome_message
  const cards = profile?.cards ?? []
  if (!profile?.main_title && !welcome && cards.length === 0) return null
  return (
    <View testID={TestID} style={styles.section}>
      <View {...accessibility('home-v2-profile-section')}>
        <Heading style={styles.title} {...accessibility('profile-section-title')}>
          {profile?.main_title}
        </Heading>
        <ContentText style={styles.welcome} {...accessibility('profile-section-welcome-message')}>
          {welcome}
        </ContentText>
        <View style={styles.cards} {...accessibility('profile-section-cards-container')}>
          {cards.map((card, index) => (
            <ProfileCard
              // biome-ignore lint/suspicious/noArrayIndexKey: editors may call two alike, or none
              key={index}
              card={card}
              isAuthenticated={isAuthenticated}
              progress={
                isAuthenticated
                  ? progressOf(card.slug ?? '', { skinProfilePercentage, selfieCount })
                  : 0
              }
            />
          ))}
        </View>
      </View>
    </View>
  )
})

export const styles = StyleSheet.create({
  section: { padding: 20, paddingBottom: 30 },
  title: { ...textStyles.headlineSmall_H6, marginBottom: 5 },
  welcome: { ...textStyles.titleSmall, textTransform: 'uppercase' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
})
