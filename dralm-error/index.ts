export { ERRORTYPES } from './record/errorKinds'
export {
  clearError,
  displayWhichError,
  hasNoData,
  setInternetError,
  storeErrorType,
} from './record/errorRecord'
export { updateErrorStrings } from './record/errorTexts'
export { useErrorRecord as dralmErrorHook } from './record/useErrorRecord'
export { DRALM_ERROR } from './view/DRALM_ERROR'
export { errorBackground } from './view/errorLooks'
export type {
  cleanedErrorTemplate,
  dralmErrorTemplate,
  rawErrorTemplate,
} from './view/errorTemplates'
