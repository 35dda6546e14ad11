/*
 * Holds the texts and icons of a page for choosing a sound, where no sound is one of the choices.
 * The icons are looked up by name when the module loads.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'

/**
 * Two pairs of icons belong together: chosen and free for the radio buttons, play and pause for
 * listening. Replace them in pairs.
 */
export const all_corvessa_sound_selection_page = {
  title: text({
    en: 'Choose a sound',
    es: 'Elige un sonido',
    fr: 'Choisir un son',
    de: 'Klang auswählen',
    ja: 'サウンドを選ぶ',
    'zh-chs': '选择声音',
  }),
  no_sound_text: text({
    en: 'No sound',
    es: 'Sin sonido',
    fr: 'Aucun son',
    de: 'Kein Klang',
    ja: 'サウンドなし',
    'zh-chs': '无声音',
  }),
  update_sound_text: text({
    en: 'Use this sound',
    es: 'Usar este sonido',
    fr: 'Utiliser ce son',
    de: 'Diesen Klang verwenden',
    ja: 'このサウンドを使う',
    'zh-chs': '使用此声音',
  }),
  radio_icon_selectedConnection: picture('sign-chosen'),
  radio_icon_deselectedConnection: picture('sign-free'),
  audio_play_buttonConnection: picture('sign-play'),
  audio_pause_buttonConnection: picture('sign-pause'),
  sound_iconConnection: picture('sign-sound'),
}
