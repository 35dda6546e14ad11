import { useNavigation } from '@react-navigation/native'
import type { ProfileNavigation, ProfileRoutes } from '../entry/profileRoutes'
import type { SectionNavigation } from '../questions/sectionRoutes'

/** Closes the section, and opens the next one in its place. */
export function useLeadOn(nextSection: keyof ProfileRoutes | '') {
  const navigation = useNavigation<SectionNavigation>()
  return () => {
    // The second press of a double one would close what has just been opened.
    if (!navigation.isFocused()) return
    const consultation = navigation.getParent<ProfileNavigation>()
    consultation?.goBack()
    if (nextSection) consultation?.navigate(nextSection)
  }
}
