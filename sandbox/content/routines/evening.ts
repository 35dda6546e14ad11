/*
 * Describes the evening routine in three steps whose order matters: cleanse, press serum onto dry
 * skin, then seal with cream. The call hands the routine helper an id, the introductory texts, the
 * product keys and the steps, and the result stands second in the list of all routines. Cleansing
 * has text alone, the serum step shows the product itself, and the cream step shows a picture. The
 * serum's name is read from the shared product table while this module loads, so that table has to
 * be complete by then; it imports nothing from the routines, which keeps the order simple.
 */
import { text } from '../../cms/fields.ts'
import { products } from './products.ts'
import { routine, step } from './routine.ts'

export const evening = routine(
  'routine-evening',
  {
    routine_title: text({
      en: 'Wind down',
      es: 'Baja el ritmo',
      fr: 'Ralentir',
      de: 'Zur Ruhe kommen',
      ja: 'ゆったり整える夜',
      'zh-chs': '放松身心',
    }),
    routine_subtitle: text({
      en: 'Evening',
      es: 'Noche',
      fr: 'Soir',
      de: 'Abend',
      ja: '夜',
      'zh-chs': '夜晚',
    }),
    reference: text({
      en: 'Evening routine',
      es: 'Rutina de noche',
      fr: 'Routine du soir',
      de: 'Abendroutine',
      ja: '夜のお手入れ',
      'zh-chs': '夜间护理',
    }),
    routines_description: text({
      en: 'At night your skin mends what the day has done to it. Take off the day, feed your skin, and let the two of you rest.',
      es: 'De noche la piel repara lo que le hizo el día. Límpiala, nútrela y descansa tú también.',
      fr: 'La nuit, la peau répare ce que le jour lui a fait. Nettoyez-la, nourrissez-la, et reposez-vous.',
      de: 'Nachts erholt sich Ihre Haut vom Tag. Reinigen und pflegen Sie sie, dann ruhen Sie sich beide aus.',
      ja: '夜は肌が一日の疲れを癒やす時間。落として、満たして、ゆっくり休みましょう。',
      'zh-chs': '夜晚是肌肤修复的时间。卸下一天的疲惫，滋养肌肤，好好休息。',
    }),
  },
  ['cleanser', 'nightSerum', 'nightCream', 'tea'],
  [
    step({
      step_title: text({
        en: 'Take off the day',
        es: 'Quítate el día',
        fr: 'Effacer la journée',
        de: 'Den Tag abwaschen',
        ja: '一日を落とす',
        'zh-chs': '卸下一天',
      }),
      step_description: text({
        en: 'Cleanse twice if you wear make-up or sun care: the first time loosens it, the second takes it away.',
        es: 'Limpia dos veces si llevas maquillaje o protector: la primera lo suelta, la segunda se lo lleva.',
        fr: 'Nettoyez deux fois après le maquillage ou le solaire\u00a0: la première décolle, la seconde emporte.',
        de: 'Reinigen Sie zweimal, wenn Sie Make-up oder Sonnenschutz tragen: Erst löst es sich, dann geht es ab.',
        ja: 'メイクや日焼け止めを使った日は2度洗いを。1度目で浮かせ、2度目で流します。',
        'zh-chs': '化妆或涂过防晒时请清洁两次：第一次溶解，第二次带走。',
      }),
      step_sub_description: text({
        en: 'Two minutes',
        es: 'Dos minutos',
        fr: 'Deux minutes',
        de: 'Zwei Minuten',
        ja: '2分',
        'zh-chs': '两分钟',
      }),
    }),
    step(
      {
        step_title: text({
          en: 'Repair',
          es: 'Repara',
          fr: 'Réparer',
          de: 'Aufbauen',
          ja: '整える',
          'zh-chs': '修护',
        }),
        step_description: text({
          en: 'Press the serum onto dry skin. Start with two evenings a week, and add one when your skin feels calm.',
          es: 'Presiona el sérum sobre la piel seca. Empieza con dos noches por semana y añade otra poco a poco.',
          fr: 'Pressez le sérum sur la peau sèche. Commencez par deux soirs par semaine, puis ajoutez-en un.',
          de: 'Drücken Sie das Serum auf die trockene Haut. Beginnen Sie mit zwei Abenden pro Woche und steigern Sie langsam.',
          ja: '乾いた肌に美容液を押さえます。まずは週2回から、様子を見て増やしましょう。',
          'zh-chs': '将精华轻按于干燥的肌肤。先从每周两晚开始，肌肤适应后再增加。',
        }),
        step_sub_description: text({
          en: 'Not around the eyes',
          es: 'Lejos de los ojos',
          fr: 'Loin des yeux',
          de: 'Nicht um die Augen',
          ja: '目元は避ける',
          'zh-chs': '避开眼周',
        }),
      },
      {
        style: 'Product',
        image: products.nightSerum,
        image_title: products.nightSerum.product_name,
        image_description: text({
          en: 'With gentle bakuchiol; keep it away from light.',
          es: 'Con bakuchiol suave; guárdalo lejos de la luz.',
          fr: 'Au bakuchiol doux\u202f; à garder à l’abri de la lumière.',
          de: 'Mit mildem Bakuchiol; vor Licht schützen.',
          ja: 'おだやかなバクチオール配合。光の当たらない場所へ。',
          'zh-chs': '含温和补骨脂酚，请避光保存。',
        }),
      },
    ),
    step(
      {
        step_title: text({
          en: 'Seal',
          es: 'Sella',
          fr: 'Sceller',
          de: 'Versiegeln',
          ja: '閉じ込める',
          'zh-chs': '锁水',
        }),
        step_description: text({
          en: 'Stroke the cream from the middle of your face to the sides, and down your neck.',
          es: 'Extiende la crema del centro del rostro hacia los lados y baja por el cuello.',
          fr: 'Étirez la crème du milieu du visage vers les côtés, puis le long du cou.',
          de: 'Streichen Sie die Creme von der Gesichtsmitte nach außen und den Hals hinab.',
          ja: 'クリームを顔の中心から外側へ、そして首へと伸ばします。',
          'zh-chs': '将面霜从面部中央向两侧推开，再延伸至颈部。',
        }),
        step_sub_description: text({
          en: 'Take your time',
          es: 'Tómate tu tiempo',
          fr: 'Prenez votre temps',
          de: 'Lassen Sie sich Zeit',
          ja: 'ゆっくりと',
          'zh-chs': '慢慢来',
        }),
      },
      { style: 'Image', image: 'step-moisturise' },
    ),
  ],
)
