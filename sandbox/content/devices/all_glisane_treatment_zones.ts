/*
 * Builds the list of zones that a treatment can work on. It walks the keys of faceZones and joins
 * to each zone its name, its heads and times from uses, its parts and its pictures. A zone's
 * position in faceZones becomes its type, so the order there matters, while the order of names and
 * uses does not.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { faceParts } from '../../pictures/face.ts'
import { type FaceZone, faceZones } from '../../pictures/faceMap.ts'
import { picture } from '../../pictures/index.ts'
import { keysOf } from '../../pictures/series.ts'
import { sided } from './sided.ts'

/**
 * Plain words without a side, not yet passed to text: sided makes the right and the left name from
 * them.
 */
const cheekAndNose = {
  en: 'Cheek and nose',
  es: 'Mejilla y nariz',
  fr: 'Joue et nez',
  de: 'Wange und Nase',
  ja: '頬と鼻',
  'zh-chs': '脸颊与鼻部',
}
/**
 * Shared by the two eye zones, which are also the two that take the accent head alone.
 */
const eyeArea = {
  en: 'Eye area',
  es: 'Zona del ojo',
  fr: 'Contour de l’œil',
  de: 'Augenpartie',
  ja: '目もと',
  'zh-chs': '眼周',
}
/**
 * Serves right-half and left-half.
 */
const halfFace = {
  en: 'Half of the face',
  es: 'Media cara',
  fr: 'Moitié du visage',
  de: 'Gesichtshälfte',
  ja: '顔半分',
  'zh-chs': '半脸',
}

/**
 * Zones with a side get their name from sided, and the others straight from text. A zone added to
 * FaceZone does not compile until it has an entry both here and in uses.
 */
const names: Record<FaceZone, Localized> = {
  forehead: text({
    en: 'Forehead',
    es: 'Frente',
    fr: 'Front',
    de: 'Stirn',
    ja: '額',
    'zh-chs': '额头',
  }),
  'right-cheek': sided('right', cheekAndNose),
  'left-cheek': sided('left', cheekAndNose),
  chin: text({
    en: 'Chin',
    es: 'Mentón',
    fr: 'Menton',
    de: 'Kinn',
    ja: 'あご',
    'zh-chs': '下巴',
  }),
  'right-eye': sided('right', eyeArea),
  'left-eye': sided('left', eyeArea),
  'full-face': text({
    en: 'Full face',
    es: 'Toda la cara',
    fr: 'Visage entier',
    de: 'Ganzes Gesicht',
    ja: '顔全体',
    'zh-chs': '全脸',
  }),
  'right-half': sided('right', halfFace),
  'left-half': sided('left', halfFace),
  neck: text({ en: 'Neck', es: 'Cuello', fr: 'Cou', de: 'Hals', ja: '首', 'zh-chs': '颈部' }),
  decollete: text({
    en: 'Décolleté',
    es: 'Escote',
    fr: 'Décolleté',
    de: 'Dekolleté',
    ja: 'デコルテ',
    'zh-chs': '胸口',
  }),
  custom: text({
    en: 'Your choice',
    es: 'A tu elección',
    fr: 'Zone au choix',
    de: 'Eigene Wahl',
    ja: '自由に選ぶ',
    'zh-chs': '自选部位',
  }),
}

/**
 * These are head types as in all_glisane_heads, not the head_id of a set.
 */
const cleansing = [0, 1, 2]
/**
 * An array although it holds one type, so that custom can spread it: its heads become [0, 1, 2,
 * 3].
 */
const accent = [3]

/** The heads, and the shortest, usual and longest time in seconds. */
const uses: Record<FaceZone, { heads: number[]; seconds: [number, number, number] }> = {
  forehead: { heads: cleansing, seconds: [10, 30, 60] },
  'right-cheek': { heads: cleansing, seconds: [10, 30, 60] },
  'left-cheek': { heads: cleansing, seconds: [10, 30, 60] },
  chin: { heads: cleansing, seconds: [10, 30, 60] },
  'right-eye': { heads: accent, seconds: [10, 30, 60] },
  'left-eye': { heads: accent, seconds: [10, 30, 60] },
  'full-face': { heads: cleansing, seconds: [30, 120, 120] },
  'right-half': { heads: cleansing, seconds: [20, 60, 120] },
  'left-half': { heads: cleansing, seconds: [20, 60, 120] },
  neck: { heads: cleansing, seconds: [10, 30, 120] },
  decollete: { heads: cleansing, seconds: [10, 30, 120] },
  custom: { heads: [...cleansing, ...accent], seconds: [10, 30, 120] },
}

export const all_glisane_treatment_zones = {
  title: 'Treatment zones',
  treatment_zone_areas: keysOf(faceZones).map((zone, type) => {
    // The order of seconds matters, as it is read by position below. For full-face, [30, 120, 120]
    // gives a minimum of 30 and a default of 120 that is also the maximum.
    const { heads, seconds } = uses[zone]
    // The sub_areas are positions in faceParts, which match the type of the entries in
    // all_glisane_treatment_zone_sub_area. A part that faceParts lacks would give -1.
    return {
      __typename: 'GlisaneTreatmentZonesTreatmentZoneAreasTreatmentZoneArea',
      treatment_zone_area: {
        type,
        name: names[zone],
        is_face_zone: zone !== 'neck' && zone !== 'decollete',
        head_types: heads,
        sub_areas: faceZones[zone].map(part => faceParts.indexOf(part)),
        min_duration: seconds[0],
        default_duration: seconds[1],
        max_duration: seconds[2],
        image_urlConnection: picture(`zone-${zone}`),
        run_image_urlConnection: picture(`zone-run-${zone}`),
        run_v2_image_urlConnection: picture(`zone-run-${zone}`),
      },
    }
  }),
}
