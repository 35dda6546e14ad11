/*
 * Holds the texts and pictures that lead somebody to a photo of the face: a welcome, advice with
 * four tips, a note that this does not replace a doctor, and the buttons. Common fields come from
 * skinSection, and the object adds its own on top. The advice has a second reader:
 * all_photo_intro_page takes the assessment title, description, content and tips from here, so a
 * change to them shows in both places.
 */
import { type Localized, text } from '../../cms/fields.ts'
import { type PictureName, picture } from '../../pictures/index.ts'
import { skinSection } from './skinSection.ts'

/**
 * Pairs a picture with its advice in the shape that all_photo_intro_page takes apart again by the
 * names tips and iconConnection; renaming either field means changing that page too. PictureName
 * lets the compiler refuse a picture name that is not known.
 */
const tip = (image: PictureName, tips: Localized) => ({ iconConnection: picture(image), tips })

export const all_photo_assessment = {
  ...skinSection('photoAssessment'),
  imageConnection: picture('skin-photoAssessment'),
  welcome_message: text({
    en: 'One photo of your face shows how your skin is doing today, {Name}: lines, spots, moisture and more.',
    es: 'Una foto de tu rostro muestra cómo está hoy tu piel, {Name}: líneas, manchas, hidratación y más.',
    fr: 'Une photo de votre visage montre comment va votre peau aujourd’hui, {Name}\u00a0: rides, taches, hydratation et plus encore.',
    de: 'Ein Foto Ihres Gesichts zeigt, wie es Ihrer Haut heute geht, {Name}: Linien, Flecken, Feuchtigkeit und mehr.',
    ja: 'お顔の写真1枚で、{Name}さんの今日の肌がわかります。小じわ、シミ、うるおいなどを見てみましょう。',
    'zh-chs': '{Name}，一张面部照片就能看出您今天的肌肤状况：细纹、色斑、水分等。',
  }),
  completed_subtitle: text({
    en: 'Your photo has been analyzed.',
    es: 'Hemos analizado tu foto.',
    fr: 'Votre photo a été analysée.',
    de: 'Ihr Foto ist ausgewertet.',
    ja: '写真の分析が終わりました。',
    'zh-chs': '您的照片已分析完成。',
  }),
  revisit_button: text({
    en: 'New photo',
    es: 'Nueva foto',
    fr: 'Nouvelle photo',
    de: 'Neues Foto',
    ja: '撮り直す',
    'zh-chs': '重新拍照',
  }),
  continue_btn: text({
    en: 'Next: lifestyle',
    es: 'Siguiente: estilo de vida',
    fr: 'Suite\u00a0: mode de vie',
    de: 'Weiter: Lebensstil',
    ja: '次へ：生活習慣',
    'zh-chs': '下一部分：生活方式',
  }),
  assessment_title: text({
    en: 'For a good photo',
    es: 'Para una buena foto',
    fr: 'Pour une photo réussie',
    de: 'Für ein gutes Foto',
    ja: 'きれいに撮るコツ',
    'zh-chs': '拍出好照片',
  }),
  assessment_description: text({
    en: 'Find a quiet spot and hold your phone at eye level. The photo is taken by itself.',
    es: 'Busca un lugar tranquilo y sostén el teléfono a la altura de los ojos. La foto se hace sola.',
    fr: 'Installez-vous au calme et tenez votre téléphone à hauteur des yeux. La photo se prend toute seule.',
    de: 'Suchen Sie sich einen ruhigen Platz und halten Sie das Telefon auf Augenhöhe. Das Foto entsteht von selbst.',
    ja: '落ち着ける場所で、スマートフォンを目の高さに持ってください。自動で撮影されます。',
    'zh-chs': '找一个安静的地方，将手机举到与眼睛齐平。照片会自动拍摄。',
  }),
  assessment_tips: [
    tip(
      'photo-tip-light',
      text({
        en: 'Face a window: daylight shows your skin best.',
        es: 'Ponte frente a una ventana: la luz del día muestra mejor tu piel.',
        fr: 'Placez-vous face à une fenêtre\u00a0: la lumière du jour montre le mieux votre peau.',
        de: 'Stellen Sie sich vor ein Fenster: Tageslicht zeigt Ihre Haut am besten.',
        ja: '窓に顔を向けましょう。自然光が肌をいちばんよく映します。',
        'zh-chs': '面向窗户：自然光最能呈现肌肤状况。',
      }),
    ),
    tip(
      'photo-tip-hair',
      text({
        en: 'Tie back your hair and take off your glasses.',
        es: 'Recógete el pelo y quítate las gafas.',
        fr: 'Attachez vos cheveux et retirez vos lunettes.',
        de: 'Binden Sie die Haare zurück und nehmen Sie die Brille ab.',
        ja: '髪をまとめ、メガネを外してください。',
        'zh-chs': '扎起头发，摘下眼镜。',
      }),
    ),
    tip(
      'photo-tip-face',
      text({
        en: 'Remove your make-up.',
        es: 'Quítate el maquillaje.',
        fr: 'Démaquillez-vous.',
        de: 'Schminken Sie sich ab.',
        ja: 'メイクを落としてください。',
        'zh-chs': '卸掉妆容。',
      }),
    ),
    tip(
      'photo-tip-smile',
      text({
        en: 'Relax your face and look straight ahead.',
        es: 'Relaja el rostro y mira de frente.',
        fr: 'Détendez votre visage et regardez droit devant vous.',
        de: 'Entspannen Sie Ihr Gesicht und schauen Sie geradeaus.',
        ja: '顔の力を抜いて、まっすぐ前を見てください。',
        'zh-chs': '放松面部，直视前方。',
      }),
    ),
  ],
  assessment_content: text({
    en: 'This is advice on care. It does not replace a doctor.',
    es: 'Es un consejo de cuidado. No sustituye a un médico.',
    fr: 'C’est un conseil de soin. Il ne remplace pas un médecin.',
    de: 'Das ist ein Rat zur Pflege. Er ersetzt keinen Arzt.',
    ja: 'お手入れのためのアドバイスです。医師の診断に代わるものではありません。',
    'zh-chs': '这是护理建议，不能代替医生。',
  }),
  assessment_btn: text({
    en: 'Open the camera',
    es: 'Abrir la cámara',
    fr: 'Ouvrir l’appareil photo',
    de: 'Kamera öffnen',
    ja: 'カメラを開く',
    'zh-chs': '打开相机',
  }),
}
