/** Whether modal screens are sheets, which begin below the notch. */
export const hasSheets = false
