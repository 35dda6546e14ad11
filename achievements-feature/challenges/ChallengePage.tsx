import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { MarketCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import type { Content } from '@qv/services/content/useContent'
import type { ReactNode } from 'react'
import type { useAwards } from '../awards/useAwards'

type Props<Collections> = {
  /** Its test identifier */
  label: string
  title: string
  content: Content<Collections>
  awards: ReturnType<typeof useAwards>
  children: ReactNode
}

/** The frame of the pages on which a person changes their challenges. */
export const ChallengePage = <Collections,>({
  label,
  title,
  content,
  awards,
  children,
}: Props<Collections>) => (
  <ContentPage
    label={label}
    header={
      <PeltoHeader
        title={content.status === 'ready' ? title : ''}
        left={<BackArrow />}
        right={<MarketCart inEveryMarket />}
      />
    }
    content={withAwards(content, awards)}
    busyLabel={`${label}-busy`}
    errorLabel={`${label}-error`}
  >
    {() => children}
  </ContentPage>
)

/** The content of the page, which is also loading or failed while its awards are. */
const withAwards = <Collections,>(
  content: Content<Collections>,
  { status, refresh }: ReturnType<typeof useAwards>,
): Content<Collections> => {
  if (content.status !== 'ready' || status === 'ready') return content
  return status === 'failed' ? { status, reloading: false, refresh } : { status }
}
