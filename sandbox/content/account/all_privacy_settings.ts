/*
 * Builds the privacy page: a title, a short introduction, a list of entries and the label of the
 * save button. Each entry has a label and a description, and may point to a document on the site,
 * to a screen in the app, to both or to neither. The helper below gives the entries one shape, so
 * code that reads the list finds the same fields on each of them, with an empty string where there
 * is nowhere to go.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/**
 * Spreading texts puts label and description directly on the entry, and spreading rest last lets
 * the caller replace the defaults. The data entry sets both references: a site path, and
 * ManageMyData, the name that the account page also uses. The tracking entry passes only enabled:
 * false, so both its references stay empty. The photo entry leaves out the third argument and is
 * therefore enabled, yet leads nowhere and only informs. The type of rest has no required field,
 * so that value is false for each entry in this list.
 */
const option = (
  accessibility_label: string,
  texts: Record<'label' | 'description', Localized>,
  rest: { reference?: string; in_app_reference?: string; enabled?: boolean } = {},
) => ({
  accessibility_label,
  ...texts,
  reference: '',
  in_app_reference: '',
  required: false,
  enabled: true,
  ...rest,
})

/** What a person can read and decide about their privacy. */
export const all_privacy_settings = {
  title: words.privacy,
  sub_title: text({
    en: 'You decide what happens with your data. Here is where.',
    es: 'Tú decides qué pasa con tus datos. Aquí puedes hacerlo.',
    fr: 'Vous décidez de l’usage de vos données. C’est ici que cela se passe.',
    de: 'Sie entscheiden, was mit Ihren Daten geschieht. Hier können Sie es tun.',
    ja: 'データの取り扱いは、ここでご自身で決められます。',
    'zh-chs': '您的数据由您决定。请在这里设置。',
  }),
  options_list: [
    option(
      'privacy-manage-data',
      {
        label: words.manageMyData,
        description: text({
          en: 'See which consents you have given, and take them back.',
          es: 'Consulta los consentimientos que has dado y retíralos.',
          fr: 'Voyez les consentements que vous avez donnés, et retirez-les.',
          de: 'Sehen Sie Ihre Einwilligungen und nehmen Sie sie zurück.',
          ja: '同意した内容を確認し、取り消すことができます。',
          'zh-chs': '查看您已给予的同意，并可随时撤回。',
        }),
      },
      { reference: '/site/documents/privacy-notice', in_app_reference: 'ManageMyData' },
    ),
    option(
      'privacy-tracking',
      {
        label: text({
          en: 'Tracking across apps',
          es: 'Seguimiento entre apps',
          fr: 'Suivi entre applications',
          de: 'Tracking in anderen Apps',
          ja: 'アプリ間のトラッキング',
          'zh-chs': '跨应用跟踪',
        }),
        description: text({
          en: 'Pelto does not follow you across other apps and websites.',
          es: 'Pelto no te sigue en otras apps ni en la web.',
          fr: 'Pelto ne vous suit ni dans d’autres applications ni sur le Web.',
          de: 'Pelto folgt Ihnen nicht in andere Apps oder ins Web.',
          ja: 'Peltoは、ほかのアプリやウェブサイトでの行動を追跡しません。',
          'zh-chs': 'Pelto 不会在其他应用或网站中跟踪您。',
        }),
      },
      { enabled: false },
    ),
    option(
      'privacy-notice',
      {
        label: words.privacyNotice,
        description: text({
          en: 'What we keep, for how long, and who gets to see it.',
          es: 'Qué guardamos, durante cuánto tiempo y quién puede verlo.',
          fr: 'Ce que nous gardons, combien de temps, et qui peut le voir.',
          de: 'Was wir speichern, wie lange, und wer es sehen darf.',
          ja: '保存する情報、保存期間、閲覧できる人について。',
          'zh-chs': '我们保存什么、保存多久、谁可以查看。',
        }),
      },
      { reference: '/site/documents/privacy-notice' },
    ),
    option('privacy-photos', {
      label: text({
        en: 'Your photos',
        es: 'Tus fotos',
        fr: 'Vos photos',
        de: 'Ihre Fotos',
        ja: '写真',
        'zh-chs': '您的照片',
      }),
      description: text({
        en: 'Selfies stay on this phone. Nobody else can see them.',
        es: 'Los selfies se quedan en este teléfono. Nadie más puede verlos.',
        fr: 'Les selfies restent sur ce téléphone. Personne d’autre ne les voit.',
        de: 'Selfies bleiben auf diesem Telefon. Niemand sonst kann sie sehen.',
        ja: 'セルフィーはこのスマートフォンにのみ保存され、ほかの人には見えません。',
        'zh-chs': '自拍只保存在这部手机上，其他人无法看到。',
      }),
    }),
  ],
  button_label: words.save,
}
