/*
 * Shows a `ChoiceList` in a modal sheet over a dimmed page. The caller owns `open`; the sheet only
 * asks for its closing through `onClose`, be it by a choice, "Done", the arrow, a touch outside or
 * the system's request. When `open` turns false, the backdrop fades and the sheet slides out while
 * the modal is still drawn.
 */
import { type Motion, MovingView } from '@qv/platform/motion'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useInHand } from '@qv/services/inHand'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Heading } from '../base/Heading'
import { ChevronDownIcon } from '../icons/arrowIcons'
import { PhoneModal } from '../modal/PhoneModal'
import { useDrawn } from '../overlay/useDrawn'
import { SafeArea } from '../safeArea/SafeArea'
import { QVToast } from '../toast/QVToast'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'
import { type Choice, ChoiceList } from './ChoiceList'

/**
 * The header leaves the list at most 360 - 52 = 308, not quite six rows of 52, with the bottom
 * inset still to come off.
 */
const sheet = { headerHeight: 52, minHeight: 204, maxHeight: 360, slideMs: 200 }

type Props = {
  title: string
  choices: Choice[]
  selected: string | undefined
  open: boolean
  onSelect: (value: string) => void
  onClose: () => void
}

/** For touches alone: the keyboard's focus starts on "Done", which does the same. */
const onTouch = (act: () => void) => ({
  // A view hears of the release only if it has claimed the touch at its start.
  onStartShouldSetResponder: () => true,
  onResponderRelease: act,
})

/** Choices that slide up from the bottom. */
export function ChoiceSheet({ title, choices, selected, open, onSelect, onClose }: Props) {
  // The modal's `visible` follows this and not `open`, or the way out would never be seen. It is
  // given the same time as the motions.
  const drawn = useDrawn(open, sheet.slideMs)
  const done = useSharedText('done', 'Done')
  useInHand(open)

  return (
    <PhoneModal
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
                <ChevronDownIcon size={20} color={colors.primaryBlack} />
              </View>
              <Heading numberOfLines={1} style={styles.title}>
                {title}
              </Heading>
              <Pressable accessibilityRole="button" hitSlop={12} onPress={onClose}>
                <Text style={styles.done}>{done}</Text>
              </Pressable>
            </View>
            <ChoiceList
              label={title}
              choices={choices}
              selected={selected}
              onSelect={value => {
                // On its way out the sheet moves another choice below the finger.
                if (!open) return
                // The value goes first: a field takes the closing as its blur, and should hold the
                // new value by then.
                onSelect(value)
                onClose()
              }}
            />
          </SafeArea>
        </MovingView>
        {/* The page's own toasts would lie below this sheet. */}
        <QVToast />
      </SafeAreaProvider>
    </PhoneModal>
  )
}

/**
 * The way out is the way in with its ends swapped, so both take the same time.
 */
const inAndOut = (there: Motion['to'], away: Motion['from']) => ({
  in: { from: away, to: there, ms: sheet.slideMs },
  out: { from: there, to: away, ms: sheet.slideMs, stays: true },
})
const fade = inAndOut({ opacity: 1 }, { opacity: 0 })
/**
 * The sheet moves by its greatest height, 360, whatever its real one, so that even the tallest
 * ends wholly below the edge.
 */
const slide = inAndOut(
  { transform: 'translateY(0px)' },
  { transform: `translateY(${sheet.maxHeight}px)` },
)

/**
 * `content` may shrink, so that a long list scrolls within the sheet's greatest height instead of
 * being cut off by `overflow`.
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
})
