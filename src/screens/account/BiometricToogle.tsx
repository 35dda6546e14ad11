/*
 * Draws the switch for the biometric sign-in. The sensor is asked once after mounting, and nothing
 * is drawn until it answers with a type. The switch shows the value in the global state; a press
 * goes through choose, which sets the new value and then has it saved.
 */
import { colors, SettingSwitch, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { biometrics } from '@qv/platform/biometrics'
import { accessibility } from '@qv/services/accessibility'
import { commonStringsState } from '@qv/services/cms/commonStrings'
import {
  saveGlobalVariables,
  setEnableBiometricLogin,
  state,
} from '@qv/services/globalVariables/globalStore'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { tellIfLost } from '@qv/services/tellIfLost'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSnapshot } from 'valtio'
import { FaceIdPicture, FingerprintPicture } from './biometricPictures'

function choose(isOn: boolean) {
  // Comes before the save, which takes no argument and so can only store what has been set
  // already.
  setEnableBiometricLogin(isOn)
  // If this is not stored, the next start asks for no face or finger: the person has to know.
  void tellIfLost(saveGlobalVariables())
}

/** Lets the phone's sensor stand before a kept sign-in; hidden on a phone that has none. */
export function BiometricToogle() {
  const { enableBiometricLogin } = useSnapshot(state)
  const { commonStrings } = useSnapshot(commonStringsState)
  const type = useSensorType()
  // Has to stay below the hooks: type changes from undefined to a value, and React needs the same
  // hooks at each render.
  if (!type) return null

  // The sensor's type is also the key of its shared text. For 'FaceID' without such a text the
  // label reads "Activate FaceID to login".
  const label = commonStrings[type] || `Activate ${type} to login`
  // Whatever type is not 'FaceID' gets the fingerprint.
  const Picture = type === 'FaceID' ? FaceIdPicture : FingerprintPicture
  return (
    <View style={styles.setting}>
      <View style={styles.row}>
        <SettingSwitch
          value={enableBiometricLogin}
          onValueChange={choose}
          aria-label={label}
          {...accessibility('switch-biometrics')}
        />
        <Text style={styles.label} {...accessibility('label-activate-biometrics')}>
          {label}
        </Text>
        <Picture size={32} color={colors.primaryBlack} strokeWidth={1.25} />
      </View>
      <ContentText style={styles.description} {...accessibility('label-description-biometric')}>
        {commonStrings.biometricDescription}
      </ContentText>
    </View>
  )
}

function useSensorType() {
  const [type, setType] = useState<string>()
  useEffect(() => {
    // Without an available sensor the && stops before setType, and a failed question is only
    // logged. In both cases type stays undefined and the setting stays hidden.
    biometrics.isSensorAvailable().then(
      ({ available, biometryType }) => available && setType(biometryType),
      (error: unknown) => Logger.error(describeError(error).message, 'Biometric', error),
    )
  }, [])
  return type
}

const styles = StyleSheet.create({
  setting: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1, ...textStyles.bodyLarge, color: colors.primaryBlack },
  description: { ...textStyles.bodySmall, color: colors.neutral70 },
})
