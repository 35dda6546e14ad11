/*
 * Puts the sound switch, the disc and the skip button in a coloured band, with the session time in
 * its corner and a thin progress bar below.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { StyleSheet, View } from 'react-native'
import { useRoutineRunPage } from '../RoutineRunContext'
import { CurrentDisc } from './CurrentDisc'
import { MuteButton, SkipButton } from './RunButtons'
import { SessionProgress, SessionTime } from './SessionTime'

/** Under the step that runs */
export function RunControls() {
  const { look } = useRoutineRunPage()
  return (
    <>
      <View style={[styles.band, { backgroundColor: look.primaryB }]}>
        <MuteButton />
        <CurrentDisc />
        <SkipButton />
        <View style={styles.time}>
          <SessionTime color={colors.primaryWhite} />
        </View>
      </View>
      <SessionProgress color={look.progress} />
    </>
  )
}

/**
 * Tour finds these buttons by fixed numbers: the band of 150 and the bar of 3 make its 153 and 75,
 * the padding of 20 its 45. Change them together.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 150,
    paddingHorizontal: 20,
    overflow: 'hidden',
  },
  time: { position: 'absolute', right: 12, bottom: 4 },
})
