/*
 * Asks for the colour in which a device will show a treatment that is being added. Colours held by
 * the device's slots are marked as in use and cannot be pressed. The choice stays in local state
 * and is written nowhere here; it travels with the treatment in the route params to the presets
 * screen, where the list is arranged and saved.
 */
import { hexToB, hexToG, hexToR } from '@qv/device-records/palette/color'
import { treatmentColors } from '@qv/device-records/palette/deviceColors'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BackArrow, CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useDeviceTreatmentSlotStore } from '../../devices/treatmentSlotStore'
import { useKeepsStack } from '../../navigation/keptStack'
import { useDeviceContent } from '../../page/useDeviceContent'
import { SelectedDeviceHeader } from '../../widgets/SelectedDeviceHeader'
import { ColorSwatch } from './ColorSwatch'
import type { PresetRoutes } from './presetRoutes'
import {
  colorSelectDefaults,
  FETCH_ALL_DEVICE_TREATMENT_COLOR_SELECT,
} from './treatmentColorSelectPage'

/** In which colour a device shows a treatment that is being added to it. */
export function DeviceTreatmentColorSelectScreen({
  navigation,
  route,
}: NativeStackScreenProps<PresetRoutes, 'DEVICE_TREATMENT_COLOR_SELECT'>) {
  // The device is taken as the route gives it, without the lookup in the store that the presets
  // screen makes.
  const { device, treatment, isInitialRoute } = route.params
  // Subscribed to, so the marks follow when the slots change while the page is open.
  const slots = useDeviceTreatmentSlotStore(s => s.deviceTreatmentSlots)
  // Undefined until the first press, which keeps the next button disabled and so keeps goOn from
  // running without a colour.
  const [chosen, choose] = useState<string>()
  // Counts as a draft from the first render on, before any colour is chosen.
  useKeepsStack('draft')
  const content = useDeviceContent(
    FETCH_ALL_DEVICE_TREATMENT_COLOR_SELECT,
    'DeviceTreatmentColorSelectScreen',
  )

  // A slot stores its colour as three numbers, while the palette has hex text, so the channels are
  // compared one by one. A slot with red 255, green 128 and blue 0 blocks only the colour whose
  // three channels come to exactly those; a difference of one in a single channel leaves it free.
  // Slots of other devices are passed over, so two devices may use the same colour.
  const isInUse = (color: string) =>
    slots.some(
      it =>
        it.deviceSerialNumber === device.serialNumber &&
        it.red === hexToR(color) &&
        it.green === hexToG(color) &&
        it.blue === hexToB(color),
    )

  // Hands over the treatment and its colour as a pair. The undefined params are written out on
  // purpose: leaving them away would not have the same effect, as the note below says.
  const goOn = () =>
    navigation.navigate('DEVICE_PRESETS_MANAGEMENT', {
      isInitialRoute: false,
      device,
      // Else those of the stack's opener would count.
      defaultTreatment: undefined,
      currentConfigurableTreatments: undefined,
      treatmentToRemove: undefined,
      treatmentToAdd: treatment,
      treatmentToAddColor: chosen,
    })

  return (
    <ContentPage
      label="treatment-color-select"
      header={
        <PeltoHeader
          title={content.page && (content.page.title || colorSelectDefaults.title)}
          left={isInitialRoute ? <CloseButton /> : <BackArrow />}
        />
      }
      content={content}
      busyLabel="treatment-color-select-busy"
      errorLabel="treatment-color-select-error"
    >
      {page => {
        // Made inside the callback, where the page is sure to be there. The header is drawn before
        // that and so fills in its title by itself.
        const texts = withDefaults(page, colorSelectDefaults)
        return (
          <>
            <View style={styles.head}>
              <SelectedDeviceHeader device={device} />
            </View>
            <ScrollView style={styles.page} contentContainerStyle={styles.content}>
              <ContentText style={styles.instructions}>{texts.instructions}</ContentText>
              <View accessibilityRole="radiogroup" aria-label={texts.title} style={styles.colors}>
                {treatmentColors.map((color, index) => (
                  <ColorSwatch
                    key={color}
                    label={`treatment-color-${index}`}
                    color={color}
                    isChosen={color === chosen}
                    isInUse={isInUse(color)}
                    inUseLabel={texts.already_in_use_label}
                    onPress={() => choose(color)}
                  />
                ))}
              </View>
            </ScrollView>
            <PageFoot>
              <QVButton
                block
                disabled={!chosen}
                btnText={texts.next_button_text}
                btnAccessibilityLabel="treatment-color-next-btn"
                onPress={goOn}
              />
            </PageFoot>
          </>
        )
      }}
    </ContentPage>
  )
}

/**
 * An example for the colour grid: on a screen 360 wide the padding leaves 320, so a swatch of 25%
 * measures 80. Three with two gaps of 24 take 288 and fit; four with three gaps would need 392, so
 * the fourth wraps. A change to the gap, the padding or the width in ColorSwatch shifts this sum.
 */
const styles = StyleSheet.create({
  head: { padding: 20, backgroundColor: colors.primaryGray },
  page: { flex: 1, backgroundColor: colors.primaryGray },
  content: { gap: 24, paddingHorizontal: 20, paddingBottom: 20 },
  instructions: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  // Each takes a quarter of the row; with the gaps there is room for three.
  colors: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', gap: 24 },
})
