/*
 * Describes the morning routine in four steps: cleanse, serum, moisturise and protect. The routine
 * helper receives an id, the introductory texts, the product keys and the steps in one call, and
 * the result opens the list of all routines. The steps show different things: cleansing and serum
 * have a picture, moisturising has text alone, and sun care shows the product itself. That product
 * comes from the shared table, which looks its articles up in the shop when it loads, so its name
 * here is the shop's name and needs no translation in this file.
 */
import { text } from '../../cms/fields.ts'
import { products } from './products.ts'
import { routine, step } from './routine.ts'

/**
 * The four product keys match the four steps one to one and in the same order, from "cleanser" to
 * "sunCare"; a step that is added, moved or dropped needs the same change in the keys. Sun care
 * has to stay last, as its text tells the reader to finish with it. The description promises five
 * minutes, but only cleansing states a time, one minute; the others give an amount or say to wait,
 * so the total cannot be checked by adding up. Amounts are translated by sense: the cream is a pea
 * in English and a pearl in Spanish and Japanese.
 */
export const morning = routine(
  'routine-morning',
  {
    routine_title: text({
      en: 'Fresh into the day',
      es: 'Con frescura al día',
      fr: 'Du frais pour la journée',
      de: 'Frisch in den Tag',
      ja: 'すっきり始める朝',
      'zh-chs': '清新开启一天',
    }),
    routine_subtitle: text({
      en: 'Morning',
      es: 'Mañana',
      fr: 'Matin',
      de: 'Morgen',
      ja: '朝',
      'zh-chs': '早晨',
    }),
    reference: text({
      en: 'Morning routine',
      es: 'Rutina de mañana',
      fr: 'Routine du matin',
      de: 'Morgenroutine',
      ja: '朝のお手入れ',
      'zh-chs': '晨间护理',
    }),
    routines_description: text({
      en: 'Five calm minutes before breakfast. Your skin is clean, has had its drink of water and is safe from the sun, and you have not missed your bus.',
      es: 'Cinco minutos de calma antes del desayuno: la piel queda limpia, hidratada y protegida del sol.',
      fr: 'Cinq minutes de calme avant le petit-déjeuner\u00a0: la peau est propre, hydratée et à l’abri du soleil.',
      de: 'Fünf ruhige Minuten vor dem Frühstück. Ihre Haut ist sauber, hat genug Feuchtigkeit und ist vor der Sonne geschützt.',
      ja: '朝食前の静かな5分間。汚れを落とし、うるおいを与え、紫外線から守ります。',
      'zh-chs': '早餐前的五分钟静谧时光：肌肤洁净、水润，并做好防晒。',
    }),
  },
  ['cleanser', 'serum', 'dayCream', 'sunCare'],
  [
    step(
      {
        step_title: text({
          en: 'Cleanse',
          es: 'Limpia',
          fr: 'Nettoyer',
          de: 'Reinigen',
          ja: '洗う',
          'zh-chs': '洁面',
        }),
        step_description: text({
          en: 'Work a hazelnut of gel into a foam on your wet skin, and rinse it off with lukewarm water.',
          es: 'Haz espuma con una avellana de gel sobre la piel húmeda y enjuaga con agua tibia.',
          fr: 'Faites mousser une noisette de gel sur la peau humide, puis rincez à l’eau tiède.',
          de: 'Schäumen Sie eine Haselnuss Gel auf der nassen Haut auf und spülen Sie lauwarm nach.',
          ja: 'ぬれた肌の上でジェルを泡立て、ぬるま湯で流します。',
          'zh-chs': '取榛果大小的啫喱，在湿润的肌肤上揉出泡沫，再用温水洗净。',
        }),
        step_sub_description: text({
          en: 'One minute',
          es: 'Un minuto',
          fr: 'Une minute',
          de: 'Eine Minute',
          ja: '1分',
          'zh-chs': '一分钟',
        }),
      },
      { style: 'Image', image: 'step-cleanse' },
    ),
    step(
      {
        step_title: text({
          en: 'Serum',
          es: 'Sérum',
          fr: 'Sérum',
          de: 'Serum',
          ja: '美容液',
          'zh-chs': '精华',
        }),
        step_description: text({
          en: 'Warm three drops between your palms and press them onto face and neck. Do not rub.',
          es: 'Calienta tres gotas entre las manos y presiónalas sobre rostro y cuello, sin frotar.',
          fr: 'Chauffez trois gouttes entre vos paumes et pressez-les sur le visage et le cou, sans frotter.',
          de: 'Wärmen Sie drei Tropfen zwischen den Händen und drücken Sie sie auf Gesicht und Hals. Nicht reiben.',
          ja: '3滴を手のひらで温め、顔と首をやさしく押さえます。こすらないでください。',
          'zh-chs': '取三滴在掌心温热，轻按于面部和颈部，不要揉搓。',
        }),
        step_sub_description: text({
          en: 'Wait until it has sunk in',
          es: 'Espera a que se absorba',
          fr: 'Laissez pénétrer',
          de: 'Einziehen lassen',
          ja: 'なじむまで待つ',
          'zh-chs': '等待吸收',
        }),
      },
      { style: 'Image', image: 'step-serum' },
    ),
    step({
      step_title: text({
        en: 'Moisturise',
        es: 'Hidrata',
        fr: 'Hydrater',
        de: 'Eincremen',
        ja: 'うるおす',
        'zh-chs': '保湿',
      }),
      step_description: text({
        en: 'Dab the cream on forehead, nose, cheeks and chin, and spread it outwards from there.',
        es: 'Pon la crema en frente, nariz, mejillas y barbilla, y extiéndela hacia fuera.',
        fr: 'Posez la crème sur le front, le nez, les joues et le menton, puis étirez vers l’extérieur.',
        de: 'Tupfen Sie die Creme auf Stirn, Nase, Wangen und Kinn und verteilen Sie sie nach außen.',
        ja: 'クリームを額、鼻、頬、あごに置き、外側へ伸ばします。',
        'zh-chs': '将面霜点在额头、鼻子、脸颊和下巴，再向外推开。',
      }),
      step_sub_description: text({
        en: 'A pea is enough',
        es: 'Basta con una perla',
        fr: 'Un petit pois suffit',
        de: 'Eine Erbse genügt',
        ja: 'パール1粒分',
        'zh-chs': '一颗豌豆大小即可',
      }),
    }),
    step(
      {
        step_title: text({
          en: 'Protect',
          es: 'Protege',
          fr: 'Protéger',
          de: 'Schützen',
          ja: '守る',
          'zh-chs': '防护',
        }),
        step_description: text({
          en: 'Finish with sun care, in winter and behind windows too. Ears and hairline are easily forgotten.',
          es: 'Termina con protección solar, también en invierno. No olvides las orejas.',
          fr: 'Finissez par la protection solaire, en hiver aussi. On oublie souvent les oreilles.',
          de: 'Zum Schluss kommt der Sonnenschutz, auch im Winter. Ohren und Haaransatz vergisst man leicht.',
          ja: '最後に日焼け止めを。冬や室内でも忘れずに、耳と生え際まで塗りましょう。',
          'zh-chs': '最后涂抹防晒，冬天和窗边也不例外。别忘了耳朵和发际线。',
        }),
        step_sub_description: text({
          en: 'Two finger lengths',
          es: 'Dos dedos de crema',
          fr: 'Deux longueurs de doigt',
          de: 'Zwei Fingerlängen',
          ja: '指2本分',
          'zh-chs': '两指长的用量',
        }),
      },
      {
        style: 'Product',
        image: products.sunCare,
        image_title: products.sunCare.product_name,
        image_description: text({
          en: 'Leaves no white film, and make-up holds on it.',
          es: 'No deja película blanca y el maquillaje se mantiene.',
          fr: 'Sans film blanc, et le maquillage tient dessus.',
          de: 'Weißelt nicht, und das Make-up hält darauf.',
          ja: '白くならず、メイクも崩れにくい処方です。',
          'zh-chs': '不泛白，也不影响上妆。',
        }),
      },
    ),
  ],
)
