import { useIsAgreed } from '@qv/mobile-ui/agreements/useIsAgreed'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { Loader } from '@qv/mobile-ui/overlay/Loader'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'
import { SelfieStack } from './SelfieStack'

/** The splash asks for the agreement itself, so nobody need wait long for an answer about it. */
const patienceMs = 5000

/** The list for who has agreed to the selfies, and the splash for the others. It is settled once. */
function useFirstScreen() {
  const agreement = useIsAgreed('selfie-timeline')
  const [first, setFirst] = useState<'SELFIE_HOME' | 'SELFIE_SPLASH'>()
  useEffect(() => {
    const timer = setTimeout(() => setFirst(settled => settled ?? 'SELFIE_SPLASH'), patienceMs)
    return () => clearTimeout(timer)
  }, [])
  if (!first && agreement.status !== 'loading')
    setFirst(agreement.page?.isAgreed ? 'SELFIE_HOME' : 'SELFIE_SPLASH')
  return first
}

export function SelfieTimelineNavigator() {
  const first = useFirstScreen()
  if (first)
    return <SelfieStack names={['SELFIE_SPLASH', 'SELFIE_HOME', 'SELFIE_DETAILS']} first={first} />
  return (
    <View style={styles.waiting}>
      <Loader color={colors.primaryWhite} customStyles={styles.loader} />
    </View>
  )
}

const styles = StyleSheet.create({
  waiting: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: addAlpha(Color.BLACK_HOLE, 0.1),
  },
  loader: { left: 0 },
})
