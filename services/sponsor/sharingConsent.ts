/** By this agreement people share what is recommended to them with their sponsor. */
export const sharingAgreement = 'skin-consultation-recommendation'

/** Its condition that says so */
export const sharingCondition = 'share-recommendation'
