/*
 * Builds the help topics about finding, pairing and connecting a device, and about the permissions
 * a phone must give. Each topic is put together by topic from a title and a list of steps, and
 * each step from its wording in six languages with an optional picture. Topics that name the
 * device or show it are functions of a line, which read its name and picture prefix from lines.
 * The others are constants made once when the module loads, and the help categories can list them
 * for more than one line.
 */
import { text } from '../../../cms/fields.ts'
import { type Line, lines, step, topic } from './topic.ts'

/**
 * This step concerns the phone alone, so it needs no line. It is made once, and noConnection
 * passes the same object to topic for whichever line it is called with.
 */
const bluetoothOn = step(
  {
    en: 'Switch Bluetooth on in the settings of your phone.',
    es: 'Activa el Bluetooth en los ajustes del teléfono.',
    fr: 'Activez le Bluetooth dans les réglages de votre téléphone.',
    de: 'Schalten Sie in den Einstellungen Ihres Handys Bluetooth ein.',
    ja: 'スマートフォンの設定でBluetoothをオンにします。',
    'zh-chs': '在手机设置中打开蓝牙。',
  },
  'help-phone-bluetooth',
)
/**
 * The wording opens with "If nothing helps", so this step makes sense only at the end of a list,
 * where noConnection puts it.
 */
const restartPhone = step(
  {
    en: 'If nothing helps, restart your phone, and open Pelto again.',
    es: 'Si nada ayuda, reinicia el teléfono y vuelve a abrir Pelto.',
    fr: 'Si rien n’y fait, redémarrez votre téléphone et rouvrez Pelto.',
    de: 'Wenn nichts hilft, starten Sie Ihr Handy neu, und öffnen Sie Pelto noch einmal.',
    ja: 'それでも直らないときは、スマートフォンを再起動し、Peltoを開き直します。',
    'zh-chs': '如果仍无法解决，请重启手机并重新打开 Pelto。',
  },
  'help-phone-restart',
)

/**
 * Makes the topic for a device that is already known but does not connect. The first step names
 * the device, and three pictures show it, so both the wording and the pictures depend on the line.
 * The two phone steps above are the same for either line. The categories call this twice for a
 * line, once for everyday help and once for connection trouble, and each call builds a new topic.
 */
export const noConnection = (line: Line) => {
  // Takes the picture prefix out and leaves the names by language in name, so name.de is the
  // German form. The names stand inside sentences: the Spanish and French ones follow "de", so a
  // form that began with "el" or "le" would need "del" or "du" instead. The key 'zh-chs' has a
  // hyphen and must be read with brackets.
  const { image, ...name } = lines[line]
  // The introduction tells readers to go from top to bottom, so the order is part of the help:
  // waking the device comes first, the ten minutes of charging come late, and the restart of the
  // phone closes the list. The prefix must have pictures ending in -button, -near and -charging; a
  // new line needs these three before it can use this topic.
  return topic({
    title: text({
      en: 'It does not connect',
      es: 'No se conecta',
      fr: 'Il ne se connecte pas',
      de: 'Es verbindet sich nicht',
      ja: '接続できないとき',
      'zh-chs': '无法连接',
    }),
    before: {
      en: 'Try one step after the other.',
      es: 'Prueba los pasos uno tras otro.',
      fr: 'Essayez les étapes l’une après l’autre.',
      de: 'Versuchen Sie einen Schritt nach dem anderen.',
      ja: '上から順にお試しください。',
      'zh-chs': '请逐步尝试。',
    },
    steps: [
      step(
        {
          en: `Press the button of ${name.en} until its light comes on.`,
          es: `Pulsa el botón de ${name.es} hasta que se encienda la luz.`,
          fr: `Appuyez sur le bouton de ${name.fr} jusqu’à ce que le voyant s’allume.`,
          de: `Drücken Sie die Taste, bis ${name.de} leuchtet.`,
          ja: `ライトがつくまで${name.ja}のボタンを押します。`,
          'zh-chs': `按住${name['zh-chs']}的按钮，直到指示灯亮起。`,
        },
        `${image}-button`,
      ),
      bluetoothOn,
      step(
        {
          en: 'Keep the device within one metre of your phone.',
          es: 'Mantén el dispositivo a menos de un metro del teléfono.',
          fr: 'Gardez l’appareil à moins d’un mètre de votre téléphone.',
          de: 'Lassen Sie das Gerät höchstens einen Meter von Ihrem Handy entfernt.',
          ja: 'デバイスをスマートフォンから1メートル以内に置きます。',
          'zh-chs': '让仪器与手机保持在一米以内。',
        },
        `${image}-near`,
      ),
      step(
        {
          en: 'Charge it for at least ten minutes. An empty device cannot be found.',
          es: 'Cárgalo al menos diez minutos. Un dispositivo sin batería no se puede encontrar.',
          fr: 'Chargez-le au moins dix minutes. Un appareil vide est introuvable.',
          de: 'Laden Sie es mindestens zehn Minuten. Ein leeres Gerät lässt sich nicht finden.',
          ja: '10分以上充電します。電池が切れたデバイスは見つかりません。',
          'zh-chs': '至少充电十分钟。没电的仪器无法被找到。',
        },
        `${image}-charging`,
      ),
      restartPhone,
    ],
  })
}

