/*
 * Draws the choices as rows of one height and marks the chosen one. The keyboard's place is kept
 * apart from the choice: keys go through `nextPlace`, which moves the place, scrolls and gives a
 * row the focus, while only a press calls `onSelect`.
 */
import { useListKeys } from '@qv/platform/listKeys'
import { type ComponentRef, useEffect, useRef, useState } from 'react'
import { FlatList, Pressable, StyleSheet, Text } from 'react-native'
import { colors } from '../tokens/colors'
import { fontFamily, textStyles } from '../tokens/typography'
import { nextPlace, noPlace } from './choiceKeys'

/**
 * `getItemLayout` reckons with this height instead of measuring: entry 3 begins at 3 * 52 = 156.
 * The row's style must keep to it, or the list would scroll to the wrong spot.
 */
const rowHeight = 52

export type Choice = { value: string; label: string }

type Props = {
  /** Names the list to screen readers. */
  label: string
  choices: Choice[]
  selected: string | undefined
  onSelect: (value: string) => void
}

/** Entries of which one is chosen. It opens where that one is, and knows the keyboard. */
export function ChoiceList({ label, choices, selected, onSelect }: Props) {
  const list = useRef<FlatList<Choice>>(null)
  const [place, setPlace] = useState(noPlace)
  // It is -1 when nothing fits, and the list then opens at its first entry.
  const chosen = choices.findIndex(({ value }) => value === selected)

  useListKeys(key => {
    const labels = choices.map(choice => choice.label)
    const next = nextPlace(labels, chosen, place, key, Date.now())
    // A key that leads nowhere, such as Enter, leaves the place as it was.
    if (!next) return false
    setPlace(next)
    // No index yet when the first letters typed fit no entry; they are remembered all the same.
    if (next.index !== undefined)
      list.current?.scrollToIndex({ index: next.index, viewPosition: 0.5, animated: false })
    return true
  })

  return (
    <FlatList
      ref={list}
      role="radiogroup"
      aria-label={label}
      data={choices}
      initialScrollIndex={Math.max(0, chosen)}
      getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
      renderItem={({ item, index }) => (
        <Row
          label={item.label}
          isChosen={index === chosen}
          isReached={index === place.index}
          onPress={() => onSelect(item.value)}
        />
      )}
    />
  )
}

type RowProps = {
  label: string
  isChosen: boolean
  /** The keyboard has led to it. */
  isReached: boolean
  onPress: () => void
}

function Row({ label, isChosen, isReached, onPress }: RowProps) {
  const row = useRef<ComponentRef<typeof Pressable>>(null)
  // Runs on mounting too, so that a row which the list draws only after scrolling to it still gets
  // the focus.
  useEffect(() => {
    if (isReached) row.current?.focus()
  }, [isReached])
  return (
    <Pressable
      ref={row}
      accessibilityRole="radio"
      aria-checked={isChosen}
      style={[styles.row, isChosen && styles.chosenRow]}
      onPress={onPress}
    >
      <Text numberOfLines={2} style={[styles.label, isChosen && styles.chosenLabel]}>
        {label}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { height: rowHeight, justifyContent: 'center', paddingHorizontal: 20 },
  chosenRow: { backgroundColor: colors.greybackground },
  label: { ...textStyles.bodyLarge, color: colors.primaryBlack },
  chosenLabel: { fontFamily: fontFamily.bold },
})
