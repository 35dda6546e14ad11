/*
 * Builds the four agreements for the consultations and the selfie timeline, which all_agreement.ts
 * then puts in its list. Each call hands over a key, the texts and the conditions, and gets back
 * an object that also has the continue button's fields. The title is a plain string, the same in
 * every language, while the heading and the description are translated. A condition's sentence may
 * be a single text, or a text followed by a part that opens something.
 */
import { text } from '../../cms/fields.ts'
import { agreement, link, optional, photoNotice, required } from './agreement.ts'

/**
 * Only the analysis is required; storage and research are optional and have keys of their own, so
 * a person can agree to the analysis and decline both. The first condition becomes two parts, both
 * with an empty ref: the sentence with ismodal false, and "How this works" with ismodal true. That
 * flag is all that sets the notice apart from ordinary text, so passing the label without
 * photoNotice would lose the way to the notice.
 */
export const skinConsultationTerms = agreement(
  'skin-consultation',
  {
    title: 'Skin consultation',
    terms_title: text({
      en: 'Your photo, your choice',
      es: 'Tu foto, tu decisión',
      fr: 'Votre photo, votre choix',
      de: 'Ihr Foto, Ihre Entscheidung',
      ja: '写真の取り扱いについて',
      'zh-chs': '您的照片，由您决定',
    }),
    description: text({
      en: 'For the skin consultation, Pelto takes a photo of your face and reads it.',
      es: 'Para la consulta de piel, Pelto toma una foto de tu rostro y la analiza.',
      fr: 'Pour le bilan de peau, Pelto prend une photo de votre visage et l’analyse.',
      de: 'Für die Hautberatung nimmt Pelto ein Foto Ihres Gesichts auf und wertet es aus.',
      ja: '肌カウンセリングでは、お顔の写真を撮影して分析します。',
      'zh-chs': '在肌肤咨询中，Pelto 会拍摄并分析您的面部照片。',
    }),
  },
  [
    required(
      'skin-photo-analysis',
      text({
        en: 'Pelto may analyse my photo with trained software.',
        es: 'Pelto puede analizar mi foto con un programa entrenado.',
        fr: 'Pelto peut analyser ma photo avec un programme entraîné.',
        de: 'Pelto darf mein Foto mit einem trainierten Programm auswerten.',
        ja: '学習済みプログラムによる写真の分析に同意します。',
        'zh-chs': 'Pelto 可使用经过训练的程序分析我的照片。',
      }),
      photoNotice(
        text({
          en: 'How this works',
          es: 'Cómo funciona',
          fr: 'Comment ça marche',
          de: 'So geht das',
          ja: '分析のしくみ',
          'zh-chs': '了解原理',
        }),
      ),
    ),
    optional(
      'skin-photo-storage',
      text({
        en: 'Keep my photos in my account, so that I can compare them later.',
        es: 'Guardar mis fotos en mi cuenta para compararlas después.',
        fr: 'Garder mes photos dans mon compte pour les comparer plus tard.',
        de: 'Meine Fotos in meinem Konto aufbewahren, damit ich sie später vergleichen kann.',
        ja: 'あとで比べられるように、写真をアカウントに保存します。',
        'zh-chs': '将照片保存在我的账户中，以便日后对比。',
      }),
    ),
    optional(
      'skin-research',
      text({
        en: 'Orvanta may use my photos, without my name, for research.',
        es: 'Orvanta puede usar mis fotos, sin mi nombre, para investigar.',
        fr: 'Orvanta peut utiliser mes photos, sans mon nom, pour la recherche.',
        de: 'Orvanta darf meine Fotos ohne meinen Namen für die Forschung nutzen.',
        ja: '氏名を除いた写真をOrvantaが研究に利用することに同意します。',
        'zh-chs': 'Orvanta 可将我的匿名照片用于研究。',
      }),
    ),
  ],
)

/**
 * The agreement and its one condition have different keys. The condition's key,
 * share-recommendation, is also the key of the consent in all_manage_my_data.ts, where the
 * accessibility label is the plural share-recommendations; take care not to mix the two up. Both
 * places tell the person that photos are not shared, so a change to what the distributor may see
 * has to reach both texts.
 */
