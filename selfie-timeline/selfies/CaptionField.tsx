import { TextBox } from '@qv/mobile-ui/base/TextBox'
import { colors } from '@qv/mobile-ui/tokens/colors'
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
    <View style={[styles.field, hasFocus && styles.focused]}>
      {source && <Image source={source} accessibilityLabel="" style={styles.icon} />}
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
        style={styles.text}
        {...accessibility(label)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  field: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.white,
  },
  focused: { borderColor: Color.NEUTRAL_60 },
  icon: { width: 16, height: 16 },
  text: {
    flex: 1,
    height: 'auto',
    minHeight: 44,
    maxHeight: 110,
    paddingHorizontal: 0,
    paddingVertical: 10,
    borderWidth: 0,
    outlineWidth: 0,
  },
})
