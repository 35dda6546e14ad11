/*
 * Builds the body routines in the shape the service sends, and the lists of those that people
 * keep. `steps` turns area numbers into named steps, and `routine` joins them with texts, a
 * picture, a sound and the details of who made it. Both run while the module loads, so the
 * predefined routines and the personal one are single shared objects, and a change to one shows
 * wherever it is used. `myBodyRoutines` instead makes a new map on each call, keyed by account
 * number. There a predefined routine is kept by its id alone, while the personal one carries its
 * whole record.
 */
import { type Localized, text } from '../cms/fields.ts'
import { all_corvessa_area } from '../content/devices/all_corvessa_area.ts'
import { type PictureName, picture } from '../pictures/index.ts'
import type { SoundName } from '../sounds/sounds.ts'
import type { Kept } from './libraries.ts'

/** Every routine that the app makes from a weekly goal has this id. */
export const goalRoutineId = '6f0d2c8e-3b1a-4c57-8e94-2ad5c71b9e30'

/**
 * The numbers go out as a routine's `type`; the keys exist only for `routine`, whose parameter
 * accepts no other names. In the routines below, the type goes along with a range of area numbers:
 * `restore` uses areas below 100, `revitalize` 100 to 104, and `recover` 200 and up. The compiler
 * doesn't check this pairing, so choose the areas to match when adding a routine.
 */
const types = { restore: 0, revitalize: 1, recover: 2 }

/** Areas by their numbers in the content, all for the same number of seconds. */
const steps = (duration: number, ...areas: number[]) =>
  areas.map(area_type => {
    // An area number that the content doesn't have throws nothing: `?? {}` leaves `name`
    // undefined, and the step still keeps its place, its seconds and its number. A mistyped number
    // therefore shows up only as a step without a name. Steps follow the order of the arguments,
    // which the descriptions rely on, as in "lower legs first". They rely on the total as well:
    // `steps(180, 100, 101, 102, 103, 104)` gives 5 × 180 = 900 seconds, the promised quarter of
    // an hour, and `steps(60, 0, 9, 1, 10)` gives 240 seconds, the promised four minutes.
    const { name } = all_corvessa_area.areas.find(it => it.type === area_type) ?? {}
    return { name, duration, area_type }
  })

/**
 * Predefined routines bring their texts in several languages, while one that a person has made has
 * just the string that was typed, so whoever reads `name` or `description` must cope with both
 * forms. `routine` spreads this object into its result, which puts the two fields at the top level
 * beside `identifier`. A field added to this type would land there too, and could replace
 * `identifier` or `source`, which are written before the spread.
 */
type Texts = { name: string | Localized; description: string | Localized }

/** As the service writes it. The maker's own have the source 0, a person's own the source 1. */
const routine = (
  identifier: string,
  image: PictureName,
  type: keyof typeof types,
  sound_id: SoundName,
  texts: Texts,
  all: ReturnType<typeof steps>,
  { source = 0, createdAt = Date.UTC(2024, 2, 4, 9), createdBy = 'Orvanta' } = {},
) => ({
  identifier,
  source,
  ...texts,
  active: true,
  sound_id,
  image_url: picture(image),
  type: types[type],
  routine_created_at: createdAt,
  routine_created_by: createdBy,
  steps: all,
})

/**
 * The argument supplies the last two characters of the id: the fixed part ends in ten digits of a
 * group that needs twelve, so `id('01')` ends in `0f6a2c8d3701`. It is a string because the number
 * 1 would lose its leading zero and leave the id one character short.
 */
const id = (number: string) => `b40f7a5d-83c2-4d69-9e1b-0f6a2c8d37${number}`

/**
 * Named here so that the predefined routines and the kept lists refer to the same ids; a kept
 * entry without a record has nothing but this id to say which routine it means. The numbers only
 * need to differ and say nothing about order: `predefinedRoutines` starts with `weekend`, number
 * 07, followed by `firmThighs`, number 05. This object has to stand above that list, which reads
 * it while the module loads.
 */
