import { accessibility } from '@pelto/services/accessibility'
import { textStyles } from '@qv/mobile-ui'
import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { type HomeAnswer, homeEntry } from '../homeContent'
import { ProfileCard } from './ProfileCard'
import { progressOf } from './progressOf'

export { ProgressCardType } from './progressOf'
export const TestID = 'profile-section'

type Props = {
  profileName?: string
  skinProfilePercentage?: number
  selfieCount?: number
  isAuthenticated: boolean
  contentStackData?: HomeAnswer
}

/** Greets the person and shows how far they have come. */
export const ProfileSection = memo(function ProfileSection({
  profileName = '',
  skinProfilePercentage = 0,
  selfieCount = 0,
  isAuthenticated,
  contentStackData,
}: Props) {
  const profile = homeEntry(contentStackData)?.profile
  const welcome = profileName
    ? // A function, since a name may hold a "$".
      profile?.welcome_back?.replace('{profileName}', () => profileName)
    : profile?.welcome_message
  return (
    <View testID={TestID} style={styles.section}>
      <View {...accessibility('home-v2-profile-section')}>
        <Text
          accessibilityRole="header"
          style={styles.title}
          {...accessibility('profile-section-title')}
        >
          {profile?.main_title}
        </Text>
        <Text style={styles.welcome} {...accessibility('profile-section-welcome-message')}>
          {welcome}
        </Text>
        <View style={styles.cards} {...accessibility('profile-section-cards-container')}>
          {profile?.cards?.map(card => (
            <ProfileCard
              key={card.slug}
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
  cards: { flexDirection: 'row', justifyContent: 'center' },
})
