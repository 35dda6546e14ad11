/*
 * Puts a header above either the given cards or an error page, depending on the state of the
 * texts. The cards show in every state but 'failed', so also while loading. After a failure
 * `refresh` starts another try, and while that runs the busy sign stands together with the error.
 */
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import type { Content } from '@qv/services/content/useContent'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

/**
 * The label also names the parts shown on failure: "routine-summary" gives "routine-summary-busy"
 * and "routine-summary-error".
 */
type Props<Collections> = {
  /** The page's test identifier */
  label: string
  /**
   * May be missing, as the header is drawn before the texts are there.
   */
  title?: string
  content: Content<Collections>
  /** Behind the cards */
  color: string
  /**
   * Drawn while the texts are still loading, so they have to cope without them.
   */
  children: ReactNode
}

/** The frame of what a body device did on a day, which shows before its texts have come. */
export const BodySummaryPage = <Collections,>({
  label,
  title,
  content,
  color,
  children,
}: Props<Collections>) => (
  <SafeArea edges={['top']} style={styles.page} {...accessibility(label)}>
    <PeltoHeader title={title} left={<BackArrow />} right={<AccountAndCart />} />
    {content.status === 'failed' ? (
      <>
        {content.reloading && <PageBusy label={`${label}-busy`} />}
        <PageError
          label={`${label}-error`}
          errorCode={content.errorCode}
          refresh={content.refresh}
        />
      </>
    ) : (
      <SafeArea edges={['bottom']} style={styles.body}>
        <ScrollView style={{ backgroundColor: color }} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
      </SafeArea>
    )}
  </SafeArea>
)

/**
 * Page and body both stretch, which leaves the scrolling part all the height below the header.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  body: { flex: 1 },
  content: { gap: 12, paddingBottom: 24 },
})
