/*
 * Builds the agreements for pairing a device, one for the face and one for the body. Both follow
 * the same pattern: a required condition that ends in a link to the terms for that kind of device,
 * and an optional one about the use of data to improve devices. The opening words for the face
 * terms come from appTerms.ts, so a change to them there shows here too.
 */
import { text } from '../../cms/fields.ts'
import { agreement, link, optional, required } from './agreement.ts'
import { iAccept } from './appTerms.ts'

/**
 * In the first condition device-terms appears twice with different roles: first as the key of the
 * consent, then as the name of the document, which gives the ref /site/documents/device-terms. The
 * compiler checks the second against the known documents, but the first is a plain string, so a
 * typing error there goes unnoticed.
 */
export const facialDeviceTerms = agreement(
  'pairing',
  {
    title: 'Pairing a face device',
    terms_title: text({
      en: 'Pair your Glisane',
      es: 'Vincula tu Glisane',
      fr: 'Associez votre Glisane',
      de: 'Koppeln Sie Ihr Glisane',
      ja: 'Glisaneを接続',
      'zh-chs': '配对您的 Glisane',
    }),
    description: text({
      en: 'Your phone and your Glisane exchange treatments, settings and battery level.',
      es: 'Tu teléfono y tu Glisane intercambian tratamientos, ajustes y nivel de batería.',
      fr: 'Votre téléphone et votre Glisane échangent les soins, les réglages et le niveau de batterie.',
      de: 'Ihr Handy und Ihr Glisane tauschen Behandlungen, Einstellungen und den Ladestand aus.',
      ja: 'スマートフォンとGlisaneは、お手入れ、設定、電池残量の情報を共有します。',
      'zh-chs': '手机与 Glisane 之间会交换护理、设置和电量信息。',
    }),
  },
  [
    required('device-terms', iAccept, link('device-terms')),
    optional(
      'device-usage-data',
      text({
        en: 'Orvanta may use my treatment data, without my name, to improve its devices.',
        es: 'Orvanta puede usar mis datos de tratamiento, sin mi nombre, para mejorar sus dispositivos.',
        fr: 'Orvanta peut utiliser mes données de soin, sans mon nom, pour améliorer ses appareils.',
        de: 'Orvanta darf meine Behandlungsdaten ohne meinen Namen nutzen, um seine Geräte zu verbessern.',
        ja: 'デバイス改善のため、氏名を除いたお手入れデータをOrvantaが利用することに同意します。',
        'zh-chs': 'Orvanta 可使用我的匿名护理数据来改进仪器。',
      }),
    ),
  ],
)

/**
 * One agreement covers three devices, although its key names only Corvessa. It has its own lead-in
 * instead of iAccept because the person also confirms having read the safety advice; the
 * description above the conditions warns about pregnancy and pacemakers. The usage consent has a
 * key other than the face device's, which keeps the two answers separate.
 */
export const bodyDeviceTerms = agreement(
  'corvessa-pairing',
  {
    title: 'Pairing a body device',
    terms_title: text({
      en: 'Pair your body device',
      es: 'Vincula tu dispositivo corporal',
      fr: 'Associez votre appareil corps',
      de: 'Koppeln Sie Ihr Körpergerät',
      ja: 'ボディ用デバイスを接続',
      'zh-chs': '配对您的身体护理仪',
    }),
    description: text({
      en: 'Corvessa, Tandrel and Ferrow send your sessions to this phone while they run. Please do not use them during pregnancy or with a pacemaker.',
      es: 'Corvessa, Tandrel y Ferrow envían tus sesiones a este teléfono. No los uses durante el embarazo ni con marcapasos.',
      fr: 'Corvessa, Tandrel et Ferrow envoient vos séances à ce téléphone. Ne les utilisez pas pendant une grossesse ou avec un stimulateur cardiaque.',
      de: 'Corvessa, Tandrel und Ferrow senden Ihre Behandlungen an dieses Handy. Bitte nutzen Sie sie nicht in der Schwangerschaft oder mit einem Herzschrittmacher.',
      ja: 'Corvessa、Tandrel、Ferrowは使用中の情報をこのスマートフォンに送ります。妊娠中の方、ペースメーカーをお使いの方はご使用にならないでください。',
      'zh-chs':
        'Corvessa、Tandrel 和 Ferrow 会在使用时将护理数据发送到本手机。孕期或佩戴心脏起搏器者请勿使用。',
    }),
  },
  [
    required(
      'body-device-terms',
      text({
        en: 'I have read the safety advice and accept the',
        es: 'He leído los consejos de seguridad y acepto las',
        fr: 'J’ai lu les conseils de sécurité et j’accepte les',
        de: 'Ich kenne die Sicherheitshinweise und akzeptiere die',
        ja: '安全上の注意を読み、次に同意します：',
        'zh-chs': '我已阅读安全提示，并接受',
      }),
      link('body-device-terms'),
    ),
    optional(
      'body-device-usage-data',
      text({
        en: 'Orvanta may use my session data, without my name, to improve its devices.',
        es: 'Orvanta puede usar mis datos de sesión, sin mi nombre, para mejorar sus dispositivos.',
        fr: 'Orvanta peut utiliser mes données de séance, sans mon nom, pour améliorer ses appareils.',
        de: 'Orvanta darf meine Behandlungsdaten ohne meinen Namen nutzen, um seine Geräte zu verbessern.',
        ja: 'デバイス改善のため、氏名を除いた使用データをOrvantaが利用することに同意します。',
        'zh-chs': 'Orvanta 可使用我的匿名使用数据来改进仪器。',
      }),
    ),
  ],
)
