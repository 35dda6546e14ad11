import { phone } from '../phone'

/** Whether modal screens are sheets, which begin below the notch. */
export const hasSheets = phone.platform === 'ios'
