/*
 * Builds the routines in English, Spanish, French and Japanese from two sources: one shared table
 * of looks, and one list of texts for each language. While the module loads, textsOf turns each
 * list into entry fields and takes the products of a routine from the table; withPictures then
 * adds pictures and step styles to the English result. Texts and looks are joined by position
 * alone, for routines as well as for steps, so the order must agree in the table and in the four
 * lists. The product keys tie the names in each language to the pictures.
 */
import type { Content, Fields } from '../cms/content.ts'
import { type PictureName, picture } from '../pictures/index.ts'

/**
 * How one step is shown, apart from its words. An empty object is allowed and gives a step with
 * neither style nor picture, as in the third morning step. In the lists below, a 'Product' step
 * comes with both a name and a text beside the picture, the 'GlisaneKexi' step with a name alone,
 * and an 'Image' step with neither. The compiler does not check that pairing, so a changed style
 * calls for a look at the texts in each language.
 */
type StepLook = { style?: 'Image' | 'GlisaneKexi' | 'Product'; image?: PictureName }

/** A title, what to do, a hint; and for some looks the title and text beside the picture. */
type StepTexts = [title: string, description: string, hint: string, name?: string, about?: string]

/**
 * The words of one routine in one language. There is no key or picture name in here: the place of
 * the object in its list decides which look and which products it gets.
 */
type RoutineTexts = {
  title: string
  subtitle: string
  /**
   * Translated like the other texts, so it differs from language to language and cannot serve to
   * match a routine across them.
   */
  reference: string
  description: string
  /**
   * One tuple for each step, in the order of the steps in the looks table. The morning routine has
   * four and the other three routines have three each, in each of the languages.
   */
  steps: StepTexts[]
}

/** What all routines call their steps and products, and how the products are called. */
type Words = { steps: string; products: string; names: Record<ProductKey, [string, string]> }

/**
 * The one place where a product is given its picture; the names on the left may differ from the
 * picture names, as with lotion and 'body-lotion'. The satisfies check rejects a value that is not
 * a known picture name, yet keeps the exact keys, which ProductKey needs. A plain Record<string,
 * PictureName> annotation would widen the keys to string, and a misspelt product in the looks
 * table would then go unnoticed.
 */
const productPictures = {
  cleanser: 'cleanser',
  serum: 'serum-bottle',
  dayCream: 'moisturiser',
  sunCare: 'sun-care',
  nightSerum: 'night-serum',
  nightCream: 'night-cream',
  gel: 'device-gel',
  lotion: 'body-lotion',
  tea: 'tea',
} as const satisfies Record<string, PictureName>
/**
 * Derived from the table above, so a new product there makes the compiler ask for its name and
 * category in each language, because Words.names must cover every key.
 */
type ProductKey = keyof typeof productPictures

/** The looks of the routines; their texts come in the same order. */
const routines: { image: PictureName; products: ProductKey[]; steps: StepLook[] }[] = [
  {
    image: 'routine-morning',
    products: ['cleanser', 'serum', 'dayCream', 'sunCare'],
    steps: [
      { style: 'Image', image: 'step-cleanse' },
      { style: 'Image', image: 'step-serum' },
      {},
      { style: 'Product', image: 'sun-care' },
    ],
  },
  {
    image: 'routine-evening',
    products: ['cleanser', 'nightSerum', 'nightCream', 'tea'],
    steps: [
      {},
      { style: 'Product', image: 'night-serum' },
      { style: 'Image', image: 'step-moisturise' },
    ],
  },
  {
    image: 'routine-device',
    products: ['cleanser', 'gel', 'dayCream'],
    steps: [
      { style: 'Image', image: 'step-gel' },
      { style: 'GlisaneKexi', image: 'step-device' },
      { style: 'Image', image: 'step-protect' },
    ],
  },
  {
    image: 'routine-body',
    products: ['lotion', 'tea'],
    steps: [{}, { style: 'Image', image: 'step-body' }, { style: 'Product', image: 'body-lotion' }],
  },
]

/**
 * Joins the words of one language with the shared product lists. The index of a routine in texts
 * picks the routine in the looks table: index 2 gives cleanser, gel and dayCream. A text beyond
 * the end of the table gets an empty product list instead of an error. The two labels are repeated
 * on each routine. Step texts that are left out become null, so the fields image_title and
 * image_description exist on each step. As a const, this function has to stand above the four
 * calls that run while the module loads, and so does the looks table it reads.
 */