/**
 * Makes the topic for a connection that starts but does not hold. The wording never names the
 * device, so the line serves only to pick the picture ending in -connected for the last step, and
 * lines is read there directly. The first two steps give causes to remove, another phone or tablet
 * and radio disturbance, and go without a picture. The last one reassures: the treatment goes on
 * without the phone, so a break needs no action from the reader.
 */
export const connectionBreaks = (line: Line) =>
  topic({
    title: text({
      en: 'The connection breaks off',
      es: 'La conexión se interrumpe',
      fr: 'La connexion s’interrompt',
      de: 'Die Verbindung bricht ab',
      ja: '接続が途切れるとき',
      'zh-chs': '连接中断',
    }),
    steps: [
      step({
        en: 'Close Pelto on other phones and tablets: a device speaks to one of them at a time.',
        es: 'Cierra Pelto en otros teléfonos y tabletas: un dispositivo solo habla con uno a la vez.',
        fr: 'Fermez Pelto sur les autres téléphones et tablettes\u00a0: un appareil ne parle qu’à un seul à la fois.',
        de: 'Schließen Sie Pelto auf anderen Handys und Tablets: Ein Gerät spricht immer nur mit einem.',
        ja: 'ほかのスマートフォンやタブレットのPeltoを閉じます。デバイスが接続できるのは1台ずつです。',
        'zh-chs': '请在其他手机和平板上关闭 Pelto：仪器一次只能连接一台。',
      }),
      step({
        en: 'Keep away from microwave ovens and wireless speakers, which can disturb Bluetooth.',
        es: 'Aléjate de microondas y altavoces inalámbricos, que pueden interferir con el Bluetooth.',
        fr: 'Éloignez-vous des fours à micro-ondes et des enceintes sans fil, qui peuvent gêner le Bluetooth.',
        de: 'Halten Sie Abstand zu Mikrowellen und kabellosen Lautsprechern, die Bluetooth stören können.',
        ja: 'Bluetoothの妨げになる電子レンジやワイヤレススピーカーから離れます。',
        'zh-chs': '请远离微波炉和无线音箱，它们可能干扰蓝牙。',
      }),
      step(
        {
          en: 'Your device finishes a treatment by itself. The app catches up once both are close again.',
          es: 'El dispositivo termina el tratamiento por sí solo. La aplicación se pone al día cuando vuelven a estar cerca.',
          fr: 'Votre appareil termine un soin tout seul. L’application se met à jour dès que les deux sont à nouveau proches.',
          de: 'Ihr Gerät führt eine Behandlung auch allein zu Ende. Die App holt alles nach, sobald beide wieder nah beieinander sind.',
          ja: '接続が切れても、デバイスは最後までトリートメントを続けます。近くに戻ると、アプリに反映されます。',
          'zh-chs': '仪器会自行完成护理。两者再次靠近后，应用会自动同步。',
        },
        `${lines[line].image}-connected`,
      ),
    ],
  })

