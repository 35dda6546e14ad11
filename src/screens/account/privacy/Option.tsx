import { useFeatureFlagStore } from '@pelto/services/featureToggles/featureFlagStore'
import { toggles } from '@pelto/services/featureToggles/toggles'
import { openWebPage } from '@pelto/services/webPages/openWebPage'
import { useNavigation } from '@react-navigation/native'
import { OptionRow } from '../OptionRow'
import type { PrivacySettingsOption } from './privacyPage'

type Props = {
  option: PrivacySettingsOption
  /** Its position in the whole list */
  index: number
}

/** Leads to a page about privacy, in the app or on the web. */
export function Option({ option, index }: Props) {
  const navigation = useNavigation<{ navigate: (route: string) => void }>()
  const opensRoutes = useFeatureFlagStore(s => s.isEnabled(toggles.appTerms))
  const { reference, in_app_reference: route } = option

  function wayOn() {
    if (route && opensRoutes) return () => navigation.navigate(route)
    if (reference) return () => openWebPage(reference)
  }

  return (
    <OptionRow
      label={option.label}
      description={option.description}
      name={option.accessibility_label}
      isFirst={index === 0}
      hasCaret={Boolean(reference)}
      onPress={wayOn()}
    />
  )
}
