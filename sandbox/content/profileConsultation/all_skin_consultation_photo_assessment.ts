/*
 * Gathers what is said around taking a photo of the face: a landing, instructions with tips, and
 * an alert about the use of the camera. The instructions come from the consultation's photo
 * content, while the landing's description and the alert are worded here. The same assessment
 * content serves as the disclaimer on the landing and again in the instructions, so one change
 * reaches both places.
 */
import { text } from '../../cms/fields.ts'
import { all_photo_assessment as photo } from '../skinConsultation/all_photo_assessment.ts'
import { sectionNames } from '../skinConsultation/skinSections.ts'
import { sectionLanding } from './sectionLanding.ts'

/**
 * Each tip is rebuilt with its wording moved from "tips" to "text" and its icon kept; any further
 * field a tip gets in the source is dropped unless it is added to that mapping. The alert sends
 * people to the settings of their phone, and its button does not open them, so the description has
 * to explain the way there and back by itself.
 */
export const all_skin_consultation_photo_assessment = {
  landing: sectionLanding('skin-photoAssessment', {
    title: sectionNames.photoAssessment,
    description: text({
      en: 'One photo of your face shows how your skin is doing today: lines, spots, moisture and more.',
      es: 'Una foto de tu rostro muestra cómo está hoy tu piel: líneas, manchas, hidratación y más.',
      fr: 'Une photo de votre visage montre comment va votre peau aujourd’hui\u00a0: rides, taches, hydratation et plus encore.',
      de: 'Ein Foto Ihres Gesichts zeigt, wie es Ihrer Haut heute geht: Linien, Flecken, Feuchtigkeit und mehr.',
      ja: 'お顔の写真1枚で、今日の肌がわかります。小じわ、シミ、うるおいなどを見てみましょう。',
      'zh-chs': '一张面部照片就能看出您今天的肌肤状况：细纹、色斑、水分等。',
    }),
    disclaimer: photo.assessment_content,
  }),
  instructions: {
    title: photo.assessment_title,
    description: photo.assessment_description,
    disclaimer: photo.assessment_content,
    button_label: photo.assessment_btn,
    tips: photo.assessment_tips.map(({ tips, iconConnection }) => ({ text: tips, iconConnection })),
  },
  camera_permission_alert: {
    title: text({
      en: 'May Pelto use your camera?',
      es: '¿Puede Pelto usar tu cámara?',
      fr: 'Pelto peut-il utiliser votre appareil photo\u202f?',
      de: 'Darf Pelto Ihre Kamera verwenden?',
      ja: 'カメラを使ってもよいですか？',
      'zh-chs': '允许 Pelto 使用相机吗？',
    }),
    description: text({
      en: 'Allow the camera for Pelto in the settings of your phone, then come back here.',
      es: 'Permite la cámara para Pelto en los ajustes de tu teléfono y vuelve aquí.',
      fr: 'Autorisez l’appareil photo pour Pelto dans les réglages de votre téléphone, puis revenez ici.',
      de: 'Erlauben Sie Pelto die Kamera in den Einstellungen Ihres Telefons, und kommen Sie dann hierher zurück.',
      ja: 'スマートフォンの設定でPeltoにカメラの使用を許可してから、この画面に戻ってください。',
      'zh-chs': '请在手机设置中允许 Pelto 使用相机，然后回到这里。',
    }),
    // It leads back.
    button_label: text({ en: 'OK', es: 'OK', fr: 'OK', de: 'OK', ja: 'OK', 'zh-chs': '好' }),
  },
}
