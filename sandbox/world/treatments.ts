import { type Localized, text } from '../cms/fields.ts'
import { type PictureName, picture } from '../pictures/index.ts'
import type { Kept } from './libraries.ts'

/** Every facial device has these two from the factory, and knows them by these ids. */
export const defaultTreatmentIds = {
  regular: 'a3c5f1d0-52b7-4e0e-9c39-7d1b64f0a201',
  accent: 'a3c5f1d0-52b7-4e0e-9c39-7d1b64f0a211',
}

const heads = { cleansing: '1', accent: '2', gentle: '3', normal: '4', firm: '5' }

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

const treatmentZone = ([zone, duration, name]: ZoneTime) => ({
  treatment_zone: { name: name ?? '', duration, area_type: zones[zone] },
})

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

export const defaultTreatments = [
  defaultTreatment(defaultTreatmentIds.regular, 'treatment-cleanse', 'cleansing', {
    name: text({ en: 'Daily Cleanse', de: 'Tägliche Reinigung' }),
    description: text({
      en: 'Two minutes for your whole face, morning and evening. Your device has it from the start.',
      de: 'Zwei Minuten für Ihr ganzes Gesicht, morgens und abends. Ihr Gerät kennt sie von Anfang an.',
    }),
  }),
  defaultTreatment(defaultTreatmentIds.accent, 'treatment-eyes', 'accent', {
    name: text({ en: 'Daily Eye Care', de: 'Tägliche Augenpflege' }),
    description: text({
      en: 'One minute for the delicate skin around your eyes, with the accent head.',
      de: 'Eine Minute für die zarte Haut um Ihre Augen, mit dem Accent-Kopf.',
    }),
  }),
]

const id = (number: string) => `7c1e94b2-06d5-4f3a-b8e7-51a9c0d2e6${number}`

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

const secondRound = text({ en: 'Second round', de: 'Zweite Runde' })

/** What the maker's editors offer to everybody. */
export const predefinedTreatments = [
  treatment(
    treatmentIds.morning,
    'treatment-morning',
    'cleansing',
    {
      name: text({ en: 'Morning Glow', de: 'Morgenfrische' }),
      description: text({
        en: 'A quick, light cleanse that wakes up your skin and prepares it for your day cream.',
        de: 'Eine kurze, leichte Reinigung, die Ihre Haut weckt und auf die Tagescreme vorbereitet.',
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
      name: text({ en: 'Evening Deep Cleanse', de: 'Tiefenreinigung am Abend' }),
      description: text({
        en: 'Takes off make-up, sunscreen and the dust of the day. Follow it with your night care.',
        de: 'Entfernt Make-up, Sonnenschutz und den Staub des Tages. Danach folgt Ihre Nachtpflege.',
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
      name: text({ en: 'Radiance Ritual', de: 'Strahlendes Ritual' }),
      description: text({
        en: 'Your weekly ritual from forehead to décolleté, with a second round for both halves of the face.',
        de: 'Ihr wöchentliches Ritual von der Stirn bis zum Dekolleté, mit einer zweiten Runde für beide Gesichtshälften.',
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
      name: text({ en: 'Calm & Comfort', de: 'Ruhe und Wohlgefühl' }),
      description: text({
        en: 'Slow and soft, for days on which your skin feels dry or tight.',
        de: 'Langsam und sanft, für Tage, an denen sich Ihre Haut trocken oder gespannt anfühlt.',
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
      name: text({ en: 'Bright Eyes', de: 'Wacher Blick' }),
      description: text({
        en: 'Two gentle rounds around each eye. Best with a little eye gel from the fridge.',
        de: 'Zwei sanfte Runden um jedes Auge. Am besten mit etwas Augengel aus dem Kühlschrank.',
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
      name: text({ en: 'T-Zone Refresh', de: 'Frische für die T-Zone' }),
      description: text({
        en: 'More time for forehead and chin, where skin shines first, and less for the cheeks.',
        de: 'Mehr Zeit für Stirn und Kinn, wo die Haut zuerst glänzt, und weniger für die Wangen.',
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
      name: text({ en: 'Defined Contour', de: 'Klare Konturen' }),
      description: text({
        en: 'Follow your jawline upwards with steady pressure for a fresh, awake look.',
        de: 'Folgen Sie der Kieferlinie mit gleichmäßigem Druck nach oben, für ein frisches, waches Aussehen.',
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
      name: text({ en: 'Neck & Décolleté', de: 'Hals und Dekolleté' }),
      description: text({
        en: 'The places that we forget most often deserve ninety seconds of their own.',
        de: 'Die Stellen, die wir am häufigsten vergessen, verdienen neunzig Sekunden für sich.',
      }),
    },
    [
      ['neck', 45],
      ['decollete', 45],
    ],
  ),
]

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

export const ownTreatment = sunday

const thirtySeconds = (...all: (keyof typeof zones)[]) => all.map(zone => treatmentZone([zone, 30]))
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
