import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { ReactElement } from 'react'
import { FlatList, type ScrollViewProps, StyleSheet } from 'react-native'
import { NoProducts } from './NoProducts'

type Props = ScrollViewProps & {
  label: string
  /** With keys of their own. Only those near the view are drawn. */
  parts: ReactElement[]
  footnote?: string | null
}

/** A tab of recommended products. It scrolls by itself, or along with a list around it. */
export const RecommendationPage = ({ label, parts, footnote, ...scroll }: Props) => (
  <FlatList
    style={styles.page}
    data={parts}
    keyExtractor={({ key }) => String(key)}
    renderItem={({ item }) => item}
    ListEmptyComponent={NoProducts}
    ListFooterComponent={
      <ContentText style={styles.footnote}>{parts.length > 0 && footnote}</ContentText>
    }
    {...scroll}
    {...accessibility(label)}
  />
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  footnote: {
    padding: 16,
    fontFamily: fontFamily.regular,
    fontSize: 11,
    lineHeight: 16,
    textAlign: 'right',
    textDecorationLine: 'underline',
    color: colors.neutral700,
  },
})
