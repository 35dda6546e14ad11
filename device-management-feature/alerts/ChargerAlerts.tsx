/*
 * Defines two error alerts that differ only in their query, name and default words, and share
 * RetryAlert for the rest. RetryAlert gets its texts from useAlertTexts and offers closing and one
 * button for trying again. The queries are exported along with the alerts.
 */
import { useAlertTexts } from '@qv/device-records/alerts/useAlertTexts'
import { type PartOf, type PartQuery, partQuery } from '@qv/device-records/partContent'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { from, text } from '@qv/services/content/fields'

/**
 * Taken from the first query but used for both, so the two must keep the same fields.
 */
type Texts = PartOf<typeof NOT_CHARGING_ALERT>

/**
 * The field names are also the keys of the defaults and of the texts read in RetryAlert; renaming
 * one means changing all three.
 */
export const NOT_CHARGING_ALERT = partQuery('fetchAllNotChargingAlertComponent', {
  alert: from('all_not_charging_alert_component', {
    title: text,
    message: text,
    retry_button_text: text,
  }),
})

/**
 * A separate content entry, so its words can differ from those of the alert above.
 */
export const CHARGING_CHECK_FAILED_ALERT = partQuery('fetchAllChargingCheckFailedAlertComponent', {
  alert: from('all_charging_check_failed_alert_component', {
    title: text,
    message: text,
    retry_button_text: text,
  }),
})

/**
 * Neither callback is followed by anything here, so closing the alert is up to the caller.
 */
type Props = { onClosePress: () => void; onRetryPress: () => void }

/**
 * What callers of the two alerts do not see: each alert fills in these three itself.
 */
type RetryAlertProps = Props & { query: PartQuery<Texts>; name: string; defaults: Texts }

/**
 * Not exported; a further alert of this kind needs only a query with the same fields, a name and
 * defaults.
 */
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
