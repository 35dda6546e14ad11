import { Colors, radius } from '@qv/mobile-ui'
import { PhoneModal } from '@qv/mobile-ui/modal/PhoneModal'
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import {
  type DimensionValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  useColorScheme,
  View,
  type ViewStyle,
} from 'react-native'

type BottomSheetHandle = { present: () => void; dismiss: () => void }

type Props = {
  ref?: Ref<BottomSheetHandle>
  children: ReactNode
  /** The heights that the sheet can have, and which of them it opens at */
  snapPoints?: DimensionValue[]
  index?: number
  /** Told of the height, or of -1 once it has closed */
  onChange?: (index: number) => void
  style?: StyleProp<ViewStyle>
}

/** A sheet that comes up from below and goes with a touch beside it. No screen uses it yet. */
export function BottomSheetModal({
  ref,
  children,
  snapPoints = ['35%'],
  index = 0,
  onChange,
  style,
}: Props) {
  const [isOpen, setIsOpen] = useState(false)
  const { card, text } = Colors[useColorScheme() === 'dark' ? 'dark' : 'light']

  const present = () => {
    setIsOpen(true)
    onChange?.(index)
  }
  const dismiss = () => {
    setIsOpen(false)
    onChange?.(-1)
  }
  useImperativeHandle(ref, () => ({ present, dismiss }))

  return (
    <PhoneModal transparent visible={isOpen} animationType="slide" onRequestClose={dismiss}>
      <Pressable accessible={false} style={styles.beside} onPress={dismiss} />
      <View style={[styles.sheet, { height: snapPoints[index], backgroundColor: card }, style]}>
        <View style={[styles.handle, { backgroundColor: text }]} />
        {children}
      </View>
    </PhoneModal>
  )
}

const styles = StyleSheet.create({
  beside: { flex: 1 },
  sheet: {
    borderTopLeftRadius: radius.m,
    borderTopRightRadius: radius.m,
    boxShadow: '0px -2px 8px rgba(0, 0, 0, 0.2)',
  },
  handle: { alignSelf: 'center', width: 30, height: 4, marginVertical: 10, borderRadius: 2 },
})
