/*
 * Builds the privacy settings entry in six languages, with the same four rows in the same order in
 * each. The English rows go through option, which gives them an identifier, references and flags;
 * the translated rows go through texts and carry nothing but a label and a description. Since a
 * translated row has no identifier of its own, its position is what ties it to the English row, so
 * adding, removing or moving a row means doing the same in each language.
 */
import type { Content } from '../cms/content.ts'

/**
 * The defaults stand before the spread, so a field named in rest replaces its default; required
 * stays false because the type of rest does not offer it. For example, 'privacy-tracking' passes {
 * enabled: false } and comes out disabled with the default references, while 'privacy-photos'
 * passes nothing and stays enabled. A key given with the value undefined would still overwrite its
 * default, so leave a key out to keep the default.
 */
const option = (
  accessibility_label: string,
  label: string,
  description: string,
  rest: { reference?: string; in_app_reference?: string; enabled?: boolean } = {},
) => ({
  accessibility_label,
  label,
  description,
  reference: '',
  in_app_reference: '',
  required: false,
  enabled: true,
  ...rest,
})

/**
 * Takes any number of pairs and keeps their order, so the second pair becomes the second row:
 * ['Tus fotos', '…'] turns into { label: 'Tus fotos', description: '…' }. Swapping the two strings
 * of a pair would still compile, as both are plain strings.
 */
const texts = (...pairs: [label: string, description: string][]) =>
  pairs.map(([label, description]) => ({ label, description }))

/** What a person can read and decide about their privacy. */
export const all_privacy_settings: Content = [
  {
    en: {
      title: 'Privacy',
      sub_title: 'You decide what happens with your data. Here is where.',
      options_list: [
        option(
          'privacy-manage-data',
          'Manage my data',
          'See which consents you have given, and take them back.',
          { reference: '/site/documents/privacy-notice', in_app_reference: 'ManageMyData' },
        ),
        option(
          'privacy-tracking',
          'Tracking across apps',
          'Pelto does not follow you across other apps and websites.',
          { enabled: false },
        ),
        option(
          'privacy-notice',
          'Privacy notice',
          'What we keep, for how long, and who gets to see it.',
          { reference: '/site/documents/privacy-notice' },
        ),
        option(
          'privacy-photos',
          'Your photos',
          'Selfies stay on this phone. Nobody else can see them.',
        ),
      ],
      button_label: 'Save',
    },
    es: {
      title: 'Privacidad',
      sub_title: 'Tú decides qué pasa con tus datos. Aquí puedes hacerlo.',
      options_list: texts(
        ['Gestionar mis datos', 'Consulta los consentimientos que has dado y retíralos.'],
        ['Seguimiento entre apps', 'Pelto no te sigue en otras apps ni en la web.'],
        ['Aviso de privacidad', 'Qué guardamos, durante cuánto tiempo y quién puede verlo.'],
        ['Tus fotos', 'Los selfis se quedan en este teléfono. Nadie más puede verlos.'],
      ),
      button_label: 'Guardar',
    },
    fr: {
      title: 'Confidentialité',
      sub_title: 'Vous décidez de l’usage de vos données. C’est ici que cela se passe.',
      options_list: texts(
        ['Gérer mes données', 'Consultez les consentements que vous avez donnés et retirez-les.'],
        ['Suivi entre apps', 'Pelto ne vous suit ni dans d’autres apps ni sur le web.'],
        ['Politique de confidentialité', 'Ce que nous gardons, combien de temps, et qui le voit.'],
        ['Vos photos', 'Les selfies restent sur ce téléphone. Personne d’autre ne les voit.'],
      ),
      button_label: 'Enregistrer',
    },
    ja: {
      title: 'プライバシー',
      sub_title: 'データの取り扱いは、ご自身で決められます。',
      options_list: texts(
        ['データの管理', '同意した内容を確認し、取り消すことができます。'],
        ['アプリ間のトラッキング', 'Peltoは他のアプリやウェブサイトでの行動を追跡しません。'],
        ['プライバシーに関するお知らせ', '保存する情報、保存期間、閲覧できる人について。'],
        ['写真', 'セルフィーはこのスマートフォンにのみ保存され、他の人には見えません。'],
      ),
      button_label: '保存',
    },
    'zh-chs': {
      title: '隐私',
      sub_title: '您的数据由您决定。请在这里设置。',
      options_list: texts(
        ['管理我的数据', '查看您已给予的同意，并可随时撤回。'],
        ['跨应用跟踪', 'Pelto 不会在其他应用或网站中跟踪您。'],
        ['隐私声明', '我们保存什么、保存多久、谁可以查看。'],
        ['您的照片', '自拍只保存在这部手机上，其他人无法看到。'],
      ),
      button_label: '保存',
    },
    de: {
      title: 'Datenschutz',
      sub_title: 'Sie entscheiden, was mit Ihren Daten geschieht. Hier finden Sie alles dazu.',
      options_list: texts(
        ['Meine Daten verwalten', 'Sehen Sie Ihre Einwilligungen ein und nehmen Sie sie zurück.'],
        ['Tracking in anderen Apps', 'Pelto verfolgt Sie nicht in anderen Apps oder im Web.'],
        ['Datenschutzhinweis', 'Was wir wie lange speichern, und wer es sehen darf.'],
        ['Ihre Fotos', 'Selfies bleiben auf diesem Telefon. Niemand sonst kann sie sehen.'],
      ),
      button_label: 'Speichern',
    },
  },
]