export const routineIds = {
  lightLegs: id('01'),
  eveningUnwind: id('02'),
  shoulders: id('03'),
  travel: id('04'),
  firmThighs: id('05'),
  softArms: id('06'),
  weekend: id('07'),
  afterRun: id('08'),
  desk: id('09'),
  restDay: id('10'),
}

/** What the maker's editors offer to everybody. */
export const predefinedRoutines = [
  routine(
    routineIds.weekend,
    'routine-weekend',
    'revitalize',
    'forest',
    {
      name: text({
        en: 'Weekend Body Ritual',
        es: 'Ritual de fin de semana',
        fr: 'Rituel du week-end',
        de: 'Wochenendritual',
        ja: '週末のボディケア',
        'zh-chs': '周末身体护理',
      }),
      description: text({
        en: 'Thighs, abdomen and arms in a quarter of an hour. Take your time and enjoy the serum.',
        es: 'Muslos, abdomen y brazos en un cuarto de hora. Tómate tu tiempo y disfruta del sérum.',
        fr: 'Cuisses, ventre et bras en un quart d’heure. Prenez votre temps et savourez le sérum.',
        de: 'Oberschenkel, Bauch und Arme in einer Viertelstunde. Nehmen Sie sich Zeit und genießen Sie das Serum.',
        ja: '太もも、お腹、腕を15分で。美容液の感触を楽しみながら、ゆっくりどうぞ。',
        'zh-chs': '一刻钟护理大腿、腹部和手臂。放慢节奏，享受精华的滋润。',
      }),
    },
    steps(180, 100, 101, 102, 103, 104),
  ),
  routine(
    routineIds.firmThighs,
    'routine-firm-thighs',
    'revitalize',
    'waves',
    {
      name: text({
        en: 'Smooth Thighs',
        es: 'Muslos suaves',
        fr: 'Cuisses lisses',
        de: 'Glatte Oberschenkel',
        ja: 'なめらか太もも',
        'zh-chs': '光滑大腿',
      }),
      description: text({
        en: 'Five minutes for each side, in long upward strokes from knee to buttock.',
        es: 'Cinco minutos por lado, con pasadas largas de la rodilla al glúteo.',
        fr: 'Cinq minutes de chaque côté, en longs mouvements du genou vers la fesse.',
        de: 'Fünf Minuten für jede Seite, in langen Zügen vom Knie aufwärts bis zum Po.',
        ja: '片側5分ずつ。ひざからお尻へ、下から上に長くなでます。',
        'zh-chs': '每侧五分钟，从膝盖到臀部，向上长长推按。',
      }),
    },
    steps(300, 100, 101),
  ),
  routine(
    routineIds.softArms,
    'routine-soft-arms',
    'revitalize',
    'harp',
    {
      name: text({
        en: 'Summer Arms',
        es: 'Brazos de verano',
        fr: 'Bras d’été',
        de: 'Sommerarme',
        ja: '夏の二の腕',
        'zh-chs': '夏日手臂',
      }),
      description: text({
        en: 'For soft, even skin on your upper arms. Ready for short sleeves.',
        es: 'Para unos brazos de piel suave y uniforme. Listos para la manga corta.',
        fr: 'Pour une peau douce et uniforme sur le haut des bras. Prêts pour les manches courtes.',
        de: 'Für weiche, ebenmäßige Haut an den Oberarmen. Bereit für kurze Ärmel.',
        ja: 'なめらかで均一な二の腕に。半袖の季節も自信をもって。',
        'zh-chs': '让上臂肌肤柔软匀净，自信穿上短袖。',
      }),
    },
    steps(240, 103, 104),
  ),
  routine(
    routineIds.lightLegs,
    'routine-light-legs',
    'restore',
    'rain',
    {
      name: text({
        en: 'Light Legs',
        es: 'Piernas ligeras',
        fr: 'Jambes légères',
        de: 'Leichte Beine',
        ja: '軽やかな脚',
        'zh-chs': '轻盈双腿',
      }),
      description: text({
        en: 'After a long day on your feet: lower legs first, then upwards over the knees.',
        es: 'Tras un largo día de pie: primero las espinillas y luego hacia arriba, por las rodillas.',
        fr: 'Après une longue journée debout\u00a0: d’abord le bas des jambes, puis au-dessus des genoux.',
        de: 'Nach einem langen Tag auf den Beinen: erst die Unterschenkel, dann über die Knie nach oben.',
        ja: '立ち仕事の一日のあとに。すねから始めて、ひざの上へ進みます。',
        'zh-chs': '久站一天之后：先护理小腿，再向上越过膝盖。',
      }),
    },
    steps(150, 0, 2, 1, 3),
  ),
  routine(
    routineIds.eveningUnwind,
    'routine-evening-legs',
    'restore',
    'night',
    {
      name: text({
        en: 'Evening Unwind',
        es: 'Noche relajada',
        fr: 'Soirée détente',
        de: 'Entspannter Abend',
        ja: '夜のリラックス',
        'zh-chs': '晚间放松',
      }),
      description: text({
        en: 'From the legs over the abdomen to the arms, to let go of the day before you sleep.',
        es: 'De las piernas a los brazos pasando por el abdomen, para soltar el día antes de dormir.',
        fr: 'Des jambes aux bras en passant par le ventre, pour laisser la journée derrière vous avant de dormir.',
        de: 'Von den Beinen über den Bauch zu den Armen: lassen Sie den Tag los, bevor Sie schlafen.',
        ja: '脚からお腹、腕へ。おやすみ前に一日の疲れを手放しましょう。',
        'zh-chs': '从腿部经腹部到手臂，睡前卸下一天的疲惫。',
      }),
    },
    steps(210, 4, 5, 6, 7, 8),
  ),
  routine(
    routineIds.shoulders,
    'routine-shoulders',
    'restore',
    'bowls',
    {
      name: text({
        en: 'Easy Shoulders',
        es: 'Hombros sueltos',
        fr: 'Épaules légères',
        de: 'Lockere Schultern',
        ja: '肩すっきり',
        'zh-chs': '轻松肩颈',
      }),
      description: text({
        en: 'Loosens the neck and both shoulders. Breathe out slowly with every stroke.',
        es: 'Suelta el cuello y los hombros. Suelta el aire despacio en cada pasada.',
        fr: 'Détend la nuque et les épaules. Expirez lentement à chaque mouvement.',
        de: 'Lockert den Nacken und beide Schultern. Atmen Sie bei jedem Zug langsam aus.',
        ja: '首と両肩をほぐします。なでるたびに、ゆっくり息を吐きましょう。',
        'zh-chs': '放松颈部和双肩。每次推按时缓缓呼气。',
      }),
    },
    steps(120, 13, 14, 15, 16),
  ),
  routine(
    routineIds.travel,
    'routine-travel',
    'restore',
    'drift',
    {
      name: text({
        en: 'After the Journey',
        es: 'Después del viaje',
        fr: 'Après le voyage',
        de: 'Nach der Reise',
        ja: '旅のあとに',
        'zh-chs': '旅途之后',
      }),
      description: text({
        en: 'Hours in a plane or a car make legs heavy. These four minutes bring them back.',
        es: 'Las horas de avión o de coche cargan las piernas. Estos cuatro minutos las alivian.',
        fr: 'Des heures d’avion ou de voiture alourdissent les jambes. Ces quatre minutes les soulagent.',
        de: 'Stunden im Flugzeug oder Auto machen die Beine schwer. Diese vier Minuten tun ihnen gut.',
        ja: '飛行機や車での長い移動で重くなった脚に。4分間でリフレッシュ。',
        'zh-chs': '长时间乘机或坐车会让双腿沉重，四分钟让它们重获轻盈。',
      }),
    },
    steps(60, 0, 9, 1, 10),
  ),
  routine(
    routineIds.afterRun,
    'routine-after-run',
    'recover',
    'waves',
    {
      name: text({
        en: 'After the Run',
        es: 'Después de correr',
        fr: 'Après la course',
        de: 'Nach dem Laufen',
        ja: 'ランニングのあとに',
        'zh-chs': '跑步之后',
      }),
      description: text({
        en: 'Calves, hamstrings and quads, best within an hour after your training.',
        es: 'Gemelos, isquiotibiales y cuádriceps, mejor en la hora después de entrenar.',
        fr: 'Mollets, ischio-jambiers et quadriceps, de préférence dans l’heure qui suit l’entraînement.',
        de: 'Waden, Beinbeuger und Beinstrecker, am besten innerhalb einer Stunde nach dem Training.',
        ja: 'ふくらはぎ、太ももの裏と前を。トレーニング後1時間以内がおすすめです。',
        'zh-chs': '护理小腿、大腿后侧和前侧，最好在训练后一小时内进行。',
      }),
    },
    steps(120, 200, 201, 202, 203, 204, 205),
  ),
  routine(
    routineIds.desk,
    'routine-neck',
    'recover',
    'drift',
    {
      name: text({
        en: 'Desk Break',
        es: 'Pausa en la oficina',
        fr: 'Pause bureau',
        de: 'Pause vom Schreibtisch',
        ja: 'デスクワークの合間に',
        'zh-chs': '办公小憩',
      }),
      description: text({
        en: 'Shoulders, triceps and forearms after hours at the keyboard.',
        es: 'Hombros, tríceps y antebrazos tras horas de teclado.',
        fr: 'Épaules, triceps et avant-bras après des heures au clavier.',
        de: 'Schultern, Trizeps und Unterarme nach Stunden an der Tastatur.',
        ja: '長時間のキーボード作業のあとに、肩、二の腕、前腕を。',
        'zh-chs': '久坐敲键盘后，护理肩部、上臂后侧和前臂。',
      }),
    },
    steps(90, 215, 216, 217, 218, 221, 222),
  ),
  routine(
    routineIds.restDay,
    'routine-rest',
    'recover',
    'forest',
    {
      name: text({
        en: 'Rest Day',
        es: 'Día de descanso',
        fr: 'Jour de repos',
        de: 'Ruhetag',
        ja: '休養日',
        'zh-chs': '休息日',
      }),
      description: text({
        en: 'No training today: a slow round through all the muscles that worked this week.',
        es: 'Hoy no se entrena: un repaso tranquilo a los músculos que han trabajado esta semana.',
        fr: 'Pas d’entraînement aujourd’hui\u00a0: un tour tout en douceur des muscles sollicités cette semaine.',
        de: 'Heute kein Training: eine langsame Runde durch alle Muskeln, die diese Woche gearbeitet haben.',
        ja: 'トレーニングはお休み。今週よく動いた筋肉を、ゆっくりひと巡りします。',
        'zh-chs': '今天不训练：慢慢护理本周辛苦工作的每块肌肉。',
      }),
    },
    steps(240, 208, 209, 214, 223, 224),
  ),
]

/**
 * A routine that a person has put together: source 1, plain texts in one language, and an account
 * number as its creator. That number is also the key under which `myBodyRoutines` keeps it, so the
 * two must change together. The options replace the defaults one by one; leaving out `createdBy`
 * would credit the maker although the source is 1. `Date.UTC` counts months from 0, so the 9 means
 * October. The four areas at 90 seconds each come to six minutes.
 */
export const ownRoutine = routine(
  'e91a5c70-4b2d-4f86-a3d8-7b60c2f41d95',
  'routine-wake-up',
  'restore',
  'harp',
  { name: 'Before the alarm', description: 'Short legs and arms, while the coffee runs.' },
  steps(90, 0, 1, 7, 8),
  { source: 1, createdAt: Date.UTC(2024, 9, 2, 6), createdBy: 'US01004711' },
)

/** The routines for the body that people keep. */
export const myBodyRoutines = () =>
  new Map<string, Kept[]>([
    [
      'US01004711',
      [
        { id: routineIds.lightLegs },
        { id: ownRoutine.identifier, record: ownRoutine },
        { id: routineIds.weekend },
      ],
    ],
    ['US01008800', [{ id: routineIds.shoulders }]],
  ])
