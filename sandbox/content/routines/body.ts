/*
 * Describes a routine for tired legs in three steps: warm up, massage, then soothe with lotion. An
 * id, the introductory texts, the keys of the products and the steps go to the routine helper in
 * one call, and the result takes the last place in the list of all routines. The steps differ in
 * what they show: the first has text alone, the second a picture, the third a product. The product
 * comes from the shared table, which is built before this module runs, so an article that the shop
 * lacks stops the loading there and this call is never reached.
 */
import { text } from '../../cms/fields.ts'
import { products } from './products.ts'
import { routine, step } from './routine.ts'

/**
 * The times in the texts depend on each other: two minutes of warming and four minutes for each
 * leg make 2 + 2 × 4 = 10, the ten minutes that the description promises. Change one and the
 * others must follow, in six languages. The image field takes a picture's name in the massage step
 * but the whole product in the lotion step, and the style beside it says which. The lotion's name
 * is the shop's own and follows it, while the line about its scent is written here and has to be
 * kept true by hand. Tea is listed without a step of its own.
 */
export const body = routine(
  'routine-body',
  {
    routine_title: text({
      en: 'Light legs',
      es: 'Piernas ligeras',
      fr: 'Jambes légères',
      de: 'Leichte Beine',
      ja: '軽やかな脚へ',
      'zh-chs': '轻盈双腿',
    }),
    routine_subtitle: text({
      en: 'Body',
      es: 'Cuerpo',
      fr: 'Corps',
      de: 'Körper',
      ja: 'ボディ',
      'zh-chs': '身体',
    }),
    reference: text({
      en: 'Body routine',
      es: 'Rutina corporal',
      fr: 'Routine corps',
      de: 'Körperroutine',
      ja: 'ボディのお手入れ',
      'zh-chs': '身体护理',
    }),
    routines_description: text({
      en: 'For days that you have spent on your feet, or on a chair. Ten minutes of warmth and long strokes, and your legs carry you again.',
      es: 'Para los días de pie, o en una silla. Diez minutos de calor y pasadas largas, y tus piernas vuelven a llevarte.',
      fr: 'Pour les journées debout, ou sur une chaise. Dix minutes de chaleur et de longs gestes, et vos jambes repartent.',
      de: 'Für Tage auf den Beinen oder auf dem Stuhl. Zehn Minuten Wärme und lange Striche, und Ihre Beine tragen Sie wieder.',
      ja: '立ち仕事の日も、座りっぱなしの日も。10分のぬくもりで、脚がまた軽くなります。',
      'zh-chs': '适合久站或久坐的日子。十分钟的温热与舒缓推按，让双腿重获轻盈。',
    }),
  },
  ['lotion', 'tea'],
  [
    step({
      step_title: text({
        en: 'Warm up',
        es: 'Calienta',
        fr: 'Réchauffer',
        de: 'Aufwärmen',
        ja: '温める',
        'zh-chs': '热身',
      }),
      step_description: text({
        en: 'Take a warm shower, or rub your legs with your palms until the skin feels warm.',
        es: 'Date una ducha tibia o frota las piernas con las palmas hasta notar calor.',
        fr: 'Prenez une douche chaude, ou frottez vos jambes avec les paumes jusqu’à sentir la chaleur.',
        de: 'Duschen Sie warm oder reiben Sie Ihre Beine mit den Händen, bis die Haut warm wird.',
        ja: '温かいシャワーを浴びるか、手のひらで脚をさすって温めます。',
        'zh-chs': '洗个热水澡，或用掌心摩擦双腿，直到皮肤温热。',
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
          en: 'Massage',
          es: 'Masajea',
          fr: 'Masser',
          de: 'Massieren',
          ja: 'ほぐす',
          'zh-chs': '按摩',
        }),
        step_description: text({
          en: 'Lead the device from the ankle to the knee and from the knee to the hip, always towards the heart.',
          es: 'Lleva el dispositivo del tobillo a la rodilla y de la rodilla a la cadera, siempre hacia el corazón.',
          fr: 'Menez l’appareil de la cheville au genou, puis du genou à la hanche, toujours vers le cœur.',
          de: 'Führen Sie das Gerät vom Knöchel zum Knie und vom Knie zur Hüfte, immer zum Herzen hin.',
          ja: '足首からひざ、ひざから腰へ。いつも心臓に向かって動かします。',
          'zh-chs': '将仪器从脚踝推至膝盖，再从膝盖推至臀部，始终朝向心脏。',
        }),
        step_sub_description: text({
          en: 'Four minutes for each leg',
          es: 'Cuatro minutos por pierna',
          fr: 'Quatre minutes par jambe',
          de: 'Vier Minuten pro Bein',
          ja: '片脚4分',
          'zh-chs': '每条腿四分钟',
        }),
      },
      { style: 'Image', image: 'step-body' },
    ),
    step(
      {
        step_title: text({
          en: 'Soothe',
          es: 'Calma',
          fr: 'Apaiser',
          de: 'Beruhigen',
          ja: '落ち着かせる',
          'zh-chs': '舒缓',
        }),
        step_description: text({
          en: 'Spread the lotion while your skin is still warm, and put your feet up for a moment.',
          es: 'Extiende la loción con la piel aún caliente y pon los pies en alto un momento.',
          fr: 'Étalez le lait sur la peau encore chaude, et surélevez vos pieds un moment.',
          de: 'Verteilen Sie die Lotion auf der noch warmen Haut und legen Sie kurz die Füße hoch.',
          ja: '肌が温かいうちにローションを伸ばし、足を少し高くして休みます。',
          'zh-chs': '趁肌肤温热时涂上身体乳，再把双脚抬高休息片刻。',
        }),
        step_sub_description: text({
          en: 'Drink a glass of water',
          es: 'Bebe un vaso de agua',
          fr: 'Buvez un verre d’eau',
          de: 'Trinken Sie ein Glas Wasser',
          ja: 'お水を1杯',
          'zh-chs': '喝一杯水',
        }),
      },
      {
        style: 'Product',
        image: products.lotion,
        image_title: products.lotion.product_name,
        image_description: text({
          en: 'Sinks in at once and smells of green tea.',
          es: 'Se absorbe al momento y huele a té verde.',
          fr: 'Pénètre aussitôt et sent le thé vert.',
          de: 'Zieht sofort ein und duftet nach grünem Tee.',
          ja: 'すぐになじみ、緑茶が香ります。',
          'zh-chs': '瞬间吸收，散发绿茶的清香。',
        }),
      },
    ),
  ],
)