/** Only devices of one manufacturer can be recovered; there the page has a button for it. */
export const recover = topic({
  title: text({
    en: 'The light keeps flashing blue',
    es: 'La luz azul no deja de parpadear',
    fr: 'Le voyant bleu clignote sans cesse',
    de: 'Das Licht blinkt immer weiter blau',
    ja: 'ライトが青く点滅し続けるとき',
    'zh-chs': '指示灯持续闪烁蓝光',
  }),
  image: 'help-glisane-light-blue',
  before: {
    en: 'An update may have stopped half-way. You can write the firmware anew; your treatments and your progress stay.',
    es: 'Puede que una actualización se haya detenido a medias. Puedes volver a instalar el firmware; tus tratamientos y tu progreso se conservan.',
    fr: 'Une mise à jour s’est peut-être arrêtée en route. Vous pouvez réinstaller le micrologiciel\u00a0; vos soins et vos progrès sont conservés.',
    de: 'Vielleicht ist eine Aktualisierung stehen geblieben. Sie können die Firmware neu aufspielen; Ihre Behandlungen und Ihr Fortschritt bleiben erhalten.',
    ja: '更新が途中で止まった可能性があります。ファームウェアを書き込み直せます。トリートメントや記録は消えません。',
    'zh-chs': '更新可能中途停止。您可以重新写入固件；护理和进度会保留。',
  },
  steps: [
    step(
      {
        en: 'Place your Glisane on its charger, close to your phone.',
        es: 'Coloca tu Glisane en el cargador, cerca del teléfono.',
        fr: 'Posez votre Glisane sur son chargeur, près de votre téléphone.',
        de: 'Stellen Sie Ihr Glisane auf das Ladegerät, nah an Ihr Handy.',
        ja: 'Glisaneを充電器に置き、スマートフォンの近くに置きます。',
        'zh-chs': '将您的 Glisane 放在充电器上，并靠近手机。',
      },
      'help-glisane-charging',
    ),
    step({
      en: 'Press the button at the end of this page, and follow the instructions.',
      es: 'Pulsa el botón al final de esta página y sigue las instrucciones.',
      fr: 'Appuyez sur le bouton en bas de cette page et suivez les instructions.',
      de: 'Tippen Sie auf den Knopf am Ende dieser Seite, und folgen Sie den Anweisungen.',
      ja: 'この画面の下のボタンを押し、案内に従います。',
      'zh-chs': '点按本页底部的按钮，并按照说明操作。',
    }),
  ],
})

/**
 * Makes the topic for pairing a device anew. Its last step differs in kind between the lines: for
 * 'glisane' it gets the picture ending in -near and empty options, while for 'corvessa' it gets no
 * picture and the video 'pairing'. The undefined keeps the picture's place, because the options
 * are the third argument of step.
 */
