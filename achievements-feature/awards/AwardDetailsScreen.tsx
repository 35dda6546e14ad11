/*
 * Shows a single award in full, or a short notice when the route brought none. The award in the
 * route is exchanged for its newer state before drawing, so the page follows what the store learns
 * while it is open. From there the award goes down to the badge, the texts and the progress bar;
 * nothing is written back.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { DateLength, formatVisibleDate } from '@qv/services/localization/formatDate'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import type { Award } from '../records/Award'
import { CountedBadge } from './AwardBadge'
import { AwardProgress } from './AwardState'
import { isInProgress, tileColor } from './awardFacts'
import { useNewerAwards } from './useNewerAwards'

/**
 * Everything in params is optional here, although callers in the app pass an award: the page must
 * also survive being opened with none.
 */
type Props = { route: { params?: Partial<AchievementsRoutes['AWARD_DETAILS']> } }

/** One award: what it is for, and how far the person has come. Its own texts are all that it says. */
export function AwardDetailsScreen({ route }: Props) {
  // The hook stands before any test of the award, since hooks must run in the same order at each
  // drawing. It yields a function, which is then applied to the award of the route.
  const newer = useNewerAwards()
  // Without params or an award the expression stops early, so newer is not called with undefined
  // and the notice is drawn instead.
  const award = route.params?.award && newer(route.params.award)
  return (
    <SafeArea edges={['top', 'bottom']} style={styles.page} {...accessibility('award-details')}>
      <PeltoHeader left={<BackArrow />} />
      {award ? <AwardDetails award={award} /> : <NoAward />}
    </SafeArea>
  )
}

/**
 * Unlike the state line on a card, which picks one of them, this shows the date and the progress
 * together when an award was earned and is begun anew. The badge takes 55% of the window's width,
 * at most 280: a width of 400 gives 220, and from about 510 on it stays at 280. Its height follows
 * its width.
 */
function AwardDetails({ award }: { award: Award }) {
  const { width } = useWindowDimensions()
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={[styles.stage, { backgroundColor: tileColor(award) }]}>
        <CountedBadge award={award} width={Math.min(width * 0.55, 280)} />
      </View>
      <View style={styles.texts}>
        <Heading level={1} style={styles.title}>
          {award.title}
        </Heading>
        <ContentText style={styles.secondaryTitle}>{award.secondaryTitle}</ContentText>
        <ContentText style={styles.subtitle}>{award.subtitle}</ContentText>
        {award.lastAwarded && (
          <Text style={styles.date} {...accessibility('award-details-date')}>
            {formatVisibleDate(award.lastAwarded, DateLength.long)}
          </Text>
        )}
        <ContentText style={styles.description}>{award.description}</ContentText>
        {isInProgress(award) && (
          <View style={styles.progress}>
            <AwardProgress award={award} color={colors.progressBlue} />
          </View>
        )}
        <ContentText style={styles.disclaimer}>{award.disclaimer}</ContentText>
      </View>
    </ScrollView>
  )
}

/**
 * A component of its own, so the shared text is asked for only when there is no award to show.
 */
function NoAward() {
  const text = useSharedText('pageNotFound', 'This page cannot be opened.')
  return (
    <View style={styles.empty} {...accessibility('award-details-empty')}>
      <Text style={styles.description}>{text}</Text>
    </View>
  )
}

/**
 * The count plate hangs 11 below the badge. The stage's lower padding of 43 therefore leaves 32
 * under the plate, as much as there is above the badge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { paddingBottom: 24 },
  stage: { alignItems: 'center', paddingTop: 32, paddingBottom: 43 },
  texts: { gap: 12, padding: 24 },
  title: { ...textStyles.headlineLarge_H4, textAlign: 'center', color: colors.primaryBlack },
  secondaryTitle: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
  subtitle: { ...textStyles.bodyMediumBold, textAlign: 'center', color: colors.primaryBlack },
  date: { ...textStyles.bodyMediumBold, textAlign: 'center', color: colors.neutral70 },
  description: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
  progress: { paddingVertical: 8 },
  disclaimer: { ...textStyles.bodySmall, textAlign: 'center', color: colors.neutral70 },
  empty: { flex: 1, justifyContent: 'center', padding: 40 },
})
