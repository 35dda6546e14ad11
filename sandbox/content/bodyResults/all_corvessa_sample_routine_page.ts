/*
 * Describes a short trial routine: what it is, what to have at hand, the button that starts it,
 * and the id of the routine to run. The id comes from the shared list of routines, so it follows
 * changes made there.
 */
import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { routineIds } from '../../world/bodyRoutines.ts'

/**
 * Picture and texts are not derived from the routine's id. Whoever picks another routine must also
 * check the picture and the "four minutes" in each language. The blank line (\n\n) in
 * you_will_need_text separates the two things needed, so translations have to keep it.
 */
export const all_corvessa_sample_routine_page = {
  title: text({
    en: 'Try a routine',
    es: 'Prueba una rutina',
    fr: 'Essayez une routine',
    de: 'Routine ausprobieren',
    ja: 'ルーティンを試す',
    'zh-chs': '体验护理程序',
  }),
  imageConnection: picture('routine-light-legs'),
  instructions: text({
    en: 'A short routine shows you how your device feels, one area after the other.',
    es: 'Una rutina corta te muestra cómo se siente tu dispositivo, zona por zona.',
    fr: 'Une courte routine vous montre ce que l’on ressent avec votre appareil, zone après zone.',
    de: 'Eine kurze Routine zeigt Ihnen, wie sich Ihr Gerät anfühlt, Bereich für Bereich.',
    ja: '短いルーティンで、部位をひとつずつケアしながらデバイスの感触をお試しください。',
    'zh-chs': '通过简短的护理程序，逐个部位感受您的仪器。',
  }),
  you_will_need_header: text({
    en: 'You will need',
    es: 'Necesitarás',
    fr: 'Il vous faut',
    de: 'Sie brauchen',
    ja: 'ご用意いただくもの',
    'zh-chs': '您需要准备',
  }),
  you_will_need_text: text({
    en: 'Your device, charged and switched on\n\nFour minutes for yourself',
    es: 'Tu dispositivo, cargado y encendido\n\nCuatro minutos para ti',
    fr: 'Votre appareil, chargé et allumé\n\nQuatre minutes pour vous',
    de: 'Ihr Gerät, geladen und eingeschaltet\n\nVier Minuten für sich',
    ja: '充電して電源を入れたデバイス\n\nご自分のための4分間',
    'zh-chs': '已充电并开机的仪器\n\n留给自己的四分钟',
  }),
  run_routine_button_text: text({
    en: 'Start the routine',
    es: 'Empezar la rutina',
    fr: 'Commencer la routine',
    de: 'Routine starten',
    ja: 'ルーティンを始める',
    'zh-chs': '开始护理程序',
  }),
  sample_routine_id: routineIds.travel,
}
