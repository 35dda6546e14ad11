import { text } from '../../cms/fields.ts'

/** The treatments that a facial device keeps. "$1" is the device's name. */
export const all_device_presets_page = {
  sync_header: text({
    en: 'Your changes are not on your device yet',
    es: 'Tus cambios aún no están en el dispositivo',
    fr: 'Vos modifications ne sont pas encore sur l’appareil',
    de: 'Ihre Änderungen sind noch nicht auf dem Gerät',
    ja: '変更はまだデバイスに反映されていません',
    'zh-chs': '您的更改尚未同步到仪器',
  }),
  sync_header_button_text: text({
    en: 'Sync now',
    es: 'Sincronizar ahora',
    fr: 'Synchroniser',
    de: 'Jetzt synchronisieren',
    ja: '今すぐ同期',
    'zh-chs': '立即同步',
  }),
  sync_distractor_text: text({
    en: 'Updating $1',
    es: 'Actualizando $1',
    fr: 'Mise à jour de $1',
    de: '$1 wird aktualisiert',
    ja: '$1を更新しています',
    'zh-chs': '正在更新 $1',
  }),
  sync_failed_alert_title: text({
    en: 'Your device was not updated',
    es: 'El dispositivo no se actualizó',
    fr: 'L’appareil n’a pas été mis à jour',
    de: 'Das Gerät wurde nicht aktualisiert',
    ja: 'デバイスを更新できませんでした',
    'zh-chs': '仪器未能更新',
  }),
  sync_failed_alert_message: text({
    en: 'Keep $1 switched on and close to your phone, then try again.',
    es: 'Mantén $1 encendido y cerca del teléfono, e inténtalo de nuevo.',
    fr: 'Gardez $1 allumé et près de votre téléphone, puis réessayez.',
    de: 'Lassen Sie $1 eingeschaltet und in der Nähe Ihres Handys, und versuchen Sie es noch einmal.',
    ja: '$1の電源を入れたままスマートフォンの近くに置き、もう一度お試しください。',
    'zh-chs': '请让 $1 保持开机并靠近手机，然后重试。',
  }),
  add_preset_button_text: text({
    en: 'Add a treatment',
    es: 'Añadir un tratamiento',
    fr: 'Ajouter un soin',
    de: 'Behandlung hinzufügen',
    ja: 'トリートメントを追加',
    'zh-chs': '添加护理',
  }),
}