const textsOf = (words: Words, texts: RoutineTexts[]): Fields[] =>
  texts.map(({ title, subtitle, reference, description, steps }, index) => ({
    routine_title: title,
    routine_subtitle: subtitle,
    routines_description: description,
    reference,
    routine_step_label: words.steps,
    products_used_label: words.products,
    products: (routines[index]?.products ?? []).map(key => {
      // The first string is the name and the second the category: in English, 'gel' gives 'Glisane
      // gel' and 'For your device'. The lookup cannot miss for a typed key, since each language
      // must name all products.
      const [product_name, product_category] = words.names[key]
      // The picture is left out here, because this result also serves the translations;
      // withPictures adds it for English by the same position in the product list.
      return { product_name, product_category }
    }),
    steps: steps.map(([step_title, step_description, step_sub_description, name, about]) => ({
      step_title,
      step_description,
      step_sub_description,
      image_title: name ?? null,
      image_description: about ?? null,
    })),
  }))

/**
 * English is the base that later receives the pictures, so its routines and steps must line up
 * with the looks table one by one. Take the third routine: index 2 gives it three products, named
 * 'Cleansing gel', 'Glisane gel' and 'Day cream'. Its step 'Treat' has four strings, so the hint
 * is 'Light pressure', image_title is 'Normal head, 5 min' and image_description is null. Its step
 * 'Prepare' has three strings, so both of those fields are null.
 */
const english = textsOf(
  {
    steps: 'steps',
    products: 'Products used',
    names: {
      cleanser: ['Cleansing gel', 'Cleansing'],
      serum: ['Radiance serum', 'Serum'],
      dayCream: ['Day cream', 'Moisturiser'],
      sunCare: ['Sun care 50', 'Sun care'],
      nightSerum: ['Night serum', 'Serum'],
      nightCream: ['Night cream', 'Moisturiser'],
      gel: ['Glisane gel', 'For your device'],
      lotion: ['Body lotion', 'Body care'],
      tea: ['Evening tea', 'Tea'],
    },
  },
  [
    {
      title: 'Fresh into the day',
      subtitle: 'Morning',
      reference: 'Morning routine',
      description:
        'Five calm minutes before breakfast. Your skin is clean, has had its drink of water and is safe from the sun, and you have not missed your bus.',
      steps: [
        [
          'Cleanse',
          'Work a hazelnut of gel into a foam on your wet skin, and rinse it off with lukewarm water.',
          'One minute',
        ],
        [
          'Serum',
          'Warm three drops between your palms and press them onto face and neck. Do not rub.',
          'Wait until it has sunk in',
        ],
        [
          'Moisturise',
          'Dab the cream on forehead, nose, cheeks and chin, and spread it outwards from there.',
          'A pea is enough',
        ],
        [
          'Protect',
          'Finish with sun care, in winter and behind windows too. Ears and hairline are easily forgotten.',
          'Two finger lengths',
          'Sun care 50',
          'Leaves no white film, and make-up holds on it.',
        ],
      ],
    },
    {
      title: 'Wind down',
      subtitle: 'Evening',
      reference: 'Evening routine',
      description:
        'At night your skin mends what the day has done to it. Take off the day, feed your skin, and let the two of you rest.',
      steps: [
        [
          'Take off the day',
          'Cleanse twice if you wear make-up or sun care: the first time loosens it, the second takes it away.',
          'Two minutes',
        ],
        [
          'Repair',
          'Press the serum onto dry skin. Start with two evenings a week, and add one when your skin feels calm.',
          'Not around the eyes',
          'Night serum',
          'With a gentle retinoid; keep it away from light.',
        ],
        [
          'Seal',
          'Stroke the cream from the middle of your face to the sides, and down your neck.',
          'Take your time',
        ],
      ],
    },
    {
      title: 'Five minutes with Glisane',
      subtitle: 'Facial device',
      reference: 'Glisane routine',
      description:
        'Three times a week, on clean skin. Small movements wake up the muscles under your skin, so that your face looks firmer and rested.',
      steps: [
        [
          'Prepare',
          'Spread a thick layer of gel on one half of your face. The head has to glide, never to pull.',
          'Half of your face at a time',
        ],
        [
          'Treat',
          'Start at the chin and follow the lines of your face upwards. Move on when the device buzzes.',
          'Light pressure',
          'Normal head, 5 min',
        ],
        [
          'Care',
          'Wipe off what is left of the gel, and close with your day cream and sun care.',
          'Clean the head, too',
        ],
      ],
    },
    {
      title: 'Light legs',
      subtitle: 'Body',
      reference: 'Body routine',
      description:
        'For days that you have spent on your feet, or on a chair. Ten minutes of warmth and long strokes, and your legs carry you again.',
      steps: [
        [
          'Warm up',
          'Take a warm shower, or rub your legs with your palms until the skin feels warm.',
          'Two minutes',
        ],
        [
          'Massage',
          'Lead the device from the ankle to the knee and from the knee to the hip, always towards the heart.',
          'Four minutes for each leg',
        ],
        [
          'Soothe',
          'Spread the lotion while your skin is still warm, and put your feet up for a moment.',
          'Drink a glass of water',
          'Body lotion',
          'Sinks in at once and smells of rosemary.',
        ],
      ],
    },
  ],
)

