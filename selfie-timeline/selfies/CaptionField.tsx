import { TextBox } from '@qv/mobile-ui/base/TextBox'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { Color } from './Color'

type Props = {
  caption: string
  onChange: (caption: string) => void
  icon?: Picture
  /** The test identifier */
  label: string
}

/** Lies across the top of a selfie, where no keyboard hides it. */
export function CaptionField({ caption, onChange, icon, label }: Props) {
  const name = useSharedText('caption', 'Caption')
  const [hasFocus, setHasFocus] = useState(false)
  const source = pictureSource(icon)
  return (
    <View style={styles.top}>
      <TextBox
        multiline
        autoCorrect
        value={caption}
        onChangeText={onChange}
        returnKeyType="done"
        // The key ends the editing. The browser wants to know what it does instead of a new line.
        blurOnSubmit
        onSubmitEditing={Keyboard.dismiss}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        aria-label={name}
        style={[styles.text, source && styles.withIcon, hasFocus && styles.focused]}
        {...accessibility(label)}
      />
      {source && <Image source={source} accessibilityLabel="" style={styles.icon} />}
    </View>
  )
}

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
  text: {
    height: 'auto',
    minHeight: 44,
    maxHeight: 110,
    paddingVertical: 10,
    borderRadius: 0,
    borderColor: 'transparent',
  },
  withIcon: { paddingLeft: 36 },
  focused: { borderColor: Color.NEUTRAL_60 },
  // Beside the first line. A touch on it reaches the text.
  icon: { position: 'absolute', top: 14, left: 12, width: 16, height: 16, pointerEvents: 'none' },
})
