import { text } from '../../cms/fields.ts'

/** "$1" is the treatment's name. */
export const all_treatment_device_select_page = {
  title: text({
    en: 'Choose a device',
    es: 'Elige un dispositivo',
    fr: 'Choisir un appareil',
    de: 'Gerät auswählen',
    ja: 'デバイスを選択',
    'zh-chs': '选择仪器',
  }),
  no_paired_devices_headline: text({
    en: 'You have not paired a device yet',
    es: 'Aún no has vinculado ningún dispositivo',
    fr: 'Vous n’avez pas encore associé d’appareil',
    de: 'Sie haben noch kein Gerät gekoppelt',
    ja: 'ペアリング済みのデバイスはありません',
    'zh-chs': '您还没有配对任何仪器',
  }),
  pair_new_device_button_text: text({
    en: 'Pair a new device',
    es: 'Vincular un dispositivo',
    fr: 'Associer un appareil',
    de: 'Neues Gerät koppeln',
    ja: '新しいデバイスをペアリング',
    'zh-chs': '配对新仪器',
  }),
  already_exists_alert_title: text({
    en: 'Already on this device',
    es: 'Ya está en este dispositivo',
    fr: 'Déjà sur cet appareil',
    de: 'Schon auf diesem Gerät',
    ja: 'すでにこのデバイスにあります',
    'zh-chs': '此仪器中已有该护理',
  }),
  already_exists_alert_message: text({
    en: 'This device already has “$1”. Choose another device.',
    es: 'Este dispositivo ya tiene «$1». Elige otro dispositivo.',
    fr: 'Cet appareil contient déjà «\u00a0$1\u00a0». Choisissez un autre appareil.',
    de: 'Dieses Gerät hat „$1“ bereits. Wählen Sie ein anderes Gerät.',
    ja: 'このデバイスにはすでに「$1」があります。別のデバイスを選んでください。',
    'zh-chs': '此仪器中已有“$1”。请选择其他仪器。',
  }),
}
