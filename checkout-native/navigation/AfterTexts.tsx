import { PageError } from '@qv/mobile-ui/page/PageError'
import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BusyLayer } from '../look/BusyLayer'
import { loadMissingStrings, useOrderTexts } from '../services/strings/stringsStore'

type Props = { children: ReactNode; canLackTexts?: boolean }

/**
 * Asks for the texts of the checkout that have not come yet. A screen that leads to an order is held back
 * until they are there, and says so where they do not come. Texts in another language may fail later: what
 * was entered is still there after that.
 */
export function AfterTexts({ children, canLackTexts = false }: Props) {
  const texts = useOrderTexts()
  const isLoaded = canLackTexts || texts === 'loaded'
  const [isOpen, setIsOpen] = useState(isLoaded)
  if (isLoaded && !isOpen) setIsOpen(true)
  // Those that failed before get another try first.
  const [hasAsked, setHasAsked] = useState(false)
  useEffect(() => void loadMissingStrings().then(() => setHasAsked(true)), [])
  const hasFailed = !isLoaded && texts === 'failed' && hasAsked
  return (
    <>
      <View style={isLoaded ? styles.screen : styles.held}>{isOpen && children}</View>
      {!isLoaded && !hasFailed && <BusyLayer testId="checkout-texts-busy" />}
      {hasFailed && <PageError label="checkout-texts-error" refresh={loadMissingStrings} />}
    </>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 }, held: { display: 'none' } })
