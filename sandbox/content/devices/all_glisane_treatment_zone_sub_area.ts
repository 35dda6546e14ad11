/*
 * Builds the list of the small parts of the face, with a number, a name and two pictures for each.
 * The list follows faceParts, and a part's position there becomes its type. The treatment zones
 * refer to parts by the same positions, so a change in the order of faceParts renumbers both sides
 * together.
 */
import { type FaceHalf, faceParts } from '../../pictures/face.ts'
import { picture } from '../../pictures/index.ts'
import { sided, type Words } from './sided.ts'

/**
 * These names leave out the side, since sided combines them with right or left below. The Record
 * type makes the compiler ask for a name when FaceHalf gains a member.
 */
const names: Record<FaceHalf, Words> = {
  forehead: { en: 'Forehead', es: 'Frente', fr: 'Front', de: 'Stirn', ja: '額', 'zh-chs': '额头' },
  bridge: {
    en: 'Nose bridge',
    es: 'Entrecejo',
    fr: 'Haut du nez',
    de: 'Nasenwurzel',
    ja: '眉間',
    'zh-chs': '鼻梁',
  },
  temple: {
    en: 'Temple',
    es: 'Sien',
    fr: 'Tempe',
    de: 'Schläfe',
    ja: 'こめかみ',
    'zh-chs': '太阳穴',
  },
  'eye-above': {
    en: 'Eyelid',
    es: 'Párpado',
    fr: 'Paupière',
    de: 'Oberlid',
    ja: '上まぶた',
    'zh-chs': '上眼睑',
  },
  'eye-side': {
    en: 'Eye corner',
    es: 'Rabillo del ojo',
    fr: 'Coin de l’œil',
    de: 'Augenwinkel',
    ja: '目尻',
    'zh-chs': '眼角',
  },
  'eye-under': {
    en: 'Under-eye area',
    es: 'Ojera',
    fr: 'Dessous de l’œil',
    de: 'Unter dem Auge',
    ja: '目の下',
    'zh-chs': '眼下',
  },
  nose: { en: 'Side of the nose', es: 'Nariz', fr: 'Nez', de: 'Nase', ja: '鼻', 'zh-chs': '鼻翼' },
  cheekbone: {
    en: 'Cheekbone',
    es: 'Pómulo',
    fr: 'Pommette',
    de: 'Wangenknochen',
    ja: '頬骨',
    'zh-chs': '颧骨',
  },
  cheek: { en: 'Cheek', es: 'Mejilla', fr: 'Joue', de: 'Wange', ja: '頬', 'zh-chs': '脸颊' },
  'laugh-line': {
    en: 'Laugh line',
    es: 'Línea de la sonrisa',
    fr: 'Ride du sourire',
    de: 'Lachfalte',
    ja: 'ほうれい線',
    'zh-chs': '法令纹',
  },
  'upper-lip': {
    en: 'Upper lip',
    es: 'Labio superior',
    fr: 'Lèvre supérieure',
    de: 'Oberlippe',
    ja: '上唇',
    'zh-chs': '上唇',
  },
  chin: {
    en: 'Side of the chin',
    es: 'Barbilla',
    fr: 'Menton',
    de: 'Kinn',
    ja: 'あご',
    'zh-chs': '下巴',
  },
  jawline: {
    en: 'Jawline',
    es: 'Mandíbula',
    fr: 'Mâchoire',
    de: 'Kieferlinie',
    ja: 'フェイスライン',
    'zh-chs': '下颌线',
  },
  neck: {
    en: 'Side of the neck',
    es: 'Parte del cuello',
    fr: 'Partie du cou',
    de: 'Hals',
    ja: '首',
    'zh-chs': '颈部',
  },
  decollete: {
    en: 'Side of the décolleté',
    es: 'Parte del escote',
    fr: 'Partie du décolleté',
    de: 'Dekolleté',
    ja: 'デコルテ',
    'zh-chs': '胸口',
  },
}

/** Each picture holds one part alone, to be tinted and laid over "face-alerts" or "face-map". */
export const all_glisane_treatment_zone_sub_area = {
  title: 'Parts of the face',
  sub_areas: faceParts.map((part, type) => {
    // Splits a part at its first hyphen and keeps later ones: "right-eye-under" gives the side
    // "right" and the half "eye-under". Each part has to begin with "right-" or "left-". For
    // another one the empty array leaves both values undefined, and the casts below hide that from
    // the compiler.
    const [, side, half] = /^(right|left)-(.+)$/.exec(part) ?? []
    // The full part name, side included, goes into both picture names, so a new part needs a
    // picture in the "face-alerts-" series and in the "face-map-" series.
    return {
      __typename: 'GlisaneTreatmentZoneSubAreaSubAreasSubArea',
      sub_area: {
        type,
        name: sided(side as 'right' | 'left', names[half as FaceHalf]),
        image_urlConnection: picture(`face-alerts-${part}`),
        kexi_score_image_urlConnection: picture(`face-map-${part}`),
      },
    }
  }),
}
