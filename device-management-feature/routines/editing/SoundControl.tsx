/*
 * Draws the button that starts or pauses a sound, as a switch that is on or off. It plays nothing
 * itself: the state comes from the parent, and a press is only reported back.
 */
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { PauseIcon, PlayIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, TouchableOpacity } from 'react-native'
import type { PreviewState } from './soundPreview'
import type { SoundTexts } from './soundSelectionPage'

type Props = {
  /** Its test identifier */
  label: string
  /** What is played */
  name: string
  /**
   * Of the states, only 'playing' and 'loading' are told apart from the rest; any other, such as
   * 'stopped' or 'failed', shows the play icon.
   */
  state: PreviewState
  /**
   * Its two button pictures are used only if both are there; otherwise the built-in icons stand in
   * for both.
   */
  texts: SoundTexts
  onPress: () => void
}

/** Plays a sound and pauses it. */
export function SoundControl({ label, name, state, texts, onPress }: Props) {
  // Loading counts as on, so the switch answers the press at once, although a spinner takes the
  // place of the icon until the sound is ready.
  const isOn = state === 'playing' || state === 'loading'
  const play = pictureSource(texts.audio_play_buttonConnection)
  const pause = pictureSource(texts.audio_pause_buttonConnection)
  const Icon = isOn ? PauseIcon : PlayIcon
  return (
    <TouchableOpacity
      accessibilityRole="switch"
      accessibilityLabel={name}
      aria-checked={isOn}
      activeOpacity={0.7}
      onPress={() => onPress()}
      style={styles.button}
      {...accessibility(label)}
    >
      {state === 'loading' ? (
        <Spinner size="m" />
      ) : play && pause ? (
        <Image source={isOn ? pause : play} contentFit="contain" style={styles.icon} />
      ) : (
        <Icon size={24} color={colors.primaryBlack} />
      )}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    width: Layout.DEFAULT_BUTTON_HEIGHT,
    height: Layout.DEFAULT_BUTTON_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 24, height: 24 },
})
