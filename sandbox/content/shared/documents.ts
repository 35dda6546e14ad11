import { type Localized, text } from '../../cms/fields.ts'
import { words } from './words.ts'

/** The maker's documents that the content links to, under `/site/documents/`. */
export const documents = {
  'terms-of-use': {
    title: words.termsOfUse,
    text: text({
      en: 'Pelto is free to use with any Orvanta device. Please keep your password to yourself, follow the safety advice of your device, and do not use the app for anything unlawful. You can close your account at any time.',
      es: 'Pelto se usa gratis con cualquier dispositivo Orvanta. No compartas tu contraseña, sigue los consejos de seguridad de tu dispositivo y no uses la app para nada ilegal. Puedes cerrar tu cuenta cuando quieras.',
      fr: 'Pelto s’utilise gratuitement avec tous les appareils Orvanta. Gardez votre mot de passe pour vous, suivez les conseils de sécurité de votre appareil et n’utilisez pas l’application à des fins illégales. Vous pouvez fermer votre compte à tout moment.',
      de: 'Pelto ist mit jedem Orvanta-Gerät kostenlos. Bitte behalten Sie Ihr Passwort für sich, beachten Sie die Sicherheitshinweise Ihres Geräts und nutzen Sie die App für nichts Rechtswidriges. Ihr Konto können Sie jederzeit schließen.',
      ja: 'Peltoは、すべてのOrvantaデバイスで無料でお使いいただけます。パスワードは他人に教えず、デバイスの安全上のご注意を守り、違法な目的には使用しないでください。アカウントはいつでも閉じることができます。',
      'zh-chs':
        'Pelto 可与任何 Orvanta 仪器免费搭配使用。请妥善保管您的密码，遵守仪器的安全提示，并勿将本应用用于任何违法用途。您可以随时注销账户。',
    }),
  },
  'recurring-order-terms': {
    title: text({
      en: 'Terms of recurring orders',
      es: 'Condiciones de los pedidos recurrentes',
      fr: 'Conditions des commandes récurrentes',
      de: 'Bedingungen für regelmäßige Bestellungen',
      ja: '定期購入の規約',
      'zh-chs': '定期订单条款',
    }),
    text: text({
      en: 'A recurring order sends you the same products every month, on the day that you have chosen, at a tenth less than their usual price. We charge your payment when the products leave us. You can change the products, the day, the address or the payment, or end the order, up to three days before the next shipment. There is no minimum term unless you have chosen one. If a product is no longer sold, we write to you before we send the rest. Whatever you do not like can go back to us within 30 days.',
      es: 'Con un pedido recurrente te enviamos los mismos productos cada mes, el día que hayas elegido, un diez por ciento más baratos que de costumbre. Cobramos cuando los productos salen de nuestro almacén. Puedes cambiar los productos, el día, la dirección o el pago, o cancelar el pedido, hasta tres días antes del próximo envío. No hay permanencia, salvo que la hayas elegido. Si un producto deja de venderse, te escribimos antes de enviar el resto. Lo que no te guste puedes devolverlo en un plazo de 30 días.',
      fr: 'Avec une commande récurrente, vous recevez les mêmes produits chaque mois, au jour que vous avez choisi, dix pour cent moins cher que d’habitude. Le paiement est débité lorsque les produits partent de chez nous. Vous pouvez modifier les produits, le jour, l’adresse ou le paiement, ou arrêter la commande, jusqu’à trois jours avant le prochain envoi. Il n’y a pas de durée minimale, sauf si vous en avez choisi une. Si un produit n’est plus vendu, nous vous écrivons avant d’envoyer le reste. Ce qui ne vous plaît pas peut être renvoyé sous 30 jours.',
      de: 'Mit einer regelmäßigen Bestellung erhalten Sie jeden Monat dieselben Produkte, am Tag Ihrer Wahl und um ein Zehntel günstiger als sonst. Wir buchen den Betrag ab, wenn die Produkte unser Lager verlassen. Produkte, Tag, Adresse und Zahlungsart können Sie bis drei Tage vor der nächsten Lieferung ändern, und bis dahin können Sie die Bestellung auch beenden. Eine Mindestlaufzeit gibt es nur, wenn Sie eine gewählt haben. Wird ein Produkt nicht mehr verkauft, schreiben wir Ihnen, bevor wir den Rest senden. Was Ihnen nicht gefällt, können Sie innerhalb von 30 Tagen zurückgeben.',
      ja: '定期購入では、お選びいただいた日に、毎月同じ商品を通常価格より1割お安くお届けします。代金は商品の発送時に請求します。商品、発送日、お届け先、お支払い方法の変更や解約は、次回発送の3日前まで承ります。期間をお選びいただいた場合を除き、最低利用期間はありません。販売を終了した商品がある場合は、残りの商品を発送する前にご連絡します。お気に召さない商品は、30日以内であればご返品いただけます。',
      'zh-chs':
        '定期订单会在您选择的日期每月寄送相同的产品，价格比平时低一成。产品寄出时才会扣款。您可以在下次寄送前三天更改产品、日期、地址或付款方式，也可以取消订单。除非您自行选择了期限，否则没有最短期限。如某款产品停售，我们会在寄出其余产品之前通知您。不满意的产品可在 30 天内退回。',
    }),
  },
  'privacy-notice': {
    title: words.privacyNotice,
    text: text({
      en: 'We keep what you enter, your treatments and the photos that you choose to save, so that you can see your progress. We never sell them. You can ask for a copy, or have everything deleted, in your account.',
      es: 'Guardamos lo que introduces, tus tratamientos y las fotos que decides conservar, para que veas tu progreso. Nunca los vendemos. En tu cuenta puedes pedir una copia o borrarlo todo.',
      fr: 'Nous gardons ce que vous saisissez, vos soins et les photos que vous choisissez d’enregistrer, pour que vous puissiez suivre vos progrès. Nous ne les vendons jamais. Dans votre compte, vous pouvez en demander une copie ou tout supprimer.',
      de: 'Wir speichern Ihre Eingaben, Ihre Behandlungen und die Fotos, die Sie behalten möchten, damit Sie Ihren Fortschritt sehen. Wir verkaufen sie nie. In Ihrem Konto können Sie eine Kopie anfordern oder alles löschen lassen.',
      ja: '肌の変化をご確認いただけるように、入力内容、お手入れの記録、保存を選んだ写真をお預かりします。販売することは決してありません。アカウントから、コピーの請求やすべての削除ができます。',
      'zh-chs':
        '我们会保存您填写的信息、护理记录以及您选择保留的照片，以便您查看变化。我们绝不会出售这些数据。您可以在账户中索取副本或删除全部内容。',
    }),
  },
  'device-terms': {
    title: text({
      en: 'Device terms',
      es: 'Condiciones del dispositivo',
      fr: 'Conditions de l’appareil',
      de: 'Gerätebedingungen',
      ja: 'デバイス利用規約',
      'zh-chs': '仪器使用条款',
    }),
    text: text({
      en: 'A Glisane belongs to one account at a time. It sends its treatments, settings and battery level to your phone over Bluetooth. Use it on clean, healthy skin only, and never near your eyes.',
      es: 'Un Glisane pertenece a una sola cuenta a la vez. Envía a tu teléfono sus tratamientos, ajustes y nivel de batería por Bluetooth. Úsalo solo sobre piel limpia y sana, y nunca cerca de los ojos.',
      fr: 'Un Glisane appartient à un seul compte à la fois. Il envoie ses soins, ses réglages et son niveau de batterie à votre téléphone par Bluetooth. Utilisez-le uniquement sur une peau propre et saine, jamais près des yeux.',
      de: 'Ein Glisane gehört immer nur zu einem Konto. Es sendet Behandlungen, Einstellungen und Ladestand über Bluetooth an Ihr Telefon. Verwenden Sie es nur auf sauberer, gesunder Haut und nie in Augennähe.',
      ja: 'Glisaneは、一度に一つのアカウントにのみ登録できます。お手入れ、設定、電池残量の情報をBluetoothでスマートフォンに送ります。清潔で健康な肌にのみ使用し、目の近くには使わないでください。',
      'zh-chs':
        '每台 Glisane 同一时间只能属于一个账户。它通过蓝牙将护理、设置和电量信息发送到您的手机。请仅用于洁净健康的肌肤，切勿靠近眼睛。',
    }),
  },
  'body-device-terms': {
    title: text({
      en: 'Body device terms',
      es: 'Condiciones del dispositivo corporal',
      fr: 'Conditions de l’appareil corps',
      de: 'Bedingungen für Körpergeräte',
      ja: 'ボディ用デバイス利用規約',
      'zh-chs': '身体护理仪使用条款',
    }),
    text: text({
      en: 'Corvessa, Tandrel and Ferrow belong to one account at a time. Do not use them during pregnancy, with a pacemaker or another implant, or on injured skin. Stop when a session hurts.',
      es: 'Corvessa, Tandrel y Ferrow pertenecen a una sola cuenta a la vez. No los uses durante el embarazo, con marcapasos u otro implante, ni sobre piel lesionada. Detente si una sesión te duele.',
      fr: 'Corvessa, Tandrel et Ferrow appartiennent à un seul compte à la fois. Ne les utilisez pas pendant une grossesse, avec un stimulateur cardiaque ou un autre implant, ni sur une peau blessée. Arrêtez si une séance fait mal.',
      de: 'Corvessa, Tandrel und Ferrow gehören immer nur zu einem Konto. Verwenden Sie sie nicht in der Schwangerschaft, mit Herzschrittmacher oder anderen Implantaten oder auf verletzter Haut. Hören Sie auf, wenn eine Behandlung schmerzt.',
      ja: 'Corvessa、Tandrel、Ferrowは、一度に一つのアカウントにのみ登録できます。妊娠中の方、ペースメーカーなどの体内機器をお使いの方、傷のある肌には使用しないでください。痛みを感じたら中止してください。',
      'zh-chs':
        'Corvessa、Tandrel 和 Ferrow 同一时间只能属于一个账户。孕期、佩戴心脏起搏器或其他植入物者以及皮肤受损处请勿使用。如感到疼痛，请立即停止。',
    }),
  },
  'photo-analysis': {
    title: text({
      en: 'How we train and check the photo analysis',
      es: 'Cómo entrenamos y comprobamos el análisis de fotos',
      fr: 'Comment nous entraînons et vérifions l’analyse des photos',
      de: 'So trainieren und prüfen wir die Fotoanalyse',
      ja: '写真分析の学習と検証について',
      'zh-chs': '我们如何训练和检验照片分析',
    }),
    text: text({
      en: 'The program learned from photos of volunteers of every age and skin tone, each rated by three dermatologists. Twice a year we compare its estimates with theirs, group by group, and correct it where they differ.',
      es: 'El programa aprendió de fotos de personas voluntarias de todas las edades y tonos de piel, cada una valorada por tres dermatólogos. Dos veces al año comparamos sus estimaciones con las de ellos, grupo por grupo, y lo corregimos donde difieren.',
      fr: 'Le programme a appris sur des photos de volontaires de tous âges et de toutes carnations, chacune évaluée par trois dermatologues. Deux fois par an, nous comparons ses estimations aux leurs, groupe par groupe, et nous le corrigeons en cas d’écart.',
      de: 'Das Programm hat von Fotos Freiwilliger jeden Alters und Hauttons gelernt, die jeweils drei Fachleute der Dermatologie bewertet haben. Zweimal im Jahr vergleichen wir seine Schätzungen mit ihren, Gruppe für Gruppe, und korrigieren es, wo sie abweichen.',
      ja: 'プログラムは、あらゆる年齢と肌の色のボランティアの写真から学習しました。写真はそれぞれ3名の皮膚科医が評価しています。年に2回、グループごとに推定結果を医師の評価と比べ、違いがあれば修正します。',
      'zh-chs':
        '该程序学习了各年龄、各肤色志愿者的照片，每张照片均由三位皮肤科医生评定。我们每年两次按人群将程序的评估与医生的评定对比，并修正差异。',
    }),
  },
  'direct-sales-notice': {
    title: text({
      en: 'Notice on direct sales',
      es: 'Aviso sobre la venta directa',
      fr: 'Avis sur la vente directe',
      de: 'Hinweis zum Direktvertrieb',
      ja: '訪問販売等に関するお知らせ',
      'zh-chs': '直销说明',
    }),
    text: text({
      en: 'Orvanta products are sold by independent distributors, who tell you their name and the purpose of the conversation first. You may cancel an order in writing within 20 days.',
      es: 'Los productos de Orvanta los venden distribuidores independientes, que primero te dicen su nombre y el motivo de la conversación. Puedes cancelar un pedido por escrito en un plazo de 20 días.',
      fr: 'Les produits Orvanta sont vendus par des distributeurs indépendants, qui vous donnent d’abord leur nom et le but de la conversation. Vous pouvez annuler une commande par écrit dans un délai de 20 jours.',
      de: 'Orvanta-Produkte werden von selbstständigen Vertriebspartnern verkauft, die zuerst ihren Namen und den Zweck des Gesprächs nennen. Sie können eine Bestellung innerhalb von 20 Tagen schriftlich widerrufen.',
      ja: 'Orvantaの製品は、独立した販売員がご案内しています。販売員は、はじめに氏名とお話の目的をお伝えします。ご契約は、書面を受け取った日から20日以内であれば、書面により解除できます。',
      'zh-chs':
        'Orvanta 产品由独立经销商销售。经销商会首先告知其姓名和谈话目的。您可以在 20 天内以书面形式取消订单。',
    }),
  },
  contact: {
    title: text({
      en: 'Help and contact',
      es: 'Ayuda y contacto',
      fr: 'Aide et contact',
      de: 'Hilfe und Kontakt',
      ja: 'ヘルプとお問い合わせ',
      'zh-chs': '帮助与联系',
    }),
    text: text({
      en: 'Write to care@orvanta.example or call us on weekdays from 8 to 18. Please have your account number at hand: it stands on your account page, under your name.',
      es: 'Escribe a care@orvanta.example o llámanos de lunes a viernes, de 8 a 18 h. Ten a mano tu número de cuenta: está en la página de tu cuenta, debajo de tu nombre.',
      fr: 'Écrivez à care@orvanta.example ou appelez-nous en semaine, de 8\u00a0h à 18\u00a0h. Ayez votre numéro de compte sous la main\u00a0: il figure sur la page de votre compte, sous votre nom.',
      de: 'Schreiben Sie an care@orvanta.example oder rufen Sie uns werktags von 8 bis 18 Uhr an. Bitte halten Sie Ihre Kontonummer bereit: Sie steht auf Ihrer Kontoseite unter Ihrem Namen.',
      ja: 'care@orvanta.example までメールをお送りいただくか、平日8時から18時にお電話ください。アカウントページのお名前の下にあるアカウント番号をご用意ください。',
      'zh-chs':
        '请发送邮件至 care@orvanta.example，或在工作日 8 点至 18 点致电我们。请准备好您的账户编号：它位于账户页面您的姓名下方。',
    }),
  },
  'data-copy': {
    title: text({
      en: 'A copy of your data',
      es: 'Una copia de tus datos',
      fr: 'Une copie de vos données',
      de: 'Eine Kopie Ihrer Daten',
      ja: 'データのコピー',
      'zh-chs': '您的数据副本',
    }),
    text: text({
      en: 'Within 30 days we send you a file with what you have entered, your treatments and your photos. The link in our message works for a week and asks for your password.',
      es: 'En un plazo de 30 días te enviamos un archivo con lo que has introducido, tus tratamientos y tus fotos. El enlace de nuestro mensaje funciona una semana y pide tu contraseña.',
      fr: 'Dans les 30 jours, nous vous envoyons un fichier avec ce que vous avez saisi, vos soins et vos photos. Le lien dans notre message reste valable une semaine et demande votre mot de passe.',
      de: 'Innerhalb von 30 Tagen senden wir Ihnen eine Datei mit Ihren Eingaben, Ihren Behandlungen und Ihren Fotos. Der Link in unserer Nachricht gilt eine Woche und fragt nach Ihrem Passwort.',
      ja: '30日以内に、入力内容、お手入れの記録、写真をまとめたファイルをお送りします。メールのリンクは1週間有効で、開くにはパスワードが必要です。',
      'zh-chs':
        '我们会在 30 天内向您发送一份文件，其中包含您填写的信息、护理记录和照片。邮件中的链接一周内有效，打开时需要输入密码。',
    }),
  },
  'close-account': {
    title: text({
      en: 'Close your account',
      es: 'Cerrar tu cuenta',
      fr: 'Fermer votre compte',
      de: 'Ihr Konto schließen',
      ja: 'アカウントを閉じる',
      'zh-chs': '注销您的账户',
    }),
    text: text({
      en: 'We delete your account with your treatments, photos and consents within 30 days. Invoices stay as long as the law asks us to keep them. Open orders are still delivered.',
      es: 'Eliminamos tu cuenta con tus tratamientos, fotos y consentimientos en un plazo de 30 días. Las facturas se conservan el tiempo que exige la ley. Los pedidos pendientes se entregan igualmente.',
      fr: 'Nous supprimons votre compte avec vos soins, vos photos et vos consentements dans les 30 jours. Les factures sont gardées aussi longtemps que la loi l’exige. Les commandes en cours sont livrées.',
      de: 'Wir löschen Ihr Konto mit Behandlungen, Fotos und Einwilligungen innerhalb von 30 Tagen. Rechnungen bleiben so lange, wie das Gesetz es verlangt. Offene Bestellungen werden noch geliefert.',
      ja: 'アカウントを、お手入れの記録、写真、同意の内容とともに30日以内に削除します。請求書は法律で定められた期間保管します。未発送のご注文はお届けします。',
      'zh-chs':
        '我们会在 30 天内删除您的账户以及护理记录、照片和同意记录。发票将按法律要求的期限保存。未完成的订单仍会送达。',
    }),
  },
  'sun-care': {
    title: text({
      en: 'Ready for the sun',
      es: 'Todo listo para el sol',
      fr: 'À vous le soleil',
      de: 'Bereit für die Sonne',
      ja: '日差しに備えて',
      'zh-chs': '准备迎接阳光',
    }),
    text: text({
      en: 'Two finger lengths are enough for face and neck, and a shot glass for the body. Put it on a quarter of an hour before you go out, and again every two hours and after each swim.',
      es: 'Dos dedos de crema bastan para rostro y cuello, y un vasito para el cuerpo. Póntela un cuarto de hora antes de salir, y de nuevo cada dos horas y después de cada baño.',
      fr: 'Deux longueurs de doigt suffisent pour le visage et le cou, et un petit verre pour le corps. Appliquez la crème un quart d’heure avant de sortir, puis toutes les deux heures et après chaque baignade.',
      de: 'Zwei Fingerlängen genügen für Gesicht und Hals, ein Schnapsglas für den Körper. Tragen Sie die Creme eine Viertelstunde vor dem Hinausgehen auf, dann alle zwei Stunden und nach jedem Baden.',
      ja: '顔と首には指2本分、からだにはおちょこ1杯分が目安です。外出の15分前に塗り、その後は2時間ごと、泳いだあとにも塗り直しましょう。',
      'zh-chs':
        '面部和颈部两指长的用量即可，身体约需一小杯。出门前一刻钟涂抹，之后每两小时以及每次游泳后补涂。',
    }),
  },
  'device-care': {
    title: text({
      en: 'Care for your device',
      es: 'Cuida tu dispositivo',
      fr: 'Entretenir votre appareil',
      de: 'So pflegen Sie Ihr Gerät',
      ja: 'デバイスのお手入れ',
      'zh-chs': '仪器保养',
    }),
    text: text({
      en: 'Wipe the head with a damp cloth after each treatment and let it dry. Keep the device off its charger once it is full, and let the app install new firmware: it makes the battery last longer.',
      es: 'Limpia el cabezal con un paño húmedo después de cada tratamiento y déjalo secar. Retira el dispositivo del cargador cuando esté lleno y deja que la app instale el nuevo firmware: así la batería dura más.',
      fr: 'Essuyez la tête avec un linge humide après chaque soin et laissez-la sécher. Retirez l’appareil du chargeur une fois plein, et laissez l’application installer les mises à jour\u00a0: la batterie dure plus longtemps.',
      de: 'Wischen Sie den Aufsatz nach jeder Behandlung feucht ab und lassen Sie ihn trocknen. Nehmen Sie das volle Gerät vom Ladegerät und lassen Sie die App neue Firmware installieren: So hält der Akku länger.',
      ja: 'お手入れのたびに、ヘッドを湿らせた布でふいて乾かしてください。充電が終わったら充電器から外し、アプリで新しいファームウェアを更新すると、電池が長持ちします。',
      'zh-chs':
        '每次护理后，用湿布擦拭仪器头并晾干。充满电后请从充电器上取下，并让应用安装新固件，这样电池更耐用。',
    }),
  },
  glisane: {
    title: text({
      en: 'Glisane',
      es: 'Glisane',
      fr: 'Glisane',
      de: 'Glisane',
      ja: 'Glisane',
      'zh-chs': 'Glisane',
    }),
    text: text({
      en: 'Glisane glides over your face and neck and tightens the skin with a gentle current. A treatment takes three minutes. Pelto shows the way from zone to zone and tells you when to change the head.',
      es: 'Glisane se desliza por el rostro y el cuello y reafirma la piel con una corriente suave. Un tratamiento dura tres minutos. Pelto te guía de zona en zona y te avisa cuando toca cambiar el cabezal.',
      fr: 'Glisane glisse sur le visage et le cou et raffermit la peau par un courant doux. Un soin dure trois minutes. Pelto vous guide de zone en zone et vous dit quand changer la tête.',
      de: 'Glisane gleitet über Gesicht und Hals und strafft die Haut mit sanftem Strom. Eine Behandlung dauert drei Minuten. Pelto führt Sie von Zone zu Zone und sagt Ihnen, wann der Aufsatz gewechselt werden soll.',
      ja: 'Glisaneは、お顔と首をなめらかにすべり、やさしい電流で肌を引き締めます。1回のお手入れは3分です。Peltoがゾーンごとにご案内し、ヘッドの交換時期もお知らせします。',
      'zh-chs':
        'Glisane 在面部和颈部轻柔滑动，以柔和电流紧致肌肤。每次护理仅需三分钟。Pelto 会逐区引导您，并提醒您更换仪器头。',
    }),
  },
  corvessa: {
    title: text({
      en: 'Corvessa',
      es: 'Corvessa',
      fr: 'Corvessa',
      de: 'Corvessa',
      ja: 'Corvessa',
      'zh-chs': 'Corvessa',
    }),
    text: text({
      en: 'Corvessa cares for legs, arms and torso with a pulsing current that follows your movement. Pelto plans your week, plays sounds to relax by and keeps count of your sessions.',
      es: 'Corvessa cuida piernas, brazos y torso con una corriente pulsante que sigue tu movimiento. Pelto planifica tu semana, pone sonidos relajantes y lleva la cuenta de tus sesiones.',
      fr: 'Corvessa prend soin des jambes, des bras et du buste par un courant pulsé qui suit vos gestes. Pelto prépare votre semaine, joue des sons apaisants et compte vos séances.',
      de: 'Corvessa pflegt Beine, Arme und Oberkörper mit pulsierendem Strom, der Ihrer Bewegung folgt. Pelto plant Ihre Woche, spielt Klänge zum Entspannen und zählt Ihre Behandlungen.',
      ja: 'Corvessaは、動きに合わせたパルス電流で脚、腕、胴をケアします。Peltoが1週間の計画を立て、リラックスできるサウンドを流し、セッションの回数を記録します。',
      'zh-chs':
        'Corvessa 以随动作变化的脉冲电流护理腿部、手臂和躯干。Pelto 会为您安排一周的护理，播放放松音效并记录护理次数。',
    }),
  },
  feedback: {
    title: text({
      en: 'Tell us what you think',
      es: 'Cuéntanos qué opinas',
      fr: 'Donnez-nous votre avis',
      de: 'Sagen Sie uns Ihre Meinung',
      ja: 'ご意見をお聞かせください',
      'zh-chs': '告诉我们您的想法',
    }),
    text: text({
      en: 'Write to feedback@orvanta.example. We answer within two days, and once a month we choose the wish that the next version of Pelto fulfils.',
      es: 'Escribe a feedback@orvanta.example. Respondemos en dos días, y una vez al mes elegimos el deseo que cumplirá la próxima versión de Pelto.',
      fr: 'Écrivez à feedback@orvanta.example. Nous répondons en deux jours et, une fois par mois, nous choisissons le souhait que réalisera la prochaine version de Pelto.',
      de: 'Schreiben Sie an feedback@orvanta.example. Wir antworten innerhalb von zwei Tagen, und einmal im Monat wählen wir den Wunsch, den die nächste Version von Pelto erfüllt.',
      ja: 'feedback@orvanta.example までお寄せください。2日以内にお返事します。毎月ひとつ、次のバージョンでかなえるご要望を選んでいます。',
      'zh-chs':
        '请发送邮件至 feedback@orvanta.example。我们会在两天内回复，并每月选出一个愿望，在 Pelto 的下一版本中实现。',
    }),
  },
} satisfies Record<string, { title: Localized; text: Localized }>
