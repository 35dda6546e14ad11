/*
 * Describes the questions that find out somebody's skin type, and the texts for the result. It
 * asks for sensitivity and skin type first; three further questions belong to the answer help, for
 * people who don't know their type. The questions are written with as few fields as they need, and
 * a map at the end fills the gaps with null, so that all of them have the same shape. One record
 * of skin types serves both as answers to the question and as names in the result.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { one } from '../consultations/questions.ts'
import { skinSection } from './skinSection.ts'

/**
 * Follows the return type of one(), so explained keeps fitting when the question shape changes.
 * explained looks up each option by its value and falls back to null: dry finds the line about
 * tight and flaky skin, while an option without an entry gets no line. The keys of subtexts are
 * plain strings, so a misspelled one compiles and the option silently stays without its line. The
 * question passed in is not changed; the spreads make a new question and new options.
 */
type Question = ReturnType<typeof one>

/** A question with a line under some of its options */
const explained = (question: Question, subtexts: Record<string, Localized>) => ({
  ...question,
  q_options: question.q_options.map(option => ({
    ...option,
    subtext: subtexts[option.value] ?? null,
  })),
})

/**
 * Used twice, which is why help is missing here: the skinType question adds it behind these four
 * as a further answer, while skin_types at the end needs the real types alone. The order here is
 * the order of the answers. The three questions for help use the same keys for their options, so
 * that each answer points to a type: Often under isFlaky counts as dry, Never as oily. Not each
 * question offers all four, as tZone has no combination, and byLunch and tZone add none for people
 * who can't say.
 */
const skinTypes = {
  combination: text({
    en: 'Combination',
    es: 'Mixta',
    fr: 'Mixte',
    de: 'Mischhaut',
    ja: '混合肌',
    'zh-chs': '混合性',
  }),
  normal: text({
    en: 'Normal',
    es: 'Normal',
    fr: 'Normale',
    de: 'Normal',
    ja: '普通肌',
    'zh-chs': '中性',
  }),
  dry: text({ en: 'Dry', es: 'Seca', fr: 'Sèche', de: 'Trocken', ja: '乾燥肌', 'zh-chs': '干性' }),
  oily: text({
    en: 'Oily',
    es: 'Grasa',
    fr: 'Grasse',
    de: 'Fettig',
    ja: 'オイリー肌',
    'zh-chs': '油性',
  }),
}

/** Only who asks for help with the skin type. */
const forHelp = { parent: 'help' }

/**
 * In the map over the questions the null values stand before the spreads, so they fill gaps and
 * never replace what is there. The question sensitivity has no parent and gets null, byLunch keeps
 * help; the option dry of skinType keeps the subtext from explained, while the options of tZone
 * get null. With the spread first, each parent and subtext would be lost. The parent names an
 * answer, help, not the question skinType, so renaming that option means changing forHelp and the
 * subtexts too. The welcome message and the line under help both promise three questions, which
 * must match the number using forHelp.
 */
