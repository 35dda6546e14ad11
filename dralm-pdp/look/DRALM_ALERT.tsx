import { DRALMButton } from '@qv/dralm-error/look/DRALMButton'
import { ErrorDarkTheme, ErrorLightTheme } from '@qv/dralm-error/look/palettes'
import { accessibility } from '@qv/mobile-ui/accessibility'
import { MultiplyIcon } from '@qv/mobile-ui/icons/markIcons'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Modal, StyleSheet, TouchableOpacity, View } from 'react-native'
import { DRALM_Text } from './DRALM_Text'
import { WarningIcon } from './icons'
import { useLook } from './LookContext'

type Props = {
  title: string
  message: string
  OkButtonLabel: string
  /** Its button, its cross and the back key all lead on. */
  onOkPress: () => void
  isLightTheme?: boolean
}

/** Says what stands in the way. Whoever draws it takes it away again. */
export function DRALM_ALERT({ title, message, OkButtonLabel, onOkPress, isLightTheme }: Props) {
  const { colors } = useLook()
  const close = useSharedText('close', 'Close')
  // A push may open another page, of which this says nothing.
  const isInView = useIsScreenInView()
  return (
    <Modal
      transparent
      statusBarTranslucent
      visible={isInView}
      aria-label={title}
      onRequestClose={onOkPress}
    >
      <View style={styles.backdrop}>
        <View role="alert" style={[styles.card, { backgroundColor: colors.inputBackground }]}>
          <View style={styles.header}>
            <WarningIcon size={32} color={colors.error} />
            <DRALM_Text level={2} text={title} style={styles.title} />
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={close}
              hitSlop={12}
              onPress={onOkPress}
              {...accessibility('Alert-onPress')}
            >
              <MultiplyIcon size={24} color={colors.primary} testID="crossIcon" />
            </TouchableOpacity>
          </View>
          <DRALM_Text text={message} style={styles.message} />
          <DRALMButton
            label={OkButtonLabel}
            theme={isLightTheme === false ? ErrorDarkTheme : ErrorLightTheme}
            onPress={onOkPress}
            {...accessibility('alert-ok')}
          />
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 15,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  card: { width: '100%', maxWidth: 400, padding: 19, gap: 16 },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  title: { flex: 1, paddingTop: 3, fontSize: 20, lineHeight: 26, letterSpacing: 0.5 },
  message: { marginBottom: 8, fontSize: 16, lineHeight: 22, letterSpacing: 0.5 },
})
