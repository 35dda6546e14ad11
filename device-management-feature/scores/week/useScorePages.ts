/*
 * Gives the score widgets their three ways out: setting a goal, reading about the score and seeing
 * the week in detail. The hook only builds callbacks, and nothing is navigated or read from the
 * score store until one is called.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { openGoalSetting } from '../../routines/openRoutineStacks'
import { KexiScoreInfoType } from '../KexiScoreInfoType'
import type { ScoreRoutes } from '../scoreScreens'
import { useCorvessaKexiScoreStore } from '../scoreStores'
import { scoreOfThisWeek } from './weekScore'

type Pages = NavigationProp<ScoreRoutes & ReactNavigation.RootParamList>

/** Where the score of the week leads, from any stack with the score's screens */
export function useScorePages(device: Device, forceNoKexiScore: boolean) {
  const navigation = useNavigation<Pages>()
  return {
    setGoal: () => openGoalSetting(navigation, device),
    explain: () =>
      navigation.navigate('KEXI_SCORE_INFO', {
        device,
        kexiScoreInfoType: KexiScoreInfoType.corvessa,
      }),
    // The store is read at the press and not subscribed to. A score held since an earlier week is
    // therefore passed on as undefined, even if the widget was drawn before the week changed.
    showWeek: () =>
      navigation.navigate('KEXI_SCORE_DETAILS', {
        device,
        corvessaKexiScoreData: scoreOfThisWeek(useCorvessaKexiScoreStore.getState()),
        forceNoKexiScore,
      }),
  }
}
