import { text } from '../../../cms/fields.ts'
import { type Line, lines, step, topic } from './topic.ts'

const capital = (words: string) => words.charAt(0).toUpperCase() + words.slice(1)

export const charge = (line: Line) => {
  const { en, de, image } = lines[line]
  return topic({
    title: text({
      en: 'Charge your device',
      es: 'Cargar el dispositivo',
      fr: 'Charger votre appareil',
      de: 'Gerät aufladen',
      ja: 'デバイスを充電する',
      'zh-chs': '为仪器充电',
    }),
    before: [
      `A full charge takes about two hours and lasts for about two weeks of daily use.`,
      `Eine volle Ladung dauert etwa zwei Stunden und reicht bei täglicher Anwendung rund zwei Wochen.`,
    ],
    video: line === 'glisane' ? 'charging' : undefined,
    steps: [
      step(
        `Plug in the charger, and place ${en} upright on it. The light glows orange.`,
        `Schließen Sie das Ladegerät an, und stellen Sie ${de} aufrecht darauf. Das Licht leuchtet orange.`,
        `${image}-charging`,
      ),
      step(
        'When the light turns green, the battery is full. You can leave the device on its charger.',
        'Leuchtet das Licht grün, ist der Akku voll. Sie können das Gerät auf dem Ladegerät stehen lassen.',
        `${image}-charged`,
      ),
    ],
    after: [
      'No light? Wipe the contacts at the foot of the device with a dry cloth, and try another socket.',
      'Kein Licht? Wischen Sie die Kontakte am Fuß des Geräts mit einem trockenen Tuch ab, und versuchen Sie es an einer anderen Steckdose.',
    ],
  })
}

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
      'Hold the handle firmly, and pull the head straight off.',
      'Halten Sie den Griff fest, und ziehen Sie den Aufsatz gerade ab.',
      'help-head-off',
    ),
    step(
      'Place the new head on the handle, and press until it clicks. The app shows which head is on.',
      'Setzen Sie den neuen Aufsatz auf den Griff, und drücken Sie, bis er einrastet. Die App zeigt, welcher Aufsatz sitzt.',
      'help-head-on',
    ),
  ],
  after: [
    'Use a new cleansing head every three months.',
    'Nehmen Sie alle drei Monate einen neuen Reinigungsaufsatz.',
  ],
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
    step(
      'Gentle (white) is for dry or sensitive skin.',
      'Sanft (weiß) ist für trockene oder empfindliche Haut.',
    ),
    step('Normal (blue) suits most skin.', 'Normal (blau) passt zu den meisten Hauttypen.'),
    step(
      'Firm (violet) is for oily skin, and for a thorough cleanse.',
      'Fest (violett) ist für ölige Haut und für eine gründliche Reinigung.',
    ),
    step(
      'Accent (pink) is for small areas, such as around the eyes.',
      'Akzent (pink) ist für kleine Stellen, etwa um die Augen.',
    ),
  ],
  after: [
    'The app tells you when a treatment needs another head.',
    'Die App sagt Ihnen, wenn eine Behandlung einen anderen Aufsatz braucht.',
  ],
})

export const firstTreatment = topic({
  title: text({
    en: 'Your first treatment',
    es: 'Tu primer tratamiento',
    fr: 'Votre premier soin',
    de: 'Ihre erste Behandlung',
    ja: '初めてのトリートメント',
    'zh-chs': '您的首次护理',
  }),
  before: [
    'Two minutes for your whole face. Watch once how it goes, then follow the steps.',
    'Zwei Minuten für das ganze Gesicht. Sehen Sie sich einmal an, wie es geht, und folgen Sie dann den Schritten.',
  ],
  youTube: 'pelto-first',
  steps: [
    step(
      'Moisten your face, and spread the gel on it.',
      'Befeuchten Sie Ihr Gesicht, und verteilen Sie das Gel darauf.',
      'help-glisane-gel',
    ),
    step(
      'Press the button. The device starts the treatment that you have chosen in the app.',
      'Drücken Sie die Taste. Das Gerät beginnt mit der Behandlung, die Sie in der App gewählt haben.',
      'help-glisane-button',
    ),
    step(
      'Glide over your skin in small circles. At each short pause, go on to the next zone.',
      'Gleiten Sie in kleinen Kreisen über die Haut. Bei jeder kurzen Pause geht es zur nächsten Zone.',
      'help-glisane-using',
    ),
  ],
  after: [
    'Rinse your face with lukewarm water afterwards.',
    'Spülen Sie Ihr Gesicht danach mit lauwarmem Wasser ab.',
  ],
})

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
      'Spread body lotion on the part that you want to treat.',
      'Tragen Sie Körperlotion auf die Stelle auf, die Sie behandeln möchten.',
      'help-corvessa-gel',
    ),
    step(
      'Choose a routine in the app, and press the button on the handle.',
      'Wählen Sie in der App eine Routine, und drücken Sie die Taste am Griff.',
      'help-corvessa-button',
    ),
    step(
      'Stroke upwards, towards your heart, with light pressure.',
      'Streichen Sie mit leichtem Druck nach oben, zum Herzen hin.',
      'help-corvessa-using',
    ),
  ],
})

