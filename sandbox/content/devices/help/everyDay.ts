/*
 * Builds the help topics for everyday use of two devices, with each text in six languages. A topic
 * whose words and pictures are fixed is a constant, built once when the module loads. One that
 * depends on the device is a function of `Line` that builds a new object at each call: it looks
 * the device up in `lines`, puts its name into sentences and puts its `image` prefix before the
 * picture names. `step` and `topic` then make the entry from these, and they wrap the texts
 * themselves, so only titles go through `text` here.
 */
import { text } from '../../../cms/fields.ts'
import { type Line, lines, step, topic } from './topic.ts'

/**
 * Raises the first letter and leaves the rest alone, so `your body device` gives `Your body
 * device` and capitals further on survive. An empty string comes back empty. `safety` needs this
 * because most names in `lines` are written for the middle of a sentence.
 */
const capital = (words: string) => words.charAt(0).toUpperCase() + words.slice(1)

/**
 * The name lands after verbs such as `place`, `coloca` and `stellen Sie`, so each name in `lines`
 * has to work as the object of a sentence. The second step has fixed words and differs between the
 * lines in its picture alone. What is said here of orange and green has to agree with
 * `whatLightsMean`, which explains the same two lights.
 */
export const charge = (line: Line) => {
  // Taking `image` out leaves `name` with just the six language names, in a new object, so `lines`
  // stays untouched. A value outside `Line` would find nothing in `lines`, and the destructuring
  // would throw.
  const { image, ...name } = lines[line]
  // Only `glisane` has a film here. Its `video: 'charging'` gives the thumbnail
  // `help-video-charging` and fills `videoConnection`; for `corvessa` the value is undefined, and
  // both fields become null. The topic has no picture of its own for either line, since `image`
  // goes into the steps alone: `help-glisane` becomes `help-glisane-charging`, then
  // `help-glisane-charged`.
  return topic({
    title: text({
      en: 'Charge your device',
      es: 'Cargar el dispositivo',
      fr: 'Charger votre appareil',
      de: 'Gerät aufladen',
      ja: 'デバイスを充電する',
      'zh-chs': '为仪器充电',
    }),
    before: {
      en: 'A full charge takes about two hours and lasts for about two weeks of daily use.',
      es: 'Una carga completa tarda unas dos horas y dura unas dos semanas de uso diario.',
      fr: 'Une charge complète prend environ deux heures et suffit pour deux semaines d’utilisation quotidienne.',
      de: 'Eine volle Ladung dauert etwa zwei Stunden und reicht bei täglicher Behandlung rund zwei Wochen.',
      ja: 'フル充電には約2時間かかり、毎日のご使用で約2週間もちます。',
      'zh-chs': '充满电约需两小时，每天使用可持续约两周。',
    },
    video: line === 'glisane' ? 'charging' : undefined,
    steps: [
      step(
        {
          en: `Plug in the charger, and place ${name.en} upright on it. The light glows orange.`,
          es: `Enchufa el cargador y coloca ${name.es} de pie sobre él. La luz se pone naranja.`,
          fr: `Branchez le chargeur et posez-y ${name.fr} à la verticale. Le voyant devient orange.`,
          de: `Schließen Sie das Ladegerät an, und stellen Sie ${name.de} aufrecht darauf. Das Licht leuchtet orange.`,
          ja: `充電器をコンセントにつなぎ、${name.ja}をまっすぐ立てて置きます。ライトがオレンジ色に光ります。`,
          'zh-chs': `接通充电器，将${name['zh-chs']}竖直放在上面。指示灯亮起橙色。`,
        },
        `${image}-charging`,
      ),
      step(
        {
          en: 'When the light turns green, the battery is full. You can leave the device on its charger.',
          es: 'Cuando la luz se pone verde, la batería está llena. Puedes dejar el dispositivo en el cargador.',
          fr: 'Quand le voyant devient vert, la batterie est pleine. Vous pouvez laisser l’appareil sur son chargeur.',
          de: 'Leuchtet das Licht grün, ist der Akku voll. Sie können das Gerät auf dem Ladegerät stehen lassen.',
          ja: 'ライトが緑色になったら充電完了です。そのまま充電器に置いておけます。',
          'zh-chs': '指示灯变为绿色表示电量已满。可以将仪器留在充电器上。',
        },
        `${image}-charged`,
      ),
    ],
    after: {
      en: 'No light? Wipe the contacts at the foot of the device with a dry cloth, and try another socket.',
      es: '¿No hay luz? Limpia los contactos de la base con un paño seco y prueba otro enchufe.',
      fr: 'Pas de voyant\u00a0? Essuyez les contacts au pied de l’appareil avec un chiffon sec et essayez une autre prise.',
      de: 'Kein Licht? Wischen Sie die Kontakte am Fuß des Geräts mit einem trockenen Tuch ab, und versuchen Sie es an einer anderen Steckdose.',
      ja: 'ライトがつかないときは、底の端子を乾いた布でふき、別のコンセントをお試しください。',
      'zh-chs': '指示灯不亮？请用干布擦拭仪器底部的触点，并换一个插座试试。',
    },
  })
}

