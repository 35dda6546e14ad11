/*
 * Holds the title of a troubleshooting page and the label of its button for recovering a device,
 * in six languages.
 */
import { text } from '../../../cms/fields.ts'

export const all_device_troubleshooting_page = {
  title: text({
    en: 'Troubleshooting',
    es: 'Solución de problemas',
    fr: 'Dépannage',
    de: 'Fehlerbehebung',
    ja: 'トラブルシューティング',
    'zh-chs': '故障排除',
  }),
  recover_device_button_text: text({
    en: 'Recover your device',
    es: 'Recuperar el dispositivo',
    fr: 'Récupérer votre appareil',
    de: 'Gerät wiederherstellen',
    ja: 'デバイスを復旧する',
    'zh-chs': '恢复仪器',
  }),
}
