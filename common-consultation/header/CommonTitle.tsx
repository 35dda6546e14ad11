/*
 * Stacks the question, as a heading of level two, above two further texts, with a gap of 8 between
 * them. Each text may be null or missing and is handed on like that; nothing is left out at this
 * level.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'

type Props = {
  /** The question */
  title?: string | null
  subTitle?: string | null
  subHeading?: string | null
}

/** What a page of questions asks. */
export const CommonTitle = ({ title, subTitle, subHeading }: Props) => (
  <View style={styles.block} {...accessibility('common-title-container')}>
    <Text role="heading" aria-level={2} style={styles.title} {...accessibility('common-title')}>
      {title}
    </Text>
    <ContentText style={styles.subTitle} {...accessibility('common-title-sub-title')}>
      {subTitle}
    </ContentText>
    <ContentText style={styles.subHeading} {...accessibility('common-title-sub-header')}>
      {subHeading}
    </ContentText>
  </View>
)

/**
 * In `subHeading` the `fontSize` has to follow the spread: 14 then wins over a size from
 * `titleMedium`, which would win if it came last.
 */
const styles = StyleSheet.create({
  block: { gap: 8 },
  title: { ...textStyles.headlineMedium_H5, color: colors.primaryBlack },
  subTitle: { ...textStyles.bodyLarge, color: colors.primaryBlack },
  subHeading: { ...textStyles.titleMedium, fontSize: 14, color: colors.primaryBlack },
})