/**
 * Same order of routines and steps as in English; a routine moved here alone would be given the
 * products of another one, since textsOf goes by the index. These fields hold no pictures or
 * styles and go into the entry as they are, without a pass through withPictures.
 */
const spanish = textsOf(
  {
    steps: 'pasos',
    products: 'Productos usados',
    names: {
      cleanser: ['Gel limpiador', 'Limpieza'],
      serum: ['Sérum luminoso', 'Sérum'],
      dayCream: ['Crema de día', 'Hidratante'],
      sunCare: ['Crema solar 50', 'Protección solar'],
      nightSerum: ['Sérum de noche', 'Sérum'],
      nightCream: ['Crema de noche', 'Hidratante'],
      gel: ['Gel Glisane', 'Para tu dispositivo'],
      lotion: ['Loción corporal', 'Cuerpo'],
      tea: ['Té de la noche', 'Infusión'],
    },
  },
  [
    {
      title: 'Con frescura al día',
      subtitle: 'Mañana',
      reference: 'Rutina de mañana',
      description:
        'Cinco minutos de calma antes del desayuno: la piel queda limpia, hidratada y protegida del sol.',
      steps: [
        [
          'Limpia',
          'Haz espuma con una avellana de gel sobre la piel húmeda y aclara con agua tibia.',
          'Un minuto',
        ],
        [
          'Sérum',
          'Calienta tres gotas entre las manos y presiónalas sobre rostro y cuello, sin frotar.',
          'Espera a que se absorba',
        ],
        [
          'Hidrata',
          'Pon la crema en frente, nariz, mejillas y barbilla, y extiéndela hacia fuera.',
          'Basta con un guisante',
        ],
        [
          'Protege',
          'Termina con protección solar, también en invierno. No olvides las orejas.',
          'Dos dedos de crema',
          'Crema solar 50',
          'No deja película blanca y el maquillaje aguanta encima.',
        ],
      ],
    },
    {
      title: 'Baja el ritmo',
      subtitle: 'Noche',
      reference: 'Rutina de noche',
      description:
        'De noche la piel repara lo que el día le ha hecho. Límpiala, aliméntala y descansad las dos.',
      steps: [
        [
          'Quítate el día',
          'Limpia dos veces si llevas maquillaje o protector: la primera lo suelta, la segunda se lo lleva.',
          'Dos minutos',
        ],
        [
          'Repara',
          'Presiona el sérum sobre la piel seca. Empieza con dos noches por semana y añade otra con calma.',
          'Lejos de los ojos',
          'Sérum de noche',
          'Con un retinoide suave; guárdalo lejos de la luz.',
        ],
        [
          'Sella',
          'Extiende la crema del centro del rostro hacia los lados y baja por el cuello.',
          'Tómate tu tiempo',
        ],
      ],
    },
    {
      title: 'Cinco minutos con Glisane',
      subtitle: 'Dispositivo facial',
      reference: 'Rutina con Glisane',
      description:
        'Tres veces por semana, con la piel limpia. Movimientos pequeños que despiertan los músculos y dan firmeza.',
      steps: [
        [
          'Prepara',
          'Extiende una capa generosa de gel en medio rostro. El cabezal debe deslizarse, nunca tirar.',
          'Primero una mitad',
        ],
        [
          'Trata',
          'Empieza en la barbilla y sube siguiendo tu rostro. Cambia de zona cuando el dispositivo vibre.',
          'Presión ligera',
          'Cabezal normal, 5 min',
        ],
        [
          'Cuida',
          'Retira el gel que quede y termina con tu crema de día y la protección solar.',
          'Limpia también el cabezal',
        ],
      ],
    },
    {
      title: 'Piernas ligeras',
      subtitle: 'Cuerpo',
      reference: 'Rutina corporal',
      description:
        'Para los días de pie, o de silla. Diez minutos de calor y pasadas largas, y las piernas vuelven a llevarte.',
      steps: [
        [
          'Calienta',
          'Date una ducha templada o frota las piernas con las palmas hasta notar calor.',
          'Dos minutos',
        ],
        [
          'Masajea',
          'Lleva el dispositivo del tobillo a la rodilla y de la rodilla a la cadera, siempre hacia el corazón.',
          'Cuatro minutos por pierna',
        ],
        [
          'Calma',
          'Extiende la loción con la piel aún caliente y pon los pies en alto un momento.',
          'Bebe un vaso de agua',
          'Loción corporal',
          'Se absorbe al momento y huele a romero.',
        ],
      ],
    },
  ],
)

