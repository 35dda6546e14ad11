import { accessibility } from '@pelto/services/accessibility'
import { Utils } from '@pelto/services/globalVariables/Utils'
import { colors, fontFamily } from '@qv/mobile-ui'
import { RwmGattClientService } from '@qv/qde-engine'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'

type Props = {
  label: string
  /** "{version}" stands for the device engine's version */
  poweredBy: string | null
}

/** Which app this is, and which device engine it runs on. */
export function VersionLines({ label, poweredBy }: Props) {
  const engineVersion = useEngineVersion()
  return (
    <View style={styles.lines} {...accessibility('app-data')}>
      <Text style={styles.line}>{label}</Text>
      <Text style={styles.line} {...accessibility('app-data-version')}>
        {Utils.buildAppVersion()}
      </Text>
      {poweredBy ? (
        <Text style={styles.line}>{poweredBy.replace('{version}', engineVersion)}</Text>
      ) : null}
    </View>
  )
}

/** Empty until the engine answers, which it may never do. */
function useEngineVersion() {
  const [version, setVersion] = useState('')
  useEffect(() => {
    const read = async () => setVersion(await RwmGattClientService.getInstance().getEngineVersion())
    read().catch(() => {})
  }, [])
  return version
}

const styles = StyleSheet.create({
  lines: {
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: colors.neutral30,
  },
  line: {
    fontFamily: fontFamily.regular,
    fontSize: 10,
    lineHeight: 14,
    textAlign: 'center',
    color: colors.neutral70,
  },
})
