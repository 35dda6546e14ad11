/*
 * Holds the agreements as data, one entry for each occasion on which a person is asked to agree,
 * from the general terms to the selfie timeline. The English block of an entry is the full one: it
 * alone has the entry's key and title and, through the helpers, the key, required flag and targets
 * of its conditions. The Spanish, French, Japanese, Chinese and German blocks add translated
 * wording and have no keys, so their conditions and parts must keep the English order. The helpers
 * are constants that run while the list is being built, so they have to stand above it.
 */
import type { Content } from '../cms/content.ts'

/**
 * One piece of a condition's sentence in its English form. A sentence is cut into parts so that a
 * few words can have a target while the rest stays plain: 'I accept the' and 'Terms of use' are
 * two parts of one condition. All three fields are mandatory, and the three helpers below declare
 * this type as their result, so a field added here stops each of them from compiling until it is
 * filled in. Translated parts do not have this type. They hold a label and nothing else, which is
 * why a target or a modal flag is set once, in English, and not per language.
 */
type Part = { label: string; ref: string; ismodal: boolean }

/**
 * Makes a part that is only wording. It takes no target, so words that should lead to a document
 * need a part of their own made by link. In a condition with two parts this one comes first and
 * the link or notice follows, as in 'I accept the' and then 'Device terms'. The labels have no
 * space at either end, so the gap between two parts is not in the data. When an English sentence
 * is split at another place or into more parts, the labels call at the same position in the other
 * five languages needs the same number of texts.
 */
const text = (label: string): Part => ({ label, ref: '', ismodal: false })
/**
 * Makes a part that leads to a document. The second argument is only the last piece of the path:
 * link('Terms of use', 'terms-of-use') gives the ref '/site/documents/terms-of-use'. It is put in
 * unchanged, so it must come without a leading slash, which would otherwise be doubled, and be
 * written as it should appear in a path. The name is a plain string, so a misspelt one still
 * compiles. Two conditions may point to the same document: 'privacy-notice' is used by the general
 * agreement and again by the wellness consultation. Translations change the label but carry no ref
 * of their own.
 */
const link = (label: string, document: string): Part => ({
  label,
  ref: `/site/documents/${document}`,
  ismodal: false,
})
/**
 * Makes the one kind of part that has ismodal set to true. It accepts a label and no target, so a
 * notice cannot be pointed at a document from here; link is for that, and it leaves ismodal false.
 * The skin consultation uses it once, for 'How this works', after the sentence about analysing the
 * photo. It is the second part of that condition, so each translation gives two texts there, for
 * example 'Pelto darf mein Foto mit einem trainierten Programm auswerten.' and then 'So geht das'.
 * With the two texts swapped, the long sentence would take the place of the notice.
 */
const photoNotice = (label: string): Part => ({ label, ref: '', ismodal: true })

/**
 * Makes a condition marked as required. The parts after the key are gathered into custom_text in
 * the order given, which is the reading order: required('device-terms', text('I accept the'),
 * link('Device terms', 'device-terms')) gives the key 'device-terms', required true and a list of
 * two parts. A call without parts also compiles and gives an empty list, so a condition needs at
 * least one to have any wording. The key is independent of the linked document: 'wellness-answers'
 * links to 'privacy-notice'. No key is used twice among the conditions here, so a new one should
 * differ from those of all the entries.
 */
const required = (key: string, ...custom_text: Part[]) => ({ key, required: true, custom_text })
/**
 * Makes a condition of the same shape as required does, with the flag set to false, so that a
 * choice such as 'product-news' or 'skin-research' is told apart from the terms themselves. In
 * each entry these come after the required ones. Each is a single text part, so its translations
 * are labels calls with one text. The flag is not repeated in the translations: changing a
 * condition from one helper to the other takes one edit, in the English block. Moving, adding or
 * removing a condition takes the same change in all five other languages, or later labels slip to
 * the wrong condition.
 */
const optional = (key: string, ...custom_text: Part[]) => ({ key, required: false, custom_text })

/** The labels of a condition's parts in another language. */
const labels = (...texts: string[]) => ({ custom_text: texts.map(label => ({ label })) })

/** What every agreement shares. */
const common = {
  en: {
    continue_button_label: 'Continue',
    continue_button_reference: '',
    disable_edition: false,
  },
  es: { continue_button_label: 'Continuar' },
  fr: { continue_button_label: 'Continuer' },
  ja: { continue_button_label: '次へ' },
  'zh-chs': { continue_button_label: '继续' },
  de: { continue_button_label: 'Weiter' },
}

