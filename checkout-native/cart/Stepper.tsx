import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native'
import { themes } from '../look/theme'
import { readQuantity } from './lineChoice'

type Props = {
  /** What there is so many of */
  name: string | undefined
  quantity: number
  /** Gets only numbers that a cart could hold. */
  onChange: (quantity: number) => void
}

/** A number with a step up and down, which can be typed as well */
export function Stepper({ name = '', quantity, onChange }: Props) {
  const [isEmptied, setIsEmptied] = useState(false)

  function offer(typed: string) {
    // Whoever types another number may take away the old one first.
    setIsEmptied(typed === '')
    const next = readQuantity(typed)
    if (next !== undefined) onChange(next)
  }

  const step = (sign: string, to: number, testId: string) => {
    const isEnd = readQuantity(String(to)) === undefined
    return (
      <Pressable
        accessibilityRole="button"
        // What it leads to, in any language
        accessibilityLabel={`${name}: ${to}`}
        disabled={isEnd}
        hitSlop={4}
        onPress={() => offer(String(to))}
        style={styles.step}
        {...accessibility(testId)}
      >
        <Text style={[styles.sign, isEnd && styles.end]}>{sign}</Text>
      </Pressable>
    )
  }

  return (
    <View style={styles.box}>
      {step('-', quantity - 1, 'cart-line-less')}
      <TextInput
        aria-label={name}
        value={isEmptied ? '' : String(quantity)}
        inputMode="numeric"
        selectTextOnFocus
        onChangeText={offer}
        onBlur={() => setIsEmptied(false)}
        style={styles.number}
        {...accessibility('cart-line-quantity')}
      />
      {step('+', quantity + 1, 'cart-line-more')}
    </View>
  )
}

const { colors, fontSize } = themes

const styles = StyleSheet.create({
  box: {
    width: 120,
    height: 40,
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: colors.primaryBorder,
    backgroundColor: colors.white,
  },
  step: { width: 40, alignItems: 'center', justifyContent: 'center' },
  sign: { fontFamily: fontFamily.medium, fontSize: fontSize['2xl'], color: colors.eerieBlack },
  end: { color: colors.silver },
  number: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    fontFamily: fontFamily.medium,
    fontSize: fontSize.lg,
    textAlign: 'center',
    color: colors.eerieBlack,
  },
})
