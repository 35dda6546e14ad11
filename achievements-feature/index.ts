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
export { CorvessaAreaType } from './records/CorvessaAreaType'
export {
  createCorvessaSessionLogFromBLESessionLog,
  mapRoutineLogToRoutineLogData,
  mapSessionLogToSessionLogData,
} from './records/routineLogData'
export { mapTreatmentLogDataToTreatmentLog } from './records/treatmentLogData'
export { init, reset } from './start'
export { sendAppEvent } from './usageService'
export { Distractor } from './views/Distractor'
export { Loader } from './views/Loader'
export { TreatmentSummaryView } from './views/TreatmentSummaryView'
