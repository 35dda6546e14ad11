import type { FontFile, faces } from './faces'

/**
 * The letters of Western languages alone, a tenth of a whole face: for browsers, which fetch the
 * whole one only for text that needs it.
 */
export const latinFaces: Record<keyof typeof faces, FontFile> = {
  'Inter-Thin': require('@fontsource/inter/files/inter-latin-100-normal.woff2') as FontFile,
  'Inter-ExtraLight': require('@fontsource/inter/files/inter-latin-200-normal.woff2') as FontFile,
  'Inter-Light': require('@fontsource/inter/files/inter-latin-300-normal.woff2') as FontFile,
  'Inter-Regular': require('@fontsource/inter/files/inter-latin-400-normal.woff2') as FontFile,
  'Inter-Medium': require('@fontsource/inter/files/inter-latin-500-normal.woff2') as FontFile,
  'Inter-SemiBold': require('@fontsource/inter/files/inter-latin-600-normal.woff2') as FontFile,
  'Inter-Bold': require('@fontsource/inter/files/inter-latin-700-normal.woff2') as FontFile,
  'Inter-ExtraBold': require('@fontsource/inter/files/inter-latin-800-normal.woff2') as FontFile,
  'Inter-Black': require('@fontsource/inter/files/inter-latin-900-normal.woff2') as FontFile,
  'Lora-Regular': require('@fontsource/lora/files/lora-latin-400-normal.woff2') as FontFile,
  'Lora-Medium': require('@fontsource/lora/files/lora-latin-500-normal.woff2') as FontFile,
  'Lora-SemiBold': require('@fontsource/lora/files/lora-latin-600-normal.woff2') as FontFile,
  'Lora-Bold': require('@fontsource/lora/files/lora-latin-700-normal.woff2') as FontFile,
  'NotoSans-Thin':
    require('@fontsource/noto-sans/files/noto-sans-latin-100-normal.woff2') as FontFile,
  'NotoSans-ExtraLight':
    require('@fontsource/noto-sans/files/noto-sans-latin-200-normal.woff2') as FontFile,
  'NotoSans-Light':
    require('@fontsource/noto-sans/files/noto-sans-latin-300-normal.woff2') as FontFile,
  'NotoSans-Regular':
    require('@fontsource/noto-sans/files/noto-sans-latin-400-normal.woff2') as FontFile,
  'NotoSans-Medium':
    require('@fontsource/noto-sans/files/noto-sans-latin-500-normal.woff2') as FontFile,
  'NotoSans-SemiBold':
    require('@fontsource/noto-sans/files/noto-sans-latin-600-normal.woff2') as FontFile,
  'NotoSans-Bold':
    require('@fontsource/noto-sans/files/noto-sans-latin-700-normal.woff2') as FontFile,
  'NotoSans-ExtraBold':
    require('@fontsource/noto-sans/files/noto-sans-latin-800-normal.woff2') as FontFile,
  'Caveat-Regular': require('@fontsource/caveat/files/caveat-latin-400-normal.woff2') as FontFile,
  'Caveat-Medium': require('@fontsource/caveat/files/caveat-latin-500-normal.woff2') as FontFile,
  'Caveat-SemiBold': require('@fontsource/caveat/files/caveat-latin-600-normal.woff2') as FontFile,
  'Caveat-Bold': require('@fontsource/caveat/files/caveat-latin-700-normal.woff2') as FontFile,
}

/** The characters that those files hold. */
export const latinRange =
  'U+0000-00FF,U+0131,U+0152-0153,U+02BB-02BC,U+02C6,U+02DA,U+02DC,U+0304,U+0308,U+0329,U+2000-206F,U+20AC,U+2122,U+2191,U+2193,U+2212,U+2215,U+FEFF,U+FFFD'
