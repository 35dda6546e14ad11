/*
 * Lists the sources that a treatment can come from, each with a number and a name.
 */
import { type Localized, text } from '../../cms/fields.ts'

/**
 * The name may be a plain string for a word that is not translated, as with "Orvanta".
 */
const source = (type: number, name: Localized | string) => ({
  __typename: 'GlisaneTreatmentSourcesTreatmentSourcesTreatmentSource',
  Treatment_Source: { type, name },
})

/**
 * The numbers are written out, so moving an entry does not renumber it.
 */
export const all_glisane_treatment_sources = {
  title: 'Treatment sources',
  treatment_sources: [
    source(
      0,
      text({
        en: 'Default',
        es: 'Estándar',
        fr: 'Par défaut',
        de: 'Standard',
        ja: '標準',
        'zh-chs': '默认',
      }),
    ),
    source(
      1,
      text({
        en: 'My own',
        es: 'Propio',
        fr: 'Personnel',
        de: 'Eigene',
        ja: 'マイメニュー',
        'zh-chs': '我的自定义',
      }),
    ),
    source(2, 'Orvanta'),
  ],
}
