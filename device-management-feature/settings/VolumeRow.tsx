/*
 * Shows the volume of a device as a row of four radio buttons and passes a press on to
 * useAudioVolume. The buttons follow the list of steps: its volumes are what the device is sent,
 * while a step's position in the list serves for selection, label and test identifier. A volume
 * read from the device takes the opposite way, through stepOf.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { Pressable, StyleSheet, View } from 'react-native'
import { SettingRow } from './SettingRow'
import { useAudioVolume } from './useAudioVolume'

/**
 * These paths are joined as plain strings. That works because each part starts with an absolute M,
 * which begins a new stroke wherever the last one ended.
 */
const speaker = 'M3.5 9.5v5H7l4.5 4v-13L7 9.5Z'
const wave = 'M14.5 9.5a4 4 0 0 1 0 5'

/** What the device is told, from silent to loud */
const steps = [
  { volume: 0, Icon: vectorIcon({ line: `${speaker}M15 9.5l5 5M20 9.5l-5 5` }) },
  { volume: 14, Icon: vectorIcon({ line: speaker }) },
  { volume: 15, Icon: vectorIcon({ line: speaker + wave }) },
  { volume: 16, Icon: vectorIcon({ line: `${speaker + wave}M17 6.5a8 8 0 0 1 0 11` }) },
]

/** A device may be set to a value between the first two steps, which is as good as silent. */
export const stepOf = (volume: number) =>
  volume < 14 ? 0 : steps.findIndex(it => it.volume === volume)

/** How loud a body device is. Nothing can be chosen before the device has told it. */
export function VolumeRow({ device, title = '' }: { device: Device; title?: string }) {
  const { volume, setVolume } = useAudioVolume(device)
  // Compared with undefined and not tested for truth, because 0 is a real volume.
  const isKnown = volume !== undefined
  // Volume 15 gives step 2. A volume that matches no step, such as 20, gives -1: no button is
  // checked then, but all of them can be pressed.
  const selected = isKnown ? stepOf(volume) : undefined
  return (
    <SettingRow title={title}>
      <View accessibilityRole="radiogroup" aria-label={title} style={styles.steps}>
        {steps.map(({ volume: value, Icon }, step) => (
          <Pressable
            key={value}
            accessibilityRole="radio"
            accessibilityLabel={`${step} / ${steps.length - 1}`}
            aria-checked={step === selected}
            disabled={!isKnown}
            onPress={() => setVolume(value)}
            style={[styles.step, step === selected && styles.selected]}
            {...accessibility(`device-settings-volume-${step}`)}
          >
            <Icon
              color={
                isKnown
                  ? step === selected
                    ? colors.white
                    : colors.primaryBlack
                  : colors.neutral50
              }
            />
          </Pressable>
        ))}
      </View>
    </SettingRow>
  )
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', gap: 4 },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  selected: { backgroundColor: colors.primaryBlack },
})