/**
 * The names are looked up by product key, so their order inside names does not matter, unlike the
 * order of the routines and steps below them. A product used in several routines, such as
 * cleanser, is therefore translated once and reads the same in each.
 */
const french = textsOf(
  {
    steps: 'étapes',
    products: 'Produits utilisés',
    names: {
      cleanser: ['Gel nettoyant', 'Nettoyage'],
      serum: ['Sérum éclat', 'Sérum'],
      dayCream: ['Crème de jour', 'Hydratation'],
      sunCare: ['Crème solaire 50', 'Solaire'],
      nightSerum: ['Sérum de nuit', 'Sérum'],
      nightCream: ['Crème de nuit', 'Hydratation'],
      gel: ['Gel Glisane', 'Pour votre appareil'],
      lotion: ['Lait corps', 'Corps'],
      tea: ['Thé du soir', 'Infusion'],
    },
  },
  [
    {
      title: 'Du frais pour la journée',
      subtitle: 'Matin',
      reference: 'Routine du matin',
      description:
        'Cinq minutes de calme avant le petit-déjeuner : la peau est propre, hydratée et à l’abri du soleil.',
      steps: [
        [
          'Nettoyer',
          'Faites mousser une noisette de gel sur la peau humide, puis rincez à l’eau tiède.',
          'Une minute',
        ],
        [
          'Sérum',
          'Chauffez trois gouttes entre vos paumes et pressez-les sur le visage et le cou, sans frotter.',
          'Laissez pénétrer',
        ],
        [
          'Hydrater',
          'Posez la crème sur le front, le nez, les joues et le menton, puis étirez vers l’extérieur.',
          'Un petit pois suffit',
        ],
        [
          'Protéger',
          'Finissez par la protection solaire, en hiver aussi. On oublie souvent les oreilles.',
          'Deux longueurs de doigt',
          'Crème solaire 50',
          'Sans film blanc, et le maquillage tient dessus.',
        ],
      ],
    },
    {
      title: 'Ralentir',
      subtitle: 'Soir',
      reference: 'Routine du soir',
      description:
        'La nuit, la peau répare ce que le jour lui a fait. Nettoyez-la, nourrissez-la, et reposez-vous.',
      steps: [
        [
          'Effacer la journée',
          'Nettoyez deux fois après le maquillage ou le solaire : la première décolle, la seconde emporte.',
          'Deux minutes',
        ],
        [
          'Réparer',
          'Pressez le sérum sur la peau sèche. Commencez par deux soirs par semaine, puis ajoutez-en un.',
          'Loin des yeux',
          'Sérum de nuit',
          'Au rétinoïde doux ; à garder à l’abri de la lumière.',
        ],
        [
          'Sceller',
          'Étirez la crème du milieu du visage vers les côtés, puis le long du cou.',
          'Prenez votre temps',
        ],
      ],
    },
    {
      title: 'Cinq minutes avec Glisane',
      subtitle: 'Appareil visage',
      reference: 'Routine Glisane',
      description:
        'Trois fois par semaine, sur peau propre. De petits mouvements réveillent les muscles et raffermissent les traits.',
      steps: [
        [
          'Préparer',
          'Étalez une bonne couche de gel sur une moitié du visage. La tête doit glisser, jamais tirer.',
          'Un côté après l’autre',
        ],
        [
          'Traiter',
          'Partez du menton et remontez le long du visage. Changez de zone quand l’appareil vibre.',
          'Pression légère',
          'Tête normale, 5 min',
        ],
        [
          'Soigner',
          'Essuyez le reste de gel, puis terminez par votre crème de jour et le solaire.',
          'Nettoyez aussi la tête',
        ],
      ],
    },
    {
      title: 'Jambes légères',
      subtitle: 'Corps',
      reference: 'Routine corps',
      description:
        'Pour les journées passées debout, ou assis. Dix minutes de chaleur et de longs gestes, et vos jambes repartent.',
      steps: [
        [
          'Réchauffer',
          'Prenez une douche chaude, ou frottez vos jambes avec les paumes jusqu’à sentir la chaleur.',
          'Deux minutes',
        ],
        [
          'Masser',
          'Menez l’appareil de la cheville au genou, puis du genou à la hanche, toujours vers le cœur.',
          'Quatre minutes par jambe',
        ],
        [
          'Apaiser',
          'Étalez le lait sur la peau encore chaude, et surélevez vos pieds un moment.',
          'Buvez un verre d’eau',
          'Lait corps',
          'Pénètre aussitôt et sent le romarin.',
        ],
      ],
    },
  ],
)

