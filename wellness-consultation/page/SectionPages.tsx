/*
 * Lays out what a section shows below its header. The strip with name and count stays on every
 * page and opens the drawer; below it, page 0 shows the welcome with a button to begin, and later
 * pages show the question passed as children. The caller holds the page number, so beginning is
 * only reported through `onBegin`.
 */
import { CommonSubHeader } from '@qv/common-consultation'
import { SectionWelcome } from '@qv/common-consultation/welcome/SectionWelcome'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { DrawerActions, useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import type { GoalsPage, SectionPage } from '../content/sectionPages'
import { CommonFooter } from './CommonFooter'

type Props = {
  /** 0 is the welcome. */
  page: number
  questionCount: number
  content: Pick<SectionPage, 'name' | 'imageConnection' | 'welcome_message' | 'continue_button'> &
    Pick<GoalsPage, 'goal_notice'>
  welcomeTitle: string | undefined
  onBegin: () => void
  /** The question of the page, once there is one */
  children: ReactNode
}

/** A section below its header: the strip with its name, and the welcome or a question. */
export function SectionPages({
  page,
  questionCount,
  content,
  welcomeTitle,
  onBegin,
  children,
}: Props) {
  // The drawer belongs to a navigator further out; an action that the stack does not handle is
  // passed up to it.
  const navigation = useNavigation()
  return (
    <>
      <CommonSubHeader
        isMenu
        count={page}
        questionListLength={questionCount}
        subHeaderTitle={content.name}
        onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
      />
      {page === 0 ? (
        <>
          <SectionWelcome content={content} title={welcomeTitle} />
          <ContinueBar text={content.continue_button} onPress={onBegin} />
        </>
      ) : (
        children
      )}
    </>
  )
}

/**
 * The black button that leads on, used by the welcome and by questions that must be answered.
 */
export function ContinueBar({ text, onPress }: { text: string | undefined; onPress: () => void }) {
  // Stands in when the section's own text is missing or empty, hence `||` below.
  const goOn = useSharedText('continue', 'Continue')
  return (
    <CommonFooter
      text={text || goOn}
      textColor={colors.white}
      bgColor={colors.black}
      containerBg={colors.white}
      onPress={onPress}
    />
  )
}
