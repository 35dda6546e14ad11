/*
 * Looks the text up at each call, with an English default.
 */
import { getCommonStrings } from '../store/commonStrings'

export const errorMessage = () =>
  getCommonStrings().genericErrorMessage || 'That did not work. Please try again.'