/**
 * Takes no `Line`, and its picture names have no line in them. The film brings its own thumbnail,
 * `help-video-change-head`, so no `image` is given and the topic's picture field is null. The
 * steps follow the work: the old head has to be off before the new one goes on. The closing advice
 * speaks of the cleansing head in all six languages, so the three months are no rule for other
 * heads.
 */
export const changeHead = topic({
  title: text({
    en: 'Change the head',
    es: 'Cambiar el cabezal',
    fr: 'Changer la tête',
    de: 'Aufsatz wechseln',
    ja: 'ヘッドを交換する',
    'zh-chs': '更换刷头',
  }),
  video: 'change-head',
  steps: [
    step(
      {
        en: 'Hold the handle firmly, and pull the head straight off.',
        es: 'Sujeta bien el mango y tira del cabezal en línea recta.',
        fr: 'Tenez fermement le manche et tirez la tête bien droit.',
        de: 'Halten Sie den Griff fest, und ziehen Sie den Aufsatz gerade ab.',
        ja: '持ち手をしっかり持ち、ヘッドをまっすぐ引き抜きます。',
        'zh-chs': '握紧手柄，将刷头笔直拔下。',
      },
      'help-head-off',
    ),
    step(
      {
        en: 'Place the new head on the handle, and press until it clicks. The app shows which head is on.',
        es: 'Coloca el cabezal nuevo en el mango y presiona hasta que encaje. La aplicación muestra cuál está puesto.',
        fr: 'Posez la nouvelle tête sur le manche et appuyez jusqu’au déclic. L’application indique la tête en place.',
        de: 'Setzen Sie den neuen Aufsatz auf den Griff, und drücken Sie, bis er einrastet. Die App zeigt, welcher Aufsatz sitzt.',
        ja: '新しいヘッドを持ち手にのせ、カチッと音がするまで押します。アプリに装着中のヘッドが表示されます。',
        'zh-chs': '将新刷头放在手柄上，按压直到听到咔嗒声。应用会显示当前的刷头。',
      },
      'help-head-on',
    ),
  ],
  after: {
    en: 'Use a new cleansing head every three months.',
    es: 'Estrena un cabezal limpiador cada tres meses.',
    fr: 'Prenez une nouvelle tête nettoyante tous les trois mois.',
    de: 'Nehmen Sie alle drei Monate einen neuen Reinigungsaufsatz.',
    ja: '洗顔ヘッドは3か月ごとに交換してください。',
    'zh-chs': '请每三个月更换一次洁面刷头。',
  },
})