export const recommendationTerms = agreement(
  'skin-consultation-recommendation',
  {
    title: 'Skin recommendations',
    terms_title: text({
      en: 'Share your recommendations',
      es: 'Comparte tus recomendaciones',
      fr: 'Partagez vos recommandations',
      de: 'Empfehlungen teilen',
      ja: 'おすすめを共有',
      'zh-chs': '分享您的推荐',
    }),
    description: text({
      en: 'Your distributor can help you choose, if you let them see what Pelto suggests.',
      es: 'Tu distribuidor puede ayudarte a elegir si le dejas ver lo que sugiere Pelto.',
      fr: 'Votre distributeur peut vous aider à choisir s’il voit ce que Pelto propose.',
      de: 'Ihr Vertriebspartner kann Sie beraten, wenn er die Vorschläge von Pelto sehen darf.',
      ja: 'Peltoのおすすめを担当の販売員と共有すると、製品選びのお手伝いができます。',
      'zh-chs': '允许经销商查看 Pelto 的推荐，他们就能帮您挑选。',
    }),
  },
  [
    required(
      'share-recommendation',
      text({
        en: 'My distributor may see my recommended products, but not my photos.',
        es: 'Mi distribuidor puede ver mis productos recomendados, pero no mis fotos.',
        fr: 'Mon distributeur peut voir mes produits recommandés, mais pas mes photos.',
        de: 'Mein Vertriebspartner darf die empfohlenen Produkte sehen, aber nicht meine Fotos.',
        ja: 'おすすめ製品を担当の販売員と共有します。写真は共有されません。',
        'zh-chs': '我的经销商可以查看推荐给我的产品，但不能查看我的照片。',
      }),
    ),
  ],
)

/**
 * The sentence runs on into the link, so the text stops after "Read the" and the link has to come
 * last. The second part gets the ref /site/documents/privacy-notice and the title of that document
 * as its label. The articles at the end, "el" in Spanish and "la" in French, are chosen for this
 * title; linking another document means checking them again in each language.
 */
export const wellnessConsultationTerms = agreement(
  'wellness-consultation',
  {
    title: 'Wellness consultation',
    terms_title: text({
      en: 'Your answers stay yours',
      es: 'Tus respuestas son tuyas',
      fr: 'Vos réponses restent à vous',
      de: 'Ihre Antworten gehören Ihnen',
      ja: '回答の取り扱いについて',
      'zh-chs': '您的回答属于您',
    }),
    description: text({
      en: 'The wellness consultation asks about sleep, food, movement and your goals.',
      es: 'La consulta de bienestar pregunta por el sueño, la comida, el ejercicio y tus metas.',
      fr: 'Le bilan bien-être aborde le sommeil, les repas, le mouvement et vos objectifs.',
      de: 'In der Wellnessberatung geht es um Schlaf, Essen, Bewegung und Ihre Ziele.',
      ja: 'ウェルネス相談では、睡眠、食事、運動、目標についてうかがいます。',
      'zh-chs': '健康咨询会询问您的睡眠、饮食、运动和目标。',
    }),
  },
  [
    required(
      'wellness-answers',
      text({
        en: 'Pelto may use my answers to suggest products. Read the',
        es: 'Pelto puede usar mis respuestas para sugerir productos. Lee el',
        fr: 'Pelto peut utiliser mes réponses pour proposer des produits. Lire la',
        de: 'Pelto darf mir anhand meiner Antworten Produkte vorschlagen. Lesen Sie die',
        ja: '製品のご提案のために回答を利用することに同意します。詳しくは：',
        'zh-chs': 'Pelto 可根据我的回答推荐产品。请阅读',
      }),
      link('privacy-notice'),
    ),
  ],
)

/**
 * The one condition is required and speaks of storage on the phone. It is a different consent from
 * skin-photo-storage above, which is optional and speaks of the account, so the two keys must stay
 * apart. The photo entry on the privacy page also says that selfies stay on the phone, and has to
 * change along with this text. With a single text and no link, custom_text holds one part with an
 * empty ref.
 */
export const selfieTimelineTerms = agreement(
  'selfie-timeline',
  {
    title: 'Selfie timeline',
    terms_title: text({
      en: 'Keep your selfies',
      es: 'Guarda tus selfies',
      fr: 'Gardez vos selfies',
      de: 'Selfies aufbewahren',
      ja: 'セルフィーを保存',
      'zh-chs': '保存您的自拍',
    }),
    description: text({
      en: 'The timeline puts your selfies side by side, so that you can see what changes.',
      es: 'El diario pone tus selfies uno junto a otro para que veas los cambios.',
      fr: 'Le journal met vos selfies côte à côte pour que vous voyiez ce qui change.',
      de: 'Das Tagebuch zeigt Ihre Selfies nebeneinander, damit Sie Veränderungen erkennen.',
      ja: 'セルフィーを並べて、肌の変化を確かめられます。',
      'zh-chs': '自拍记录将您的自拍并排展示，让变化清晰可见。',
    }),
  },
  [
    required(
      'selfie-photo-storage',
      text({
        en: 'Pelto may keep my selfies on this phone. I can delete each of them at any time.',
        es: 'Pelto puede guardar mis selfies en este teléfono. Puedo borrarlos cuando quiera.',
        fr: 'Pelto peut garder mes selfies sur ce téléphone. Je peux les supprimer à tout moment.',
        de: 'Pelto darf meine Selfies auf diesem Telefon aufbewahren. Ich kann sie jederzeit löschen.',
        ja: 'セルフィーをこのスマートフォンに保存します。いつでも一枚ずつ削除できます。',
        'zh-chs': 'Pelto 可将我的自拍保存在这部手机上，我可随时逐张删除。',
      }),
    ),
  ],
)
