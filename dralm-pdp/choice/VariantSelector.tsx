/*
 * Draws variants as a radio group, either as coloured circles or as boxes with a label. The
 * selection belongs to the caller: a press only reports an index, and the mark moves when
 * `selectedVariant` comes back changed. Colours and the host's own text styles come from
 * `useLook`.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { CheckIcon } from '@qv/mobile-ui/icons/markIcons'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import { useLook } from '../look/LookContext'

type Choice = { variantColor?: string | null; variantLabel?: string | null }

type Props = {
  variants: Choice[]
  /**
   * A place in `variants`. One outside the list marks nothing and leaves the heading without a
   * chosen label.
   */
  selectedVariant: number
  /** Also told of the one that is chosen already */
  onVariantChange: (index: number) => void
  /** What is chosen here */
  label: string
  /** Where something else stands over it, the label is only heard. */
  showTopLabel?: boolean
}

/** Lets people choose by colour, or by label where no variant has one. */
export function VariantSelector({
  variants,
  selectedVariant,
  onVariantChange,
  label,
  showTopLabel = true,
}: Props) {
  const { colors, custom } = useLook()
  // A single colour is enough for circles. With the colours null, '' and 'red' the test finds
  // 'red', so all three are drawn as circles, the first two without a filling. An empty string
  // counts as no colour.
  const isBox = !variants.some(({ variantColor }) => variantColor)
  const text = { color: colors.primaryText }
  // Later styles win, so the host can override the font and colour set before. In a box,
  // `boxLabel` comes after even the host's style, so its bold font stays.
  const labelText = [styles.label, text, custom.selectedVariantTextStyle]
  return (
    <View style={styles.selector}>
      {showTopLabel && (
        <Text style={[styles.heading, text, custom.optionLableStyle]}>
          {`${label}: `}
          <Text style={[styles.chosen, custom.variantTextStyle]}>
            {variants[selectedVariant]?.variantLabel}
          </Text>
        </Text>
      )}
      <View role="radiogroup" aria-label={label} style={[styles.grid, isBox && styles.boxes]}>
        {variants.map(({ variantColor, variantLabel }, index) => {
          const isSelected = index === selectedVariant
          // The ring is there for each circle and is merely transparent when not selected. Without
          // it, a circle would change its size and push its neighbours when chosen.
          const ring = isSelected ? colors.primaryText : 'transparent'
          // The colour is set only on the inner circle, where an empty string becomes undefined,
          // as it is no valid colour. The label is cut to one line on screen, but screen readers
          // get the whole of it.
          return (
            <TouchableOpacity
              // biome-ignore lint/suspicious/noArrayIndexKey: the variants keep their places
              key={index}
              accessibilityRole="radio"
              accessibilityLabel={variantLabel ?? undefined}
              aria-checked={isSelected}
              activeOpacity={0.7}
              hitSlop={2}
              onPress={() => onVariantChange(index)}
              style={
                isBox
                  ? [
                      styles.box,
                      { backgroundColor: colors.secondaryBackground },
                      isSelected
                        ? { borderWidth: 3, borderColor: colors.primaryText }
                        : { borderWidth: 1, borderColor: colors.secondaryText },
                    ]
                  : styles.cell
              }
              {...accessibility(`${isBox ? 'boxUI' : 'circleUI'}${index}`)}
            >
              {isBox ? (
                isSelected && <CheckIcon size={16} strokeWidth={2.5} color={colors.primaryText} />
              ) : (
                <View style={[styles.ring, { borderColor: ring }]}>
                  <View style={[styles.circle, { backgroundColor: variantColor || undefined }]} />
                </View>
              )}
              <Text numberOfLines={1} style={[labelText, isBox && styles.boxLabel]}>
                {variantLabel}
              </Text>
            </TouchableOpacity>
          )
        })}
      </View>
    </View>
  )
}

/**
 * Two boxes of 48.5% fill 97% of a row, and `space-between` puts the other 3% between them; a
 * third box wraps. A cell takes at least 20%, so a row holds five at most. The ring measures 28 +
 * 2 × 1 + 2 × 3 = 36, which makes a radius of 18 a full circle: change one of these numbers and
 * the others must follow.
 */
const styles = StyleSheet.create({
  selector: { gap: 12 },
  heading: { fontFamily: fontFamily.bold, fontSize: 14, lineHeight: 20 },
  chosen: { fontFamily: fontFamily.regular },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  boxes: { justifyContent: 'space-between' },
  box: {
    width: '48.5%',
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 8,
  },
  boxLabel: { flexShrink: 1, fontFamily: fontFamily.bold },
  cell: {
    minWidth: '20%',
    maxWidth: '100%',
    minHeight: 56,
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 2,
  },
  ring: { padding: 1, borderWidth: 3, borderRadius: 18 },
  circle: {
    width: 28,
    height: 28,
    borderWidth: 1,
    borderColor: 'rgba(0, 0, 0, 0.15)',
    borderRadius: 14,
  },
  label: { maxWidth: '100%', fontFamily: fontFamily.regular, fontSize: 12, lineHeight: 16 },
})
