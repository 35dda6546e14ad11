import { text } from '../../../cms/fields.ts'
import { type Line, lines, step, topic } from './topic.ts'

const bluetoothOn = step(
  'Switch Bluetooth on in the settings of your phone.',
  'Schalten Sie in den Einstellungen Ihres Handys Bluetooth ein.',
  'help-phone-bluetooth',
)
const restartPhone = step(
  'If nothing helps, restart your phone, and open Pelto again.',
  'Wenn nichts hilft, starten Sie Ihr Handy neu, und öffnen Sie Pelto noch einmal.',
  'help-phone-restart',
)

export const noConnection = (line: Line) => {
  const { en, de, image } = lines[line]
  return topic({
    title: text({
      en: 'It does not connect',
      es: 'No se conecta',
      fr: 'Il ne se connecte pas',
      de: 'Es verbindet sich nicht',
      ja: '接続できないとき',
      'zh-chs': '无法连接',
    }),
    before: ['Try one step after the other.', 'Versuchen Sie einen Schritt nach dem anderen.'],
    steps: [
      step(
        `Press the button of ${en} until its light comes on.`,
        `Drücken Sie die Taste, bis ${de} leuchtet.`,
        `${image}-button`,
      ),
      bluetoothOn,
      step(
        'Keep the device within one metre of your phone.',
        'Lassen Sie das Gerät höchstens einen Meter von Ihrem Handy entfernt.',
        `${image}-near`,
      ),
      step(
        'Charge it for at least ten minutes. An empty device cannot be found.',
        'Laden Sie es mindestens zehn Minuten. Ein leeres Gerät lässt sich nicht finden.',
        `${image}-charging`,
      ),
      restartPhone,
    ],
  })
}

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
      step(
        'Close Pelto on other phones and tablets: a device speaks to one of them at a time.',
        'Schließen Sie Pelto auf anderen Handys und Tablets: Ein Gerät spricht immer nur mit einem.',
      ),
      step(
        'Keep away from microwave ovens and wireless speakers, which can disturb Bluetooth.',
        'Halten Sie Abstand zu Mikrowellen und kabellosen Lautsprechern, die Bluetooth stören können.',
      ),
      step(
        'Your device finishes a treatment by itself. The app catches up once both are close again.',
        'Ihr Gerät führt eine Behandlung auch allein zu Ende. Die App holt alles nach, sobald beide wieder nah beieinander sind.',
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
  before: [
    'An update may have stopped half-way. You can write the firmware anew; your treatments and your progress stay.',
    'Vielleicht ist eine Aktualisierung stehen geblieben. Sie können die Firmware neu aufspielen; Ihre Behandlungen und Ihr Fortschritt bleiben erhalten.',
  ],
  steps: [
    step(
      'Place your Glisane on its charger, close to your phone.',
      'Stellen Sie Ihr Glisane auf das Ladegerät, nah an Ihr Handy.',
      'help-glisane-charging',
    ),
    step(
      'Press the button at the end of this page, and follow the instructions.',
      'Tippen Sie auf den Knopf am Ende dieser Seite, und folgen Sie den Anweisungen.',
    ),
  ],
})

export const pairAgain = (line: Line) => {
  const { en, de, image } = lines[line]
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
        'Open the settings of the device in the app, and press “Forget this device”. On a new phone there is nothing to forget.',
        'Öffnen Sie in der App die Einstellungen des Geräts, und tippen Sie auf „Gerät entfernen“. Auf einem neuen Handy gibt es nichts zu entfernen.',
        'help-phone-forget',
      ),
      step(
        'Sign in to the account that you have paired it with before.',
        'Melden Sie sich mit dem Konto an, mit dem Sie es zuvor gekoppelt haben.',
        'help-phone-sign',
      ),
      step(
        `Under “Devices”, press “Pair a device”, and switch ${en} on.`,
        `Tippen Sie unter „Geräte“ auf „Gerät koppeln“, und schalten Sie ${de} ein.`,
        line === 'glisane' ? `${image}-near` : undefined,
        line === 'corvessa' ? { video: 'pairing' } : {},
      ),
    ],
  })
}

export const notFound = (line: Line) => {
  const { en, de, image } = lines[line]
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
        `Press the button of ${en} until its light comes on. It goes off again after a few minutes.`,
        `Drücken Sie die Taste, bis ${de} leuchtet. Nach einigen Minuten geht es wieder aus.`,
        `${image}-button`,
      ),
      step(
        'Hold it close to your phone, and search again.',
        'Halten Sie es nah an Ihr Handy, und suchen Sie noch einmal.',
        `${image}-near`,
      ),
      step(
        'Is it paired with another phone? Switch Bluetooth off there for the time being.',
        'Ist es mit einem anderen Handy gekoppelt? Schalten Sie dort so lange Bluetooth aus.',
      ),
    ],
  })
}

export const someoneElses = topic({
  title: text({
    en: 'It belongs to another account',
    es: 'Pertenece a otra cuenta',
    fr: 'Il appartient à un autre compte',
    de: 'Es gehört zu einem anderen Konto',
    ja: '別のアカウントに登録されているとき',
    'zh-chs': '它属于另一个账户',
  }),
  before: [
    'A device remembers who has paired it first, so that nobody else can take it over.',
    'Ein Gerät merkt sich, wer es zuerst gekoppelt hat, damit niemand sonst es übernehmen kann.',
  ],
  steps: [
    step(
      'Compare the last digits of the account number that the app shows with your own.',
      'Vergleichen Sie die letzten Ziffern der Kontonummer, die die App zeigt, mit Ihrer eigenen.',
      'help-phone-sign',
    ),
    step(
      'Is it another account of yours? Sign in with that one.',
      'Ist es ein anderes Konto von Ihnen? Melden Sie sich damit an.',
    ),
    step(
      'Did you get it from somebody? Please write to our customer care.',
      'Haben Sie es von jemandem bekommen? Schreiben Sie bitte unserem Kundenservice.',
    ),
  ],
})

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
    step(
      'Open the settings of your phone, then “Apps” and “Pelto”.',
      'Öffnen Sie die Einstellungen Ihres Handys, dann „Apps“ und „Pelto“.',
    ),
    step(
      'Under “Permissions”, allow “Nearby devices”. On Android 11 and older, allow “Location”, and switch the location services on.',
      'Erlauben Sie unter „Berechtigungen“ „Geräte in der Nähe“. Auf Android 11 und älter erlauben Sie „Standort“, und schalten Sie die Standortdienste ein.',
      'help-phone-permission',
    ),
  ],
  after: ['Pelto does not store where you are.', 'Pelto speichert nicht, wo Sie sind.'],
})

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
    step(
      'Open “Settings” on your iPhone, and choose “Pelto”.',
      'Öffnen Sie auf Ihrem iPhone „Einstellungen“, und wählen Sie „Pelto“.',
    ),
    step(
      'Switch “Bluetooth” on, and come back to the app.',
      'Schalten Sie „Bluetooth“ ein, und kehren Sie in die App zurück.',
      'help-phone-permission',
    ),
  ],
})
