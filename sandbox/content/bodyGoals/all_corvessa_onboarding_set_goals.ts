/*
 * Supplies the wording and pictures for setting a weekly goal: the landing part, a run of steps,
 * the summary, and what is said while saving and when saving fails. One small helper builds the
 * steps, so they share a shape and differ only in button label and picture. Most texts are written
 * here in six languages; the failure message comes from the shared words instead, so a change
 * there reaches this flow too. Everything is plain data put together once, when the module loads.
 */
import { type Fields, text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

/**
 * Wraps one step in two layers: the type name outside, the step's own fields under
 * goal_setting_view. Without a second argument the picture is null rather than left out, so every
 * step has the same keys. It has to stand above the export, which calls it while the module loads,
 * when a const further down could not be used yet.
 */
const view = (
  next_button_text: Fields[string],
  background_imageConnection: string | null = null,
) => ({
  __typename: 'CorvessaOnboardingSetGoalsGoalSettingViewsGoalSettingView',
  goal_setting_view: { next_button_text, background_imageConnection },
})

/**
 * The order of goal_setting_views carries the flow: five entries, labelled "Set my goal", three
 * times "Next", then "Save my goal". Only the first has a picture. The three in the middle are
 * alike and bear no name, so position alone tells them apart, and adding or moving one shifts
 * those after it. The 100 in the second landing text is written out in each language, so another
 * top score means six edits.
 */
export const all_corvessa_onboarding_set_goals = {
  title: 'Setting the weekly goal',
  landing_headline: text({
    en: 'Your weekly goal',
    es: 'Tu objetivo semanal',
    fr: 'Votre objectif hebdomadaire',
    de: 'Ihr Wochenziel',
    ja: '週の目標',
    'zh-chs': '每周目标',
  }),
  landing_sub_headline: text({
    en: 'A goal that fits you, and a score that shows how close you are',
    es: 'Un objetivo a tu medida y una puntuación que muestra cuánto te falta',
    fr: 'Un objectif à votre mesure, et un score qui montre où vous en êtes',
    de: 'Ein Ziel, das zu Ihnen passt, und ein Score, der zeigt, wie nah Sie ihm sind',
    ja: 'あなたに合った目標と、達成度がわかるスコア',
    'zh-chs': '适合您的目标，以及显示进度的评分',
  }),
  landing_kexi_score_iconConnection: picture('kexi-score-wide'),
  landing_body_text_1: text({
    en: 'Tell us what you would like for your body, and how much time you have.',
    es: 'Cuéntanos qué quieres para tu cuerpo y de cuánto tiempo dispones.',
    fr: 'Dites-nous ce que vous souhaitez pour votre corps et de combien de temps vous disposez.',
    de: 'Sagen Sie uns, was Sie sich für Ihren Körper wünschen und wie viel Zeit Sie haben.',
    ja: '体のためにしたいことと、使える時間を教えてください。',
    'zh-chs': '告诉我们您对身体的期望以及可用的时间。',
  }),
  landing_body_text_2: text({
    en: 'Each routine then brings your Kexi score closer to 100.',
    es: 'Cada rutina acercará tu puntuación Kexi a 100.',
    fr: 'Chaque routine rapproche ensuite votre score Kexi de 100.',
    de: 'Jede Routine bringt Ihren Kexi Score dann näher an 100.',
    ja: 'ルーティンを行うたびに、Kexiスコアが100に近づきます。',
    'zh-chs': '每次护理都会让您的 Kexi 评分更接近 100。',
  }),
  landing_reset_goals_text: text({
    en: 'Remove my goal',
    es: 'Quitar mi objetivo',
    fr: 'Supprimer mon objectif',
    de: 'Mein Ziel entfernen',
    ja: '目標を削除',
    'zh-chs': '移除我的目标',
  }),
  goal_setting_views: [
    view(
      text({
        en: 'Set my goal',
        es: 'Fijar mi objetivo',
        fr: 'Définir mon objectif',
        de: 'Ziel setzen',
        ja: '目標を決める',
        'zh-chs': '设定目标',
      }),
      picture('goal-landing'),
    ),
    view(
      text({
        en: 'Next',
        es: 'Siguiente',
        fr: 'Suivant',
        de: 'Weiter',
        ja: '次へ',
        'zh-chs': '下一步',
      }),
    ),
    view(
      text({
        en: 'Next',
        es: 'Siguiente',
        fr: 'Suivant',
        de: 'Weiter',
        ja: '次へ',
        'zh-chs': '下一步',
      }),
    ),
    view(
      text({
        en: 'Next',
        es: 'Siguiente',
        fr: 'Suivant',
        de: 'Weiter',
        ja: '次へ',
        'zh-chs': '下一步',
      }),
    ),
    view(
      text({
        en: 'Save my goal',
        es: 'Guardar mi objetivo',
        fr: 'Enregistrer mon objectif',
        de: 'Ziel speichern',
        ja: '目標を保存',
        'zh-chs': '保存目标',
      }),
    ),
  ],
  summary_headline: text({
    en: 'Your goal',
    es: 'Tu objetivo',
    fr: 'Votre objectif',
    de: 'Ihr Ziel',
    ja: 'あなたの目標',
    'zh-chs': '您的目标',
  }),
  summary_sub_headline: text({
    en: 'This is what you have chosen for each week.',
    es: 'Esto es lo que has elegido para cada semana.',
    fr: 'Voici ce que vous avez choisi pour chaque semaine.',
    de: 'Das haben Sie sich für jede Woche vorgenommen.',
    ja: '毎週の目標は次のとおりです。',
    'zh-chs': '这是您为每周选择的目标。',
  }),
  set_goal_summary_disclaimer_text: text({
    en: 'You can change your goal at any time. Your score of this week is then worked out anew.',
    es: 'Puedes cambiar tu objetivo cuando quieras. La puntuación de esta semana se calculará de nuevo.',
    fr: 'Vous pouvez modifier votre objectif à tout moment. Votre score de la semaine est alors recalculé.',
    de: 'Sie können Ihr Ziel jederzeit ändern. Ihr Score dieser Woche wird dann neu berechnet.',
    ja: '目標はいつでも変更できます。変更すると、今週のスコアが再計算されます。',
    'zh-chs': '您可以随时更改目标，本周评分会随之重新计算。',
  }),
  setting_goal_distractor_text: text({
    en: 'Saving your goal …',
    es: 'Guardando tu objetivo…',
    fr: 'Enregistrement de votre objectif…',
    de: 'Ihr Ziel wird gespeichert …',
    ja: '目標を保存しています…',
    'zh-chs': '正在保存您的目标…',
  }),
  set_goal_failed_alert_title: text({
    en: 'Your goal was not saved',
    es: 'No se guardó tu objetivo',
    fr: 'Votre objectif n’a pas été enregistré',
    de: 'Ihr Ziel wurde nicht gespeichert',
    ja: '目標を保存できませんでした',
    'zh-chs': '未能保存目标',
  }),
  set_goal_failed_alert_message: words.checkConnection,
}
