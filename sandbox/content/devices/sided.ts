/*
 * Labels a left or right body part in six languages, putting the side before the name in English
 * and after it in the others.
 */
import { text } from '../../cms/fields.ts'

type Side = 'left' | 'right'
export type Words = Record<'en' | 'es' | 'fr' | 'de' | 'ja' | 'zh-chs', string>

const sides: Record<Side, Words> = {
  left: { en: 'Left', es: 'izquierda', fr: 'gauche', de: 'links', ja: '左', 'zh-chs': '左' },
  right: { en: 'Right', es: 'derecha', fr: 'droite', de: 'rechts', ja: '右', 'zh-chs': '右' },
}

/** The name of a part of the body that everybody has twice. */
export function sided(side: Side, name: Words) {
  // `Cheek` with `left` gives `Left cheek` in English, and `Mejilla` gives `Mejilla (izquierda)`
  // in Spanish.
  const { en, es, fr, de, ja, 'zh-chs': zh } = sides[side]
  return text({
    en: `${en} ${name.en.toLowerCase()}`,
    es: `${name.es} (${es})`,
    fr: `${name.fr} (${fr})`,
    de: `${name.de} ${de}`,
    ja: `${name.ja}（${ja}）`,
    'zh-chs': `${name['zh-chs']}（${zh}）`,
  })
}