export const clean = (line: Line) => {
  const { en, de, image } = lines[line]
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
        `Switch ${en} off, and take it off the charger.`,
        `Schalten Sie ${de} aus, und nehmen Sie es vom Ladegerät.`,
        `${image}-button`,
      ),
      step(
        'Wipe it with a soft, damp cloth after each use. A drop of mild soap helps against oils.',
        'Wischen Sie es nach jeder Anwendung mit einem weichen, feuchten Tuch ab. Ein Tropfen milde Seife hilft gegen Öle.',
        `${image}-cleaning`,
      ),
      step(
        'Never hold it under running water, and let it dry before you charge it.',
        'Halten Sie es nie unter fließendes Wasser, und lassen Sie es trocknen, bevor Sie es laden.',
        `${image}-water`,
      ),
    ],
    ...(line === 'glisane' && {
      after: [
        'You can take the head off and rinse it with warm water.',
        'Den Aufsatz können Sie abnehmen und mit warmem Wasser ausspülen.',
      ],
    }),
  })
}

export const whatLightsMean = (line: Line) => {
  const { image } = lines[line]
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
        'Turquoise: it is on, and ready.',
        'Türkis: Es ist an und bereit.',
        `${image}-light-turquoise`,
      ),
      step(
        'Flashing blue: it waits for your phone.',
        'Blau blinkend: Es wartet auf Ihr Handy.',
        `${image}-light-blue`,
      ),
      step('Orange: it is charging.', 'Orange: Es lädt.', `${image}-light-orange`),
      step('Green: the battery is full.', 'Grün: Der Akku ist voll.', `${image}-light-green`),
      step(
        'Red: the battery is nearly empty. Put it on its charger.',
        'Rot: Der Akku ist fast leer. Stellen Sie es auf das Ladegerät.',
        `${image}-light-red`,
      ),
    ],
  })
}

export const sounds = topic({
  title: text({
    en: 'Sounds and volume',
    es: 'Sonidos y volumen',
    fr: 'Sons et volume',
    de: 'Töne und Lautstärke',
    ja: '音と音量',
    'zh-chs': '声音与音量',
  }),
  before: [
    'A short sound tells you when to change sides. Some routines also play calm sounds from your phone.',
    'Ein kurzer Ton sagt Ihnen, wann Sie die Seite wechseln. Manche Routinen spielen auch ruhige Klänge auf Ihrem Handy.',
  ],
  steps: [
    step(
      'Open your device in the app, then its settings.',
      'Öffnen Sie Ihr Gerät in der App und dann seine Einstellungen.',
    ),
    step(
      'Choose the volume of the device. The lowest level is silent.',
      'Wählen Sie die Lautstärke des Geräts. Die niedrigste Stufe ist stumm.',
      'help-phone-volume',
    ),
    step(
      'To keep only the sounds of your phone quiet, mute the sounds of routines there.',
      'Soll nur Ihr Handy still bleiben, schalten Sie dort die Routinen ohne Ton.',
    ),
  ],
})

export const updateFirmware = (line: Line) => {
  const { en, de, image } = lines[line]
  return topic({
    title: text({
      en: 'Update your device',
      es: 'Actualizar el dispositivo',
      fr: 'Mettre à jour votre appareil',
      de: 'Gerät aktualisieren',
      ja: 'デバイスを更新する',
      'zh-chs': '更新仪器',
    }),
    before: [
      `New firmware brings new treatments to ${en} and keeps it reliable. It takes a few minutes.`,
      `Neue Firmware bringt neue Behandlungen auf ${de} und hält es zuverlässig. Das dauert ein paar Minuten.`,
    ],
    steps: [
      step(
        'Place the device on its charger, close to your phone.',
        'Stellen Sie das Gerät auf das Ladegerät, nah an Ihr Handy.',
        `${image}-charging`,
      ),
      step(
        'Open its settings in the app, and press “Firmware”. It can only be pressed when there is an update.',
        'Öffnen Sie in der App seine Einstellungen, und tippen Sie auf „Firmware“. Das geht nur, wenn es etwas Neues gibt.',
        'help-phone-update',
      ),
      step(
        'Keep the app open until it says that all is done.',
        'Lassen Sie die App offen, bis sie sagt, dass alles fertig ist.',
      ),
    ],
  })
}

export const safety = (line: Line) => {
  const { en, de, image } = lines[line]
  return topic({
    title: text({
      en: 'Use it safely',
      es: 'Usarlo con seguridad',
      fr: 'L’utiliser en toute sécurité',
      de: 'Sicher anwenden',
      ja: '安全にお使いいただくために',
      'zh-chs': '安全使用',
    }),
    before: [
      `${capital(en)} is made for healthy adult skin. Please ask your doctor first if you are pregnant, have a pacemaker or another implant, or are being treated for a skin condition.`,
      `${de} ist für die gesunde Haut Erwachsener gemacht. Fragen Sie bitte zuerst Ihre Ärztin oder Ihren Arzt, wenn Sie schwanger sind, einen Herzschrittmacher oder ein anderes Implantat haben oder wegen einer Hautkrankheit behandelt werden.`,
    ],
    steps: [
      step(
        'Leave out wounds, sunburn, fresh tattoos and irritated skin.',
        'Sparen Sie Wunden, Sonnenbrand, frische Tattoos und gereizte Haut aus.',
      ),
      step(
        'Stop if it hurts. A little redness should fade within an hour.',
        'Hören Sie auf, wenn es wehtut. Eine leichte Rötung sollte innerhalb einer Stunde verschwinden.',
      ),
      step(
        'Keep it away from water in a bath or shower, and from children.',
        'Halten Sie es von Badewanne und Dusche fern und außer Reichweite von Kindern.',
        `${image}-water`,
      ),
    ],
  })
}
