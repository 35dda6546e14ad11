import { type Localized, text } from '../cms/fields.ts'
import { all_corvessa_area } from '../content/devices/all_corvessa_area.ts'
import { type PictureName, picture } from '../pictures/index.ts'
import type { SoundName } from '../sounds/sounds.ts'
import type { Kept } from './libraries.ts'

/** Every routine that the app makes from a weekly goal has this id. */
export const goalRoutineId = '6f0d2c8e-3b1a-4c57-8e94-2ad5c71b9e30'

const types = { restore: 0, revitalize: 1, recover: 2 }

/** Areas by their numbers in the content, all for the same number of seconds. */
const steps = (duration: number, ...areas: number[]) =>
  areas.map(area_type => {
    const { name } = all_corvessa_area.areas.find(it => it.type === area_type) ?? {}
    return { name, duration, area_type }
  })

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

const id = (number: string) => `b40f7a5d-83c2-4d69-9e1b-0f6a2c8d37${number}`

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
      name: text({ en: 'Weekend Body Ritual', de: 'Wochenendritual' }),
      description: text({
        en: 'Thighs, abdomen and arms in a quarter of an hour. Take your time and enjoy the serum.',
        de: 'Oberschenkel, Bauch und Arme in einer Viertelstunde. Nehmen Sie sich Zeit und genießen Sie das Serum.',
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
      name: text({ en: 'Smooth Thighs', de: 'Glatte Oberschenkel' }),
      description: text({
        en: 'Five minutes for each side, in long upward strokes from knee to buttock.',
        de: 'Fünf Minuten für jede Seite, in langen Zügen vom Knie aufwärts bis zum Po.',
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
      name: text({ en: 'Summer Arms', de: 'Sommerarme' }),
      description: text({
        en: 'For soft, even skin on your upper arms. Ready for short sleeves.',
        de: 'Für weiche, ebenmäßige Haut an den Oberarmen. Bereit für kurze Ärmel.',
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
      name: text({ en: 'Light Legs', de: 'Leichte Beine' }),
      description: text({
        en: 'After a long day on your feet: lower legs first, then upwards over the knees.',
        de: 'Nach einem langen Tag auf den Beinen: erst die Unterschenkel, dann über die Knie nach oben.',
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
      name: text({ en: 'Evening Unwind', de: 'Entspannter Abend' }),
      description: text({
        en: 'From the legs over the abdomen to the arms, to let go of the day before you sleep.',
        de: 'Von den Beinen über den Bauch zu den Armen: lassen Sie den Tag los, bevor Sie schlafen.',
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
      name: text({ en: 'Easy Shoulders', de: 'Lockere Schultern' }),
      description: text({
        en: 'Loosens the neck and both shoulders. Breathe out slowly with every stroke.',
        de: 'Lockert den Nacken und beide Schultern. Atmen Sie bei jedem Zug langsam aus.',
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
      name: text({ en: 'After the Journey', de: 'Nach der Reise' }),
      description: text({
        en: 'Hours in a plane or a car make legs heavy. These four minutes bring them back.',
        de: 'Stunden im Flugzeug oder Auto machen die Beine schwer. Diese vier Minuten tun ihnen gut.',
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
      name: text({ en: 'After the Run', de: 'Nach dem Laufen' }),
      description: text({
        en: 'Calves, hamstrings and quads, best within an hour after your training.',
        de: 'Waden, Beinbeuger und Beinstrecker, am besten innerhalb einer Stunde nach dem Training.',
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
      name: text({ en: 'Desk Break', de: 'Pause vom Schreibtisch' }),
      description: text({
        en: 'Shoulders, triceps and forearms after hours at the keyboard.',
        de: 'Schultern, Trizeps und Unterarme nach Stunden an der Tastatur.',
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
      name: text({ en: 'Rest Day', de: 'Ruhetag' }),
      description: text({
        en: 'No training today: a slow round through all the muscles that worked this week.',
        de: 'Heute kein Training: eine langsame Runde durch alle Muskeln, die diese Woche gearbeitet haben.',
      }),
    },
    steps(240, 208, 209, 214, 223, 224),
  ),
]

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
