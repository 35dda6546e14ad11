import type { Content } from '../cms/content.ts'

/** What the app does with a photo, for those who want to know more before they agree. */
export const all_agreement_aiml: Content = [
  {
    en: {
      title: 'How Pelto reads your photo',
      custom_text: [
        {
          label:
            'A trained program compares your photo with many others and estimates features of your skin, such as moisture, lines and spots.',
          ref: '',
        },
        {
          label:
            'It does not recognise who you are, and it makes no medical diagnosis. Please see a doctor about changes that worry you.',
          ref: '',
        },
        {
          label: 'Read how we train and check the program',
          ref: '/site/documents/photo-analysis',
        },
      ],
      okay_button_label: 'Got it',
    },
    es: {
      title: 'Cómo analiza Pelto tu foto',
      custom_text: [
        {
          label:
            'Un programa entrenado compara tu foto con muchas otras y estima características de tu piel, como la hidratación, las líneas y las manchas.',
        },
        {
          label:
            'No reconoce quién eres ni hace diagnósticos médicos. Consulta a un médico si algún cambio te preocupa.',
        },
        { label: 'Cómo entrenamos y comprobamos el programa' },
      ],
      okay_button_label: 'Entendido',
    },
    fr: {
      title: 'Comment Pelto analyse votre photo',
      custom_text: [
        {
          label:
            'Un programme entraîné compare votre photo à beaucoup d’autres et estime des caractéristiques de votre peau, comme l’hydratation, les rides et les taches.',
        },
        {
          label:
            'Il ne reconnaît pas votre identité et ne pose aucun diagnostic médical. Consultez un médecin si un changement vous inquiète.',
        },
        { label: 'Comment nous entraînons et vérifions le programme' },
      ],
      okay_button_label: 'Compris',
    },
    ja: {
      title: '写真の分析について',
      custom_text: [
        {
          label:
            '学習済みのプログラムがお客様の写真を多くの写真と比較し、うるおい、しわ、しみなどの状態を推定します。',
        },
        {
          label:
            '個人を特定することはなく、医学的な診断も行いません。気になる変化があるときは医師にご相談ください。',
        },
        { label: 'プログラムの学習と検証について' },
      ],
      okay_button_label: 'わかりました',
    },
    'zh-chs': {
      title: 'Pelto 如何分析您的照片',
      custom_text: [
        {
          label: '经过训练的程序会将您的照片与大量照片比较，评估水分、细纹、斑点等肌肤特征。',
        },
        { label: '它不会识别您的身份，也不作医学诊断。如有令您担心的变化，请咨询医生。' },
        { label: '了解我们如何训练和检验该程序' },
      ],
      okay_button_label: '知道了',
    },
    de: {
      title: 'So wertet Pelto Ihr Foto aus',
      custom_text: [
        {
          label:
            'Ein trainiertes Programm vergleicht Ihr Foto mit vielen anderen und schätzt Merkmale Ihrer Haut ein, zum Beispiel Feuchtigkeit, Linien und Pigmentflecken.',
        },
        {
          label:
            'Es erkennt nicht, wer Sie sind, und stellt keine medizinische Diagnose. Bitte sprechen Sie mit einer Ärztin oder einem Arzt, wenn Sie eine Veränderung beunruhigt.',
        },
        { label: 'So trainieren und prüfen wir das Programm' },
      ],
      okay_button_label: 'Verstanden',
    },
  },
]