export const whichHead = topic({
  title: text({
    en: 'Which head is for what?',
    es: '¿Para qué sirve cada cabezal?',
    fr: 'À quoi sert chaque tête\u00a0?',
    de: 'Welcher Aufsatz wofür?',
    ja: 'ヘッドの選び方',
    'zh-chs': '各刷头的用途',
  }),
  image: 'help-heads',
  steps: [
    step({
      en: 'Gentle (white) is for dry or sensitive skin.',
      es: 'Suave (blanco): para piel seca o sensible.',
      fr: 'Douce (blanche)\u00a0: pour les peaux sèches ou sensibles.',
      de: 'Sanft (weiß) ist für trockene oder empfindliche Haut.',
      ja: 'ジェントル（白）：乾燥肌や敏感肌に。',
      'zh-chs': '柔和（白色）：适合干性或敏感肌肤。',
    }),
    step({
      en: 'Normal (blue) suits most skin.',
      es: 'Normal (azul): para la mayoría de las pieles.',
      fr: 'Normale (bleue)\u00a0: pour la plupart des peaux.',
      de: 'Normal (blau) passt zu den meisten Hauttypen.',
      ja: 'ノーマル（青）：ほとんどの肌に。',
      'zh-chs': '普通（蓝色）：适合大多数肌肤。',
    }),
    step({
      en: 'Firm (violet) is for oily skin, and for a thorough cleanse.',
      es: 'Firme (violeta): para piel grasa y una limpieza a fondo.',
      fr: 'Ferme (violette)\u00a0: pour les peaux grasses et un nettoyage en profondeur.',
      de: 'Fest (violett) ist für ölige Haut und für eine gründliche Reinigung.',
      ja: 'ファーム（紫）：脂性肌や、しっかり洗いたいときに。',
      'zh-chs': '强力（紫色）：适合油性肌肤和深层清洁。',
    }),
    step({
      en: 'Accent (pink) is for small areas, such as around the eyes.',
      es: 'Accent (rosa): para zonas pequeñas, como el contorno de los ojos.',
      fr: 'Accent (rose)\u00a0: pour les petites zones, comme le contour des yeux.',
      de: 'Akzent (pink) ist für kleine Stellen, etwa um die Augen.',
      ja: 'アクセント（ピンク）：目もとなど細かい部分に。',
      'zh-chs': '精细（粉色）：适合眼周等小面积部位。',
    }),
  ],
  after: {
    en: 'The app tells you when a treatment needs another head.',
    es: 'La aplicación te avisa cuando un tratamiento necesita otro cabezal.',
    fr: 'L’application vous prévient quand un soin demande une autre tête.',
    de: 'Die App sagt Ihnen, wenn eine Behandlung einen anderen Aufsatz braucht.',
    ja: '別のヘッドが必要なときは、アプリがお知らせします。',
    'zh-chs': '当护理需要其他刷头时，应用会提示您。',
  },
})

/**
 * `youTube` fills `youtube_video_id`, while `videoConnection` stays null because no `video` is
 * given. The thumbnail then falls back to `help-glisane-using`, which the last step shows too, so
 * replacing that picture changes both places. `before` asks the reader to watch first, and makes
 * sense only as long as the topic has a video.
 */
export const firstTreatment = topic({
  title: text({
    en: 'Your first treatment',
    es: 'Tu primer tratamiento',
    fr: 'Votre premier soin',
    de: 'Ihre erste Behandlung',
    ja: '初めてのトリートメント',
    'zh-chs': '您的首次护理',
  }),
  before: {
    en: 'Two minutes for your whole face. Watch once how it goes, then follow the steps.',
    es: 'Dos minutos para todo el rostro. Mira primero cómo se hace y luego sigue los pasos.',
    fr: 'Deux minutes pour tout le visage. Regardez d’abord comment faire, puis suivez les étapes.',
    de: 'Zwei Minuten für das ganze Gesicht. Sehen Sie sich einmal an, wie es geht, und folgen Sie dann den Schritten.',
    ja: '顔全体でわずか2分。まず動画をご覧になってから、手順どおりに進めましょう。',
    'zh-chs': '两分钟护理整个面部。先看一遍视频，再按步骤操作。',
  },
  youTube: 'pelto-first',
  steps: [
    step(
      {
        en: 'Moisten your face, and spread the gel on it.',
        es: 'Humedece el rostro y extiende el gel.',
        fr: 'Humidifiez votre visage et étalez-y le gel.',
        de: 'Befeuchten Sie Ihr Gesicht, und verteilen Sie das Gel darauf.',
        ja: '顔をぬらし、ジェルをのばします。',
        'zh-chs': '湿润面部，均匀涂抹凝胶。',
      },
      'help-glisane-gel',
    ),
    step(
      {
        en: 'Press the button. The device starts the treatment that you have chosen in the app.',
        es: 'Pulsa el botón. El dispositivo inicia el tratamiento que has elegido en la aplicación.',
        fr: 'Appuyez sur le bouton. L’appareil lance le soin choisi dans l’application.',
        de: 'Drücken Sie die Taste. Das Gerät beginnt mit der Behandlung, die Sie in der App gewählt haben.',
        ja: 'ボタンを押すと、アプリで選んだトリートメントが始まります。',
        'zh-chs': '按下按钮，仪器即开始您在应用中选择的护理。',
      },
      'help-glisane-button',
    ),
    step(
      {
        en: 'Glide over your skin in small circles. At each short pause, go on to the next zone.',
        es: 'Deslízalo por la piel en pequeños círculos. En cada breve pausa, pasa a la zona siguiente.',
        fr: 'Faites de petits cercles sur la peau. À chaque courte pause, passez à la zone suivante.',
        de: 'Gleiten Sie in kleinen Kreisen über die Haut. Bei jeder kurzen Pause geht es zur nächsten Zone.',
        ja: '小さな円を描くように肌をすべらせます。短く止まったら、次の部位へ移ります。',
        'zh-chs': '在肌肤上打小圈滑动。每次短暂停顿时，移到下一个区域。',
      },
      'help-glisane-using',
    ),
  ],
  after: {
    en: 'Rinse your face with lukewarm water afterwards.',
    es: 'Después, aclara el rostro con agua tibia.',
    fr: 'Rincez ensuite votre visage à l’eau tiède.',
    de: 'Spülen Sie Ihr Gesicht danach mit lauwarmem Wasser ab.',
    ja: '終わったら、ぬるま湯で顔をすすぎます。',
    'zh-chs': '之后用温水冲洗面部。',
  },
})

