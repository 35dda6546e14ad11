/*
 * Fills the first step of the introduction with a picture, a greeting, a video and a way to skip
 * it. The heading is the shared word for the device, so it is changed there and not here.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { video } from '../../videos/index.ts'
import { words } from '../shared/words.ts'

/**
 * The video and its poster are looked up by separate keys, so whoever swaps one must swap the
 * other. The greeting promises a minute in all six languages.
 */
export const all_corvessa_onboarding_welcome_page = {
  title: 'Introduction of the body device: welcome',
  background_imageConnection: picture('onboarding-welcome'),
  headline: words.corvessa,
  welcome_message_text: text({
    en: 'Your device is ready. See in a minute what it does for you.',
    es: 'Tu dispositivo está listo. Descubre en un minuto lo que hace por ti.',
    fr: 'Votre appareil est prêt. Découvrez en une minute ce qu’il fait pour vous.',
    de: 'Ihr Gerät ist bereit. Sehen Sie in einer Minute, was es für Sie tut.',
    ja: 'デバイスの準備ができました。できることを1分でご紹介します。',
    'zh-chs': '您的仪器已准备就绪。用一分钟了解它能为您做什么。',
  }),
  videoConnection: video('body-welcome'),
  video_poster_imageConnection: picture('help-video-body-welcome'),
  video_label: text({
    en: 'Watch the video',
    es: 'Ver el vídeo',
    fr: 'Voir la vidéo',
    de: 'Video ansehen',
    ja: '動画を見る',
    'zh-chs': '观看视频',
  }),
  skip_button_text: text({
    en: 'Skip',
    es: 'Omitir',
    fr: 'Passer',
    de: 'Überspringen',
    ja: 'スキップ',
    'zh-chs': '跳过',
  }),
}
