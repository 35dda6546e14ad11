import { useAuthStore } from '@qv/services/signIn/authStore'
import { displayName } from '@qv/services/signIn/displayName'
import { useNavigation } from '@react-navigation/native'
import { useConsultationStore } from '../store/consultationStore'
import { buildSections } from './sectionTable'
import { ZephlinMeRoot } from './ZephlinMeRoot'

/** The profile consultation, with the answers of whoever uses the app */
export function SkinConsultationNavigator() {
  const navigation = useNavigation()
  const user = useAuthStore(s => s.user)
  const texts = useConsultationStore(s => s.commonStrings)
  return (
    <ZephlinMeRoot
      data={{
        id: 'skin_consultation',
        title: texts.skinConsultationTitle || 'Skin Consultation',
        sections: buildSections(texts),
        profileName: user ? displayName(user) : '',
        sapId: user?.user_profile?.sapId,
        signInFunc: () => useAuthStore.getState().signIn(),
        navToSignUp: () => navigation.navigate('SignUp'),
      }}
    />
  )
}