/**
 * The body counterpart of `firstTreatment`, with the same three stages: spread something on the
 * skin, press the button, move the device. The picture names keep the same endings, so the first
 * is `-gel` although the text speaks of body lotion. With no `before`, `after` or video, those
 * fields are all null in the entry.
 */
export const firstRoutine = topic({
  title: text({
    en: 'Your first routine',
    es: 'Tu primera rutina',
    fr: 'Votre première routine',
    de: 'Ihre erste Routine',
    ja: '初めてのルーティン',
    'zh-chs': '您的首次护理流程',
  }),
  steps: [
    step(
      {
        en: 'Spread body lotion on the part that you want to treat.',
        es: 'Aplica loción corporal en la zona que quieras tratar.',
        fr: 'Étalez du lait pour le corps sur la zone à traiter.',
        de: 'Tragen Sie Körperlotion auf die Stelle auf, die Sie behandeln möchten.',
        ja: 'お手入れしたい部位にボディローションをのばします。',
        'zh-chs': '在要护理的部位涂抹身体乳。',
      },
      'help-corvessa-gel',
    ),
    step(
      {
        en: 'Choose a routine in the app, and press the button on the handle.',
        es: 'Elige una rutina en la aplicación y pulsa el botón del mango.',
        fr: 'Choisissez une routine dans l’application et appuyez sur le bouton de la poignée.',
        de: 'Wählen Sie in der App eine Routine, und drücken Sie die Taste am Griff.',
        ja: 'アプリでルーティンを選び、持ち手のボタンを押します。',
        'zh-chs': '在应用中选择护理流程，并按下手柄上的按钮。',
      },
      'help-corvessa-button',
    ),
    step(
      {
        en: 'Stroke upwards, towards your heart, with light pressure.',
        es: 'Deslízalo hacia arriba, en dirección al corazón, con una presión ligera.',
        fr: 'Remontez vers le cœur en appuyant légèrement.',
        de: 'Streichen Sie mit leichtem Druck nach oben, zum Herzen hin.',
        ja: '軽く押しながら、心臓に向かって下から上へ動かします。',
        'zh-chs': '轻轻按压，向上朝心脏方向滑动。',
      },
      'help-corvessa-using',
    ),
  ],
})

/**
 * The order matters: the device is off and away from its charger before a damp cloth touches it,
 * and dry before it is charged again. The first step goes on with a pronoun for the name, as in
 * `retíralo`, `retirez-le` and `nehmen Sie es`. A name in `lines` therefore has to be masculine in
 * Spanish and French and neuter in German, or the sentences no longer agree.
 */
