/*
 * Lays out a row with the sound switch, a faded logo and the skip button, coloured by the look of
 * the routine. The buttons get a white ground instead of their default grey.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { useRoutineRunPage } from '../RoutineRunContext'
import { MuteButton, SkipButton } from './RunButtons'

/** What can be done while no step runs */
export function SimpleControls() {
  const { look, texts } = useRoutineRunPage()
  return (
    <View style={[styles.row, { backgroundColor: look.otherBackground }]}>
      <MuteButton backgroundColor={colors.primaryWhite} />
      <View style={styles.disc}>
        <Image source={texts.logoImageConnection} contentFit="contain" style={styles.logo} />
      </View>
      <SkipButton backgroundColor={colors.primaryWhite} />
    </View>
  )
}

/**
 * The disc is only a picture and takes no presses. Its opacity also fades the logo inside, and its
 * radius has to stay half of its size to keep it round.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 16,
    paddingHorizontal: 20,
  },
  disc: {
    width: 80,
    height: 80,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primaryWhite,
    opacity: 0.25,
  },
  logo: { width: 50, height: 50 },
})
