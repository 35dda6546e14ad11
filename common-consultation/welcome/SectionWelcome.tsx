/*
 * Translates a section's content entry into the plain props of CommonWelcomeUI and makes the
 * result scroll. Pictures are reduced to their addresses by pictureSource, and the nested goal
 * notice is flattened into three props.
 */
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { ScrollView, StyleSheet } from 'react-native'
import type { Fields } from '../answers/ConsultationQuestion'
import { CommonWelcomeUI } from './CommonWelcomeUI'

type Props = {
  /**
   * Each level can lack its fields, hence the optional steps below.
   */
  content: Fields<{
    imageConnection: Picture
    /** With "{Name}" */
    welcome_message: string
    assessment_content: string
    /** Only goals have one. */
    goal_notice: Fields<{
      goal_message: Fields<{ goal_imageConnection: Picture }>
      goal_description: string
    }>
  }>
  title: string | undefined
}

/** The welcome of a section by its content, above the button that leads on */
export const SectionWelcome = ({ content, title }: Props) => {
  // Its mere presence makes the section a goal, even if it has neither picture nor description.
  const notice = content.goal_notice
  // Stops at the first level that is missing, and the goal then has no icon.
  const goal = notice?.goal_message?.goal_imageConnection
  return (
    <ScrollView style={styles.welcome}>
      <CommonWelcomeUI
        welcomeImage={pictureSource(content.imageConnection ?? undefined)?.uri}
        welcomeTitle={title}
        welcomeContent={content.welcome_message}
        assessmentContent={content.assessment_content}
        isGoal={Boolean(notice)}
        goalImage={pictureSource(goal ?? undefined)?.uri}
        goalDescription={notice?.goal_description}
      />
    </ScrollView>
  )
}

/**
 * Fills the height that the parent has left, and longer content scrolls inside it.
 */
const styles = StyleSheet.create({ welcome: { flex: 1 } })
