/** The CMS has one entry, `device_management_feature_assets`, for the pictures of several pages. */
export const devicePicturesEntry = { uid: 'gznc4wmp52284v140a6' }
