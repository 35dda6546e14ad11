/** For a navigator that has the achievements among its screens: they draw their own header. */
export const AchievementsNavOptions = () =>
  ({
    headerTopInsetEnabled: false,
    headerShown: false,
    headerTitleAlign: 'center',
    title: '',
  }) as const
