import { text } from '../../cms/fields.ts'

/** What the app does with a photo, for those who want to know more before they agree. */
export const all_agreement_aiml = {
  title: text({
    en: 'How Pelto reads your photo',
    es: 'Cómo analiza Pelto tu foto',
    fr: 'Comment Pelto analyse votre photo',
    de: 'So wertet Pelto Ihr Foto aus',
    ja: '写真の分析について',
    'zh-chs': 'Pelto 如何分析您的照片',
  }),
  custom_text: [
    {
      label: text({
        en: 'A trained program compares your photo with many others and estimates features of your skin, such as moisture, lines and spots.',
        es: 'Un programa entrenado compara tu foto con muchas otras y estima características de tu piel, como la hidratación, las líneas y las manchas.',
        fr: 'Un programme entraîné compare votre photo à beaucoup d’autres et estime des caractéristiques de votre peau, comme l’hydratation, les rides et les taches.',
        de: 'Ein trainiertes Programm vergleicht Ihr Foto mit vielen anderen und schätzt Merkmale Ihrer Haut, etwa Feuchtigkeit, Linien und Flecken.',
        ja: '学習済みのプログラムがお客様の写真を多くの写真と比較し、うるおい、しわ、しみなどの状態を推定します。',
        'zh-chs': '经过训练的程序会将您的照片与大量照片比较，评估水分、细纹、斑点等肌肤特征。',
      }),
      ref: '',
    },
    {
      label: text({
        en: 'It does not recognise who you are, and it makes no medical diagnosis. Please see a doctor about changes that worry you.',
        es: 'No reconoce quién eres ni hace diagnósticos médicos. Consulta a un médico si algún cambio te preocupa.',
        fr: 'Il ne reconnaît pas votre identité et ne pose aucun diagnostic médical. Consultez un médecin si un changement vous inquiète.',
        de: 'Es erkennt nicht, wer Sie sind, und stellt keine medizinische Diagnose. Bitte gehen Sie mit Veränderungen, die Sie beunruhigen, in eine Arztpraxis.',
        ja: '個人を特定することはなく、医学的な診断も行いません。気になる変化があるときは医師にご相談ください。',
        'zh-chs': '它不会识别您的身份，也不作医学诊断。如有令您担心的变化，请咨询医生。',
      }),
      ref: '',
    },
    {
      label: text({
        en: 'Read how we train and check the program',
        es: 'Cómo entrenamos y comprobamos el programa',
        fr: 'Comment nous entraînons et vérifions le programme',
        de: 'So trainieren und prüfen wir das Programm',
        ja: 'プログラムの学習と検証について',
        'zh-chs': '了解我们如何训练和检验该程序',
      }),
      ref: '/site/documents/photo-analysis',
    },
  ],
  okay_button_label: text({
    en: 'Got it',
    es: 'Entendido',
    fr: 'Compris',
    de: 'Verstanden',
    ja: 'わかりました',
    'zh-chs': '知道了',
  }),
}
