/*
 * Shows the timed alert of a run as a panel with a headline, a picture, instructions and one
 * button. `contentOf` chooses the texts by the alert's type and fills in the area or the minutes,
 * and `Parts` joins the pieces into one running text with some of them in bold. The panel has no
 * state or timer of its own: the button calls the `dismiss` that comes with the alert.
 */
import { AlertPanel } from '@qv/mobile-ui/alerts/AlertPanel'
import { PanelButtons } from '@qv/mobile-ui/alerts/PanelButtons'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text } from 'react-native'
import type { ManualRoutineRunContent } from './manualRoutineRunPage'
import type { OpenRoutineRun } from './openRoutineRun'
import { activeAreaName } from './RoutineAlertPanel'
import type { RoutineRunView } from './routineRunPorts'
import { TimedAlertType } from './runStates'
import { LightsPicture } from './views/MomentPages'

type Props = {
  run: OpenRoutineRun
  /**
   * Never null here, so whoever renders the panel must do so only while the run has a timed alert.
   */
  alert: NonNullable<RoutineRunView['timedAlert']>
  texts: ManualRoutineRunContent
}

/**
 * A plain string is shown as it is, `strong` in bold. Either may be undefined, as a text can be
 * missing from the content; `Parts` then skips it.
 */
type Part = string | undefined | { strong: string | undefined }

/**
 * The numbers for which there is a picture. `as const` keeps them as literal types, so the key
 * built from them below is checked against the texts.
 */
const lights = [1, 2, 3, 4, 5] as const

function contentOf({ run, alert: { type, minutes }, texts }: Props) {
  // 3 minutes give 3 and thus `wrongDurationAlert3LightImageUrl`; 7 minutes give undefined, and
  // the panel gets no picture.
  const shown = lights.find(it => it === minutes)
  // The planned length of the active step, or 0 if there is none at that index. The headline names
  // the alert's minutes, the instructions this length in whole minutes: 180 seconds become 3, and
  // 150 are rounded up to 3 as well.
  const seconds = run.steps[run.view.getState().activeStepIndex]?.duration ?? 0
  // All entries are built on each call and one is picked at the end, so each must cope with an
  // alert of another type.
  const contents: Record<
    TimedAlertType,
    { headline: Part[]; instructions: Part[]; picture?: string; button?: string }
  > = {
    [TimedAlertType.Skip]: {
      headline: [
        texts.skipAlertHeadline1,
        { strong: fillIn(texts.skipAlertHeadline2, activeAreaName(run)) },
      ],
      instructions: [
        texts.skipAlertInstructions1,
        { strong: texts.skipAlertInstructions2 },
        texts.skipAlertInstructions3,
      ],
      picture: texts.skipAlertImageUrl,
      button: texts.skipAlertCancelButtonText,
    },
    [TimedAlertType.WrongDuration]: {
      headline: [
        texts.wrongDurationAlertHeadline1,
        { strong: fillIn(texts.wrongDurationAlertHeadline2, String(minutes)) },
      ],
      instructions: [
        texts.wrongDurationAlertInstructions1,
        {
          strong: fillIn(texts.wrongDurationAlertInstructions2, String(Math.round(seconds / 60))),
        },
        texts.wrongDurationAlertInstructions3,
        { strong: texts.wrongDurationAlertInstructions4 },
        texts.wrongDurationAlertInstructions5,
      ],
      picture: shown && texts[`wrongDurationAlert${shown}LightImageUrl`],
      button: texts.wrongDurationAlertButtonText,
    },
    [TimedAlertType.EndRoutine]: {
      headline: [{ strong: texts.endRoutineAlertHeadline }],
      instructions: [texts.endRoutineAlertInstructions],
      picture: texts.endRoutineAlertImageUrl,
      button: texts.endRoutineAlertButtonText,
    },
  }
  return contents[type]
}

/** Asks for something on the device, and goes by itself. */
export function TimedAlertPanel(props: Props) {
  const { headline, instructions, picture, button } = contentOf(props)
  return (
    <AlertPanel>
      <Heading style={styles.headline}>
        <Parts parts={headline} />
      </Heading>
      <LightsPicture uri={picture} />
      <Text style={styles.text}>
        <Parts parts={instructions} />
      </Text>
      <PanelButtons
        buttons={[
          {
            text: button,
            variant: 'outlined',
            isCancel: true,
            onButtonPress: props.alert.dismiss,
          },
        ]}
      />
    </AlertPanel>
  )
}

/** One after the other; a blank stands before each but those that begin with a full stop. */
const Parts = ({ parts }: { parts: Part[] }) =>
  parts.map((part, index) => {
    const text = typeof part === 'object' ? part.strong : part
    if (!text) return null
    // "Set", "3 minutes" and ". Then start" become "Set 3 minutes. Then start". Commas count like
    // full stops, and so do the full-width signs, which need no blank before them.
    const blank = index > 0 && !/^[.,。，]/.test(text) ? ' ' : ''
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a part is its place
      <Text key={index} style={typeof part === 'object' && styles.strong}>
        {blank + text}
      </Text>
    )
  })

const centred = { textAlign: 'center', color: colors.primaryBlack } as const

/**
 * `strong` sets only the font's family and weight, since a nested `Text` takes size and colour
 * from the one around it. So it fits both the headline and the instructions.
 */
const styles = StyleSheet.create({
  headline: { ...textStyles.bodyXLarge, ...centred },
  text: { ...textStyles.bodyMedium, ...centred },
  strong: { fontFamily: textStyles.bodyMediumBold.fontFamily, fontWeight: '700' },
})
