/** For a navigator that has the selfies among its screens: they draw their own header. */
export const SelfieTimelineNavOptions = () =>
  ({
    headerTopInsetEnabled: false,
    headerShown: false,
    headerTitleAlign: 'center',
    title: '',
  }) as const
