/*
 * Prints the app's label, its version and the engine it is powered by at the foot of the account
 * screen. The app version is there at the first render, while the engine's is read afterwards and
 * filled in by a second one.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { RwmGattClientService } from '@qv/qde-engine'
import { accessibility } from '@qv/services/accessibility'
import { Utils } from '@qv/services/globalVariables/Utils'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'

type Props = {
  label?: string
  /** "{version}" stands for the device engine's version */
  poweredBy?: string
}

/** Which app this is, and which device engine it runs on. */
export function VersionLines({ label, poweredBy }: Props) {
  // Until the answer comes, a text like "Engine {version}" reads "Engine ". Only the first
  // placeholder in the text is replaced.
  const engineVersion = useEngineVersion()
  return (
    <View style={styles.lines} {...accessibility('app-data')}>
      <ContentText style={styles.line}>{label}</ContentText>
      <Text style={styles.line} {...accessibility('app-data-version')}>
        {Utils.buildAppVersion()}
      </Text>
      <ContentText style={styles.line}>
        {poweredBy?.replace('{version}', engineVersion)}
      </ContentText>
    </View>
  )
}

/** Empty until the engine answers, which it may never do. */
function useEngineVersion() {
  const [version, setVersion] = useState('')
  // Asks once per mount. Because getInstance is called inside the async function, an error thrown
  // there is caught by the same handler as a failed read, and the version just stays empty.
  useEffect(() => {
    const read = async () => setVersion(await RwmGattClientService.getInstance().getEngineVersion())
    read().catch(() => {})
  }, [])
  return version
}

const styles = StyleSheet.create({
  lines: {
    alignItems: 'center',
    gap: 2,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: colors.neutral30,
  },
  line: { ...textStyles.bodyXSmall, textAlign: 'center', color: colors.neutral70 },
})
