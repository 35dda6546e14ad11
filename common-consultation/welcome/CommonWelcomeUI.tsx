/*
 * Lays out a section's welcome from texts and pictures that are handed in: the picture, the title,
 * the greeting, a note and, for a goal, a row with an icon. The only thing it fetches itself is
 * the signed-in user, whose name greet puts into the greeting. Missing texts leave their elements
 * in place but empty, while the goal's row depends on `isGoal` alone.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { WholePicture } from '@qv/mobile-ui/base/WholePicture'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { greet } from './greet'

type Props = {
  /** The address of the picture */
  welcomeImage?: string | null
  /**
   * Shown as it comes, with no name put in and no trimming.
   */
  welcomeTitle?: string | null
  /** With "{Name}" */
  welcomeContent?: string | null
  /**
   * Loses the white space at both ends before it is shown.
   */
  assessmentContent?: string | null
  /** Adds the notice about goals. */
  isGoal?: boolean
  /**
   * Read only where `isGoal` is set; without it the row holds the description alone.
   */
  goalImage?: string | null
  /**
   * Also needs `isGoal`: a description by itself does not bring up the row.
   */
  goalDescription?: string | null
}

/** The welcome of a section: what it is about, with the name of the person. */
export function CommonWelcomeUI({
  welcomeImage,
  welcomeTitle,
  welcomeContent,
  assessmentContent,
  isGoal = false,
  goalImage,
  goalDescription,
}: Props) {
  // Selects just the user, so other changes in the store do not render this again. Without a user
  // greet puts nothing in the name's place: "Hi {Name}!" becomes "Hi !".
  const user = useAuthStore(s => s.user)
  return (
    <View {...accessibility('common-welcome-container')}>
      <WholePicture
        uri={welcomeImage ?? undefined}
        accessibilityLabel=""
        {...accessibility('common-welcome-image')}
      />
      <View style={styles.body}>
        <Heading style={styles.title} {...accessibility('common-welcome-title')}>
          {welcomeTitle}
        </Heading>
        <ContentText style={styles.greeting} {...accessibility('common-welcome-description')}>
          {greet(welcomeContent, user)}
        </ContentText>
        <ContentText style={styles.note} {...accessibility('common-welcome-assesment-content')}>
          {assessmentContent?.trim()}
        </ContentText>
        {isGoal && (
          <View style={styles.goal}>
            {goalImage && (
              <Image
                source={{ uri: goalImage }}
                contentFit="contain"
                accessibilityLabel=""
                style={styles.goalIcon}
                {...accessibility('common-welcome-goal-icon')}
              />
            )}
            <ContentText
              style={styles.goalText}
              {...accessibility('common-welcome-goal-description')}
            >
              {goalDescription}
            </ContentText>
          </View>
        )}
      </View>
    </View>
  )
}

/**
 * Spread after the text style in each entry below, so that this colour wins over one the text
 * style may bring.
 */
const dark = { color: colors.primaryBlack }

const styles = StyleSheet.create({
  body: { gap: 16, padding: 20 },
  title: { ...textStyles.headlineLarge_H4, ...dark },
  greeting: { ...textStyles.bodyLarge, ...dark },
  note: { ...textStyles.bodySmallBold, ...dark },
  goal: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  goalIcon: { width: 40, height: 40 },
  goalText: { flex: 1, ...textStyles.bodyMedium, ...dark },
})
