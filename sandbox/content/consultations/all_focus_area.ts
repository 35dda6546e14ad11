import { text } from '../../cms/fields.ts'

/** What people want for their skin. The consultation's answers and its recommendations name the keys. */
export const all_focus_area = {
  focus_area_list: [
    {
      key: 'linesWrinkles',
      name: text({
        en: 'Lines and wrinkles',
        es: 'Líneas y arrugas',
        fr: 'Rides et ridules',
        de: 'Linien und Falten',
        ja: '小じわ・しわ',
        'zh-chs': '细纹与皱纹',
      }),
    },
    {
      key: 'pigmentation',
      name: text({
        en: 'Dark spots',
        es: 'Manchas',
        fr: 'Taches',
        de: 'Pigmentflecken',
        ja: 'シミ',
        'zh-chs': '色斑',
      }),
    },
    {
      key: 'lackOfFirmness',
      name: text({
        en: 'Firmness',
        es: 'Firmeza',
        fr: 'Fermeté',
        de: 'Festigkeit',
        ja: 'ハリ',
        'zh-chs': '紧致',
      }),
    },
    {
      key: 'dullness',
      name: text({
        en: 'Radiance',
        es: 'Luminosidad',
        fr: 'Éclat',
        de: 'Ausstrahlung',
        ja: 'ツヤ',
        'zh-chs': '光泽',
      }),
    },
    {
      key: 'visiblePores',
      name: text({
        en: 'Visible pores',
        es: 'Poros visibles',
        fr: 'Pores visibles',
        de: 'Sichtbare Poren',
        ja: '毛穴',
        'zh-chs': '毛孔',
      }),
    },
    {
      key: 'eyeArea',
      name: text({
        en: 'Eye area',
        es: 'Contorno de ojos',
        fr: 'Contour des yeux',
        de: 'Augenpartie',
        ja: '目もと',
        'zh-chs': '眼周',
      }),
    },
    {
      key: 'dryness',
      name: text({
        en: 'Dryness',
        es: 'Sequedad',
        fr: 'Sécheresse',
        de: 'Trockenheit',
        ja: '乾燥',
        'zh-chs': '干燥',
      }),
    },
    {
      key: 'oilControl',
      name: text({
        en: 'Oily skin',
        es: 'Piel grasa',
        fr: 'Peau grasse',
        de: 'Ölige Haut',
        ja: '皮脂・テカリ',
        'zh-chs': '出油',
      }),
    },
    {
      key: 'sensitivity',
      name: text({
        en: 'Sensitivity',
        es: 'Sensibilidad',
        fr: 'Sensibilité',
        de: 'Empfindlichkeit',
        ja: '敏感肌',
        'zh-chs': '敏感',
      }),
    },
    {
      key: 'texture',
      name: text({
        en: 'Even texture',
        es: 'Textura uniforme',
        fr: 'Grain de peau',
        de: 'Ebenmäßige Haut',
        ja: 'キメ',
        'zh-chs': '肤质',
      }),
    },
    {
      key: 'acne',
      name: text({
        en: 'Blemishes',
        es: 'Imperfecciones',
        fr: 'Imperfections',
        de: 'Unreinheiten',
        ja: 'ニキビ・吹き出物',
        'zh-chs': '痘痘',
      }),
    },
    {
      key: 'blackheads',
      name: text({
        en: 'Blackheads',
        es: 'Puntos negros',
        fr: 'Points noirs',
        de: 'Mitesser',
        ja: '黒ずみ',
        'zh-chs': '黑头',
      }),
    },
    {
      key: 'skinHealth',
      name: text({
        en: 'Healthy skin',
        es: 'Piel sana',
        fr: 'Peau saine',
        de: 'Gesunde Haut',
        ja: '健やかな肌',
        'zh-chs': '健康肌肤',
      }),
    },
  ],
}
