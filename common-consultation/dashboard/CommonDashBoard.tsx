/*
 * Draws the dashboard of a consultation: progress and a greeting on top, then the sections as open
 * and answered rows, then a hint and the follow-ups. Progress is counted from the list and the
 * saved profile at mount and steers the headings, the hint and the lock on the follow-ups, while
 * the split into rows is worked out again on each render. Presses in section rows and follow-ups
 * both leave through navigateToSection, so the parent decides how a route is opened.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { StoredProfile } from '../answers/ConsultationSectionData'
import { fillPercentage, isUnanswered } from '../answers/savedProgress'
import { ProgressHead } from '../ProgressHead'
import { dashboardProgress, greeting } from './dashboardProgress'
import { FollowUps } from './FollowUps'
import { Hint } from './Hint'
import type { MainList } from './MainList'
import { SectionRow } from './SectionRow'

type Props = {
  data: MainList
  /** Empty where nothing was saved */
  profileData: StoredProfile
  /** Behind the answered sections */
  bgColor: string
  /** As it is shown, the fifth section looks dimmed at 0. */
  count: number
  /** Given a route */
  navigateToSection: (route: string) => void
}

/** How far a consultation has come, and the way to its sections. It takes a new one to count anew. */
export function CommonDashBoard({ data, profileData, bgColor, count, navigateToSection }: Props) {
  // The initializer runs at mount only. A later profileData moves rows between the two lists but
  // leaves the progress, the greeting and the lock as they were, which is why ScrolledDashBoard
  // changes the key with the profile.
  const [counted] = useState(() => dashboardProgress(data, profileData))
  const { progress, hasUnanswered } = counted
  // The index is taken before the list is split, so it stays the place among all sections: if the
  // first of three is answered, the open rows keep 1 and 2. Row keys, accessibility names and the
  // dimming of index 4 rest on it.
  const sections = (data.consult_list ?? []).map((section, index) => ({
    section,
    index,
    isOpen: isUnanswered(profileData[section.api_key ?? '']),
  }))
  // The two filters are opposites, so a section lands in exactly one list and keeps the order of
  // consult_list there.
  const open = sections.filter(({ isOpen }) => isOpen)
  const answered = sections.filter(({ isOpen }) => !isOpen)
  const welcome = data.welcome_consultation
  // One of the two texts is enough to show both elements in the head. With neither, the greeting
  // below is centred instead.
  const isNamed = Boolean(welcome?.welcome_title || welcome?.progress_status)

  // The heading over the open rows needs more than open rows: hasUnanswered asks for a saved
  // record without answers. With one of three sections answered and nothing saved for the others,
  // progress is 33.3 but hasUnanswered is false, so no heading appears. A count equal to the
  // number of sections hides it too. At progress 0 the heading over the answered rows is left out,
  // the hint is offered and the follow-ups are locked.
  return (
    <View {...accessibility('consultation-dashboard-container')}>
      <View style={styles.head}>
        <ProgressHead
          progress={progress}
          picture={welcome?.welcome_imageConnection}
          {...accessibility('consultation-dashboard-progress')}
        >
          {isNamed && (
            <>
              <Heading
                style={styles.title}
                {...accessibility('consultation-dashboard-subtitle-text')}
              >
                {welcome?.welcome_title}
              </Heading>
              <ContentText
                style={styles.status}
                {...accessibility('consultation-dashboard-progress-text')}
              >
                {fillPercentage(welcome?.progress_status, progress)}
              </ContentText>
            </>
          )}
        </ProgressHead>
        <ContentText
          style={[styles.greeting, !isNamed && styles.centred]}
          {...accessibility('consultation-dashboard-welcome-text')}
        >
          {greeting(data, counted)}
        </ContentText>
      </View>
      <View style={styles.sections}>
        {open.length > 0 && (
          <View style={styles.block}>
            {count !== sections.length && hasUnanswered && progress < 100 && (
              <Heading style={styles.heading}>{data.incomplete_status}</Heading>
            )}
            <View
              style={styles.list}
              {...accessibility('consultation-dashboard-incompleted-section-list')}
            >
              {open.map(({ section, index }) => (
                <SectionRow
                  key={index}
                  section={section}
                  index={index}
                  onOpen={navigateToSection}
                  isDimmed={index === 4 && count === 0}
                />
              ))}
            </View>
          </View>
        )}
        {answered.length > 0 && (
          <View style={styles.block}>
            {progress > 0 && (
              <Heading
                style={styles.heading}
                {...accessibility('consultation-dashboard-completed-section-title')}
              >
                {data.complete_status}
              </Heading>
            )}
            <View
              style={styles.list}
              {...accessibility('consultation-dashboard-completed-section-list')}
            >
              {answered.map(({ section, index }) => (
                <SectionRow
                  key={index}
                  section={section}
                  index={index}
                  onOpen={navigateToSection}
                  color={bgColor}
                />
              ))}
            </View>
          </View>
        )}
      </View>
      {progress === 0 && <Hint text={data.consultation_text} close={data.close_buttonConnection} />}
      <FollowUps data={data} isLocked={progress === 0} onOpen={navigateToSection} />
    </View>
  )
}

const styles = StyleSheet.create({
  head: { gap: 16, padding: 16, backgroundColor: colors.white },
  title: { ...textStyles.headlineMedium_H5, color: colors.primaryBlack },
  status: { ...textStyles.bodySmallBold, color: colors.primaryBlack },
  greeting: { ...textStyles.bodyLarge, color: colors.primaryBlack },
  centred: { textAlign: 'center' },
  sections: { gap: 24, padding: 16 },
  block: { gap: 12 },
  heading: { ...textStyles.bodySmallBold, color: colors.primaryBlack },
  list: { gap: 8 },
})
