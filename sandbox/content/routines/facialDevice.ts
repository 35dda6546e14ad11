/*
 * Describes a routine with a facial device in three steps: spread the gel, move the device over
 * the face, then wipe off and care for the skin. As in the other routines, an id, the introductory
 * texts, the product keys and the steps go to the routine helper together, and the result stands
 * third in the list of all routines. No step shows a product of the shop, so the shared product
 * table is not imported here; the products are given by key alone. Each step carries a picture by
 * name, and the middle one has a style of its own with a title under which head and time are
 * given.
 */
import { text } from '../../cms/fields.ts'
import { routine, step } from './routine.ts'

export const facialDevice = routine(
  'routine-device',
  {
    routine_title: text({
      en: 'Five minutes with Glisane',
      es: 'Cinco minutos con Glisane',
      fr: 'Cinq minutes avec Glisane',
      de: 'Fünf Minuten mit Glisane',
      ja: 'Glisaneで5分',
      'zh-chs': 'Glisane 五分钟',
    }),
    routine_subtitle: text({
      en: 'Facial device',
      es: 'Dispositivo facial',
      fr: 'Appareil visage',
      de: 'Gesichtsgerät',
      ja: '美顔デバイス',
      'zh-chs': '面部仪器',
    }),
    reference: text({
      en: 'Glisane routine',
      es: 'Rutina con Glisane',
      fr: 'Routine Glisane',
      de: 'Glisane-Routine',
      ja: 'Glisaneのお手入れ',
      'zh-chs': 'Glisane 护理',
    }),
    routines_description: text({
      en: 'Three times a week, on clean skin. Small movements wake up the muscles under your skin, so that your face looks firmer and rested.',
      es: 'Tres veces por semana, con la piel limpia. Movimientos pequeños que despiertan los músculos y dan firmeza.',
      fr: 'Trois fois par semaine, sur peau propre. De petits mouvements réveillent les muscles et raffermissent les traits.',
      de: 'Dreimal pro Woche, auf sauberer Haut. Kleine Bewegungen wecken die Muskeln, und Ihr Gesicht wirkt straffer und erholt.',
      ja: '週に3回、清潔な肌に。小さな動きが肌の下の筋肉を目覚めさせ、ハリのある印象へ。',
      'zh-chs': '每周三次，用于洁净的肌肤。细微的振动唤醒肌肤下的肌肉，让面容更紧致、更有神采。',
    }),
  },
  ['cleanser', 'gel', 'dayCream'],
  [
    step(
      {
        step_title: text({
          en: 'Prepare',
          es: 'Prepara',
          fr: 'Préparer',
          de: 'Vorbereiten',
          ja: '準備する',
          'zh-chs': '准备',
        }),
        step_description: text({
          en: 'Spread a thick layer of gel on one half of your face. The head has to glide, never to pull.',
          es: 'Extiende una capa generosa de gel en medio rostro. El cabezal debe deslizarse, nunca tirar.',
          fr: 'Étalez une bonne couche de gel sur une moitié du visage. La tête doit glisser, jamais tirer.',
          de: 'Tragen Sie das Gel dick auf eine Gesichtshälfte auf. Der Aufsatz soll gleiten, nie ziehen.',
          ja: '顔の半分にジェルをたっぷり塗ります。ヘッドは滑らせ、引っ張らないでください。',
          'zh-chs': '在半边脸涂上厚厚一层啫喱。仪器头应滑动，不要拉扯肌肤。',
        }),
        step_sub_description: text({
          en: 'Half of your face at a time',
          es: 'Primero una mitad',
          fr: 'Un côté après l’autre',
          de: 'Eine Hälfte nach der anderen',
          ja: '片側ずつ',
          'zh-chs': '一次半边脸',
        }),
      },
      { style: 'Image', image: 'step-gel' },
    ),
    step(
      {
        step_title: text({
          en: 'Treat',
          es: 'Trata',
          fr: 'Traiter',
          de: 'Behandeln',
          ja: '当てる',
          'zh-chs': '护理',
        }),
        step_description: text({
          en: 'Start at the chin and follow the lines of your face upwards. Move on when the device buzzes.',
          es: 'Empieza en la barbilla y sube siguiendo tu rostro. Cambia de zona cuando el dispositivo vibre.',
          fr: 'Partez du menton et remontez le long du visage. Changez de zone quand l’appareil vibre.',
          de: 'Beginnen Sie am Kinn und folgen Sie Ihren Zügen nach oben. Wechseln Sie die Zone, wenn das Gerät vibriert.',
          ja: 'あごから始め、顔の線に沿って上へ。振動したら次の部分へ移ります。',
          'zh-chs': '从下巴开始，沿面部轮廓向上移动。仪器振动提示时，换到下一个部位。',
        }),
        step_sub_description: text({
          en: 'Light pressure',
          es: 'Presión ligera',
          fr: 'Pression légère',
          de: 'Leichter Druck',
          ja: '軽い力で',
          'zh-chs': '轻轻按压',
        }),
      },
      {
        style: 'GlisaneKexi',
        image: 'step-device',
        image_title: text({
          en: 'Normal head, 5 min',
          es: 'Cabezal normal, 5 min',
          fr: 'Tête normale, 5\u00a0min',
          de: 'Normaler Aufsatz, 5\u00a0Min.',
          ja: 'ノーマルヘッド・5分',
          'zh-chs': '标准仪器头，5 分钟',
        }),
      },
    ),
    step(
      {
        step_title: text({
          en: 'Care',
          es: 'Cuida',
          fr: 'Soigner',
          de: 'Pflegen',
          ja: '仕上げる',
          'zh-chs': '收尾',
        }),
        step_description: text({
          en: 'Wipe off what is left of the gel, and close with your day cream and sun care.',
          es: 'Retira el gel que quede y termina con tu crema de día y la protección solar.',
          fr: 'Essuyez le reste de gel, puis terminez par votre crème de jour et le solaire.',
          de: 'Wischen Sie das restliche Gel ab und schließen Sie mit Tagescreme und Sonnenschutz.',
          ja: '残ったジェルをふき取り、デイクリームと日焼け止めで仕上げます。',
          'zh-chs': '擦去剩余的啫喱，最后涂上日霜和防晒。',
        }),
        step_sub_description: text({
          en: 'Clean the head, too',
          es: 'Limpia también el cabezal',
          fr: 'Nettoyez aussi la tête',
          de: 'Auch den Aufsatz reinigen',
          ja: 'ヘッドも清潔に',
          'zh-chs': '也请清洁仪器头',
        }),
      },
      { style: 'Image', image: 'step-protect' },
    ),
  ],
)
