/*
 * Holds the title of the help center and a note on Bluetooth, both translated.
 */
import { text } from '../../cms/fields.ts'

/**
 * The note asks for two things, Bluetooth switched on and the devices close to the phone, and a
 * new translation needs to keep both.
 */
export const all_help_center_page = {
  title: text({
    en: 'Help center',
    es: 'Centro de ayuda',
    fr: 'Centre d’aide',
    de: 'Hilfe',
    ja: 'ヘルプセンター',
    'zh-chs': '帮助中心',
  }),
  bluetooth_disclaimer: text({
    en: 'Your devices speak to your phone over Bluetooth. Keep it on, and the two close together.',
    es: 'Tus dispositivos se comunican con el teléfono por Bluetooth. Mantenlo activado y ambos cerca.',
    fr: 'Vos appareils communiquent avec le téléphone par Bluetooth. Laissez-le activé et gardez-les proches.',
    de: 'Ihre Geräte sprechen über Bluetooth mit Ihrem Handy. Lassen Sie es eingeschaltet und beide nah beieinander.',
    ja: 'デバイスはBluetoothでスマートフォンと通信します。Bluetoothをオンにし、近くに置いてお使いください。',
    'zh-chs': '仪器通过蓝牙与手机通信。请保持蓝牙开启，并让两者靠近。',
  }),
}