/** What people agree to. The keys of entries and conditions are those of the privacy centre. */
export const all_agreement: Content = [
  {
    en: {
      ...common.en,
      key: 'pelto-agreement',
      title: 'Pelto terms',
      terms_title: 'Before you begin',
      description: 'Two short documents say what you can expect from us, and we from you.',
      condition: [
        required('terms-of-use', text('I accept the'), link('Terms of use', 'terms-of-use')),
        required(
          'privacy-notice',
          text('I have read the'),
          link('Privacy notice', 'privacy-notice'),
        ),
        optional(
          'product-news',
          text('Send me news about Orvanta products. I can stop this at any time.'),
        ),
      ],
    },
    es: {
      ...common.es,
      terms_title: 'Antes de empezar',
      description:
        'Dos documentos breves explican qué puedes esperar de nosotros y nosotros de ti.',
      condition: [
        labels('Acepto las', 'Condiciones de uso'),
        labels('He leído el', 'Aviso de privacidad'),
        labels('Quiero recibir novedades de Orvanta. Puedo cancelarlas cuando quiera.'),
      ],
    },
    fr: {
      ...common.fr,
      terms_title: 'Avant de commencer',
      description:
        'Deux courts documents disent ce que vous pouvez attendre de nous, et nous de vous.',
      condition: [
        labels('J’accepte les', 'Conditions d’utilisation'),
        labels('J’ai lu la', 'Politique de confidentialité'),
        labels('Envoyez-moi les nouveautés Orvanta. Je peux arrêter à tout moment.'),
      ],
    },
    ja: {
      ...common.ja,
      terms_title: 'ご利用の前に',
      description: '安心してお使いいただくために、次の2つの文書をご確認ください。',
      condition: [
        labels('次に同意します：', '利用規約'),
        labels('次を読みました：', 'プライバシー通知'),
        labels('Orvanta製品のお知らせを受け取ります。いつでも停止できます。'),
      ],
    },
    'zh-chs': {
      ...common['zh-chs'],
      terms_title: '开始之前',
      description: '两份简短的文件说明了您与我们各自的权利和义务。',
      condition: [
        labels('我接受', '使用条款'),
        labels('我已阅读', '隐私声明'),
        labels('向我发送 Orvanta 产品资讯，我可随时取消。'),
      ],
    },
    de: {
      ...common.de,
      terms_title: 'Bevor es losgeht',
      description:
        'Zwei kurze Dokumente beschreiben, was Sie von uns erwarten dürfen und was wir von Ihnen erwarten.',
      condition: [
        labels('Ich akzeptiere die', 'Nutzungsbedingungen'),
        labels('Ich habe die folgenden Hinweise gelesen:', 'Datenschutzhinweise'),
        labels(
          'Ich möchte Neuigkeiten über Orvanta-Produkte erhalten. Das kann ich jederzeit widerrufen.',
        ),
      ],
    },
  },
  {
    en: {
      ...common.en,
      key: 'pairing',
      title: 'Pairing a face device',
      terms_title: 'Pair your Glisane',
      description: 'Your phone and your Glisane exchange treatments, settings and battery level.',
      condition: [
        required('device-terms', text('I accept the'), link('Device terms', 'device-terms')),
        optional(
          'device-usage-data',
          text('Orvanta may use my treatment data, without my name, to improve its devices.'),
        ),
      ],
    },
    es: {
      ...common.es,
      terms_title: 'Vincula tu Glisane',
      description:
        'Tu teléfono y tu Glisane intercambian tratamientos, ajustes y nivel de batería.',
      condition: [
        labels('Acepto las', 'Condiciones del dispositivo'),
        labels('Orvanta puede usar mis datos de tratamiento, sin mi nombre, para mejorar.'),
      ],
    },
    fr: {
      ...common.fr,
      terms_title: 'Associez votre Glisane',
      description:
        'Votre téléphone et votre Glisane échangent les soins, les réglages et le niveau de batterie.',
      condition: [
        labels('J’accepte les', 'Conditions de l’appareil'),
        labels('Orvanta peut utiliser mes données de soin, sans mon nom, pour s’améliorer.'),
      ],
    },
    ja: {
      ...common.ja,
      terms_title: 'Glisaneを接続',
      description:
        'スマートフォンとGlisaneの間で、お手入れ、設定、電池残量の情報をやり取りします。',
      condition: [
        labels('次に同意します：', 'デバイス利用規約'),
        labels('製品改善のため、氏名を除いた使用データをOrvantaが利用することに同意します。'),
      ],
    },
    'zh-chs': {
      ...common['zh-chs'],
      terms_title: '配对您的 Glisane',
      description: '手机与 Glisane 之间会交换护理、设置和电量信息。',
      condition: [
        labels('我接受', '仪器使用条款'),
        labels('Orvanta 可使用我的匿名护理数据来改进仪器。'),
      ],
    },
    de: {
      ...common.de,
      terms_title: 'Koppeln Sie Ihr Glisane-Gerät',
      description:
        'Ihr Telefon und Ihr Glisane-Gerät tauschen Behandlungen, Einstellungen und den Ladestand aus.',
      condition: [
        labels('Ich akzeptiere die', 'Bedingungen für Geräte'),
        labels(
          'Orvanta darf meine Behandlungsdaten ohne meinen Namen verwenden, um die Geräte zu verbessern.',
        ),
      ],
    },
  },
  {
    en: {
      ...common.en,
      key: 'corvessa-pairing',
      title: 'Pairing a body device',
      terms_title: 'Pair your body device',
      description:
        'Corvessa, Tandrel and Ferrow send your sessions to this phone while they run. Please do not use them during pregnancy or with a pacemaker.',
      condition: [
        required(
          'body-device-terms',
          text('I have read the safety advice and accept the'),
          link('Body device terms', 'body-device-terms'),
        ),
        optional(
          'body-device-usage-data',
          text('Orvanta may use my session data, without my name, to improve its devices.'),
        ),
      ],
    },
    es: {
      ...common.es,
      terms_title: 'Vincula tu dispositivo corporal',
      description:
        'Corvessa, Tandrel y Ferrow envían tus sesiones a este teléfono. No los uses durante el embarazo ni con marcapasos.',
      condition: [
        labels('He leído los consejos de seguridad y acepto las', 'Condiciones del dispositivo'),
        labels('Orvanta puede usar mis datos de sesión, sin mi nombre, para mejorar.'),
      ],
    },
    fr: {
      ...common.fr,
      terms_title: 'Associez votre appareil pour le corps',
      description:
        'Corvessa, Tandrel et Ferrow envoient vos séances à ce téléphone. Ne les utilisez pas pendant une grossesse ou avec un pacemaker.',
      condition: [
        labels('J’ai lu les conseils de sécurité et j’accepte les', 'Conditions de l’appareil'),
        labels('Orvanta peut utiliser mes données de séance, sans mon nom, pour s’améliorer.'),
      ],
    },
    ja: {
      ...common.ja,
      terms_title: 'ボディ用デバイスを接続',
      description:
        'Corvessa、Tandrel、Ferrowは使用中の情報をこのスマートフォンに送ります。妊娠中の方、ペースメーカーをお使いの方はご使用にならないでください。',
      condition: [
        labels('安全上のご注意を読み、次に同意します：', 'ボディ用デバイス利用規約'),
        labels('製品改善のため、氏名を除いた使用データをOrvantaが利用することに同意します。'),
      ],
    },
    'zh-chs': {
      ...common['zh-chs'],
      terms_title: '配对您的身体护理仪',
      description:
        'Corvessa、Tandrel 和 Ferrow 会在使用时将护理数据发送到本手机。孕期或佩戴心脏起搏器者请勿使用。',
      condition: [
        labels('我已阅读安全提示，并接受', '身体护理仪使用条款'),
        labels('Orvanta 可使用我的匿名护理数据来改进仪器。'),
      ],
    },
    de: {
      ...common.de,
      terms_title: 'Koppeln Sie Ihr Körperpflegegerät',
      description:
        'Corvessa, Tandrel und Ferrow senden Ihre Anwendungen an dieses Telefon. Bitte verwenden Sie die Geräte nicht während einer Schwangerschaft oder mit einem Herzschrittmacher.',
      condition: [
        labels(
          'Ich habe die Sicherheitshinweise gelesen und akzeptiere die',
          'Bedingungen für Körperpflegegeräte',
        ),
        labels(
          'Orvanta darf meine Anwendungsdaten ohne meinen Namen verwenden, um die Geräte zu verbessern.',
        ),
      ],
    },
  },
  {
    en: {
      ...common.en,
      key: 'skin-consultation',
      title: 'Skin consultation',
      terms_title: 'Your photo, your choice',
      description: 'For the skin consultation, Pelto takes a photo of your face and reads it.',
      condition: [
        required(
          'skin-photo-analysis',
          text('Pelto may analyse my photo with trained software.'),
          photoNotice('How this works'),
        ),
        optional(
          'skin-photo-storage',
          text('Keep my photos in my account, so that I can compare them later.'),
        ),
        optional(
          'skin-research',
          text('Orvanta may use my photos, without my name, for research.'),
        ),
      ],
    },
    es: {
      ...common.es,
      terms_title: 'Tu foto, tu decisión',
      description: 'Para la consulta de piel, Pelto toma una foto de tu rostro y la analiza.',
      condition: [
        labels('Pelto puede analizar mi foto con un programa entrenado.', 'Cómo funciona'),
        labels('Guardar mis fotos en mi cuenta para compararlas después.'),
        labels('Orvanta puede usar mis fotos, sin mi nombre, para investigar.'),
      ],
    },
    fr: {
      ...common.fr,
      terms_title: 'Votre photo, votre choix',
      description:
        'Pour le diagnostic de peau, Pelto prend une photo de votre visage et l’analyse.',
      condition: [
        labels('Pelto peut analyser ma photo avec un programme entraîné.', 'Comment ça marche'),
        labels('Garder mes photos dans mon compte pour les comparer plus tard.'),
        labels('Orvanta peut utiliser mes photos, sans mon nom, pour la recherche.'),
      ],
    },
    ja: {
      ...common.ja,
      terms_title: '写真の取り扱いについて',
      description: '肌カウンセリングでは、お顔の写真を撮影して分析します。',
      condition: [
        labels('学習済みプログラムによる写真の分析に同意します。', '分析のしくみ'),
        labels('あとで比べられるように、写真をアカウントに保存します。'),
        labels('氏名を除いた写真をOrvantaが研究に利用することに同意します。'),
      ],
    },
    'zh-chs': {
      ...common['zh-chs'],
      terms_title: '您的照片，由您决定',
      description: '在肌肤咨询中，Pelto 会拍摄并分析您的面部照片。',
      condition: [
        labels('Pelto 可使用经过训练的程序分析我的照片。', '了解原理'),
        labels('将照片保存在我的账户中，以便日后对比。'),
        labels('Orvanta 可将我的匿名照片用于研究。'),
      ],
    },
    de: {
      ...common.de,
      terms_title: 'Ihr Foto, Ihre Entscheidung',
      description:
        'Für die Hautberatung nimmt Pelto ein Foto Ihres Gesichts auf und wertet es aus.',
      condition: [
        labels('Pelto darf mein Foto mit einem trainierten Programm auswerten.', 'So geht das'),
        labels('Meine Fotos in meinem Konto aufbewahren, damit ich sie später vergleichen kann.'),
        labels('Orvanta darf meine Fotos ohne meinen Namen für die Forschung verwenden.'),
      ],
    },
  },
  {
    en: {
      ...common.en,
      key: 'skin-consultation-recommendation',
      title: 'Skin recommendations',
      terms_title: 'Share your recommendations',
      description: 'Your distributor can help you choose, if you let them see what Pelto suggests.',
      condition: [
        required(
          'share-recommendation',
          text('My distributor may see my recommended products, but not my photos.'),
        ),
      ],
    },
    es: {
      ...common.es,
      terms_title: 'Comparte tus recomendaciones',
      description: 'Tu distribuidor puede ayudarte a elegir si le dejas ver lo que sugiere Pelto.',
      condition: [
        labels('Mi distribuidor puede ver mis productos recomendados, pero no mis fotos.'),
      ],
    },
    fr: {
      ...common.fr,
      terms_title: 'Partagez vos recommandations',
      description: 'Votre distributeur peut vous aider à choisir s’il voit ce que Pelto propose.',
      condition: [
        labels('Mon distributeur peut voir mes produits recommandés, mais pas mes photos.'),
      ],
    },
    ja: {
      ...common.ja,
      terms_title: 'おすすめを共有',
      description: 'Peltoのおすすめを担当の販売員と共有すると、製品選びのお手伝いができます。',
      condition: [labels('おすすめ製品を担当の販売員と共有します。写真は共有されません。')],
    },
    'zh-chs': {
      ...common['zh-chs'],
      terms_title: '分享您的推荐',
      description: '允许经销商查看 Pelto 的推荐，他们就能帮您挑选。',
      condition: [labels('我的经销商可以查看推荐给我的产品，但不能查看我的照片。')],
    },
    de: {
      ...common.de,
      terms_title: 'Teilen Sie Ihre Empfehlungen',
      description:
        'Ihre Vertriebspartnerin oder Ihr Vertriebspartner kann Ihnen bei der Auswahl helfen, wenn die Vorschläge von Pelto sichtbar sind.',
      condition: [
        labels('Meine empfohlenen Produkte dürfen geteilt werden, meine Fotos dagegen nicht.'),
      ],
    },
  },
  {
    en: {
      ...common.en,
      key: 'wellness-consultation',
      title: 'Wellness consultation',
      terms_title: 'Your answers stay yours',
      description: 'The wellness consultation asks about sleep, food, movement and your goals.',
      condition: [
        required(
          'wellness-answers',
          text('Pelto may use my answers to suggest products. Read the'),
          link('Privacy notice', 'privacy-notice'),
        ),
      ],
    },
    es: {
      ...common.es,
      terms_title: 'Tus respuestas son tuyas',
      description:
        'La consulta de bienestar pregunta por el sueño, la comida, el ejercicio y tus metas.',
      condition: [
        labels(
          'Pelto puede usar mis respuestas para sugerir productos. Lee el',
          'Aviso de privacidad',
        ),
      ],
    },
    fr: {
      ...common.fr,
      terms_title: 'Vos réponses vous appartiennent',
      description:
        'Le bilan bien-être aborde le sommeil, l’alimentation, l’activité et vos objectifs.',
      condition: [
        labels(
          'Pelto peut utiliser mes réponses pour proposer des produits. Lire la',
          'Politique de confidentialité',
        ),
      ],
    },
    ja: {
      ...common.ja,
      terms_title: '回答の取り扱いについて',
      description: 'ウェルネスカウンセリングでは、睡眠、食事、運動、目標についてうかがいます。',
      condition: [
        labels('製品のご提案のために回答を利用することに同意します。', 'プライバシー通知'),
      ],
    },
    'zh-chs': {
      ...common['zh-chs'],
      terms_title: '您的回答属于您',
      description: '健康咨询会询问您的睡眠、饮食、运动和目标。',
      condition: [labels('Pelto 可根据我的回答推荐产品。请阅读', '隐私声明')],
    },
    de: {
      ...common.de,
      terms_title: 'Ihre Antworten gehören Ihnen',
      description:
        'In der Wellnessberatung geht es um Schlaf, Ernährung, Bewegung und Ihre persönlichen Ziele.',
      condition: [
        labels(
          'Pelto darf meine Antworten verwenden, um mir Produkte vorzuschlagen. Lesen Sie dazu die',
          'Datenschutzhinweise',
        ),
      ],
    },
  },
  {
    en: {
      ...common.en,
      key: 'selfie-timeline',
      title: 'Selfie timeline',
      terms_title: 'Keep your selfies',
      description: 'The timeline puts your selfies side by side, so that you can see what changes.',
      condition: [
        required(
          'selfie-photo-storage',
          text('Pelto may keep my selfies in my account. I can delete each of them at any time.'),
        ),
      ],
    },
    es: {
      ...common.es,
      terms_title: 'Guarda tus selfis',
      description: 'La cronología pone tus selfis uno junto a otro para que veas los cambios.',
      condition: [
        labels('Pelto puede guardar mis selfis en mi cuenta. Puedo borrarlos cuando quiera.'),
      ],
    },
    fr: {
      ...common.fr,
      terms_title: 'Gardez vos selfies',
      description: 'La chronologie met vos selfies côte à côte pour que vous voyiez ce qui change.',
      condition: [
        labels(
          'Pelto peut garder mes selfies dans mon compte. Je peux les supprimer à tout moment.',
        ),
      ],
    },
    ja: {
      ...common.ja,
      terms_title: 'セルフィーを保存',
      description: 'タイムラインでセルフィーを並べて、変化を確かめられます。',
      condition: [labels('セルフィーをアカウントに保存します。いつでも一枚ずつ削除できます。')],
    },
    'zh-chs': {
      ...common['zh-chs'],
      terms_title: '保存您的自拍',
      description: '时间轴将您的自拍并排展示，让变化清晰可见。',
      condition: [labels('Pelto 可将我的自拍保存在账户中，我可随时逐张删除。')],
    },
    de: {
      ...common.de,
      terms_title: 'Bewahren Sie Ihre Selfies auf',
      description:
        'Die Zeitleiste stellt Ihre Selfies nebeneinander, damit Sie Veränderungen erkennen.',
      condition: [
        labels(
          'Pelto darf meine Selfies in meinem Konto aufbewahren. Ich kann jedes davon jederzeit löschen.',
        ),
      ],
    },
  },
]
