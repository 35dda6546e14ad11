/*
 * Shows options in a modal sheet over a dimmed page and reports the one that is pressed. The
 * parent owns both open and selected; the sheet only asks for changes through onSelect and
 * onClose. When open turns false, the motions run backwards while useDrawn keeps the modal visible
 * for them. Sizes and duration come from one table, so that the styles, the scroll offsets and the
 * timer agree.
 */
import { colors, fontFamily, Heading, Icon, IconName, SafeArea, textStyles } from '@qv/mobile-ui'
import { type Motion, MovingView } from '@qv/platform/motion'
import { useEffect, useState } from 'react'
import { FlatList, Modal, Pressable, StyleSheet, Text, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'

/**
 * At the full height of 360 the header takes 52 and leaves 308, not quite six rows of 52, before
 * the bottom inset. Further rows are reached by scrolling.
 */
const sheet = { rowHeight: 52, headerHeight: 52, minHeight: 204, maxHeight: 360, slideMs: 200 }
const done = 'Done'

/**
 * The value must be unique within a list: it is the row's key, and the first option that has it
 * counts as selected.
 */
export type Option = { value: string; label: string }

type Props = {
  title: string
  options: Option[]
  selected: string
  open: boolean
  onSelect: (value: string) => void
  onClose: () => void
}

/** For touches alone: the keyboard's focus starts on "Done", which does the same. */
const onTouch = (act: () => void) => ({
  // The view has to claim the touch when it starts, or the release would not be reported to it.
  onStartShouldSetResponder: () => true,
  onResponderRelease: act,
})

/** Choices that slide up from the bottom. */
export function PickerSheet({ title, options, selected, open, onSelect, onClose }: Props) {
  const drawn = useDrawn(open)
  // It is -1 when no option has the value: no row is marked then, and the list starts at row 0.
  // For index 4 it starts at an offset of 4 * 52 = 208.
  const selectedIndex = options.findIndex(({ value }) => value === selected)

  return (
    <Modal
      transparent
      statusBarTranslucent
      visible={drawn}
      aria-label={title}
      onRequestClose={onClose}
    >
      <SafeAreaProvider>
        <MovingView motions={[open ? fade.in : fade.out]} style={styles.backdrop} />
        <View style={styles.outside} {...onTouch(onClose)} />
        <MovingView motions={[open ? slide.in : slide.out]} style={styles.sheet}>
          <SafeArea edges={['bottom']} style={styles.content}>
            <View style={styles.header}>
              <View aria-hidden hitSlop={12} {...onTouch(onClose)}>
                <Icon iconName={IconName.CHEVRON_DOWN} size={20} color={colors.primaryBlack} />
              </View>
              <Heading numberOfLines={1} style={styles.title}>
                {title}
              </Heading>
              <Pressable accessibilityRole="button" hitSlop={12} onPress={onClose}>
                <Text style={styles.done}>{done}</Text>
              </Pressable>
            </View>
            <FlatList
              data={options}
              keyExtractor={({ value }) => value}
              initialScrollIndex={Math.max(0, selectedIndex)}
              getItemLayout={(_, index) => ({
                length: sheet.rowHeight,
                offset: sheet.rowHeight * index,
                index,
              })}
              renderItem={({ item, index }) => (
                <Pressable
                  accessibilityRole="radio"
                  aria-checked={index === selectedIndex}
                  style={[styles.row, index === selectedIndex && styles.selectedRow]}
                  onPress={() => {
                    // The choice is reported before the sheet is asked to close. Pressing the
                    // selected row reports it again.
                    onSelect(item.value)
                    onClose()
                  }}
                >
                  <Text
                    numberOfLines={1}
                    style={[styles.label, index === selectedIndex && styles.selectedLabel]}
                  >
                    {item.label}
                  </Text>
                </Pressable>
              )}
            />
          </SafeArea>
        </MovingView>
      </SafeAreaProvider>
    </Modal>
  )
}

/** Keeps the sheet drawn until it has slid out. */
function useDrawn(open: boolean) {
  const [drawn, setDrawn] = useState(open)
  // Set while rendering, so the modal is visible in the same pass in which open turns true; an
  // effect would come one pass later. The check of drawn keeps this from looping.
  if (open && !drawn) setDrawn(true)
  useEffect(() => {
    if (open) return
    // Opening again clears the timer. If the sheet is closed and opened after 120 of the 200 ms,
    // drawn stays true and the modal does not vanish under the person.
    const timer = setTimeout(() => setDrawn(false), sheet.slideMs)
    return () => clearTimeout(timer)
  }, [open])
  return drawn
}

/**
 * Both directions from one pair of states: fade goes from opacity 0 to 1 on the way in and from 1
 * to 0 on the way out. The way out lasts as long as the timer in useDrawn.
 */
const inAndOut = (there: Motion['to'], away: Motion['from']) => ({
  in: { from: away, to: there, ms: sheet.slideMs },
  out: { from: there, to: away, ms: sheet.slideMs, stays: true },
})
const fade = inAndOut({ opacity: 1 }, { opacity: 0 })
/**
 * Moved down by its greatest height of 360, the sheet is out of view whatever its real height is.
 */
const slide = inAndOut(
  { transform: 'translateY(0px)' },
  { transform: `translateY(${sheet.maxHeight}px)` },
)

/**
 * Rows need their fixed height, because getItemLayout computes offsets from it without measuring.
 * A style for the selected row must not change it. The content may shrink, so a long list scrolls
 * inside the sheet's greatest height.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  outside: { flex: 1 },
  sheet: {
    minHeight: sheet.minHeight,
    maxHeight: sheet.maxHeight,
    overflow: 'hidden',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: colors.white,
  },
  content: { flexShrink: 1 },
  header: {
    height: sheet.headerHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral40,
  },
  title: { flexShrink: 1, ...textStyles.bodyLargeBold, color: colors.primaryBlack },
  done: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  row: { height: sheet.rowHeight, justifyContent: 'center', paddingHorizontal: 20 },
  selectedRow: { backgroundColor: colors.greybackground },
  label: { ...textStyles.bodyLarge, color: colors.primaryBlack },
  selectedLabel: { fontFamily: fontFamily.bold },
})
