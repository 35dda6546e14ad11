/*
 * Draws a warning panel over the page, with an icon beside the title and a single button below the
 * message. Its colours come from two places: the panel's from LookContext, the button's from the
 * palettes of the error views. It therefore belongs inside the page's context, with isLightTheme
 * matching the theme given there. It keeps no state of its own.
 */
import { DRALMButton } from '@qv/dralm-error/look/DRALMButton'
import { ErrorDarkTheme, ErrorLightTheme } from '@qv/dralm-error/look/palettes'
import { accessibility } from '@qv/mobile-ui/accessibility'
import { PanelOverPage } from '@qv/mobile-ui/modal/PanelOverPage'
import { StyleSheet } from 'react-native'
import { DRALM_Text } from './DRALM_Text'
import { WarningIcon } from './icons'
import { useLook } from './LookContext'

type Props = {
  title: string
  message: string
  OkButtonLabel: string
  /** Its button, its cross and the back key all lead on. */
  onOkPress: () => void
  /**
   * Only false gives the button its dark theme; left out, the button is light, as the page is by
   * default.
   */
  isLightTheme?: boolean
}

/** Says what stands in the way. Whoever draws it takes it away again. */
export function DRALM_ALERT({ title, message, OkButtonLabel, onOkPress, isLightTheme }: Props) {
  const { colors } = useLook()
  return (
    <PanelOverPage
      role="alert"
      name={title}
      title={
        <>
          <WarningIcon size={32} color={colors.error} />
          <DRALM_Text level={2} text={title} style={styles.title} />
        </>
      }
      colors={colors}
      margin={15}
      style={styles.panel}
      closeTestId="Alert-onPress"
      onClose={onOkPress}
    >
      <DRALM_Text text={message} style={styles.message} />
      <DRALMButton
        label={OkButtonLabel}
        theme={isLightTheme === false ? ErrorDarkTheme : ErrorLightTheme}
        onPress={onOkPress}
        {...accessibility('alert-ok')}
      />
    </PanelOverPage>
  )
}

const styles = StyleSheet.create({
  panel: { padding: 19 },
  title: { flex: 1, paddingTop: 3, fontSize: 20, lineHeight: 26, letterSpacing: 0.5 },
  message: { marginBottom: 8, fontSize: 16, lineHeight: 22, letterSpacing: 0.5 },
})
