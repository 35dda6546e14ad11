/*
 * Describes the treatment heads of a Glisane as five sets, built by headSet. A set ties an id to
 * the numeric head types that it covers, with a translated name, a description and a picture. The
 * types are the same numbers that all_glisane_treatment_zones gives as head_types, where 0, 1 and
 * 2 are the cleansing heads and 3 is the accent head. The first set joins the three cleansing
 * types under one name, and the last three sets show them one by one.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'

/**
 * Puts one set in its wrapper and turns the picture's name into a connection. The ids and the
 * types are separate numberings: type 0 is the gentle head, whose own set has head_id "3". Type 0
 * is also in set "1", so a single type does not pick out one set, but the whole list does: [0, 1,
 * 2] belongs to "1" and [0] to "3". The name and the description have the same type, so the
 * compiler does not notice when a caller swaps them.
 */
const headSet = (
  head_id: string,
  types: number[],
  image: PictureName,
  name: Localized,
  description: Localized,
) => ({
  __typename: 'GlisaneHeadsTreatmentHeadSetsTreatmentHeadSet',
  treatment_head_set: { head_id, types, name, description, image_urlConnection: picture(image) },
})

/** A treatment that suits every cleansing head has the first set. */
export const all_glisane_heads = {
  title: 'Treatment heads',
  treatment_head_sets: [
    headSet(
      '1',
      [0, 1, 2],
      'heads-cleansing',
      text({
        en: 'Cleansing heads',
        es: 'Cabezales limpiadores',
        fr: 'Têtes nettoyantes',
        de: 'Reinigungsaufsätze',
        ja: '洗顔ヘッド',
        'zh-chs': '洁面刷头',
      }),
      text({
        en: 'Gentle, normal or firm: take the one that your skin likes best.',
        es: 'Suave, normal o firme: usa el que mejor le siente a tu piel.',
        fr: 'Douce, normale ou ferme\u00a0: choisissez celle que votre peau préfère.',
        de: 'Sanft, normal oder fest: Nehmen Sie den, der Ihrer Haut am besten gefällt.',
        ja: 'ソフト、ノーマル、ハードから、肌に合うものをお選びください。',
        'zh-chs': '柔和、标准或强力：选择最适合您肌肤的一款。',
      }),
    ),
    headSet(
      '2',
      [3],
      'head-accent',
      text({
        en: 'Accent head',
        es: 'Cabezal Accent',
        fr: 'Tête Accent',
        de: 'Accent-Aufsatz',
        ja: 'アクセントヘッド',
        'zh-chs': 'Accent 刷头',
      }),
      text({
        en: 'Small and soft, for the delicate skin around your eyes.',
        es: 'Pequeño y suave, para la piel delicada del contorno de ojos.',
        fr: 'Petite et douce, pour la peau délicate du contour des yeux.',
        de: 'Klein und weich, für die zarte Haut um Ihre Augen.',
        ja: '小さくやわらかい、デリケートな目元用です。',
        'zh-chs': '小巧柔软，适合娇嫩的眼周肌肤。',
      }),
    ),
    headSet(
      '3',
      [0],
      'head-gentle',
      text({
        en: 'Gentle head',
        es: 'Cabezal suave',
        fr: 'Tête douce',
        de: 'Sanfter Aufsatz',
        ja: 'ソフトヘッド',
        'zh-chs': '柔和刷头',
      }),
      text({
        en: 'The softest one, for dry and sensitive skin.',
        es: 'El más suave, para pieles secas y sensibles.',
        fr: 'La plus douce, pour les peaux sèches et sensibles.',
        de: 'Der weichste, für trockene und empfindliche Haut.',
        ja: '最もやわらかく、乾燥肌や敏感肌に。',
        'zh-chs': '最柔软的一款，适合干性和敏感肌肤。',
      }),
    ),
    headSet(
      '4',
      [1],
      'head-normal',
      text({
        en: 'Normal head',
        es: 'Cabezal normal',
        fr: 'Tête normale',
        de: 'Normaler Aufsatz',
        ja: 'ノーマルヘッド',
        'zh-chs': '标准刷头',
      }),
      text({
        en: 'For normal and combination skin, every day.',
        es: 'Para pieles normales y mixtas, todos los días.',
        fr: 'Pour les peaux normales et mixtes, tous les jours.',
        de: 'Für normale und Mischhaut, jeden Tag.',
        ja: '普通肌や混合肌の毎日のお手入れに。',
        'zh-chs': '适合中性和混合性肌肤，每日使用。',
      }),
    ),
    headSet(
      '5',
      [2],
      'head-firm',
      text({
        en: 'Firm head',
        es: 'Cabezal firme',
        fr: 'Tête ferme',
        de: 'Fester Aufsatz',
        ja: 'ハードヘッド',
        'zh-chs': '强力刷头',
      }),
      text({
        en: 'A deeper cleanse for oily skin.',
        es: 'Una limpieza más profunda para pieles grasas.',
        fr: 'Un nettoyage plus profond pour les peaux grasses.',
        de: 'Eine tiefere Reinigung für fettige Haut.',
        ja: '脂性肌をよりしっかり洗います。',
        'zh-chs': '更深层地清洁油性肌肤。',
      }),
    ),
  ],
}
