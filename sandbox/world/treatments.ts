/*
 * Builds the records of facial treatments: the short ones for the factory defaults, the full ones
 * of the maker and a person's own, and the lists of who keeps what. Head and zone names are looked
 * up in two tables, so that the treatments can be written in words while the records carry ids and
 * numbers. The names of the defaults are used again for what the devices run, and the kept lists
 * point to the maker's treatments by id alone, while a person's own one brings its whole record
 * along. The constants are worked out once, from top to bottom, when the module loads, so helpers
 * and tables have to stand above the lists that call them; the kept lists are built anew at each
 * call.
 */
import { type Localized, text } from '../cms/fields.ts'
import { type PictureName, picture } from '../pictures/index.ts'
import type { Kept } from './libraries.ts'

/** Every facial device has these two from the factory, and knows them by these ids. */
export const defaultTreatmentIds = {
  regular: 'a3c5f1d0-52b7-4e0e-9c39-7d1b64f0a201',
  accent: 'a3c5f1d0-52b7-4e0e-9c39-7d1b64f0a211',
}

/**
 * The ids are strings, unlike the numbers of the zones below. A record carries just the id: a
 * treatment with the head 'firm' gets head_set_id '5'. Both builders read this table, so a changed
 * value reaches the default treatments as well as the full ones.
 */
const heads = { cleansing: '1', accent: '2', gentle: '3', normal: '4', firm: '5' }

/**
 * These numbers go out as area_type. They are written out, so moving a line changes nothing, but
 * changing a number moves a treatment to another part of the face. The forehead is 0, so a check
 * for a missing area must not treat 0 as absent. In the pairs the right side has the lower number,
 * as with 4 and 5 for the eyes.
 */
const zones = {
  forehead: 0,
  rightCheek: 1,
  leftCheek: 2,
  chin: 3,
  rightEye: 4,
  leftEye: 5,
  fullFace: 6,
  rightHalf: 7,
  leftHalf: 8,
  neck: 9,
  decollete: 10,
}
/** Without a name of its own a zone is called after its area. */
type ZoneTime = [zone: keyof typeof zones, seconds: number, name?: Localized]

/**
 * Turns one short tuple into the nested form of the record: ['neck', 45] becomes a treatment_zone
 * with the name '', the duration 45 and the area_type 9. A missing name becomes an empty string
 * and not undefined, because JSON would drop an undefined field altogether.
 */
const treatmentZone = ([zone, duration, name]: ZoneTime) => ({
  treatment_zone: { name: name ?? '', duration, area_type: zones[zone] },
})

/**
 * Both builders spread this into the record, so its keys are the field names that go out, and
 * renaming one here renames it there. The maker's texts come in several languages; a person's own
 * are plain strings, as they were typed.
 */
type Texts = { name: string | Localized; description: string | Localized }

/** As the service writes it. The numbers of the sources: 1 for a person's own, 2 for the maker's. */
const treatment = (
  id: string,
  image: PictureName,
  head: keyof typeof heads,
  texts: Texts,
  times: ZoneTime[],
  { type = 2, createdAt = Date.UTC(2024, 2, 4, 9), createdBy = 'Orvanta' } = {},
) => ({
  treatment_id: id,
  ...texts,
  active: true,
  image_url: picture(image),
  head_set_id: heads[head],
  product_id: '',
  type,
  treatment_created_at: createdAt,
  treatment_created_by: createdBy,
  zones: times.map(treatmentZone),
})

/**
 * A default has a smaller record than other treatments: its id stands under default_treatment_id,
 * and it has no zones, type or creator. The parameter is spelt like the field because the
 * shorthand below takes the field's name from it. How long each zone takes is told by
 * factoryTreatments instead.
 */
const defaultTreatment = (
  default_treatment_id: string,
  image: PictureName,
  head: keyof typeof heads,
  texts: Texts,
) => ({
  default_treatment_id,
  ...texts,
  image_url: picture(image),
  head_set_id: heads[head],
  product_id: '',
})

