/*
 * Puts together the closing page of a section or of a whole consultation: a head with title and
 * progress, then either the list of sections or a picture with a description, and the buttons
 * below. Whether a section key was given decides between the two forms. All figures come from the
 * helpers in summaryProgress, which get the same set of props for the head and for the rows, so
 * the percentage and the marks rest on the same data.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { PressPause } from '@qv/mobile-ui/base/PressPause'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Arrival } from '../Arrival'
import type { StoredProfile } from '../answers/ConsultationSectionData'
import { CommonSubtitle } from './CommonSubtitle'
import { SummaryRow } from './SummaryRow'
import type { SummaryTexts } from './SummaryTexts'
import { sectionState, totalProgress } from './summaryProgress'

type Props = {
  /** Of the section itself, as it was just answered */
  progressPercentage?: number
  /**
   * Texts and pictures from the content; any of them may be missing, so the buttons and the list
   * have fallbacks.
   */
  listItem: SummaryTexts
  /**
   * The state as saved, which may lag behind `progressPercentage` for the section that was just
   * answered.
   */
  apiProgress: StoredProfile
  /** The section's key; without one there is no list of sections. */
  sectionName?: string
  /** Of the answered sections' icons */
  iconColor: string
  /**
   * Reached only through the revisit button, which is not there without a `sectionName`.
   */
  onBackButtonPress: () => void
  onContinueButtonPress: () => void
}

/**
 * Start of the identifiers of the page and its buttons. The rows build theirs from a text of their
 * own, so a change here does not reach them.
 */
const label = 'consultation-completed-section'

/** The end of a section: how far the whole consultation has come, and where it goes on. */
export function CommonCompletedSection({
  listItem,
  iconColor,
  onBackButtonPress,
  onContinueButtonPress,
  ...summary
}: Props) {
  // `summary` holds the props not taken out above: `sectionName`, `progressPercentage` and
  // `apiProgress`. The default of 0 applies to the local variable alone; `summary` keeps an
  // undefined percentage, which `totalProgress` treats otherwise than 0.
  const { sectionName, progressPercentage = 0 } = summary
  // Read on every render, as a hook must be, though it is shown only when `continue_btn` is
  // missing or empty.
  const next = useSharedText('next', 'Next')
  // The content may give null here; the list is then drawn without rows.
  const sections = listItem.section_list ?? []
  // The rows pick a picture from this set by their state. Without a list, the one for completed
  // sections serves alone as the large tick.
  const pictures = listItem.section_progress_image
  return (
    <View style={styles.page} {...accessibility(`${label}-container`)}>
      <ScrollView>
        <Arrival style={styles.head}>
          <CommonSubtitle
            item={listItem}
            totalProgress={totalProgress(listItem, summary)}
            sectionProgress={progressPercentage > 0}
          />
        </Arrival>
        {sectionName ? (
          <View role="list" style={styles.list}>
            {sections.map((section, index) => (
              <SummaryRow
                key={section.list_key}
                section={section}
                state={sectionState(section.list_key, summary)}
                isOwn={section.list_key === sectionName}
                index={index}
                isLast={index === sections.length - 1}
                pictures={pictures}
                iconColor={iconColor}
              />
            ))}
          </View>
        ) : (
          <View style={styles.done}>
            <Image
              source={pictureSource(pictures?.completed_iconConnection ?? undefined)}
              contentFit="contain"
              style={styles.tick}
            />
            <ContentText style={styles.description}>{listItem.completed_description}</ContentText>
          </View>
        )}
      </ScrollView>
      <SafeArea edges={['bottom']} style={styles.foot}>
        <PressPause>
          <PageFoot>
            {sectionName && (
              <QVButton
                btnText={listItem.revisit_button || 'Revisit Section'}
                adjustsFontSizeToFit={false}
                onPress={onBackButtonPress}
                btnAccessibilityLabel={`${label}-btn-revisit`}
                btnTextAccessibilityLabel={`${label}-btn-revisit-text`}
              />
            )}
            <QVButton
              btnText={listItem.continue_btn || next}
              adjustsFontSizeToFit={false}
              onPress={onContinueButtonPress}
              btnAccessibilityLabel={`${label}-btn-continue`}
              btnTextAccessibilityLabel={`${label}-btn-continue-text`}
            />
          </PageFoot>
        </PressPause>
      </SafeArea>
    </View>
  )
}

/**
 * `page` fills the screen and only the ScrollView inside it scrolls, so the buttons in `foot` stay
 * in view under a long list. `foot` has its own white, as the page behind it is grey.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGrey },
  head: { padding: 20, backgroundColor: colors.white },
  list: { padding: 20 },
  foot: { backgroundColor: colors.white },
  done: { alignItems: 'center', gap: 16, padding: 40 },
  tick: { width: 64, height: 64 },
  description: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
})