/**
 * The short steps are written on one line, but the same tuple order holds: title, description,
 * hint, then the optional name and text beside the picture. 'サンケア50' is thus the image_title of
 * the fourth morning step, whose look has the style 'Product'.
 */
const japanese = textsOf(
  {
    steps: 'ステップ',
    products: '使用する製品',
    names: {
      cleanser: ['洗顔ジェル', '洗顔'],
      serum: ['ラディアンス美容液', '美容液'],
      dayCream: ['デイクリーム', '保湿'],
      sunCare: ['サンケア50', '日焼け止め'],
      nightSerum: ['ナイト美容液', '美容液'],
      nightCream: ['ナイトクリーム', '保湿'],
      gel: ['Glisaneジェル', 'デバイス用'],
      lotion: ['ボディローション', 'ボディケア'],
      tea: ['イブニングティー', 'お茶'],
    },
  },
  [
    {
      title: 'すっきり始める朝',
      subtitle: '朝',
      reference: '朝のお手入れ',
      description: '朝食前の静かな5分間。汚れを落とし、うるおいを与え、紫外線から守ります。',
      steps: [
        ['洗う', 'ぬれた肌の上でジェルを泡立て、ぬるま湯で流します。', '1分'],
        [
          '美容液',
          '3滴を手のひらで温め、顔と首をやさしく押さえます。こすらないでください。',
          'なじむまで待つ',
        ],
        ['うるおす', '額、鼻、頬、あごに置き、外側へ伸ばします。', 'パール1粒分'],
        [
          '守る',
          '最後に日焼け止めを。冬や室内でも忘れずに、耳と生え際まで塗りましょう。',
          '指2本分',
          'サンケア50',
          '白くならず、メイクも崩れにくい処方です。',
        ],
      ],
    },
    {
      title: 'ゆったり整える夜',
      subtitle: '夜',
      reference: '夜のお手入れ',
      description: '夜は肌が一日の疲れを癒やす時間。落として、満たして、ゆっくり休みましょう。',
      steps: [
        [
          '一日を落とす',
          'メイクや日焼け止めを使った日は2度洗いを。1度目で浮かせ、2度目で流します。',
          '2分',
        ],
        [
          '整える',
          '乾いた肌に美容液を押さえます。まずは週2回から、様子を見て増やしましょう。',
          '目元は避ける',
          'ナイト美容液',
          'おだやかなレチノイド配合。光の当たらない場所へ。',
        ],
        ['閉じ込める', 'クリームを顔の中心から外側へ、そして首へと伸ばします。', 'ゆっくりと'],
      ],
    },
    {
      title: 'Glisaneで5分',
      subtitle: '美顔デバイス',
      reference: 'Glisaneのお手入れ',
      description: '週に3回、清潔な肌に。小さな動きが肌の下の筋肉を目覚めさせ、ハリのある印象へ。',
      steps: [
        [
          '準備する',
          '顔の半分にジェルをたっぷり塗ります。ヘッドは滑らせ、引っ張らないでください。',
          '片側ずつ',
        ],
        [
          '当てる',
          'あごから始め、顔の線に沿って上へ。振動したら次の部分へ移ります。',
          '軽い力で',
          'ノーマルヘッド・5分',
        ],
        [
          '仕上げる',
          '残ったジェルをふき取り、デイクリームと日焼け止めで仕上げます。',
          'ヘッドも清潔に',
        ],
      ],
    },
    {
      title: '軽やかな脚へ',
      subtitle: 'ボディ',
      reference: 'ボディのお手入れ',
      description: '立ち仕事の日も、座りっぱなしの日も。10分のぬくもりで、脚がまた軽くなります。',
      steps: [
        ['温める', '温かいシャワーを浴びるか、手のひらで脚をさすって温めます。', '2分'],
        ['ほぐす', '足首からひざ、ひざから腰へ。いつも心臓に向かって動かします。', '片脚4分'],
        [
          '落ち着かせる',
          '肌が温かいうちにローションを伸ばし、足を少し高くして休みます。',
          'お水を1杯',
          'ボディローション',
          'すぐになじみ、ローズマリーが香ります。',
        ],
      ],
    },
  ],
)

