import type { Content } from '@pelto/services/content/useContent'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import type { PageBodyProps } from '@qv/mobile-ui/page/PageBody'
import { ScrollView, StyleSheet } from 'react-native'

type Props<Collections> = Pick<PageBodyProps<Collections>, 'children'> & {
  /** The page's test identifier */
  label: string
  title?: string
  content: Content<Collections>
  /** Behind the cards */
  color: string
}

/** The frame of what a body device did on a day. */
export const BodySummaryPage = <Collections,>({
  label,
  title,
  content,
  color,
  children,
}: Props<Collections>) => (
  <ContentPage
    label={label}
    header={<PeltoHeader title={title} left={<BackArrow />} right={<AccountAndCart />} />}
    content={content}
    busyLabel={`${label}-busy`}
    errorLabel={`${label}-error`}
  >
    {(...page) => (
      <ScrollView style={{ backgroundColor: color }} contentContainerStyle={styles.content}>
        {children(...page)}
      </ScrollView>
    )}
  </ContentPage>
)

const styles = StyleSheet.create({ content: { gap: 12, paddingBottom: 24 } })
