import { accessibility } from '@qv/services/accessibility'
import type { PageState } from '@qv/services/content/PageState'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { PressShield } from '../base/PressShield'
import { BackArrow } from '../header/HeaderButtons'
import { PeltoHeader } from '../header/PeltoHeader'
import { SafeArea } from '../safeArea/SafeArea'
import { colors } from '../tokens/colors'
import { PageBody, type PageBodyProps } from './PageBody'

type Props<State extends PageState<unknown>> = PageBodyProps<State> & {
  /** The page's test identifier */
  label: string
  title?: string
  /** In place of the title and the way back */
  header?: ReactNode
}

/** The frame of a page with texts from the CMS. Its header, with the way back, is always there. */
export const ContentPage = <State extends PageState<unknown>>({
  label,
  title,
  header = <PeltoHeader title={title} left={<BackArrow />} />,
  children,
  ...body
}: Props<State>) => (
  <SafeArea edges={['top']} style={styles.page} {...accessibility(label)}>
    {header}
    <PageBody {...body}>
      {(page, content) => (
        // Only around the content: the error view keeps the lower edge free in its own colour.
        <SafeArea edges={['bottom']} style={styles.content}>
          {children(page, content)}
          <PressShield />
        </SafeArea>
      )}
    </PageBody>
  </SafeArea>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1 },
})
