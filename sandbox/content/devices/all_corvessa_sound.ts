/*
 * Lists the sounds to choose from during a routine, each with an id, a translated name and its
 * file. The seven real sounds go through entry, which finds the file by the id. Silence is written
 * out by hand because it has no file, and carries null in that place.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { sound } from '../../sounds/index.ts'
import type { SoundName } from '../../sounds/sounds.ts'

/**
 * Takes the id once and uses it twice, so the id and the file cannot drift apart: 'rain' becomes
 * the sound_id and also picks the file through sound('rain'). SoundName makes a misspelt id a type
 * error. A new sound therefore has to be known to the sounds module before it can be listed here.
 */
const entry = (sound_id: SoundName, name: Localized) => ({
  sound_id,
  name,
  sound_fileConnection: sound(sound_id),
})

/** The first one is silence: the app lists it, but never plays it. */
export const all_corvessa_sound = {
  title: 'Sounds for routines',
  sounds: [
    {
      sound_id: 'none',
      name: text({
        en: 'No sound',
        es: 'Sin sonido',
        fr: 'Aucun son',
        de: 'Kein Klang',
        ja: 'サウンドなし',
        'zh-chs': '无声音',
      }),
      sound_fileConnection: null,
    },
    entry(
      'rain',
      text({
        en: 'Soft rain',
        es: 'Lluvia suave',
        fr: 'Pluie douce',
        de: 'Sanfter Regen',
        ja: 'やさしい雨',
        'zh-chs': '细雨',
      }),
    ),
    entry(
      'waves',
      text({
        en: 'Ocean waves',
        es: 'Olas del mar',
        fr: 'Vagues',
        de: 'Meeresrauschen',
        ja: '波の音',
        'zh-chs': '海浪',
      }),
    ),
    entry(
      'forest',
      text({
        en: 'Morning forest',
        es: 'Bosque matutino',
        fr: 'Forêt du matin',
        de: 'Wald am Morgen',
        ja: '朝の森',
        'zh-chs': '清晨森林',
      }),
    ),
    entry(
      'bowls',
      text({
        en: 'Singing bowls',
        es: 'Cuencos tibetanos',
        fr: 'Bols chantants',
        de: 'Klangschalen',
        ja: 'シンギングボウル',
        'zh-chs': '颂钵',
      }),
    ),
    entry(
      'harp',
      text({ en: 'Harp', es: 'Arpa', fr: 'Harpe', de: 'Harfe', ja: 'ハープ', 'zh-chs': '竖琴' }),
    ),
    entry(
      'drift',
      text({
        en: 'Drifting clouds',
        es: 'Nubes',
        fr: 'Nuages',
        de: 'Ziehende Wolken',
        ja: '流れる雲',
        'zh-chs': '流云',
      }),
    ),
    entry(
      'night',
      text({
        en: 'Summer night',
        es: 'Noche de verano',
        fr: 'Nuit d’été',
        de: 'Sommernacht',
        ja: '夏の夜',
        'zh-chs': '夏夜',
      }),
    ),
  ],
}