export const pairAgain = (line: Line) => {
  // Here the name is the object of a verb, as in "schalten Sie ... ein", whereas in noConnection
  // and notFound the German name is the subject of "leuchtet". One form per language has to fit
  // both places, so try a changed name in lines in all three topics.
  const { image, ...name } = lines[line]
  return topic({
    title: text({
      en: 'Pair it again, or with a new phone',
      es: 'Volver a vincularlo, o con otro teléfono',
      fr: 'L’associer à nouveau, ou à un autre téléphone',
      de: 'Neu koppeln, auch mit neuem Handy',
      ja: 'もう一度接続する・機種変更したとき',
      'zh-chs': '重新配对或更换手机',
    }),
    steps: [
      step(
        {
          en: 'Open the settings of the device in the app, and press “Forget this device”. On a new phone there is nothing to forget.',
          es: 'Abre los ajustes del dispositivo en la aplicación y pulsa «Olvidar este dispositivo». En un teléfono nuevo no hay nada que olvidar.',
          fr: 'Ouvrez les réglages de l’appareil dans l’application et appuyez sur «\u00a0Oublier cet appareil\u00a0». Sur un nouveau téléphone, il n’y a rien à oublier.',
          de: 'Öffnen Sie in der App die Einstellungen des Geräts, und tippen Sie auf „Gerät entfernen“. Auf einem neuen Handy gibt es nichts zu entfernen.',
          ja: 'アプリでデバイスの設定を開き、「このデバイスを削除」を押します。新しいスマートフォンでは不要です。',
          'zh-chs': '在应用中打开仪器设置，点按“忘记此仪器”。新手机无需此步骤。',
        },
        'help-phone-forget',
      ),
      step(
        {
          en: 'Sign in to the account that you have paired it with before.',
          es: 'Inicia sesión con la cuenta con la que lo vinculaste.',
          fr: 'Connectez-vous au compte auquel vous l’aviez associé.',
          de: 'Melden Sie sich mit dem Konto an, mit dem Sie es zuvor gekoppelt haben.',
          ja: '以前に接続したときのアカウントでサインインします。',
          'zh-chs': '登录之前配对时使用的账户。',
        },
        'help-phone-sign',
      ),
      step(
        {
          en: `Under “Devices”, press “Pair a device”, and switch ${name.en} on.`,
          es: `En «Equipos», pulsa «Vincular un dispositivo» y enciende ${name.es}.`,
          fr: `Sous «\u00a0Appareils\u00a0», appuyez sur «\u00a0Associer un appareil\u00a0» et allumez ${name.fr}.`,
          de: `Tippen Sie unter „Geräte“ auf „Gerät koppeln“, und schalten Sie ${name.de} ein.`,
          ja: `「デバイス」で「デバイスを接続」を押し、${name.ja}の電源を入れます。`,
          'zh-chs': `在“仪器”中点按“配对仪器”，并打开${name['zh-chs']}。`,
        },
        line === 'glisane' ? `${image}-near` : undefined,
        line === 'corvessa' ? { video: 'pairing' } : {},
      ),
    ],
  })
}

/**
 * Makes the topic for a search that does not show the device, which is the first one in the
 * pairing category of a line. It says nothing about charging, because that category lists the
 * charge topic right after it.
 */
export const notFound = (line: Line) => {
  // As in noConnection, this parts the picture prefix from the names. The prefix must have
  // pictures ending in -button and -near.
  const { image, ...name } = lines[line]
  // The first step adds to the one in noConnection that the light goes off after a few minutes:
  // readers who search too late have to press the button again. The last step asks about another
  // phone because a device speaks to one phone or tablet at a time, as connectionBreaks says, so a
  // phone elsewhere in the home can keep it busy.
  return topic({
    title: text({
      en: 'Your device is not found',
      es: 'No se encuentra tu dispositivo',
      fr: 'Votre appareil est introuvable',
      de: 'Ihr Gerät wird nicht gefunden',
      ja: 'デバイスが見つからないとき',
      'zh-chs': '找不到您的仪器',
    }),
    steps: [
      step(
        {
          en: `Press the button of ${name.en} until its light comes on. It goes off again after a few minutes.`,
          es: `Pulsa el botón de ${name.es} hasta que se encienda la luz. Se apaga sola a los pocos minutos.`,
          fr: `Appuyez sur le bouton de ${name.fr} jusqu’à ce que le voyant s’allume. Il s’éteint après quelques minutes.`,
          de: `Drücken Sie die Taste, bis ${name.de} leuchtet. Nach einigen Minuten geht es wieder aus.`,
          ja: `ライトがつくまで${name.ja}のボタンを押します。数分たつと消えます。`,
          'zh-chs': `按住${name['zh-chs']}的按钮，直到指示灯亮起。几分钟后会自动熄灭。`,
        },
        `${image}-button`,
      ),
      step(
        {
          en: 'Hold it close to your phone, and search again.',
          es: 'Acércalo al teléfono y vuelve a buscar.',
          fr: 'Tenez-le près de votre téléphone et relancez la recherche.',
          de: 'Halten Sie es nah an Ihr Handy, und suchen Sie noch einmal.',
          ja: 'スマートフォンに近づけて、もう一度検索します。',
          'zh-chs': '将其靠近手机，再次搜索。',
        },
        `${image}-near`,
      ),
      step({
        en: 'Is it paired with another phone? Switch Bluetooth off there for the time being.',
        es: '¿Está vinculado con otro teléfono? Desactiva allí el Bluetooth de momento.',
        fr: 'Est-il associé à un autre téléphone\u00a0? Coupez-y le Bluetooth pour le moment.',
        de: 'Ist es mit einem anderen Handy gekoppelt? Schalten Sie dort so lange Bluetooth aus.',
        ja: '別のスマートフォンに接続していませんか？そちらのBluetoothをしばらくオフにします。',
        'zh-chs': '是否已与其他手机配对？请暂时关闭那部手机的蓝牙。',
      }),
    ],
  })
}

