/*
 * Builds the content of the section that asks for age, gender and how long the present skin care
 * has been in use. The shared builder makes each question first; then its options are rebuilt
 * here, where chosen marks those to pick and typed adds those to fill in. The result is joined to
 * what skinSection gives every section, and a field set here wins over a shared one of the same
 * name because it comes after the spread. Everything is put together once, when the module loads.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { one as choice, type one } from '../consultations/questions.ts'
import { skinSection } from './skinSection.ts'

/**
 * Taken from the builder's own result, so chosen follows any change to the shape of an option
 * without a second definition.
 */
type Options = ReturnType<typeof one>['q_options']

/** An option that is typed in: a number for each word of its text, or free words where it has no value. */
const typed = (value: string, label: Localized) => ({ text: label, value, type: 'input' })
/**
 * Copies each option instead of marking it in place, so the builder's lists stay as they were. The
 * type stands after the spread and therefore replaces one the option may already have.
 */
const chosen = (options: Options) => options.map(option => ({ ...option, type: 'choice' }))

/**
 * Keys that look like integers are enumerated in ascending order and before other keys, wherever
 * they are written. A new key 51 would come between 43 and 61, and moving none to the top of this
 * object would not put it ahead of them. The ranges have to meet without overlapping: 25 ends one,
 * 26 begins the next. The Japanese label of the last one says 66 and over, which is the same whole
 * years as over 65.
 */
const age = choice(
  'ageRange',
  {
    title: text({
      en: 'How old are you?',
      es: '¿Cuántos años tienes?',
      fr: 'Quel âge avez-vous\u202f?',
      de: 'Wie alt sind Sie?',
      ja: '年齢を教えてください',
      'zh-chs': '您的年龄是？',
    }),
    subtitle: text({
      en: 'Skin has different needs at every age.',
      es: 'La piel necesita cosas distintas a cada edad.',
      fr: 'À chaque âge, la peau a d’autres besoins.',
      de: 'Haut braucht in jedem Alter etwas anderes.',
      ja: '肌に必要なケアは、年齢によって変わります。',
      'zh-chs': '不同年龄，肌肤的需求也不同。',
    }),
  },
  {
    43: text({
      en: '18 to 25',
      es: 'De 18 a 25',
      fr: '18 à 25\u00a0ans',
      de: '18 bis 25',
      ja: '18〜25歳',
      'zh-chs': '18 至 25 岁',
    }),
    61: text({
      en: '26 to 35',
      es: 'De 26 a 35',
      fr: '26 à 35\u00a0ans',
      de: '26 bis 35',
      ja: '26〜35歳',
      'zh-chs': '26 至 35 岁',
    }),
    81: text({
      en: '36 to 45',
      es: 'De 36 a 45',
      fr: '36 à 45\u00a0ans',
      de: '36 bis 45',
      ja: '36〜45歳',
      'zh-chs': '36 至 45 岁',
    }),
    101: text({
      en: '46 to 55',
      es: 'De 46 a 55',
      fr: '46 à 55\u00a0ans',
      de: '46 bis 55',
      ja: '46〜55歳',
      'zh-chs': '46 至 55 岁',
    }),
    121: text({
      en: '56 to 65',
      es: 'De 56 a 65',
      fr: '56 à 65\u00a0ans',
      de: '56 bis 65',
      ja: '56〜65歳',
      'zh-chs': '56 至 65 岁',
    }),
    141: text({
      en: 'Over 65',
      es: 'Más de 65',
      fr: 'Plus de 65\u00a0ans',
      de: 'Über 65',
      ja: '66歳以上',
      'zh-chs': '65 岁以上',
    }),
    none: text({
      en: 'I’d rather not say',
      es: 'Prefiero no decirlo',
      fr: 'Je préfère ne pas le dire',
      de: 'Möchte ich nicht sagen',
      ja: '答えたくない',
      'zh-chs': '不想透露',
    }),
  },
)
/**
 * Keep none as the last entry: the section cuts the list by position, not by key. Of these four,
 * slice(0, -1) takes woman, man and nonbinary, the typed answer follows, and slice(-1) puts none
 * at the end. An entry added after none would push the refusal up among the genders and land below
 * the typed answer itself.
 */
