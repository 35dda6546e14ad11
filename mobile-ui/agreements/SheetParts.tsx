import { useEffect, useState } from 'react'
import { type ColorValue, ScrollView, StyleSheet, View, type ViewProps } from 'react-native'
import { ErrorScreen } from '../errorScreen/ErrorScreen'
import { CloseButton } from '../header/HeaderButtons'
import { addAlpha } from '../overlay/addAlpha'
import { useCoversApp } from '../overlay/dialog'
import { Loader } from '../overlay/Loader'
import { colors } from '../tokens/colors'

/** The sheet itself. Nobody goes on beside it without an answer. */
export function SheetPanel(props: ViewProps) {
  useCoversApp()
  return <View {...props} />
}

type CloseProps = { testId: string; onPress: () => void }

export const CloseCross = ({ testId, onPress }: CloseProps) => (
  <View style={styles.close}>
    <CloseButton accessibilityLabel={testId} pressHandler={onPress} />
  </View>
)

/** Lies over a sheet while it waits for a service, and takes the touches. */
export const BusyLayer = () => (
  <View style={styles.busy}>
    <Loader color={colors.white} customStyles={styles.loader} />
  </View>
)

/** Mostly there is nothing to wait for, and a spinner would only flash. */
const patience = 400

/** Stands in for a sheet that does not know yet whether it has anything to ask. */
export function SheetWaiting({ color = colors.white }: { color?: ColorValue }) {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience)
    return () => clearTimeout(timer)
  }, [])
  if (!isLate) return null
  return (
    <View style={styles.waiting}>
      <Loader color={color} customStyles={styles.loader} />
    </View>
  )
}

type FailureProps = { closeTestId: string; onClose: () => void; refresh: () => void }

/** What a sheet shows when its content or a save has failed. */
export const SheetFailure = ({ closeTestId, onClose, refresh }: FailureProps) => (
  <>
    <CloseCross testId={closeTestId} onPress={onClose} />
    <ScrollView style={styles.scroller} contentContainerStyle={styles.failure}>
      <ErrorScreen smallContainer refresh={refresh} />
    </ScrollView>
  </>
)

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end' },
  busy: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: addAlpha(colors.black, 0.4),
  },
  loader: { left: 0 },
  waiting: { alignItems: 'center', padding: 48 },
  scroller: { flexGrow: 0, flexShrink: 1 },
  failure: { paddingBottom: 24 },
})