/**
 * Explains why pairing is refused when the device is registered to another account. The wording
 * names no device, so one constant serves the pairing category of both lines. The comparison of
 * the digits has to come first, since the two steps after it are its possible outcomes: the
 * reader's own second account, which calls for signing in with it, or a device passed on by
 * somebody else, which customer care has to settle.
 */
export const someoneElses = topic({
  title: text({
    en: 'It belongs to another account',
    es: 'Pertenece a otra cuenta',
    fr: 'Il appartient à un autre compte',
    de: 'Es gehört zu einem anderen Konto',
    ja: '別のアカウントに登録されているとき',
    'zh-chs': '它属于另一个账户',
  }),
  before: {
    en: 'A device remembers who has paired it first, so that nobody else can take it over.',
    es: 'Un dispositivo recuerda quién lo vinculó primero, para que nadie más pueda quedárselo.',
    fr: 'Un appareil retient qui l’a associé en premier, pour que personne d’autre ne puisse se l’approprier.',
    de: 'Ein Gerät merkt sich, wer es zuerst gekoppelt hat, damit niemand sonst es übernehmen kann.',
    ja: 'デバイスは最初に接続した方を記憶し、ほかの人が使えないようにしています。',
    'zh-chs': '仪器会记住首位配对者，以免被他人占用。',
  },
  steps: [
    step(
      {
        en: 'Compare the last digits of the account number that the app shows with your own.',
        es: 'Compara las últimas cifras del número de cuenta que muestra la aplicación con las tuyas.',
        fr: 'Comparez les derniers chiffres du numéro de compte affiché avec les vôtres.',
        de: 'Vergleichen Sie die letzten Ziffern der Kontonummer, die die App zeigt, mit Ihrer eigenen.',
        ja: 'アプリに表示されるアカウント番号の末尾を、ご自分のものと比べます。',
        'zh-chs': '将应用显示的账号末几位与您自己的进行比较。',
      },
      'help-phone-sign',
    ),
    step({
      en: 'Is it another account of yours? Sign in with that one.',
      es: '¿Es otra de tus cuentas? Inicia sesión con ella.',
      fr: 'Est-ce un autre de vos comptes\u00a0? Connectez-vous avec celui-ci.',
      de: 'Ist es ein anderes Konto von Ihnen? Melden Sie sich damit an.',
      ja: 'ご自分の別のアカウントなら、そちらでサインインします。',
      'zh-chs': '是您的另一个账户吗？请用它登录。',
    }),
    step({
      en: 'Did you get it from somebody? Please write to our customer care.',
      es: '¿Te lo ha dado alguien? Escribe a nuestra atención al cliente.',
      fr: 'L’avez-vous reçu de quelqu’un\u00a0? Écrivez à notre service client.',
      de: 'Haben Sie es von jemandem bekommen? Schreiben Sie bitte unserem Kundenservice.',
      ja: 'どなたかから譲り受けた場合は、カスタマーサービスにご連絡ください。',
      'zh-chs': '是从别人那里得到的吗？请联系我们的客服。',
    }),
  ],
})

/**
 * Leads through the Android settings that let the app search for devices. The second step covers
 * two cases because Android changed its rules: newer releases have a permission of their own for
 * nearby devices, while Android 11 and older tie a Bluetooth search to the location permission and
 * to location services being on. Being asked for a location to find a device may surprise readers,
 * and the sentence in after answers that. Keep both cases as long as the app runs on such old
 * releases.
 */
