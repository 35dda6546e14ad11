/*
 * Defines the agreement on the general terms, and the opening words that the face device terms
 * also use. A condition's sentence is made of parts: a lead-in text, then a link that takes its
 * label from the document's title. The lead-in has to fit the grammar of that title: "las" in
 * Spanish and "les" in French need a plural one.
 */
import { text } from '../../cms/fields.ts'
import { agreement, link, optional, required } from './agreement.ts'

/** "I accept the", and the like, before the name of some terms. */
export const iAccept = text({
  en: 'I accept the',
  es: 'Acepto las',
  fr: 'J’accepte les',
  de: 'Ich akzeptiere die',
  ja: '次に同意します：',
  'zh-chs': '我接受',
})

/**
 * Two conditions are required and the news is optional. The key product-news also stands on the
 * consent in all_manage_my_data.ts, so rename both together. iAccept must stay above this
 * constant, which reads it while the module loads.
 */
export const appTerms = agreement(
  'pelto-agreement',
  {
    title: 'Pelto terms',
    terms_title: text({
      en: 'Before you begin',
      es: 'Antes de empezar',
      fr: 'Avant de commencer',
      de: 'Bevor es losgeht',
      ja: 'ご利用の前に',
      'zh-chs': '开始之前',
    }),
    description: text({
      en: 'Two short documents say what you can expect from us, and we from you.',
      es: 'Dos documentos breves dicen qué puedes esperar de nosotros, y nosotros de ti.',
      fr: 'Deux courts documents disent ce que vous pouvez attendre de nous, et nous de vous.',
      de: 'Zwei kurze Dokumente sagen, was Sie von uns erwarten dürfen und wir von Ihnen.',
      ja: '次の2つの文書をご確認ください。',
      'zh-chs': '两份简短的文件说明了您与我们对彼此的期待。',
    }),
  },
  [
    required('terms-of-use', iAccept, link('terms-of-use')),
    required(
      'privacy-notice',
      text({
        en: 'I have read the',
        es: 'He leído el',
        fr: 'J’ai lu la',
        de: 'Ich kenne die',
        ja: '次を読みました：',
        'zh-chs': '我已阅读',
      }),
      link('privacy-notice'),
    ),
    optional(
      'product-news',
      text({
        en: 'Send me news about Orvanta products. I can stop this at any time.',
        es: 'Quiero recibir novedades de Orvanta. Puedo cancelarlas cuando quiera.',
        fr: 'Envoyez-moi les nouveautés Orvanta. Je peux arrêter à tout moment.',
        de: 'Ich möchte Neuigkeiten von Orvanta erhalten. Das kann ich jederzeit beenden.',
        ja: 'Orvanta製品のお知らせを受け取ります。いつでも停止できます。',
        'zh-chs': '向我发送 Orvanta 产品资讯，我可随时取消。',
      }),
    ),
  ],
)