/**
 * The order matters: the names are taken out by position further down, the regular treatment first
 * and the accent one second. Swapping the two would exchange the names on the devices without any
 * type error. The times in the texts have to agree with the factory zones, four times 30 seconds
 * for the two minutes and two times 30 for the one.
 */
export const defaultTreatments = [
  defaultTreatment(defaultTreatmentIds.regular, 'treatment-cleanse', 'cleansing', {
    name: text({
      en: 'Daily Cleanse',
      es: 'Limpieza diaria',
      fr: 'Nettoyage quotidien',
      de: 'Tägliche Reinigung',
      ja: '毎日の洗顔',
      'zh-chs': '每日洁面',
    }),
    description: text({
      en: 'Two minutes for your whole face, morning and evening. Your device has it from the start.',
      es: 'Dos minutos para todo el rostro, por la mañana y por la noche. Tu dispositivo lo trae de serie.',
      fr: 'Deux minutes pour tout le visage, matin et soir. Votre appareil le connaît d’origine.',
      de: 'Zwei Minuten für Ihr ganzes Gesicht, morgens und abends. Ihr Gerät kennt sie von Anfang an.',
      ja: '朝と夜、お顔全体に2分間。デバイスに最初から入っています。',
      'zh-chs': '早晚各两分钟，护理整个面部。仪器出厂时已内置。',
    }),
  }),
  defaultTreatment(defaultTreatmentIds.accent, 'treatment-eyes', 'accent', {
    name: text({
      en: 'Daily Eye Care',
      es: 'Cuidado diario de ojos',
      fr: 'Soin quotidien des yeux',
      de: 'Tägliche Augenpflege',
      ja: '毎日の目元ケア',
      'zh-chs': '每日眼部护理',
    }),
    description: text({
      en: 'One minute for the delicate skin around your eyes, with the accent head.',
      es: 'Un minuto para la delicada piel del contorno de ojos, con el cabezal Accent.',
      fr: 'Une minute pour la peau délicate du contour des yeux, avec la tête Accent.',
      de: 'Eine Minute für die zarte Haut um Ihre Augen, mit dem Accent-Aufsatz.',
      ja: 'デリケートな目元に、アクセントヘッドで1分間。',
      'zh-chs': '用 Accent 刷头，为娇嫩的眼周肌肤护理一分钟。',
    }),
  }),
]

/**
 * The number is a string of two digits, which keeps its leading zero: '01' fills the last group of
 * the UUID, ten characters here, up to the twelve it must have. A single digit would leave the id
 * one character short.
 */
const id = (number: string) => `7c1e94b2-06d5-4f3a-b8e7-51a9c0d2e6${number}`

/**
 * Each number may be used just once, since a kept treatment is found by its id and nothing else.
 * The eyes treatment here is not the accent default, although both show the same picture and use
 * the same head; their ids differ.
 */
export const treatmentIds = {
  morning: id('01'),
  evening: id('02'),
  radiance: id('03'),
  calm: id('04'),
  eyes: id('05'),
  tZone: id('06'),
  contour: id('07'),
  neck: id('08'),
}

/**
 * Names a zone that comes up again within one treatment. In the eyes treatment the right eye has
 * 30 seconds and later 15, both with area_type 4, so this name is what tells the second pass from
 * the first.
 */
const secondRound = text({
  en: 'Second round',
  es: 'Segunda ronda',
  fr: 'Second passage',
  de: 'Zweite Runde',
  ja: '2回目',
  'zh-chs': '第二轮',
})

