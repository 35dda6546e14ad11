/*
 * Asks the content service for a title, a message and a list of benefits, and draws them centred
 * in a white panel. It takes no props and knows nothing of the score itself, so it reads the same
 * for every device that shows it.
 */
import { partQuery, usePartContent } from '@qv/device-records/partContent'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { from, text } from '@qv/services/content/fields'
import { StyleSheet, View } from 'react-native'

/**
 * Kept outside the component, so that each render hands the same query object to the hook.
 */
const SCORE_BENEFITS = partQuery('fetchAllKexiScoreBenefitsWidgetComponents', {
  benefits: from('all_kexi_score_benefits_widget_component', {
    title: text,
    message: text,
    benefits: [text],
  }),
})

/** What a high score is good for. */
export function KexiScoreBenefitsWidget() {
  const { fields } = usePartContent(SCORE_BENEFITS, 'KexiScoreBenefitsWidget')
  // The default lets the length check and the map below run when the list is undefined.
  const { title, message, benefits = [] } = fields
  // One of the three is enough for the panel; with none of them an empty white box would be left
  // on the page.
  if (!title && !message && !benefits.length) return null
  return (
    <View style={styles.panel} {...accessibility('kexi-score-benefits')}>
      <Heading style={styles.title}>{title}</Heading>
      <ContentText style={styles.text}>{message}</ContentText>
      {benefits.map((benefit, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two of them may read alike
        <ContentText key={index} style={[styles.text, styles.bold]}>
          {benefit}
        </ContentText>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 12, paddingVertical: 24, paddingHorizontal: 20, backgroundColor: colors.white },
  title: { ...textStyles.titleSmall, textAlign: 'center', color: colors.primaryBlack },
  text: { ...textStyles.bodyMedium, textAlign: 'center', color: colors.primaryBlack },
  bold: textStyles.bodyMediumBold,
})
