import type { ImageProps } from 'expo-image'

/** In the middle of the ring that says how far the consultation has come */
export const progressImage: ImageProps['source'] = require('./progressImage.png')