/** What the maker's editors offer to everybody. */
export const predefinedTreatments = [
  treatment(
    treatmentIds.morning,
    'treatment-morning',
    'cleansing',
    {
      name: text({
        en: 'Morning Glow',
        es: 'Luz de mañana',
        fr: 'Éclat du matin',
        de: 'Morgenfrische',
        ja: '朝のツヤ肌',
        'zh-chs': '晨间焕亮',
      }),
      description: text({
        en: 'A quick, light cleanse that wakes up your skin and prepares it for your day cream.',
        es: 'Una limpieza rápida y ligera que despierta tu piel y la prepara para la crema de día.',
        fr: 'Un nettoyage rapide et léger qui réveille la peau et la prépare à la crème de jour.',
        de: 'Eine kurze, leichte Reinigung, die Ihre Haut weckt und auf die Tagescreme vorbereitet.',
        ja: 'さっと軽い洗顔で肌を目覚めさせ、日中用クリームがなじむ肌に整えます。',
        'zh-chs': '快速轻柔的洁面，唤醒肌肤，为日霜做好准备。',
      }),
    },
    [
      ['forehead', 20],
      ['rightCheek', 20],
      ['chin', 20],
      ['leftCheek', 20],
    ],
  ),
  treatment(
    treatmentIds.evening,
    'treatment-evening',
    'firm',
    {
      name: text({
        en: 'Evening Deep Cleanse',
        es: 'Limpieza de noche',
        fr: 'Nettoyage du soir',
        de: 'Tiefe Abendreinigung',
        ja: '夜のディープ洗顔',
        'zh-chs': '晚间深层洁面',
      }),
      description: text({
        en: 'Takes off make-up, sunscreen and the dust of the day. Follow it with your night care.',
        es: 'Retira el maquillaje, el protector solar y el polvo del día. Después, tu cuidado de noche.',
        fr: 'Élimine maquillage, protection solaire et poussières du jour. Poursuivez avec votre soin de nuit.',
        de: 'Entfernt Make-up, Sonnenschutz und den Staub des Tages. Danach folgt Ihre Nachtpflege.',
        ja: 'メイク、日焼け止め、一日の汚れを落とします。そのあとは夜のお手入れを。',
        'zh-chs': '洗去彩妆、防晒和一天的灰尘，之后再进行夜间护肤。',
      }),
    },
    [
      ['forehead', 40],
      ['rightCheek', 45],
      ['chin', 40],
      ['leftCheek', 45],
      ['neck', 30],
    ],
  ),
  treatment(
    treatmentIds.radiance,
    'treatment-radiance',
    'normal',
    {
      name: text({
        en: 'Radiance Ritual',
        es: 'Ritual de luz',
        fr: 'Rituel d’éclat',
        de: 'Strahlendes Ritual',
        ja: '輝きの儀式',
        'zh-chs': '焕亮仪式',
      }),
      description: text({
        en: 'Your weekly ritual from forehead to décolleté, with a second round for both halves of the face.',
        es: 'Tu ritual semanal de la frente al escote, con una segunda ronda para ambos lados del rostro.',
        fr: 'Votre rituel hebdomadaire, du front au décolleté, avec un second passage sur chaque moitié du visage.',
        de: 'Ihr wöchentliches Ritual von der Stirn bis zum Dekolleté, mit einer zweiten Runde für beide Gesichtshälften.',
        ja: '額からデコルテまで、週に一度の特別なお手入れ。お顔の左右には2回目も行います。',
        'zh-chs': '每周一次，从额头到颈胸的护理仪式，左右脸各再护理一轮。',
      }),
    },
    [
      ['forehead', 25],
      ['rightCheek', 25],
      ['leftCheek', 25],
      ['chin', 25],
      ['rightHalf', 30],
      ['leftHalf', 30],
      ['neck', 25],
      ['decollete', 25],
    ],
  ),
  treatment(
    treatmentIds.calm,
    'treatment-calm',
    'gentle',
    {
      name: text({
        en: 'Calm & Comfort',
        es: 'Calma y confort',
        fr: 'Calme et confort',
        de: 'Ruhe und Wohlgefühl',
        ja: 'おだやかケア',
        'zh-chs': '舒缓呵护',
      }),
      description: text({
        en: 'Slow and soft, for days on which your skin feels dry or tight.',
        es: 'Lento y suave, para los días en que notas la piel seca o tirante.',
        fr: 'Lent et doux, pour les jours où votre peau est sèche ou tiraille.',
        de: 'Langsam und sanft, für Tage, an denen sich Ihre Haut trocken oder gespannt anfühlt.',
        ja: 'ゆっくり、やさしく。肌の乾燥やつっぱりが気になる日に。',
        'zh-chs': '缓慢轻柔，适合肌肤干燥或紧绷的日子。',
      }),
    },
    [
      ['fullFace', 60],
      ['neck', 20],
    ],
  ),
  treatment(
    treatmentIds.eyes,
    'treatment-eyes',
    'accent',
    {
      name: text({
        en: 'Bright Eyes',
        es: 'Ojos radiantes',
        fr: 'Regard lumineux',
        de: 'Wacher Blick',
        ja: '明るい目元',
        'zh-chs': '明亮双眸',
      }),
      description: text({
        en: 'Two gentle rounds around each eye. Best with a little eye gel from the fridge.',
        es: 'Dos rondas suaves alrededor de cada ojo. Mejor con un poco de gel frío de la nevera.',
        fr: 'Deux passages tout en douceur autour de chaque œil. Idéal avec un gel contour des yeux bien frais.',
        de: 'Zwei sanfte Runden um jedes Auge. Am besten mit etwas Augengel aus dem Kühlschrank.',
        ja: '左右の目元をやさしく2回ずつ。冷蔵庫で冷やしたアイジェルと一緒にどうぞ。',
        'zh-chs': '每只眼睛周围轻柔护理两轮。搭配冷藏过的眼部凝胶更佳。',
      }),
    },
    [
      ['rightEye', 30],
      ['leftEye', 30],
      ['rightEye', 15, secondRound],
      ['leftEye', 15, secondRound],
    ],
  ),
  treatment(
    treatmentIds.tZone,
    'treatment-forehead',
    'normal',
    {
      name: text({
        en: 'T-Zone Refresh',
        es: 'Frescor en la zona T',
        fr: 'Fraîcheur zone T',
        de: 'Frische für die T-Zone',
        ja: 'Tゾーンすっきり',
        'zh-chs': 'T 区清爽',
      }),
      description: text({
        en: 'More time for forehead and chin, where skin shines first, and less for the cheeks.',
        es: 'Más tiempo para la frente y la barbilla, donde antes brilla la piel, y menos para las mejillas.',
        fr: 'Plus de temps pour le front et le menton, qui brillent en premier, et moins pour les joues.',
        de: 'Mehr Zeit für Stirn und Kinn, wo die Haut zuerst glänzt, und weniger für die Wangen.',
        ja: 'テカリやすい額とあごは長めに、頬は短めに。',
        'zh-chs': '多照顾最易出油的额头和下巴，脸颊则短一些。',
      }),
    },
    [
      ['forehead', 45],
      ['chin', 45],
      ['rightCheek', 15],
      ['leftCheek', 15],
    ],
  ),
  treatment(
    treatmentIds.contour,
    'treatment-contour',
    'firm',
    {
      name: text({
        en: 'Defined Contour',
        es: 'Contorno definido',
        fr: 'Contours définis',
        de: 'Klare Konturen',
        ja: 'フェイスラインケア',
        'zh-chs': '紧致轮廓',
      }),
      description: text({
        en: 'Follow your jawline upwards with steady pressure for a fresh, awake look.',
        es: 'Sigue la línea de la mandíbula hacia arriba con presión constante y luce un aspecto fresco.',
        fr: 'Remontez le long de la mâchoire avec une pression régulière, pour une mine fraîche et reposée.',
        de: 'Folgen Sie der Kieferlinie mit gleichmäßigem Druck nach oben, für ein frisches, waches Aussehen.',
        ja: 'フェイスラインに沿って、一定の力で引き上げるように。すっきりとした印象に。',
        'zh-chs': '沿下颌线以均匀的力度向上推按，面容更显清新有神。',
      }),
    },
    [
      ['chin', 45],
      ['rightHalf', 45],
      ['leftHalf', 45],
    ],
  ),
  treatment(
    treatmentIds.neck,
    'treatment-neck',
    'cleansing',
    {
      name: text({
        en: 'Neck & Décolleté',
        es: 'Cuello y escote',
        fr: 'Cou et décolleté',
        de: 'Hals und Dekolleté',
        ja: '首とデコルテ',
        'zh-chs': '颈部与颈胸',
      }),
      description: text({
        en: 'The places that we forget most often deserve ninety seconds of their own.',
        es: 'Las zonas que más olvidamos merecen noventa segundos para ellas.',
        fr: 'Les zones que l’on oublie le plus souvent méritent bien quatre-vingt-dix secondes.',
        de: 'Die Stellen, die wir am häufigsten vergessen, verdienen neunzig Sekunden für sich.',
        ja: 'つい忘れがちな部分にも、90秒のお手入れを。',
        'zh-chs': '最容易被忽略的部位，也值得拥有专属的九十秒。',
      }),
    },
    [
      ['neck', 45],
      ['decollete', 45],
    ],
  ),
]