export const clean = (line: Line) => {
  // `name` is used in the first step alone, but `image` in all three: `corvessa` gives
  // `help-corvessa-button`, `help-corvessa-cleaning` and `help-corvessa-water`. The `-button`
  // picture also appears in the topic on first use, and `-water` in `safety`, so a new picture
  // shows up there as well.
  const { image, ...name } = lines[line]
  // `after` is added for `glisane` alone. For `corvessa` the condition is `false`, and spreading
  // `false` into an object adds no key, so `topic` finds no `after` and sets `post_text` to null.
  // The advice to rinse does not undo the last step: that one is about the device, this one about
  // the head once it is off. Keep the two apart when you reword either.
  return topic({
    title: text({
      en: 'Clean your device',
      es: 'Limpiar el dispositivo',
      fr: 'Nettoyer votre appareil',
      de: 'Gerät reinigen',
      ja: 'デバイスのお手入れ',
      'zh-chs': '清洁仪器',
    }),
    steps: [
      step(
        {
          en: `Switch ${name.en} off, and take it off the charger.`,
          es: `Apaga ${name.es} y retíralo del cargador.`,
          fr: `Éteignez ${name.fr} et retirez-le du chargeur.`,
          de: `Schalten Sie ${name.de} aus, und nehmen Sie es vom Ladegerät.`,
          ja: `${name.ja}の電源を切り、充電器から外します。`,
          'zh-chs': `关闭${name['zh-chs']}，并从充电器上取下。`,
        },
        `${image}-button`,
      ),
      step(
        {
          en: 'Wipe it with a soft, damp cloth after each use. A drop of mild soap helps against oils.',
          es: 'Límpialo con un paño suave y húmedo después de cada uso. Una gota de jabón neutro ayuda con los aceites.',
          fr: 'Essuyez-le avec un chiffon doux et humide après chaque utilisation. Une goutte de savon doux enlève les huiles.',
          de: 'Wischen Sie es nach jeder Behandlung mit einem weichen, feuchten Tuch ab. Ein Tropfen milde Seife hilft gegen Öle.',
          ja: '使うたびに、やわらかい湿った布でふきます。油分には低刺激の石けんを1滴つけてください。',
          'zh-chs': '每次使用后用柔软的湿布擦拭。可用一滴温和皂液去除油分。',
        },
        `${image}-cleaning`,
      ),
      step(
        {
          en: 'Never hold it under running water, and let it dry before you charge it.',
          es: 'No lo pongas nunca bajo el grifo y deja que se seque antes de cargarlo.',
          fr: 'Ne le passez jamais sous l’eau et laissez-le sécher avant de le charger.',
          de: 'Halten Sie es nie unter fließendes Wasser, und lassen Sie es trocknen, bevor Sie es laden.',
          ja: '流水には絶対に当てず、乾かしてから充電してください。',
          'zh-chs': '切勿用流水冲洗，晾干后再充电。',
        },
        `${image}-water`,
      ),
    ],
    ...(line === 'glisane' && {
      after: {
        en: 'You can take the head off and rinse it with warm water.',
        es: 'Puedes quitar el cabezal y aclararlo con agua templada.',
        fr: 'Vous pouvez retirer la tête et la rincer à l’eau tiède.',
        de: 'Den Aufsatz können Sie abnehmen und mit warmem Wasser ausspülen.',
        ja: 'ヘッドは外して、ぬるま湯ですすげます。',
        'zh-chs': '可以取下刷头，用温水冲洗。',
      },
    }),
  })
}

/**
 * Both lines get the same words, since the sentences say `it` and leave the name out; only the
 * pictures differ. Each text starts with the colour in words, so the meaning does not hang on the
 * picture. Orange and green are also described in `charge`, so a change to either light belongs in
 * both topics.
 */
