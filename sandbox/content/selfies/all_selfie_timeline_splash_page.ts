/*
 * Supplies the introduction to the selfie timeline: a title, a short pitch, a start button and a
 * picture. The title comes from the shared `words`, so rewording it there changes it here too,
 * while the other texts belong to this page.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

/**
 * The subtitle asks for the same pose each week, which keeps the pictures comparable later.
 */
export const all_selfie_timeline_splash_page = {
  title: words.selfieTimeline,
  selfie_splash_subtitle: text({
    en: 'Take a selfie every week, always in the same pose, and see what your care does. Your pictures stay on this phone.',
    es: 'Hazte un selfie cada semana, siempre en la misma pose, y descubre el efecto de tus cuidados. Tus fotos se quedan en este teléfono.',
    fr: 'Prenez un selfie chaque semaine, toujours dans la même pose, et voyez l’effet de vos soins. Vos photos restent sur ce téléphone.',
    de: 'Machen Sie jede Woche ein Selfie, immer in derselben Haltung, und sehen Sie, was Ihre Pflege bewirkt. Ihre Bilder bleiben auf diesem Telefon.',
    ja: '毎週、同じポーズでセルフィーを撮って、お手入れの効果を確かめましょう。写真はこのスマートフォンだけに保存されます。',
    'zh-chs': '每周以相同的姿势拍一张自拍，见证护理的效果。照片只保存在这部手机上。',
  }),
  selfie_splash_main_button_text: text({
    en: 'Get started',
    es: 'Empezar',
    fr: 'Commencer',
    de: 'Los geht’s',
    ja: 'はじめる',
    'zh-chs': '开始',
  }),
  selfie_splash_imageConnection: picture('selfie-splash'),
}
