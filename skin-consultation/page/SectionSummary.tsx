/*
 * Shows the end page of a section and turns its two buttons into navigation. The profile comes
 * from the store, the rest from the caller. Both buttons go through one helper, which logs the
 * section's event, if it names one, and then resets the stack.
 */
import { CommonCompletedSection } from '@qv/common-consultation'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { Logger } from '@qv/services/logging/Logger'
import type { ComponentProps } from 'react'
import type { SkinRoutes } from '../navigation/skinRoutes'
import { useSkinPages } from '../navigation/useSkinPages'
import { useSkinStore } from '../state/skinStore'

type Props = {
  /** Of the section, in the saved profile */
  name: string
  section: {
    source: string
    route: keyof SkinRoutes
    events: { revisited?: string; continued?: string }
  }
  /** Where it leads on to */
  next: keyof SkinRoutes
  page: ComponentProps<typeof CommonCompletedSection>['listItem']
  /** In whole per cent */
  progress: number
}

/** The end of a section that is saved now */
export function SectionSummary({ name, section, next, page, progress }: Props) {
  const { source, route, events } = section
  const profile = useSkinStore(s => s.skinProfileData)
  const { beginAt } = useSkinPages()
  // Gives back the handler instead of running it. From [SkinConsultation, SkinMainList,
  // SkinPhotoAssessment], a target of 'SkinLifeStyle' leaves [SkinConsultation, SkinLifeStyle], so
  // the finished page is not behind the next one.
  const leadTo = (target: keyof SkinRoutes, event: string | undefined) => () => {
    if (event) Logger.event(event, source)
    beginAt(target)
  }
  return (
    <CommonCompletedSection
      progressPercentage={progress}
      listItem={page}
      apiProgress={profile}
      sectionName={name}
      iconColor={colors.secondaryBlue}
      onBackButtonPress={leadTo(route, events.revisited)}
      onContinueButtonPress={leadTo(next, events.continued)}
    />
  )
}
