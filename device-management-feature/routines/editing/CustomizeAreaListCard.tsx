/*
 * Draws one step of a routine as a row with a drag handle, its minutes and two buttons that change
 * them. The row keeps no state: the duration comes in with the step, a press only reports plus or
 * minus one, and the new duration arrives with the next render. The limits come from
 * `routineDraft`, which also refuses changes beyond them, so the buttons and the draft follow the
 * same range.
 */
import { formatMinutes } from '@qv/device-records/formats/duration'
import type { RoutineStep } from '@qv/device-records/routines/Routine'
import { LiveText } from '@qv/mobile-ui/base/LiveText'
import { DragHandle } from '@qv/mobile-ui/draggableList/DragHandle'
import { PlusIcon, SubtractIcon } from '@qv/mobile-ui/icons/markIcons'
import { RearrangeIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import type { VectorIconProps } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { ComponentType } from 'react'
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import { isLongest, isShortest } from './routineDraft'

type Props = {
  /** What its test identifiers begin with */
  label: string
  /**
   * Also the name of the drag handle and a part of both buttons' names, so that a screen reader
   * can tell the steps apart.
   */
  title: string
  /**
   * Its duration is in seconds: `changeMinutes` adds or takes 60 for each press.
   */
  step: RoutineStep
  /** The word for minutes */
  unit: string
  /** By one minute */
  onChange: (by: 1 | -1) => void
}

/** One step of a routine that is being changed, in a `DraggableList`. */
export function CorvessaCustomizeAreaListCard({ label, title, step, unit, onChange }: Props) {
  // A step of no time is greyed, since it takes up none of the routine. Only exactly 0 counts as
  // shortest, so a step of 30 seconds stays black.
  const color = isShortest(step) ? colors.neutral50 : colors.primaryBlack
  return (
    <View style={styles.card}>
      <View style={styles.handle}>
        <DragHandle label={`${label}-move`} name={title}>
          <View style={styles.area}>
            <RearrangeIcon color={color} />
            <Text style={[styles.title, { color }]}>{title}</Text>
          </View>
        </DragHandle>
      </View>
      <Counter
        icon={SubtractIcon}
        label={`${label}-less`}
        name={`−1 ${unit}: ${title}`}
        isOff={isShortest(step)}
        onPress={() => onChange(-1)}
      />
      <LiveText style={styles.minutes} {...accessibility(`${label}-minutes`)}>
        {formatMinutes(step.duration)}
      </LiveText>
      <Counter
        icon={PlusIcon}
        label={`${label}-more`}
        name={`+1 ${unit}: ${title}`}
        isOff={isLongest(step)}
        onPress={() => onChange(1)}
      />
    </View>
  )
}

type CounterProps = {
  /**
   * A component rather than an element, so that `Counter` itself can set the size and the colour.
   */
  icon: ComponentType<VectorIconProps>
  label: string
  name: string
  /**
   * Both blocks the press and greys the icon.
   */
  isOff: boolean
  onPress: () => void
}

/**
 * The press event is dropped, so `onPress` is called without arguments. `hitSlop` widens the 34
 * point button by 5 on each side, to 44 by 44 for a finger.
 */
const Counter = ({ icon: Icon, label, name, isOff, onPress }: CounterProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={name}
    disabled={isOff}
    hitSlop={5}
    onPress={() => onPress()}
    style={styles.counter}
    {...accessibility(label)}
  >
    <Icon size={20} color={isOff ? colors.neutral50 : colors.primaryBlack} />
  </TouchableOpacity>
)

/**
 * `minWidth` and centring keep the buttons from shifting when the minutes get wider or narrower.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 5,
    // It is held over others.
    borderColor: colors.neutral30,
    backgroundColor: colors.white,
  },
  handle: { flex: 1 },
  area: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 10 },
  // Else a long press would mark the text.
  title: { ...textStyles.bodyMediumBold, flex: 1, userSelect: 'none' },
  counter: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center' },
  minutes: {
    ...textStyles.bodyMedium,
    minWidth: 36,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
})
