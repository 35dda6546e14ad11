import { accessibility } from '@pelto/services/accessibility'
import { useSharedText } from '@pelto/services/cms/useSharedText'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { type DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import {
  Pressable,
  StyleSheet,
  Text,
  TouchableOpacity,
  useWindowDimensions,
  View,
} from 'react-native'
import { getDeviceColors } from '../../look/deviceColors'
import { PlayIcon } from '../../look/treatmentIcons'
import type { Routine } from '../Routine'
import { getCorvessaRoutineMinutes, getCorvessaRoutineSourceName } from '../routineFacts'
import { TreatedRegions } from './TreatedRegions'
import { useRoutineCardContent } from './useRoutineCardContent'

type Props = {
  /** Chooses the colours */
  deviceSubType: DeviceSubType
  routine: Routine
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
  const { width } = useWindowDimensions()
  const content = useRoutineCardContent()
  const { primaryA, bodyOutline } = getDeviceColors(DeviceType.Corvessa, deviceSubType)
  const length = `${getCorvessaRoutineMinutes(routine)} ${content.minutes.toLowerCase()}`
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
          <FittingText fits style={styles.name}>
            {routine.name}
          </FittingText>
          <Text numberOfLines={1} style={styles.facts}>
            {`${getCorvessaRoutineSourceName(routine.source)} | ${length}`}
          </Text>
          <TreatedRegions routine={routine} color={bodyOutline} />
        </View>
      </Pressable>
      <RunButton name={routine.name} color={primaryA} content={content} onPress={onRunPress} />
      {accessory && <View style={styles.accessory}>{accessory}</View>}
    </View>
  )
}

type RunButtonProps = {
  name: string
  color: string
  content: ReturnType<typeof useRoutineCardContent>
  onPress: () => void
}

function RunButton({ name, color, content: { playIcon, isLoading }, onPress }: RunButtonProps) {
  const word = useSharedText('start', 'Start')
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${word}: ${name}`}
      activeOpacity={0.7}
      onPress={() => onPress()}
      style={styles.run}
      {...accessibility('routine-card-run-btn')}
    >
      {playIcon ? (
        <Image source={playIcon} tintColor={color} contentFit="contain" style={styles.runIcon} />
      ) : (
        !isLoading && <PlayIcon size={24} color={color} />
      )}
    </TouchableOpacity>
  )
}

/** From the card's edges */
const inset = 10
const runSize = 50

const styles = StyleSheet.create({
  card: { height: 180, borderRadius: 5, overflow: 'hidden', backgroundColor: colors.accentB10 },
  touch: { flex: 1, justifyContent: 'flex-end' },
  pressed: { opacity: 0.6 },
  panel: {
    paddingVertical: 8,
    paddingLeft: inset,
    paddingRight: runSize + 2 * inset,
    backgroundColor: addAlpha(colors.primaryWhite, 0.7),
  },
  name: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  facts: { ...textStyles.bodySmall, marginBottom: 6, color: colors.primaryBlack },
  run: {
    position: 'absolute',
    right: inset,
    bottom: 18,
    width: runSize,
    height: runSize,
    borderRadius: runSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  runIcon: { width: runSize, height: runSize },
  accessory: { position: 'absolute', top: 0, right: 0 },
})