export const allowOnAndroid = topic({
  title: text({
    en: 'Allow Pelto to find devices on Android',
    es: 'Permitir que Pelto busque dispositivos en Android',
    fr: 'Autoriser Pelto à chercher des appareils sur Android',
    de: 'Pelto auf Android nach Geräten suchen lassen',
    ja: 'Androidでデバイスの検索を許可する',
    'zh-chs': '在 Android 上允许 Pelto 查找仪器',
  }),
  steps: [
    step({
      en: 'Open the settings of your phone, then “Apps” and “Pelto”.',
      es: 'Abre los ajustes del teléfono, luego «Aplicaciones» y «Pelto».',
      fr: 'Ouvrez les réglages de votre téléphone, puis «\u00a0Applications\u00a0» et «\u00a0Pelto\u00a0».',
      de: 'Öffnen Sie die Einstellungen Ihres Handys, dann „Apps“ und „Pelto“.',
      ja: 'スマートフォンの設定を開き、「アプリ」から「Pelto」を選びます。',
      'zh-chs': '打开手机设置，依次选择“应用”和“Pelto”。',
    }),
    step(
      {
        en: 'Under “Permissions”, allow “Nearby devices”. On Android 11 and older, allow “Location”, and switch the location services on.',
        es: 'En «Permisos», permite «Dispositivos cercanos». En Android 11 y anteriores, permite «Ubicación» y activa los servicios de ubicación.',
        fr: 'Sous «\u00a0Autorisations\u00a0», autorisez «\u00a0Appareils à proximité\u00a0». Sur Android 11 et versions antérieures, autorisez «\u00a0Position\u00a0» et activez la localisation.',
        de: 'Erlauben Sie unter „Berechtigungen“ „Geräte in der Nähe“. Auf Android 11 und älter erlauben Sie „Standort“, und schalten Sie die Standortdienste ein.',
        ja: '「権限」で「付近のデバイス」を許可します。Android 11以前では「位置情報」を許可し、位置情報サービスをオンにします。',
        'zh-chs':
          '在“权限”中允许“附近的设备”。Android 11 及更早版本请允许“位置信息”，并打开定位服务。',
      },
      'help-phone-permission',
    ),
  ],
  after: {
    en: 'Pelto does not store where you are.',
    es: 'Pelto no guarda dónde estás.',
    fr: 'Pelto n’enregistre pas votre position.',
    de: 'Pelto speichert nicht, wo Sie sind.',
    ja: 'Peltoが位置情報を保存することはありません。',
    'zh-chs': 'Pelto 不会保存您的位置。',
  },
})

/**
 * Leads to the Bluetooth switch on the app's own page in the iPhone settings. iOS asks for this
 * permission once, so after a refusal the settings are the way to grant it. No step about location
 * is needed, since iOS does not tie a Bluetooth search to it. The second step shares the picture
 * 'help-phone-permission' with the Android topic, so replacing that picture changes both.
 */
export const allowOnIPhone = topic({
  title: text({
    en: 'Allow Bluetooth on your iPhone',
    es: 'Permitir Bluetooth en el iPhone',
    fr: 'Autoriser le Bluetooth sur l’iPhone',
    de: 'Bluetooth auf dem iPhone erlauben',
    ja: 'iPhoneでBluetoothを許可する',
    'zh-chs': '在 iPhone 上允许使用蓝牙',
  }),
  steps: [
    step({
      en: 'Open “Settings” on your iPhone, and choose “Pelto”.',
      es: 'Abre «Ajustes» en el iPhone y elige «Pelto».',
      fr: 'Ouvrez «\u00a0Réglages\u00a0» sur votre iPhone et choisissez «\u00a0Pelto\u00a0».',
      de: 'Öffnen Sie auf Ihrem iPhone „Einstellungen“, und wählen Sie „Pelto“.',
      ja: 'iPhoneの「設定」を開き、「Pelto」を選びます。',
      'zh-chs': '打开 iPhone 的“设置”，选择“Pelto”。',
    }),
    step(
      {
        en: 'Switch “Bluetooth” on, and come back to the app.',
        es: 'Activa «Bluetooth» y vuelve a la aplicación.',
        fr: 'Activez «\u00a0Bluetooth\u00a0» et revenez à l’application.',
        de: 'Schalten Sie „Bluetooth“ ein, und kehren Sie in die App zurück.',
        ja: '「Bluetooth」をオンにして、アプリに戻ります。',
        'zh-chs': '打开“蓝牙”，然后返回应用。',
      },
      'help-phone-permission',
    ),
  ],
})
