export { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
export { Distractor } from '@qv/mobile-ui/alerts/Distractor'
export { Loader } from '@qv/mobile-ui/alerts/Loader'
export { getAwardWithId, useAchievementsStore } from './achievementsStore'
export { AchievementsWidget } from './challenges/AchievementsWidget'
export { AchievementsNavigator as AchievementsStack } from './navigation/AchievementsNavigator'
export { AchievementsNavOptions } from './navigation/AchievementsNavOptions'
export { ActiveChallengeNavigator as ActiveChallengeStack } from './navigation/ActiveChallengeNavigator'
export { AwardNavigator as AwardStack } from './navigation/AwardNavigator'
export { achievementsScreenNames } from './navigation/screenNames'
export type { Award } from './records/Award'
export { AwardInputType } from './records/AwardInputType'
export { mapAwardDataToAward } from './records/awardData'
export {
  createCorvessaSessionLogFromBLESessionLog,
  mapRoutineLogToRoutineLogData,
  mapSessionLogToSessionLogData,
} from './records/routineLogData'
export { mapTreatmentLogDataToTreatmentLog } from './records/treatmentLogData'
export { init, reset } from './start'
export { sendAppEvent } from './usageService'
export { TreatmentSummaryView } from './views/TreatmentSummaryView'
