/*
 * Shows one privacy option as a row that leads to a screen of the app or to a web page, depending
 * on its content and on a feature toggle.
 */
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { OptionRow } from '../OptionRow'
import type { PrivacyOption } from './privacyPage'

type Props = {
  option: PrivacyOption
  /** Its position in the whole list */
  index: number
}

/** Leads to a page about privacy, in the app or on the web. */
export function Option({ option, index }: Props) {
  const openRoute = useOpenRoute()
  const opensRoutes = useFeatureFlagStore(s => s.isEnabled(toggles.appTerms))
  const { reference, in_app_reference: route } = option

  // The route in the app goes first. With the toggle off, an option that has both opens its web
  // page; with neither usable, the result is undefined and the row gets no press handler.
  function wayOn() {
    if (route && opensRoutes) return () => openRoute(route)
    if (reference) return () => openWebPage(reference)
  }

  return (
    <OptionRow
      label={option.label}
      description={option.description}
      name={option.accessibility_label}
      index={index}
      hasCaret={Boolean(reference)}
      onPress={wayOn()}
    />
  )
}