export const all_skin_consultation_your_skin = {
  ...skinSection('yourSkin'),
  imageConnection: picture('skin-yourSkin'),
  welcome_message: text({
    en: 'How does your skin feel, {Name}? If you are not sure of your skin type, three more questions find it out.',
    es: '¿Cómo sientes tu piel, {Name}? Si no sabes bien tu tipo de piel, tres preguntas más lo averiguan.',
    fr: 'Comment se sent votre peau, {Name}\u202f? Si vous hésitez sur votre type de peau, trois questions de plus suffisent pour le trouver.',
    de: 'Wie fühlt sich Ihre Haut an, {Name}? Wenn Sie Ihren Hauttyp nicht kennen, finden ihn drei weitere Fragen heraus.',
    ja: '{Name}さんの肌の調子はいかがですか？肌タイプがわからなくても、あと3つの質問でわかります。',
    'zh-chs': '{Name}，您的肌肤感觉如何？如果不确定自己的肤质，再答三个问题就能知道。',
  }),
  continue_btn: text({
    en: 'Next: focus areas',
    es: 'Siguiente: prioridades',
    fr: 'Suite\u00a0: priorités',
    de: 'Weiter: Schwerpunkte',
    ja: '次へ：重点ケア',
    'zh-chs': '下一部分：护理重点',
  }),
  questions: [
    one(
      'sensitivity',
      {
        title: text({
          en: 'How sensitive is your skin?',
          es: '¿Qué tan sensible es tu piel?',
          fr: 'Votre peau est-elle sensible\u202f?',
          de: 'Wie empfindlich ist Ihre Haut?',
          ja: '肌は敏感なほうですか？',
          'zh-chs': '您的肌肤有多敏感？',
        }),
        subtitle: text({
          en: 'Think of new products, cold wind or a hot shower.',
          es: 'Piensa en productos nuevos, viento frío o una ducha caliente.',
          fr: 'Pensez aux nouveaux produits, au vent froid ou à une douche chaude.',
          de: 'Denken Sie an neue Produkte, kalten Wind oder eine heiße Dusche.',
          ja: '新しい化粧品や冷たい風、熱いシャワーのときを思い浮かべてください。',
          'zh-chs': '想想使用新产品、吹冷风或洗热水澡的时候。',
        }),
      },
      {
        notAtAll: text({
          en: 'Hardly anything bothers it',
          es: 'Casi nada le molesta',
          fr: 'Presque rien ne la dérange',
          de: 'Ihr macht kaum etwas aus',
          ja: 'ほとんど何ともない',
          'zh-chs': '几乎没什么影响',
        }),
        moderately: text({
          en: 'It reacts now and then',
          es: 'Reacciona de vez en cuando',
          fr: 'Elle réagit de temps en temps',
          de: 'Sie reagiert hin und wieder',
          ja: 'ときどき反応する',
          'zh-chs': '偶尔会有反应',
        }),
        extremely: text({
          en: 'It reacts quickly',
          es: 'Reacciona enseguida',
          fr: 'Elle réagit vite',
          de: 'Sie reagiert schnell',
          ja: 'すぐに反応する',
          'zh-chs': '很容易有反应',
        }),
        doNotKnow: text({
          en: 'I don’t know',
          es: 'No lo sé',
          fr: 'Je ne sais pas',
          de: 'Ich weiß es nicht',
          ja: 'わからない',
          'zh-chs': '我不知道',
        }),
      },
    ),
    explained(
      one(
        'skinType',
        {
          title: text({
            en: 'What is your skin type?',
            es: '¿Cuál es tu tipo de piel?',
            fr: 'Quel est votre type de peau\u202f?',
            de: 'Welchen Hauttyp haben Sie?',
            ja: 'あなたの肌タイプは？',
            'zh-chs': '您是什么肤质？',
          }),
        },
        {
          ...skinTypes,
          help: text({
            en: 'Help me find out',
            es: 'Ayúdame a averiguarlo',
            fr: 'Aidez-moi à le trouver',
            de: 'Helfen Sie mir',
            ja: 'わからないので調べたい',
            'zh-chs': '帮我找出来',
          }),
        },
      ),
      {
        combination: text({
          en: 'Shiny on forehead, nose and chin, but not on the cheeks',
          es: 'Con brillos en frente, nariz y mentón, pero no en las mejillas',
          fr: 'Brillante sur le front, le nez et le menton, mais pas sur les joues',
          de: 'Glänzt an Stirn, Nase und Kinn, nicht an den Wangen',
          ja: '額・鼻・あごはテカるが、頬はテカらない',
          'zh-chs': '额头、鼻子和下巴泛油，脸颊不油',
        }),
        normal: text({
          en: 'Neither shiny nor tight',
          es: 'Ni brillante ni tirante',
          fr: 'Ni brillante ni tiraillée',
          de: 'Glänzt nicht und spannt nicht',
          ja: 'テカりもつっぱりもない',
          'zh-chs': '不泛油，也不紧绷',
        }),
        dry: text({
          en: 'Often tight, sometimes flaky',
          es: 'A menudo tirante, a veces con descamación',
          fr: 'Souvent tiraillée, parfois avec des peaux mortes',
          de: 'Spannt oft und schuppt manchmal',
          ja: 'よくつっぱり、ときどき粉をふく',
          'zh-chs': '常觉紧绷，有时脱屑',
        }),
        oily: text({
          en: 'Shiny all over',
          es: 'Con brillos en todo el rostro',
          fr: 'Brillante partout',
          de: 'Glänzt überall',
          ja: '顔全体がテカる',
          'zh-chs': '全脸泛油',
        }),
        help: text({
          en: 'With three short questions',
          es: 'Con tres preguntas cortas',
          fr: 'Avec trois petites questions',
          de: 'Mit drei kurzen Fragen',
          ja: '3つの短い質問でわかります',
          'zh-chs': '只需三个简短的问题',
        }),
      },
    ),
    {
      ...forHelp,
      ...one(
        'byLunch',
        {
          title: text({
            en: 'How does your skin look at lunchtime?',
            es: '¿Cómo se ve tu piel a mediodía?',
            fr: 'Comment est votre peau à midi\u202f?',
            de: 'Wie sieht Ihre Haut mittags aus?',
            ja: 'お昼ごろの肌の様子は？',
            'zh-chs': '到了中午，您的肌肤看起来如何？',
          }),
        },
        {
          oily: text({
            en: 'Shiny all over',
            es: 'Con brillos en todo el rostro',
            fr: 'Brillante partout',
            de: 'Glänzt überall',
            ja: '顔全体がテカる',
            'zh-chs': '全脸泛油',
          }),
          normal: text({
            en: 'As in the morning',
            es: 'Como por la mañana',
            fr: 'Comme le matin',
            de: 'Wie am Morgen',
            ja: '朝と変わらない',
            'zh-chs': '和早上一样',
          }),
          combination: text({
            en: 'Shiny in places',
            es: 'Con brillos en algunas zonas',
            fr: 'Brillante par endroits',
            de: 'Glänzt an manchen Stellen',
            ja: '部分的にテカる',
            'zh-chs': '局部泛油',
          }),
          dry: text({
            en: 'Dull and tight',
            es: 'Apagada y tirante',
            fr: 'Terne et tiraillée',
            de: 'Fahl und gespannt',
            ja: 'くすんで、つっぱる',
            'zh-chs': '暗沉紧绷',
          }),
          none: text({
            en: 'I have never noticed',
            es: 'Nunca me he fijado',
            fr: 'Je n’ai jamais fait attention',
            de: 'Darauf habe ich nie geachtet',
            ja: '気にしたことがない',
            'zh-chs': '从未留意',
          }),
        },
      ),
    },
    {
      ...forHelp,
      ...one(
        'tZone',
        {
          title: text({
            en: 'How does your T-zone feel in the afternoon?',
            es: '¿Cómo sientes la zona T por la tarde?',
            fr: 'Comment est votre zone\u00a0T l’après-midi\u202f?',
            de: 'Wie fühlt sich Ihre T-Zone am Nachmittag an?',
            ja: '午後のTゾーンの感じは？',
            'zh-chs': '下午时，您的 T 区感觉如何？',
          }),
        },
        {
          oily: text({
            en: 'It feels oily',
            es: 'Grasa',
            fr: 'Grasse',
            de: 'Sie fühlt sich fettig an',
            ja: 'べたつく',
            'zh-chs': '感觉油腻',
          }),
          normal: text({
            en: 'It feels fine',
            es: 'Bien',
            fr: 'Agréable',
            de: 'Sie fühlt sich gut an',
            ja: 'ちょうどよい',
            'zh-chs': '感觉舒适',
          }),
          dry: text({
            en: 'It feels dry',
            es: 'Seca',
            fr: 'Sèche',
            de: 'Sie fühlt sich trocken an',
            ja: '乾燥する',
            'zh-chs': '感觉干燥',
          }),
          none: text({
            en: 'Hard to say',
            es: 'No sabría decirlo',
            fr: 'Difficile à dire',
            de: 'Schwer zu sagen',
            ja: 'なんとも言えない',
            'zh-chs': '不好说',
          }),
        },
      ),
    },
    {
      ...forHelp,
      ...one(
        'isFlaky',
        {
          title: text({
            en: 'Does your skin flake?',
            es: '¿Se te descama la piel?',
            fr: 'Votre peau pèle-t-elle\u202f?',
            de: 'Schuppt Ihre Haut?',
            ja: '肌が粉をふくことは？',
            'zh-chs': '您的肌肤会脱屑吗？',
          }),
        },
        {
          oily: text({
            en: 'Never',
            es: 'Nunca',
            fr: 'Jamais',
            de: 'Nie',
            ja: 'まったくない',
            'zh-chs': '从不',
          }),
          normal: text({
            en: 'Rarely',
            es: 'Pocas veces',
            fr: 'Rarement',
            de: 'Selten',
            ja: 'めったにない',
            'zh-chs': '很少',
          }),
          combination: text({
            en: 'Sometimes, in places',
            es: 'A veces, en algunas zonas',
            fr: 'Parfois, par endroits',
            de: 'Manchmal, an einigen Stellen',
            ja: 'ときどき、部分的に',
            'zh-chs': '有时，局部',
          }),
          dry: text({
            en: 'Often',
            es: 'A menudo',
            fr: 'Souvent',
            de: 'Oft',
            ja: 'よくある',
            'zh-chs': '经常',
          }),
        },
      ),
    },
  ].map(question => ({
    parent: null,
    ...question,
    q_options: question.q_options.map(option => ({
      subtext: null,
      extend: null,
      weight: null,
      ...option,
    })),
  })),
  t_zone_text: text({
    en: 'The T-zone is your forehead, your nose and your chin.',
    es: 'La zona T son la frente, la nariz y el mentón.',
    fr: 'La zone\u00a0T, c’est le front, le nez et le menton.',
    de: 'Die T-Zone sind Stirn, Nase und Kinn.',
    ja: 'Tゾーンは、額・鼻・あごの部分です。',
    'zh-chs': 'T 区指额头、鼻子和下巴。',
  }),
  t_zone_imageConnection: picture('skin-t-zone'),
  skin_result_imgConnection: picture('skin-result'),
  // The app puts the name in the place of "{Name}" and of the sign behind it.
  skin_result_text: text({
    en: '{Name}!, your skin type is',
    es: '{Name}!, tu tipo de piel es',
    fr: '{Name}!, votre type de peau est',
    de: '{Name}!, Ihr Hauttyp ist',
    ja: '{Name}!さんの肌タイプは',
    'zh-chs': '{Name}!，您的肤质是',
  }),
  skin_types: skinTypes,
}
