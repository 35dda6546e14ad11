import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'

const headSet = (
  head_id: string,
  types: number[],
  image: PictureName,
  name: Localized,
  description: string,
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
        de: 'Reinigungsköpfe',
        ja: '洗顔ヘッド',
        'zh-chs': '洁面刷头',
      }),
      'Gentle, normal or firm: take the one that your skin likes best.',
    ),
    headSet(
      '2',
      [3],
      'head-accent',
      text({
        en: 'Accent head',
        es: 'Cabezal Accent',
        fr: 'Tête Accent',
        de: 'Accent-Kopf',
        ja: 'アクセントヘッド',
        'zh-chs': 'Accent 刷头',
      }),
      'Small and soft, for the delicate skin around your eyes.',
    ),
    headSet(
      '3',
      [0],
      'head-gentle',
      text({
        en: 'Gentle head',
        es: 'Cabezal suave',
        fr: 'Tête douce',
        de: 'Sanfter Kopf',
        ja: 'ソフトヘッド',
        'zh-chs': '柔和刷头',
      }),
      'The softest one, for dry and sensitive skin.',
    ),
    headSet(
      '4',
      [1],
      'head-normal',
      text({
        en: 'Normal head',
        es: 'Cabezal normal',
        fr: 'Tête normale',
        de: 'Normaler Kopf',
        ja: 'ノーマルヘッド',
        'zh-chs': '标准刷头',
      }),
      'For normal and combination skin, every day.',
    ),
    headSet(
      '5',
      [2],
      'head-firm',
      text({
        en: 'Firm head',
        es: 'Cabezal firme',
        fr: 'Tête ferme',
        de: 'Fester Kopf',
        ja: 'ハードヘッド',
        'zh-chs': '强力刷头',
      }),
      'A deeper cleanse for oily skin.',
    ),
  ],
}
