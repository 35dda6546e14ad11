/*
 * Builds the lifestyle part of the wellness consultation in six languages: sleep, sitting,
 * exercise, time outdoors and smoking. Each question is made first by one or several, then the
 * list passes with the greeting and the button text through wellnessSection, whose result is
 * spread into the exported object. Answers that recur come from phrases, so sleepHours and sitting
 * share over8Hours and a change to it shows in both questions. All of this runs once, on import.
 * An answer is told apart by question id and option key together, since over8 occurs under two
 * questions.
 */
import { text } from '../../cms/fields.ts'
import { phrases } from './phrases.ts'
import { one, several } from './questions.ts'
import { wellnessSection } from './wellnessSection.ts'
import { sectionNames } from './wellnessSections.ts'

/**
 * header_title follows the spread, so it replaces a field of that name from wellnessSection.
 * {Name} sits in ordinary quotes, not a template literal, so it reaches text unchanged and has to
 * keep this spelling in each translation. In sleepHours five and a half hours is under6, and
 * exactly seven fits both 6to7 and 7to8, which leaves the choice to the person; in sitting,
 * exactly four is 4to8 because under4 says less than four. The French escapes are no-break spaces
 * that keep a question mark, colon or unit on the line of the word or number before it.
 */
export const all_lifestyle = {
  ...wellnessSection('lifestyle', {
    welcome_message: text({
      en: 'Let us look at your days and nights, {Name}: how you sleep, how you move and how much daylight you get.',
      es: 'Hablemos de tus días y tus noches, {Name}: cómo duermes, cuánto te mueves y cuánta luz natural recibes.',
      fr: 'Parlons de vos jours et de vos nuits, {Name}\u00a0: votre sommeil, vos mouvements et votre part de lumière du jour.',
      de: 'Schauen wir auf Ihre Tage und Nächte, {Name}: wie Sie schlafen, wie Sie sich bewegen und wie viel Tageslicht Sie bekommen.',
      ja: '{Name}さんの毎日について教えてください。睡眠、運動、そして日の光を浴びる時間のことです。',
      'zh-chs': '{Name}，聊聊您的日与夜吧：睡得如何、活动多少、能晒到多少日光。',
    }),
    continue_btn: text({
      en: 'Next: diet',
      es: 'Siguiente: alimentación',
      fr: 'Suite\u00a0: alimentation',
      de: 'Weiter: Ernährung',
      ja: '次へ：食事',
      'zh-chs': '下一部分：饮食',
    }),
    questions: [
      one(
        'sleepHours',
        {
          title: text({
            en: 'How long do you usually sleep?',
            es: '¿Cuánto sueles dormir?',
            fr: 'Combien de temps dormez-vous d’habitude\u202f?',
            de: 'Wie lange schlafen Sie meistens?',
            ja: 'ふだんの睡眠時間は？',
            'zh-chs': '您通常睡多久？',
          }),
        },
        {
          under6: text({
            en: 'Less than 6 hours',
            es: 'Menos de 6 horas',
            fr: 'Moins de 6\u00a0heures',
            de: 'Weniger als 6 Stunden',
            ja: '6時間未満',
            'zh-chs': '不到 6 小时',
          }),
          '6to7': text({
            en: '6 to 7 hours',
            es: 'De 6 a 7 horas',
            fr: '6 à 7\u00a0heures',
            de: '6 bis 7 Stunden',
            ja: '6〜7時間',
            'zh-chs': '6 至 7 小时',
          }),
          '7to8': text({
            en: '7 to 8 hours',
            es: 'De 7 a 8 horas',
            fr: '7 à 8\u00a0heures',
            de: '7 bis 8 Stunden',
            ja: '7〜8時間',
            'zh-chs': '7 至 8 小时',
          }),
          over8: phrases.over8Hours,
        },
      ),
      one(
        'wakingUp',
        {
          title: text({
            en: 'How do you feel when you wake up?',
            es: '¿Cómo te sientes al despertar?',
            fr: 'Comment vous sentez-vous au réveil\u202f?',
            de: 'Wie fühlen Sie sich beim Aufwachen?',
            ja: '目覚めたときの気分は？',
            'zh-chs': '您醒来时感觉如何？',
          }),
        },
        {
          rested: text({
            en: 'Rested',
            es: 'Con energía',
            fr: 'En forme',
            de: 'Ausgeruht',
            ja: 'すっきりしている',
            'zh-chs': '精神饱满',
          }),
          dependsOnDay: phrases.dependsOnDay,
          tired: text({
            en: 'Still tired',
            es: 'Con sueño todavía',
            fr: 'Encore de la fatigue',
            de: 'Noch müde',
            ja: 'まだ疲れている',
            'zh-chs': '仍然疲倦',
          }),
        },
      ),
      one(
        'sitting',
        {
          title: text({
            en: 'How much of your day do you spend sitting?',
            es: '¿Cuánto tiempo del día pasas en una silla o un sofá?',
            fr: 'Combien de temps par jour passez-vous en position assise\u202f?',
            de: 'Wie lange sitzen Sie am Tag?',
            ja: '一日に座っている時間は？',
            'zh-chs': '您每天坐多久？',
          }),
        },
        {
          under4: text({
            en: 'Less than 4 hours',
            es: 'Menos de 4 horas',
            fr: 'Moins de 4\u00a0heures',
            de: 'Weniger als 4 Stunden',
            ja: '4時間未満',
            'zh-chs': '不到 4 小时',
          }),
          '4to8': text({
            en: '4 to 8 hours',
            es: 'De 4 a 8 horas',
            fr: '4 à 8\u00a0heures',
            de: '4 bis 8 Stunden',
            ja: '4〜8時間',
            'zh-chs': '4 至 8 小时',
          }),
          over8: phrases.over8Hours,
        },
      ),
      one(
        'movement',
        {
          title: text({
            en: 'How often do you get your heart going?',
            es: '¿Cuántas veces aceleras el corazón?',
            fr: 'Faites-vous souvent un effort qui accélère votre cœur\u202f?',
            de: 'Wie oft bringen Sie Ihr Herz in Schwung?',
            ja: '息がはずむ運動はどのくらいしますか？',
            'zh-chs': '您多久做一次让心跳加快的运动？',
          }),
          subtitle: text({
            en: 'A brisk walk counts too.',
            es: 'Caminar a buen paso también cuenta.',
            fr: 'Une marche rapide compte aussi.',
            de: 'Zügiges Gehen zählt auch.',
            ja: '早歩きも運動のうちです。',
            'zh-chs': '快走也算。',
          }),
        },
        {
          hardlyEver: phrases.hardlyEver,
          '1to2': text({
            en: 'Once or twice a week',
            es: 'Una o dos veces por semana',
            fr: 'Une ou deux fois par semaine',
            de: 'Ein- oder zweimal in der Woche',
            ja: '週に1、2回',
            'zh-chs': '每周一两次',
          }),
          '3to4': text({
            en: 'Three or four times a week',
            es: 'Tres o cuatro veces por semana',
            fr: 'Trois ou quatre fois par semaine',
            de: 'Drei- oder viermal in der Woche',
            ja: '週に3、4回',
            'zh-chs': '每周三四次',
          }),
          almostDaily: text({
            en: 'Almost every day',
            es: 'Casi todos los días',
            fr: 'Presque tous les jours',
            de: 'Fast jeden Tag',
            ja: 'ほぼ毎日',
            'zh-chs': '几乎每天',
          }),
        },
      ),
      several(
        'activities',
        {
          title: text({
            en: 'What do you like to do?',
            es: '¿Qué te gusta hacer?',
            fr: 'Qu’aimez-vous faire\u202f?',
            de: 'Was machen Sie gern?',
            ja: '好きな運動は何ですか？',
            'zh-chs': '您喜欢哪些运动？',
          }),
          subtitle: phrases.chooseAny,
        },
        {
          walking: text({
            en: 'Walking or hiking',
            es: 'Caminar o hacer senderismo',
            fr: 'La marche ou la randonnée',
            de: 'Spazierengehen oder Wandern',
            ja: '散歩・ハイキング',
            'zh-chs': '散步或徒步',
          }),
          cycling: text({
            en: 'Cycling',
            es: 'Andar en bicicleta',
            fr: 'Le vélo',
            de: 'Radfahren',
            ja: 'サイクリング',
            'zh-chs': '骑行',
          }),
          swimming: text({
            en: 'Swimming',
            es: 'Nadar',
            fr: 'La natation',
            de: 'Schwimmen',
            ja: '水泳',
            'zh-chs': '游泳',
          }),
          yoga: text({
            en: 'Yoga or Pilates',
            es: 'Yoga o pilates',
            fr: 'Le yoga ou le Pilates',
            de: 'Yoga oder Pilates',
            ja: 'ヨガ・ピラティス',
            'zh-chs': '瑜伽或普拉提',
          }),
          strength: text({
            en: 'Strength training',
            es: 'Entrenamiento de fuerza',
            fr: 'La musculation',
            de: 'Krafttraining',
            ja: '筋力トレーニング',
            'zh-chs': '力量训练',
          }),
          dancing: text({
            en: 'Dancing',
            es: 'Bailar',
            fr: 'La danse',
            de: 'Tanzen',
            ja: 'ダンス',
            'zh-chs': '跳舞',
          }),
          none: phrases.noneOfThese,
        },
      ),
      one(
        'daylight',
        {
          title: text({
            en: 'How long are you outdoors on a normal day?',
            es: '¿Cuánto tiempo pasas al aire libre en un día normal?',
            fr: 'Combien de temps passez-vous dehors un jour normal\u202f?',
            de: 'Wie lange sind Sie an einem normalen Tag draußen?',
            ja: 'ふだん一日にどのくらい外で過ごしますか？',
            'zh-chs': '您平常一天在户外待多久？',
          }),
        },
        {
          quarterHour: text({
            en: 'A quarter of an hour or less',
            es: 'Un cuarto de hora o menos',
            fr: 'Un quart d’heure ou moins',
            de: 'Eine Viertelstunde oder weniger',
            ja: '15分以内',
            'zh-chs': '一刻钟以内',
          }),
          halfHour: phrases.halfAnHour,
          hour: phrases.hourOrMore,
        },
      ),
      one(
        'smoking',
        {
          title: text({
            en: 'Do you smoke?',
            es: '¿Fumas?',
            fr: 'Fumez-vous\u202f?',
            de: 'Rauchen Sie?',
            ja: 'たばこを吸いますか？',
            'zh-chs': '您吸烟吗？',
          }),
        },
        {
          no: phrases.no,
          stopped: text({
            en: 'Not any more',
            es: 'Ya no',
            fr: 'Plus maintenant',
            de: 'Nicht mehr',
            ja: 'やめた',
            'zh-chs': '已戒烟',
          }),
          nowAndThen: phrases.nowAndThen,
          daily: phrases.everyDay,
        },
      ),
    ],
  }),
  header_title: sectionNames.lifestyle,
}
