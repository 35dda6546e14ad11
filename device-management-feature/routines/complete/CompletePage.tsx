/*
 * Frames a result page: header, scrolling cards, a foot with the done button, and a place for
 * toasts. The caller loads the content and passes it in along with the cards. The button, the
 * header's arrow and the device's back key all run the same `onDone`, so the ways out cannot drift
 * apart.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import type { Content } from '@qv/services/content/useContent'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

type Props<Collections> = {
  /** The page's test identifier */
  label: string
  /**
   * Passed on to `ContentPage`; only its status is read here, so any set of collections fits.
   */
  content: Content<Collections>
  /**
   * Shown once the content is ready; until then the header has no title.
   */
  title?: string
  doneText: string
  /** Behind the cards */
  color: string
  /**
   * Has to work before the content is ready and after it failed, since the arrow calls it then.
   */
  onDone: () => void
  children: ReactNode
}

/** The frame of what a run was worth. It is left through its button, and by an arrow while it has none. */
export function CompletePage<Collections>({
  label,
  content,
  title,
  doneText,
  color,
  onDone,
  children,
}: Props<Collections>) {
  // The page below belongs to the run, which is over.
  useBackKey(onDone)
  // The arrow is there exactly while the content is not ready, because the foot with its button is
  // drawn as part of the content.
  return (
    <ContentPage
      label={label}
      header={
        <PeltoHeader
          title={content.status === 'ready' ? title : undefined}
          left={content.status !== 'ready' && <BackArrow pressHandler={onDone} />}
          right={<AccountAndCart />}
        />
      }
      content={content}
      busyLabel={`${label}-busy`}
      errorLabel={`${label}-error`}
    >
      {() => (
        <>
          <ScrollView
            style={{ backgroundColor: color }}
            contentContainerStyle={styles.content}
            bounces={false}
          >
            {children}
          </ScrollView>
          <PageFoot>
            <QVButton
              block
              variant="outlined"
              btnText={doneText}
              btnAccessibilityLabel={`${label}-done-btn`}
              onPress={onDone}
            />
          </PageFoot>
          <QVToast />
        </>
      )}
    </ContentPage>
  )
}

const styles = StyleSheet.create({ content: { gap: 12, paddingBottom: 24 } })