export const whatLightsMean = (line: Line) => {
  const { image } = lines[line]
  // Each picture name is the prefix, `-light-` and the English colour, so `help-glisane` gives
  // `help-glisane-light-turquoise`. Two lines with five lights make ten pictures, and a sixth
  // light would need two more, one for each line.
  return topic({
    title: text({
      en: 'What the light means',
      es: 'Qué significa la luz',
      fr: 'Ce que dit le voyant',
      de: 'Was das Licht bedeutet',
      ja: 'ライトの意味',
      'zh-chs': '指示灯的含义',
    }),
    steps: [
      step(
        {
          en: 'Turquoise: it is on, and ready.',
          es: 'Turquesa: está encendido y listo.',
          fr: 'Turquoise\u00a0: il est allumé et prêt.',
          de: 'Türkis: Es ist an und bereit.',
          ja: 'ターコイズ：電源が入り、使えます。',
          'zh-chs': '青绿色：已开启，可以使用。',
        },
        `${image}-light-turquoise`,
      ),
      step(
        {
          en: 'Flashing blue: it waits for your phone.',
          es: 'Azul intermitente: espera a tu teléfono.',
          fr: 'Bleu clignotant\u00a0: il attend votre téléphone.',
          de: 'Blau blinkend: Es wartet auf Ihr Handy.',
          ja: '青の点滅：スマートフォンとの接続を待っています。',
          'zh-chs': '蓝色闪烁：正在等待手机连接。',
        },
        `${image}-light-blue`,
      ),
      step(
        {
          en: 'Orange: it is charging.',
          es: 'Naranja: se está cargando.',
          fr: 'Orange\u00a0: il se charge.',
          de: 'Orange: Es lädt.',
          ja: 'オレンジ：充電中です。',
          'zh-chs': '橙色：正在充电。',
        },
        `${image}-light-orange`,
      ),
      step(
        {
          en: 'Green: the battery is full.',
          es: 'Verde: la batería está llena.',
          fr: 'Vert\u00a0: la batterie est pleine.',
          de: 'Grün: Der Akku ist voll.',
          ja: '緑：充電が完了しました。',
          'zh-chs': '绿色：电量已满。',
        },
        `${image}-light-green`,
      ),
      step(
        {
          en: 'Red: the battery is nearly empty. Put it on its charger.',
          es: 'Rojo: la batería está casi vacía. Ponlo en el cargador.',
          fr: 'Rouge\u00a0: la batterie est presque vide. Posez-le sur son chargeur.',
          de: 'Rot: Der Akku ist fast leer. Stellen Sie es auf das Ladegerät.',
          ja: '赤：電池がほとんどありません。充電器に置いてください。',
          'zh-chs': '红色：电量即将耗尽，请放到充电器上。',
        },
        `${image}-light-red`,
      ),
    ],
  })
}

/**
 * The first step opens the settings, and the other two take place there. The third even says
 * `there`, so it would lose its sense if it came first. The two volumes are separate: the second
 * step sets that of the device, whose lowest level is silent, while the third mutes routines on
 * the phone and leaves the device as it is. `help-phone-volume` has no line in its name, so one
 * constant is enough.
 */
export const sounds = topic({
  title: text({
    en: 'Sounds and volume',
    es: 'Sonidos y volumen',
    fr: 'Sons et volume',
    de: 'Töne und Lautstärke',
    ja: '音と音量',
    'zh-chs': '声音与音量',
  }),
  before: {
    en: 'A short sound tells you when to change sides. Some routines also play calm sounds from your phone.',
    es: 'Un breve sonido te indica cuándo cambiar de lado. Algunas rutinas también reproducen sonidos relajantes en el teléfono.',
    fr: 'Un bref signal vous dit quand changer de côté. Certaines routines jouent aussi des sons apaisants sur votre téléphone.',
    de: 'Ein kurzer Ton sagt Ihnen, wann Sie die Seite wechseln. Manche Routinen spielen auch ruhige Klänge auf Ihrem Handy.',
    ja: '左右を替えるタイミングは短い音でお知らせします。スマートフォンから落ち着いた音が流れるルーティンもあります。',
    'zh-chs': '短促的提示音会告诉您何时换边。部分护理流程还会用手机播放舒缓的声音。',
  },
  steps: [
    step({
      en: 'Open your device in the app, then its settings.',
      es: 'Abre tu dispositivo en la aplicación y luego sus ajustes.',
      fr: 'Ouvrez votre appareil dans l’application, puis ses réglages.',
      de: 'Öffnen Sie Ihr Gerät in der App und dann seine Einstellungen.',
      ja: 'アプリでデバイスを開き、設定に進みます。',
      'zh-chs': '在应用中打开您的仪器，然后进入设置。',
    }),
    step(
      {
        en: 'Choose the volume of the device. The lowest level is silent.',
        es: 'Elige el volumen del dispositivo. El nivel más bajo es silencio.',
        fr: 'Choisissez le volume de l’appareil. Le niveau le plus bas est muet.',
        de: 'Wählen Sie die Lautstärke des Geräts. Die niedrigste Stufe ist stumm.',
        ja: 'デバイスの音量を選びます。一番下は無音です。',
        'zh-chs': '选择仪器音量，最低一档为静音。',
      },
      'help-phone-volume',
    ),
    step({
      en: 'To keep only the sounds of your phone quiet, mute the sounds of routines there.',
      es: 'Para silenciar solo el teléfono, silencia ahí las rutinas.',
      fr: 'Pour ne couper que les sons du téléphone, coupez-y le son des routines.',
      de: 'Soll nur Ihr Handy still bleiben, schalten Sie dort die Routinen ohne Ton.',
      ja: 'スマートフォンの音だけを消すには、同じ画面でルーティンの音を消します。',
      'zh-chs': '若只想让手机静音，请在此将护理流程静音。',
    }),
  ],
})

