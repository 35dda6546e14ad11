/** Its address in the browser, its number among the app's files on the phone. */
export type FontFile = string | number

/** Every face under the name by which styles ask for it. */
export const faces = {
  'Inter-Thin': require('@expo-google-fonts/inter/100Thin/Inter_100Thin.ttf') as FontFile,
  'Inter-ExtraLight':
    require('@expo-google-fonts/inter/200ExtraLight/Inter_200ExtraLight.ttf') as FontFile,
  'Inter-Light': require('@expo-google-fonts/inter/300Light/Inter_300Light.ttf') as FontFile,
  'Inter-Regular': require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf') as FontFile,
  'Inter-Medium': require('@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf') as FontFile,
  'Inter-SemiBold':
    require('@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf') as FontFile,
  'Inter-Bold': require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf') as FontFile,
  'Inter-ExtraBold':
    require('@expo-google-fonts/inter/800ExtraBold/Inter_800ExtraBold.ttf') as FontFile,
  'Inter-Black': require('@expo-google-fonts/inter/900Black/Inter_900Black.ttf') as FontFile,
  'Lora-Regular': require('@expo-google-fonts/lora/400Regular/Lora_400Regular.ttf') as FontFile,
  'Lora-Medium': require('@expo-google-fonts/lora/500Medium/Lora_500Medium.ttf') as FontFile,
  'Lora-SemiBold': require('@expo-google-fonts/lora/600SemiBold/Lora_600SemiBold.ttf') as FontFile,
  'Lora-Bold': require('@expo-google-fonts/lora/700Bold/Lora_700Bold.ttf') as FontFile,
  'NotoSans-Thin': require('@expo-google-fonts/noto-sans/100Thin/NotoSans_100Thin.ttf') as FontFile,
  'NotoSans-ExtraLight':
    require('@expo-google-fonts/noto-sans/200ExtraLight/NotoSans_200ExtraLight.ttf') as FontFile,
  'NotoSans-Light':
    require('@expo-google-fonts/noto-sans/300Light/NotoSans_300Light.ttf') as FontFile,
  'NotoSans-Regular':
    require('@expo-google-fonts/noto-sans/400Regular/NotoSans_400Regular.ttf') as FontFile,
  'NotoSans-Medium':
    require('@expo-google-fonts/noto-sans/500Medium/NotoSans_500Medium.ttf') as FontFile,
  'NotoSans-SemiBold':
    require('@expo-google-fonts/noto-sans/600SemiBold/NotoSans_600SemiBold.ttf') as FontFile,
  'NotoSans-Bold': require('@expo-google-fonts/noto-sans/700Bold/NotoSans_700Bold.ttf') as FontFile,
  'NotoSans-ExtraBold':
    require('@expo-google-fonts/noto-sans/800ExtraBold/NotoSans_800ExtraBold.ttf') as FontFile,
  'Caveat-Regular':
    require('@expo-google-fonts/caveat/400Regular/Caveat_400Regular.ttf') as FontFile,
  'Caveat-Medium': require('@expo-google-fonts/caveat/500Medium/Caveat_500Medium.ttf') as FontFile,
  'Caveat-SemiBold':
    require('@expo-google-fonts/caveat/600SemiBold/Caveat_600SemiBold.ttf') as FontFile,
  'Caveat-Bold': require('@expo-google-fonts/caveat/700Bold/Caveat_700Bold.ttf') as FontFile,
}

/** What the first page with text draws. */
export const firstFaces: (keyof typeof faces)[] = ['Inter-Regular', 'Inter-Bold']