const gender = choice(
  'sex',
  {
    title: text({
      en: 'What is your gender?',
      es: '¿Cuál es tu género?',
      fr: 'Quel est votre genre\u202f?',
      de: 'Welches Geschlecht haben Sie?',
      ja: '性別を教えてください',
      'zh-chs': '您的性别是？',
    }),
    subtitle: text({
      en: 'Hormones have a say in how skin behaves.',
      es: 'Las hormonas influyen en la piel.',
      fr: 'Les hormones influencent la peau.',
      de: 'Hormone reden bei der Haut mit.',
      ja: '肌の調子には、ホルモンも関わっています。',
      'zh-chs': '激素会影响肌肤状态。',
    }),
  },
  {
    woman: text({ en: 'Woman', es: 'Mujer', fr: 'Femme', de: 'Frau', ja: '女性', 'zh-chs': '女' }),
    man: text({ en: 'Man', es: 'Hombre', fr: 'Homme', de: 'Mann', ja: '男性', 'zh-chs': '男' }),
    nonbinary: text({
      en: 'Non-binary',
      es: 'No binario',
      fr: 'Non binaire',
      de: 'Nichtbinär',
      ja: 'ノンバイナリー',
      'zh-chs': '非二元性别',
    }),
    none: text({
      en: 'I’d rather not say',
      es: 'Prefiero no decirlo',
      fr: 'Je préfère ne pas le dire',
      de: 'Möchte ich nicht sagen',
      ja: '答えたくない',
      'zh-chs': '不想透露',
    }),
  },
)
/**
 * Holds a single option because the usual answer, a length of time, is typed and gets put in front
 * of it below. Here none means that someone is only starting, not that they decline to answer as
 * in the two questions above.
 */
const routine = choice(
  'routineSince',
  {
    title: text({
      en: 'How long have you been using your present skin care?',
      es: '¿Desde cuándo usas tus productos actuales?',
      fr: 'Depuis combien de temps utilisez-vous vos soins actuels\u202f?',
      de: 'Wie lange verwenden Sie Ihre jetzige Pflege schon?',
      ja: '今のスキンケアを使い始めてどのくらい？',
      'zh-chs': '您目前的护肤品用了多久？',
    }),
    subtitle: text({
      en: 'Skin takes about four weeks to get used to something new.',
      es: 'La piel tarda unas cuatro semanas en acostumbrarse a algo nuevo.',
      fr: 'La peau met environ quatre semaines à s’habituer à un nouveau soin.',
      de: 'Haut braucht etwa vier Wochen, um sich an Neues zu gewöhnen.',
      ja: '肌が新しいケアになじむまで、4週間ほどかかります。',
      'zh-chs': '肌肤适应新产品大约需要四周。',
    }),
  },
  {
    none: text({
      en: 'I am only beginning',
      es: 'Estoy empezando',
      fr: 'Je commence tout juste',
      de: 'Ich fange gerade erst an',
      ja: 'これから始めるところ',
      'zh-chs': '我才刚开始',
    }),
  },
)

/**
 * The greeting promises three questions in six languages, so adding or removing one means changing
 * every translation. {Name} has to stay exactly as it is in each of them, since the translation
 * test compares placeholders with the English ones. The closing map gives every question the same
 * select_limit of null, and the null fields at the end override whatever the shared summary sets
 * under those names.
 */
export const all_you_section = {
  ...skinSection('you'),
  imagesConnection: picture('skin-you'),
  welcome_message: text({
    en: 'Hello, {Name}! Three quick questions, so that we know whose skin we are talking about.',
    es: '¡Hola, {Name}! Tres preguntas rápidas para saber de la piel de quién hablamos.',
    fr: 'Bonjour {Name}\u202f! Trois petites questions, pour savoir de la peau de qui nous parlons.',
    de: 'Hallo, {Name}! Drei schnelle Fragen, damit wir wissen, um wessen Haut es geht.',
    ja: 'こんにちは、{Name}さん。まずはあなたについて、3つの簡単な質問です。',
    'zh-chs': '您好，{Name}！先回答三个小问题，让我们认识您。',
  }),
  continue_btn: text({
    en: 'Next: your photo',
    es: 'Siguiente: tu foto',
    fr: 'Suite\u00a0: votre photo',
    de: 'Weiter: Ihr Foto',
    ja: '次へ：顔写真',
    'zh-chs': '下一部分：您的照片',
  }),
  questions: [
    { ...age, q_options: chosen(age.q_options) },
    {
      ...gender,
      q_options: [
        ...chosen(gender.q_options.slice(0, -1)),
        typed(
          '',
          text({
            en: 'In my own words',
            es: 'Con mis palabras',
            fr: 'Avec mes mots',
            de: 'In eigenen Worten',
            ja: '自分の言葉で',
            'zh-chs': '用我自己的话说',
          }),
        ),
        ...chosen(gender.q_options.slice(-1)),
      ],
    },
    // Each word of the text heads a field of its own.
    {
      ...routine,
      q_options: [
        typed(
          'since',
          text({
            en: 'Years Months',
            es: 'Años Meses',
            fr: 'Années Mois',
            de: 'Jahre Monate',
            ja: '年 か月',
            'zh-chs': '年 个月',
          }),
        ),
        ...chosen(routine.q_options),
      ],
    },
  ].map(question => ({ ...question, select_limit: null })),
  save_continue_btn: null,
  completed_description: null,
  continue_homepage_btn: null,
}
