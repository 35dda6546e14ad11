/*
 * Draws one routine as a card: its picture, a pale panel with name, source, length and treated
 * regions, and a run button. The parent hands in the routine and the callbacks; the play icon and
 * the unit for minutes come from the shared card content, and the source's name from the routine
 * store. Nothing is kept in the card itself. It shows before its content has arrived, with the run
 * button marked as loading.
 */
import { unitBeside } from '@qv/device-records/formats/duration'
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import type { Routine } from '@qv/device-records/routines/Routine'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { type DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { RunButton, runButtonSize } from '../../widgets/RunButton'
import { getCorvessaRoutineMinutes, getCorvessaRoutineSourceName } from '../routineFacts'
import { TreatedRegions } from './TreatedRegions'
import { useRoutineCardContent } from './useRoutineCardContent'

type Props = {
  /** Chooses the colours */
  deviceSubType: DeviceSubType
  /**
   * Without an `imageUrl` no picture is drawn, and the card's own background shows behind the
   * panel.
   */
  routine: Routine
  /**
   * Called without the press event, so a handler with optional parameters does not receive it by
   * accident.
   */
  onPress: () => void
  onRunPress: () => void
  /** In the upper right corner */
  accessory?: ReactNode
}

/** One routine for the body in a list. */
export function CorvessaRoutineCard({
  deviceSubType,
  routine,
  onPress,
  onRunPress,
  accessory,
}: Props) {
  // Read through the hook, so the card follows a rotation. It takes 0.7 of the window: 280 of 400,
  // which leaves part of the next card in sight in a list.
  const { width } = useWindowDimensions()
  const content = useRoutineCardContent()
  const { primaryA, bodyOutline } = getDeviceColors(DeviceType.Corvessa, deviceSubType)
  // The helper runs inside the selector, so the name is worked out again when the store changes.
  const source = useOrvantaCorvessaRoutineStore(() => getCorvessaRoutineSourceName(routine.source))
  // Two steps of 45 seconds make 90, shown as 1.5 before the unit. The unit is an empty string
  // until the content is there.
  const length = `${getCorvessaRoutineMinutes(routine)} ${unitBeside(content.minutes)}`
  // The run button and the accessory are siblings of the large touch area, not children, so
  // pressing them does not open the routine as well. They also come after it, which draws them on
  // top.
  return (
    <View style={[styles.card, { width: width * 0.7 }]}>
      <Pressable
        accessibilityRole="button"
        onPress={() => onPress()}
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        {...accessibility('routine-card')}
      >
        {routine.imageUrl && (
          <Image
            source={{ uri: routine.imageUrl }}
            contentFit="cover"
            transition={200}
            style={StyleSheet.absoluteFill}
          />
        )}
        <View style={styles.panel}>
          <Text numberOfLines={2} style={styles.name}>
            {routine.name}
          </Text>
          <Text numberOfLines={1} style={styles.facts}>
            {`${source} | ${length}`}
          </Text>
          <TreatedRegions routine={routine} color={bodyOutline} />
        </View>
      </Pressable>
      <RunButton
        label="routine-card-run-btn"
        name={routine.name}
        color={primaryA}
        icon={content.playIcon}
        iconSize={runButtonSize}
        isLoading={content.isLoading}
        onPress={onRunPress}
        style={styles.run}
      />
      {accessory && <View style={styles.accessory}>{accessory}</View>}
    </View>
  )
}

/** From the card's edges */
const inset = 10

/**
 * The panel's right padding is the button's width plus an inset on either side of it, so long
 * names end before the button. `overflow` clips the picture to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { height: 180, borderRadius: 5, overflow: 'hidden', backgroundColor: colors.accentB10 },
  touch: { flex: 1, justifyContent: 'flex-end' },
  pressed: { opacity: 0.6 },
  panel: {
    paddingVertical: 8,
    paddingLeft: inset,
    paddingRight: runButtonSize + 2 * inset,
    backgroundColor: addAlpha(colors.primaryWhite, 0.7),
  },
  name: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  facts: { ...textStyles.bodySmall, marginBottom: 6, color: colors.primaryBlack },
  run: { right: inset, bottom: 18 },
  accessory: { position: 'absolute', top: 0, right: 0 },
})
