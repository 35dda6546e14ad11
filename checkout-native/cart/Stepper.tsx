import { useDoneKey } from '@qv/mobile-ui/base/useDoneKey'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native'
import { themes } from '../look/theme'
import { mostOfLine, readQuantity } from './lineChoice'

type Props = {
  /** What there is so many of */
  name: string | undefined
  quantity: number
  /** Gets only numbers that a cart could hold. */
  onStep: (quantity: number) => void
  /** Gets each number on the way to the one that is meant. */
  onType: (quantity: number) => void
}

/** A number with a step up and down, which can be typed as well */
export function Stepper({ name = '', quantity, onStep, onType }: Props) {
  const [typed, setTyped] = useState<string>()
  const doneKey = useDoneKey()
  // To type another number, people take away the old one first: the field stays empty then.
  const isEmptied = typed === ''
  // The cart has refused the typed number. The field shows the real one as its placeholder, so that
  // the next digit begins a new number.
  const isOther = Boolean(typed) && readQuantity(typed ?? '') !== quantity

  function type(text: string) {
    setTyped(text)
    const next = readQuantity(text)
    if (next !== undefined) onType(next)
  }

  const step = (sign: string, to: number, testId: string) => {
    const isEnd = to < 1 || to > mostOfLine
    return (
      <Pressable
        accessibilityRole="button"
        // The quantity after the press, which needs no translation
        accessibilityLabel={`${name}: ${to}`}
        disabled={isEnd}
        hitSlop={4}
        onPress={() => {
          setTyped(undefined)
          onStep(to)
        }}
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
        value={isEmptied || isOther ? '' : String(quantity)}
        placeholder={isOther ? String(quantity) : undefined}
        placeholderTextColor={colors.eerieBlack}
        maxLength={3}
        inputMode="numeric"
        selectTextOnFocus
        onChangeText={type}
        onBlur={() => setTyped(undefined)}
        style={styles.number}
        {...doneKey}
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