/**
 * Replaces all three defaults of the builder; one that was left out would fall back to the maker's
 * value. The creator is the account number under which the treatment is kept below, so the two
 * have to match. Months count from zero in Date.UTC, so 8 is September. The zones add up to 200
 * seconds: 30, 40, 45, 45 and 40.
 */
const sunday = treatment(
  '2f8d3b61-9a4c-4e17-8d05-c6b7e1f03a24',
  'treatment-radiance',
  'cleansing',
  { name: 'Slow Sunday', description: 'My long version, with the neck first.' },
  [
    ['neck', 30],
    ['chin', 40],
    ['rightCheek', 45],
    ['leftCheek', 45],
    ['forehead', 40],
  ],
  { type: 1, createdAt: Date.UTC(2024, 8, 15, 18), createdBy: 'US01004711' },
)

/**
 * This is the very object that myTreatments clones, not a copy. A change made through this export
 * would therefore show up in every list of kept treatments that is built afterwards.
 */
export const ownTreatment = sunday

/**
 * Gives each zone half a minute, in the order of the arguments. For the right and the left eye
 * that makes two zones with area_type 4 and 5, together 60 seconds, both with an empty name.
 */
const thirtySeconds = (...all: (keyof typeof zones)[]) => all.map(zone => treatmentZone([zone, 30]))
/**
 * Takes the names by position, so that a device and the list of defaults call a treatment the
 * same. Should the list ever be shorter, the missing name is undefined here and becomes an empty
 * string below.
 */
const [regular, accent] = defaultTreatments.map(it => it.name)

/** What the devices run of themselves. */
export const factoryTreatments = {
  regular: {
    treatment_id: defaultTreatmentIds.regular,
    name: regular ?? '',
    zones: thirtySeconds('forehead', 'rightCheek', 'chin', 'leftCheek'),
  },
  accent: {
    treatment_id: defaultTreatmentIds.accent,
    name: accent ?? '',
    zones: thirtySeconds('rightEye', 'leftEye'),
  },
}

/** The treatments that people keep. */
export const myTreatments = () =>
  new Map<string, Kept[]>([
    [
      'US01004711',
      [
        { id: treatmentIds.evening },
        { id: sunday.treatment_id, record: structuredClone(sunday) },
        { id: treatmentIds.eyes },
      ],
    ],
    ['CA02003300', [{ id: treatmentIds.calm }]],
  ])