/** The maker's own routines, and how to follow them. */
export const all_routine: Content = [
  {
    en: {
      title: 'Routines',
      sort_list_label: 'Our picks for this season',
      products_used_label: null,
      routines: english.map(withPictures),
    },
    es: {
      title: 'Rutinas',
      sort_list_label: 'Nuestra selección de la temporada',
      routines: spanish,
    },
    fr: { title: 'Routines', sort_list_label: 'Notre choix de la saison', routines: french },
    ja: { title: 'お手入れ', sort_list_label: 'この季節のおすすめ', routines: japanese },
  },
]

/** The other languages are laid over the English entry, so the looks stand there alone. */
function withPictures(texts: Fields, index: number): Fields {
  // The index comes from Array.map, which passes it as the second argument. It matches the looks
  // table only as long as the English list is mapped whole and in its own order; filtering or
  // sorting it first would put the wrong pictures on the routines. Being a function declaration,
  // withPictures is hoisted and can be used in all_routine above.
  const look = routines[index]
  // A routine without a look keeps its texts and gets no picture fields at all, so the extra text
  // does not stop the module from loading.
  if (!look) return texts
  // Builds new objects and leaves the ones from textsOf unchanged. The casts are needed because
  // Fields does not tell the compiler that products and steps are lists; they hold because textsOf
  // creates both as arrays of objects. The products came from this same look, so each place finds
  // its key: place 1 of the morning routine is 'serum', which leads to the picture 'serum-bottle'.
  // The fallback to 'cleanser' covers a place without a key, which would need a product list built
  // from somewhere else.
  return {
    ...texts,
    routine_imageConnection: picture(look.image),
    products: (texts.products as Fields[]).map((product, place) => ({
      ...product,
      product_imageConnection: picture(productPictures[look.products[place] ?? 'cleanser']),
    })),
    steps: (texts.steps as Fields[]).map((step, place) => {
      // An empty look and a missing one end the same way, with style and image both undefined. A
      // text step beyond the looks therefore still appears, without a picture, whereas a look
      // beyond the last text step is dropped, because the loop runs over the texts.
      const { style, image } = look.steps[place] ?? {}
      // Both fields are set to null rather than left out, so each English step has the same shape.
      // The fourth morning step gets 'Product' and the picture 'sun-care'; the third, whose look
      // is empty, gets null twice. The check on image keeps picture from being called without a
      // name.
      return { ...step, style: style ?? null, imageConnection: image ? picture(image) : null }
    }),
  }
}
