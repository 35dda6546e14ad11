/*
 * Builds the tool cards that all_home_page_v2 shows under tools.cards, in the order of the list.
 * Each call of the helper names a picture, a target and two texts, and passes only the settings
 * that differ from the defaults. Three cards open a feature of the app, and the last one opens a
 * document.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

/**
 * Since rest is spread last, it wins over the defaults, field by field and not merged deeper.
 */
const tool = (
  image: PictureName,
  navigation_reference: string,
  texts: Record<'title' | 'description', Localized>,
  rest: {
    force_authentication?: boolean
    /**
     * Set for the device care card, whose target is a path under /site/documents/ and not the name
     * of a screen.
     */
    force_external_link_nav?: boolean
    /**
     * A list given here replaces the empty default as a whole. The skin consultation uses it to
     * send originPath with the value 'Home_Homev2'.
     */
    nav_parameters?: { param_name: string; param_value: string }[]
  } = {},
) => ({
  ...texts,
  navigation_reference,
  force_authentication: false,
  force_external_link_nav: false,
  nav_parameters: [],
  imageConnection: picture(image),
  ...rest,
})

/**
 * For the wellness consultation and the selfie timeline. The skin consultation goes without it,
 * just as its banner does, so both ways into that feature ask for the same.
 */
const forMembers = { force_authentication: true }

export const tools = [
  tool(
    'tool-skin-consultation',
    'SkinConsultationFeature',
    {
      title: words.skinConsultation,
      description: text({
        en: 'One photo and a few questions for a routine of your own',
        es: 'Una foto y unas preguntas para tener tu propia rutina',
        fr: 'Une photo et quelques questions pour votre routine',
        de: 'Ein Foto und ein paar Fragen für Ihre eigene Routine',
        ja: '写真一枚といくつかの質問で、あなただけのお手入れを',
        'zh-chs': '一张照片、几个问题，获得专属护理方案',
      }),
    },
    { nav_parameters: [{ param_name: 'originPath', param_value: 'Home_Homev2' }] },
  ),
  tool(
    'tool-wellness',
    'Wellness Consultation',
    {
      title: words.wellnessConsultation,
      description: text({
        en: 'Sleep, food and movement: what does you good?',
        es: 'Sueño, comida y movimiento: ¿qué te sienta bien?',
        fr: 'Sommeil, repas, mouvement\u00a0: qu’est-ce qui vous réussit\u202f?',
        de: 'Schlaf, Essen und Bewegung: Was tut Ihnen gut?',
        ja: '睡眠、食事、運動。あなたに合うものは？',
        'zh-chs': '睡眠、饮食与运动：什么最适合您？',
      }),
    },
    forMembers,
  ),
  tool(
    'tool-selfie-timeline',
    'Selfie Timeline',
    {
      title: words.selfieTimeline,
      description: text({
        en: 'Compare your skin today with where you began',
        es: 'Compara tu piel de hoy con la del primer día',
        fr: 'Comparez votre peau à celle du premier jour',
        de: 'Vergleichen Sie Ihre Haut heute mit dem ersten Tag',
        ja: 'はじめた日の肌と今日の肌を比べる',
        'zh-chs': '将今天的肌肤与第一天对比',
      }),
    },
    forMembers,
  ),
  tool(
    'routine-device',
    '/site/documents/device-care',
    {
      title: text({
        en: 'Care for your device',
        es: 'Cuida tu dispositivo',
        fr: 'Entretenir l’appareil',
        de: 'Gerätepflege',
        ja: 'デバイスのお手入れ',
        'zh-chs': '仪器保养',
      }),
      description: text({
        en: 'How to clean it, charge it and make it last',
        es: 'Cómo limpiarlo, cargarlo y hacer que dure',
        fr: 'Le nettoyer, le charger et le garder longtemps',
        de: 'So reinigen und laden Sie es, damit es lange hält',
        ja: '洗い方、充電、長く使うコツ',
        'zh-chs': '清洁、充电与延长使用寿命的方法',
      }),
    },
    { force_external_link_nav: true },
  ),
]
