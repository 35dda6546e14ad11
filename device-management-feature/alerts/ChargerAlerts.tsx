import { gql } from '@apollo/client'
import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import { type PartQuery, partQuery } from '@qv/device-records/partContent'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'

type Texts = { title: string; message: string; retry_button_text: string }

export const NOT_CHARGING_ALERT = partQuery<Texts>(gql`
  query fetchAllNotChargingAlertComponent($locale: String!) {
    alert: all_not_charging_alert_component(locale: $locale, fallback_locale: true) {
      items {
        title
        message
        retry_button_text
      }
    }
  }
`)

export const CHARGING_CHECK_FAILED_ALERT = partQuery<Texts>(gql`
  query fetchAllChargingCheckFailedAlertComponent($locale: String!) {
    alert: all_charging_check_failed_alert_component(locale: $locale, fallback_locale: true) {
      items {
        title
        message
        retry_button_text
      }
    }
  }
`)

type Props = { onClosePress: () => void; onRetryPress: () => void }

type RetryAlertProps = Props & { query: PartQuery<Texts>; name: string; defaults: Texts }

function RetryAlert({ query, name, defaults, onClosePress, onRetryPress }: RetryAlertProps) {
  const texts = useAlertTexts(query, name, defaults)
  return (
    <CustomAlert
      style="error"
      title={texts.title}
      message={texts.message}
      onClosePress={onClosePress}
      buttons={[{ text: texts.retry_button_text, onButtonPress: onRetryPress }]}
    />
  )
}

/** New firmware wants a charged device, or one on its charger. */
export const NotChargingAlert = (props: Props) => (
  <RetryAlert
    query={NOT_CHARGING_ALERT}
    name="NotChargingAlert"
    defaults={{
      title: 'Please charge your device',
      message: 'Connect it to its charger and try again.',
      retry_button_text: 'Try again',
    }}
    {...props}
  />
)

/** Whether the device is on its charger could not be found out. */
export const ChargingCheckFailedAlert = (props: Props) => (
  <RetryAlert
    query={CHARGING_CHECK_FAILED_ALERT}
    name="ChargingCheckFailedAlert"
    defaults={{
      title: 'Your device did not answer',
      message: 'Keep it close to your phone and try again.',
      retry_button_text: 'Try again',
    }}
    {...props}
  />
)