/**
 * The first step has the device on its charger and near the phone before the update starts, and
 * the last keeps the app open until it ends. The second says `its settings` and relies on the
 * first to have named the device, so the two can't simply change places.
 */
export const updateFirmware = (line: Line) => {
  // `name` is used in `before` alone, where it follows a preposition in several languages, as in
  // `to your body device` or `a tu dispositivo corporal`. A Spanish name that began with `el`
  // would not fit, since `a` and `el` contract to `al`.
  const { image, ...name } = lines[line]
  // The `-charging` picture depends on the line and is the one that `charge` starts with;
  // `help-phone-update` serves both lines. The second step quotes the label to press, and that
  // word changes with the language: `Firmware` in English, Spanish and German, but `Micrologiciel`
  // in French. Readers look for that very word, so a new label in the app has to be copied here.
  return topic({
    title: text({
      en: 'Update your device',
      es: 'Actualizar el dispositivo',
      fr: 'Mettre à jour votre appareil',
      de: 'Gerät aktualisieren',
      ja: 'デバイスを更新する',
      'zh-chs': '更新仪器',
    }),
    before: {
      en: `New firmware brings new treatments to ${name.en} and keeps it reliable. It takes a few minutes.`,
      es: `El firmware nuevo trae tratamientos nuevos a ${name.es} y lo mantiene fiable. Tarda unos minutos.`,
      fr: `Un nouveau micrologiciel apporte de nouveaux soins à ${name.fr} et le garde fiable. Cela prend quelques minutes.`,
      de: `Neue Firmware bringt neue Behandlungen auf ${name.de} und hält es zuverlässig. Das dauert ein paar Minuten.`,
      ja: `新しいファームウェアで${name.ja}に新しいトリートメントが加わり、動作も安定します。数分で終わります。`,
      'zh-chs': `新固件会为${name['zh-chs']}带来新的护理，并保持稳定。只需几分钟。`,
    },
    steps: [
      step(
        {
          en: 'Place the device on its charger, close to your phone.',
          es: 'Coloca el dispositivo en su cargador, cerca del teléfono.',
          fr: 'Posez l’appareil sur son chargeur, près de votre téléphone.',
          de: 'Stellen Sie das Gerät auf das Ladegerät, nah an Ihr Handy.',
          ja: 'デバイスを充電器に置き、スマートフォンの近くに置きます。',
          'zh-chs': '将仪器放在充电器上，并靠近手机。',
        },
        `${image}-charging`,
      ),
      step(
        {
          en: 'Open its settings in the app, and press “Firmware”. It can only be pressed when there is an update.',
          es: 'Abre sus ajustes en la aplicación y pulsa «Firmware». Solo se puede pulsar si hay una actualización.',
          fr: 'Ouvrez ses réglages dans l’application et appuyez sur «\u00a0Micrologiciel\u00a0». Ce n’est possible que s’il y a une mise à jour.',
          de: 'Öffnen Sie in der App seine Einstellungen, und tippen Sie auf „Firmware“. Das geht nur, wenn es etwas Neues gibt.',
          ja: 'アプリでデバイスの設定を開き、「ファームウェア」を押します。更新があるときだけ押せます。',
          'zh-chs': '在应用中打开其设置，点按“固件”。仅在有更新时才能点按。',
        },
        'help-phone-update',
      ),
      step({
        en: 'Keep the app open until it says that all is done.',
        es: 'Deja la aplicación abierta hasta que indique que ha terminado.',
        fr: 'Laissez l’application ouverte jusqu’à ce qu’elle indique que tout est terminé.',
        de: 'Lassen Sie die App offen, bis sie sagt, dass alles fertig ist.',
        ja: '完了と表示されるまで、アプリを開いたままにします。',
        'zh-chs': '请保持应用开启，直到显示完成。',
      }),
    ],
  })
}

