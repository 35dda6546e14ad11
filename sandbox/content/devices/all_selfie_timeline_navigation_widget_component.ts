/*
 * Holds the heading, the sentence and the picture that invite the user to take selfies and follow
 * the effect of treatments over the weeks, with the wording in six languages and the picture
 * chosen by name.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

export const all_selfie_timeline_navigation_widget_component = {
  header_text: text({
    en: 'Take a selfie',
    es: 'Hazte un selfi',
    fr: 'Prenez un selfie',
    de: 'Machen Sie ein Selfie',
    ja: 'セルフィーを撮る',
    'zh-chs': '拍一张自拍',
  }),
  body_text: text({
    en: 'See over the weeks what your treatments do.',
    es: 'Descubre con las semanas el efecto de tus tratamientos.',
    fr: "Découvrez au fil des semaines l'effet de vos soins.",
    de: 'Sehen Sie über die Wochen, was Ihre Behandlungen bewirken.',
    ja: 'トリートメントの効果を週ごとに確認しましょう。',
    'zh-chs': '随着时间见证护理的效果。',
  }),
  display_imageConnection: picture('tool-selfie-timeline'),
}
