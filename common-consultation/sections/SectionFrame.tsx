import { BackArrow, CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { BusyVeil } from '@qv/mobile-ui/overlay/BusyVeil'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import type { PageState } from '@qv/services/content/PageState'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ConsultationContent } from '../page/ConsultationContent'
import { ConsultationPage } from '../page/ConsultationPage'
import { useWayBack } from './useWayBack'

type Props<Page, Details> = {
  /** The page's test identifier */
  label: string
  /** Begins those of its header, its body and its failure. */
  partLabel?: string
  title: string | undefined
  /** What `useContent` gives */
  content: PageState<Page, Details>
  /** In its place while it is loading */
  placeholder: ReactNode
  /** To the page before. Without one, the section can be closed. */
  goBack?: () => void
  /** Instead of going back one screen */
  close?: () => void
  /** The last save has failed: once more. */
  retry?: () => void
  isSaving: boolean
  children: (page: NonNullable<Page>) => ReactNode
}

/** A section of a consultation. The back key does what its header does. */
export function SectionFrame<Page, Details>({
  label,
  partLabel = '',
  title,
  content,
  placeholder,
  goBack,
  close,
  retry,
  isSaving,
  children,
}: Props<Page, Details>) {
  useWayBack(goBack ?? close)
  const errorLabel = partLabel ? `${partLabel}error` : 'consultation-error'
  return (
    <ConsultationPage
      label={label}
      headerLabel={`${partLabel}header`}
      title={title}
      left={goBack ? <BackArrow pressHandler={goBack} /> : <CloseButton pressHandler={close} />}
    >
      <ConsultationContent content={content} placeholder={placeholder} errorLabel={errorLabel}>
        {page =>
          retry ? (
            <PageError label={errorLabel} refresh={retry} />
          ) : (
            <View style={styles.page} {...(partLabel && accessibility(`${partLabel}body`))}>
              {children(page)}
              {isSaving && <BusyVeil color={colors.primaryBlack} />}
            </View>
          )
        }
      </ConsultationContent>
    </ConsultationPage>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