/**
 * The conditions for asking a doctor stand in six separate texts, so a change to one has to be
 * made in all, or readers get different warnings depending on their language. The types check that
 * each language is there, not that they say the same. Only the last step has a picture, the
 * `-water` one that `clean` ends with too.
 */
export const safety = (line: Line) => {
  const { image, ...name } = lines[line]
  // Here the name opens the sentence in all six texts. The English, Spanish and French names begin
  // with a small letter and go through `capital`, so `tu dispositivo corporal` becomes `Tu
  // dispositivo corporal`. The German ones begin with `Ihr`, which has its capital already, and
  // Japanese and Chinese have no capitals. A German name with a small first letter would need
  // `capital` as well.
  return topic({
    title: text({
      en: 'Use it safely',
      es: 'Usarlo con seguridad',
      fr: 'L’utiliser en toute sécurité',
      de: 'Sicher anwenden',
      ja: '安全にお使いいただくために',
      'zh-chs': '安全使用',
    }),
    before: {
      en: `${capital(name.en)} is made for healthy adult skin. Please ask your doctor first if you are pregnant, have a pacemaker or another implant, or are being treated for a skin condition.`,
      es: `${capital(name.es)} está pensado para la piel sana de personas adultas. Consulta antes con tu médico si estás embarazada, llevas un marcapasos u otro implante, o estás en tratamiento por un problema de piel.`,
      fr: `${capital(name.fr)} est conçu pour la peau saine des adultes. Demandez d’abord l’avis de votre médecin si vous êtes enceinte, si vous portez un stimulateur cardiaque ou un autre implant, ou si vous êtes suivi pour une maladie de peau.`,
      de: `${name.de} ist für die gesunde Haut Erwachsener gemacht. Fragen Sie bitte zuerst Ihre Ärztin oder Ihren Arzt, wenn Sie schwanger sind, einen Herzschrittmacher oder ein anderes Implantat haben oder wegen einer Hautkrankheit behandelt werden.`,
      ja: `${name.ja}は、健康な大人の肌のためのものです。妊娠中の方、ペースメーカーなどの植込み型機器をお使いの方、皮膚の治療を受けている方は、先に医師にご相談ください。`,
      'zh-chs': `${name['zh-chs']}适用于健康的成人肌肤。如果您怀孕、装有起搏器或其他植入物，或正在接受皮肤治疗，请先咨询医生。`,
    },
    steps: [
      step({
        en: 'Leave out wounds, sunburn, fresh tattoos and irritated skin.',
        es: 'Evita heridas, quemaduras solares, tatuajes recientes y piel irritada.',
        fr: 'Évitez les plaies, les coups de soleil, les tatouages récents et la peau irritée.',
        de: 'Sparen Sie Wunden, Sonnenbrand, frische Tattoos und gereizte Haut aus.',
        ja: '傷、日焼け、入れたばかりのタトゥー、荒れた肌には使わないでください。',
        'zh-chs': '请避开伤口、晒伤、新纹身和受刺激的皮肤。',
      }),
      step({
        en: 'Stop if it hurts. A little redness should fade within an hour.',
        es: 'Para si te duele. Una ligera rojez debería desaparecer en una hora.',
        fr: 'Arrêtez si cela fait mal. Une légère rougeur devrait disparaître en une heure.',
        de: 'Hören Sie auf, wenn es wehtut. Eine leichte Rötung sollte innerhalb einer Stunde verschwinden.',
        ja: '痛みを感じたら中止してください。軽い赤みは1時間ほどで引きます。',
        'zh-chs': '如感到疼痛请停止使用。轻微泛红应在一小时内消退。',
      }),
      step(
        {
          en: 'Keep it away from water in a bath or shower, and from children.',
          es: 'Mantenlo lejos del agua de la bañera o la ducha, y de los niños.',
          fr: 'Gardez-le loin de l’eau du bain ou de la douche, et hors de portée des enfants.',
          de: 'Halten Sie es von Badewanne und Dusche fern und außer Reichweite von Kindern.',
          ja: 'お風呂やシャワーの水、お子さまから遠ざけてください。',
          'zh-chs': '请远离浴缸或淋浴的水，并放在儿童接触不到的地方。',
        },
        `${image}-water`,
      ),
    ],
  })
}
