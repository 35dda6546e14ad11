/*
 * The head of the focus area list: above, a ring with the progress of the consultation; below, the
 * number of chosen areas and what the mark on some of them means. It keeps no state and works from
 * its props alone. Any of the texts may be missing from the content, and the parts that depend on
 * them then shrink or go away.
 */
import { fillPercentage } from '@qv/common-consultation/answers/savedProgress'
import { ProgressHead } from '@qv/common-consultation/ProgressHead'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import type { concernOf, FocusAreaPage } from '../content/skinPages'

/**
 * The text types are taken from the page's own, so they stay in step with the query and may be
 * undefined.
 */
type Props = Pick<FocusAreaPage, 'focus_area_text'> &
  Pick<NonNullable<FocusAreaPage['welcome_consultation']>, 'welcome_title' | 'progress_status'> & {
    /** In the middle of the ring */
    consultImage: Picture | undefined
    /**
     * Already a single record, or undefined: the caller has been through `concernOf`. Only its
     * type is needed here, hence the `import type`.
     */
    concern: ReturnType<typeof concernOf>
    /**
     * Fills "{focus_area}" in the content's text, so that 2 may give "Your focus areas: 2". Just
     * the first such placeholder is replaced.
     */
    selectedFocusAreaCount: number
    /** In per cent */
    completionPercenteage: number
  }

/** How far the consultation has come, and what its marks mean */
export function FocusAreaSubHeader({
  consultImage,
  welcome_title,
  progress_status,
  focus_area_text,
  concern,
  selectedFocusAreaCount,
  completionPercenteage,
}: Props) {
  // The mark is shown only beside its explanation. A concern with a picture but no text gets no
  // legend.
  const mark = pictureSource(concern?.imageConnection)
  // One percentage feeds both the ring and the sentence beside it, so they cannot disagree. The
  // lower part stays in the tree without any text, but takes its `band` style only if there is a
  // count or an explanation to show.
  return (
    <View {...accessibility('sc-focus-area-subHeader-container')}>
      <View style={styles.progress}>
        <ProgressHead progress={completionPercenteage} picture={consultImage}>
          {(welcome_title || progress_status) && (
            <>
              <Heading style={styles.title} {...accessibility('sc-focus-area-title')}>
                {welcome_title}
              </Heading>
              <ContentText style={styles.status} {...accessibility('sc-focus-area-sub-title')}>
                {fillPercentage(progress_status, completionPercenteage)}
              </ContentText>
            </>
          )}
        </ProgressHead>
      </View>
      <View style={(focus_area_text || concern?.text) && styles.band}>
        <Heading style={styles.count} {...accessibility('sc-focus-area-sub-area-title')}>
          {focus_area_text?.replace('{focus_area}', String(selectedFocusAreaCount))}
        </Heading>
        {concern?.text && (
          <View style={styles.legend}>
            {mark && (
              <Image
                source={mark}
                contentFit="contain"
                style={styles.mark}
                {...accessibility('sc-focus-area-sub-area-icon')}
              />
            )}
            <ContentText style={styles.meaning} {...accessibility('sc-focus-area-sub-area-text')}>
              {concern.text}
            </ContentText>
          </View>
        )}
      </View>
    </View>
  )
}

/**
 * `band` brings the padding and the grey ground, which would show as an empty stripe if it were
 * applied without any text.
 */
const styles = StyleSheet.create({
  progress: { padding: 16, backgroundColor: colors.white },
  title: { ...textStyles.bodyLarge, color: colors.primaryBlack },
  status: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
  band: {
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: colors.neutral300,
  },
  count: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  legend: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  mark: { width: 20, height: 20 },
  meaning: { ...textStyles.bodySmall, flex: 1, color: colors.primaryBlack },
})
