/*
 * Builds the list of home page banners, which all_home_page_v2 takes over as its banner field. One
 * helper call makes each entry, joining its slug, target and texts with settings that the banners
 * share. Glisane and Corvessa each have a pair, for people without and with a connected device,
 * and the selfie timeline has one for before and after the first selfie. The list is built while
 * the module loads, so the helper and the shared constants must stand above it: a const can't be
 * read before its declaration has run.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

/**
 * The order of the spreads matters: rest comes last, so what a caller passes there replaces the
 * default above it. Without it, force_authentication stays false, as for
 * 'glisane_connected_device'; with forMembers it becomes true, as for 'selfie_timeline_banner'.
 * The texts may be plain strings, since a product name such as 'Glisane' reads the same in every
 * language.
 */
const banner = (
  slug: string,
  image: PictureName,
  button_nav_reference: string,
  texts: Record<'name' | 'card_title' | 'button_text', Localized | string>,
  rest: { force_authentication?: boolean } = {},
) => ({
  slug,
  ...texts,
  button_nav_reference,
  force_authentication: false,
  background_imageConnection: picture(image),
  show_overlay: true,
  theme: 'light',
  align_left: false,
  ...rest,
})

/**
 * Both selfie banners pass this, in line with the selfie tool and the selfie progress card, which
 * ask for authentication too. Spreading copies the value into each banner, so sharing one object
 * is harmless.
 */
const forMembers = { force_authentication: true }

/**
 * Shared by the two banners for people without a connected device, which both lead to
 * 'DEVICE_PAIRING_STACK'. New wording here changes both.
 */
const pairDevice = text({
  en: 'Pair a device',
  es: 'Vincular dispositivo',
  fr: 'Associer un appareil',
  de: 'Gerät koppeln',
  ja: 'デバイスを接続',
  'zh-chs': '配对仪器',
})
/**
 * The counterpart for a device that is already connected: both banners that use it lead to
 * 'Devices' instead of to pairing.
 */
const goToDevice = text({
  en: 'Go to my device',
  es: 'Ir a mi dispositivo',
  fr: 'Voir mon appareil',
  de: 'Zu meinem Gerät',
  ja: 'デバイスを見る',
  'zh-chs': '查看我的仪器',
})

/** The home page shows those that fit the person, by their slug. */
export const banners = [
  banner('glisane_no_connected_device', 'banner-glisane-new', 'DEVICE_PAIRING_STACK', {
    name: 'Glisane',
    card_title: text({
      en: 'Pair your device in a minute',
      es: 'Vincula tu Glisane en un minuto',
      fr: 'Glisane associé en une minute',
      de: 'In einer Minute verbunden',
      ja: '1分で接続完了',
      'zh-chs': '一分钟完成配对',
    }),
    button_text: pairDevice,
  }),
  banner('glisane_connected_device', 'banner-glisane', 'Devices', {
    name: 'Glisane',
    card_title: text({
      en: 'Time for today’s treatment?',
      es: '¿Hora de tu tratamiento?',
      fr: 'Et votre soin du jour\u202f?',
      de: 'Zeit für Ihre Behandlung?',
      ja: '今日のお手入れは？',
      'zh-chs': '今天护理了吗？',
    }),
    button_text: goToDevice,
  }),
  banner('corvessa_no_connected_device', 'banner-corvessa-new', 'DEVICE_PAIRING_STACK', {
    name: 'Corvessa',
    card_title: text({
      en: 'Firm care for your whole body',
      es: 'Firmeza para todo tu cuerpo',
      fr: 'La fermeté pour tout le corps',
      de: 'Straffe Haut am ganzen Körper',
      ja: '全身を引き締める',
      'zh-chs': '全身紧致护理',
    }),
    button_text: pairDevice,
  }),
  banner('corvessa_connected_device', 'banner-corvessa', 'Devices', {
    name: 'Corvessa',
    card_title: text({
      en: 'Your body routine is ready',
      es: 'Tu rutina de cuerpo te espera',
      fr: 'Votre routine corps est prête',
      de: 'Ihre Körperroutine wartet',
      ja: 'ボディケアの時間',
      'zh-chs': '您的身体护理已就绪',
    }),
    button_text: goToDevice,
  }),
  banner('skin_consultation_banner', 'banner-skin-consultation', 'SkinConsultationFeature', {
    name: words.skinConsultation,
    card_title: text({
      en: 'Find out what your skin needs',
      es: 'Descubre qué necesita tu piel',
      fr: 'De quoi votre peau a-t-elle besoin\u202f?',
      de: 'Was braucht Ihre Haut?',
      ja: '肌に必要なものは？',
      'zh-chs': '您的肌肤需要什么？',
    }),
    button_text: text({
      en: 'Start now',
      es: 'Empezar ahora',
      fr: 'Commencer',
      de: 'Jetzt starten',
      ja: 'はじめる',
      'zh-chs': '立即开始',
    }),
  }),
  banner(
    'no_selfie_timeline_banner',
    'banner-selfie-first',
    'Selfie Timeline',
    {
      name: words.selfieTimeline,
      card_title: text({
        en: 'Watch your skin change',
        es: 'Mira cómo cambia tu piel',
        fr: 'Voyez votre peau changer',
        de: 'Ihre Haut im Wandel',
        ja: '肌の変化を記録',
        'zh-chs': '见证肌肤的变化',
      }),
      button_text: text({
        en: 'Take a first selfie',
        es: 'Tomar el primer selfie',
        fr: 'Premier selfie',
        de: 'Erstes Selfie',
        ja: '最初の一枚を撮る',
        'zh-chs': '拍第一张自拍',
      }),
    },
    forMembers,
  ),
  banner(
    'selfie_timeline_banner',
    'banner-selfie-timeline',
    'Selfie Timeline',
    {
      name: words.selfieTimeline,
      card_title: text({
        en: 'How has your skin changed?',
        es: '¿Cuánto ha cambiado tu piel?',
        fr: 'Votre peau a-t-elle changé\u202f?',
        de: 'Was hat sich verändert?',
        ja: '肌の変化を比べる',
        'zh-chs': '您的肌肤有什么变化？',
      }),
      button_text: text({
        en: 'Compare selfies',
        es: 'Comparar selfies',
        fr: 'Comparer mes selfies',
        de: 'Selfies vergleichen',
        ja: '写真を比べる',
        'zh-chs': '对比自拍',
      }),
    },
    forMembers,
  ),
]
