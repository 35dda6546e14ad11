/*
 * Draws the screens of a routine for the moments when no step is at work, from the start of the
 * device to the pause between two steps. The views keep no state of their own: texts, colours and
 * the run come from useRoutineRunPage, the current and next step from useRunSteps. StartingView
 * lays itself out, while the other screens fill a MomentPage. The two screens for a device led by
 * hand read manualTexts instead of texts and share LightsPicture.
 */
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { WholePicture } from '@qv/mobile-ui/base/WholePicture'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useStore } from 'zustand'
import { CircularProgress } from '../../../widgets/CircularProgress'
import { useRoutineRunPage, useRunSteps } from '../RoutineRunContext'
import { MomentPage, momentStyles, useIsShort } from './MomentPage'

/** Before the first step: the device ends what it did before. */
export function StartingView() {
  const { look, texts } = useRoutineRunPage()
  return (
    <View style={[styles.centred, { backgroundColor: look.background }]}>
      <Image source={texts.preppingDeviceImageUrl} contentFit="cover" style={styles.prepping} />
      <ContentText style={momentStyles.bold}>{texts.preppingDeviceLabel}</ContentText>
    </View>
  )
}

/** The phone is about to start a step. */
export function PreparationView() {
  const { routine, texts } = useRoutineRunPage()
  const { currentStep } = useRunSteps()
  const { width } = useWindowDimensions()
  // A square that follows the width of the window: 390 wide gives 234, or 156 on a short screen.
  // The hook is called within the sum, which is allowed because it runs on every render.
  const size = width * (useIsShort() ? 0.4 : 0.6)
  // Looks the text up by the type of the routine. A further type needs its own entry here and in
  // LowSerumBanner, which picks its text the same way; a type without one would give undefined and
  // so no instructions.
  const instructions = {
    [CorvessaRoutineType.restore]: texts.restoreSerumInstructions,
    [CorvessaRoutineType.revitalize]: texts.revitalizeSerumInstructions,
    [CorvessaRoutineType.recover]: texts.recoverSerumInstructions,
  }[routine.type]
  // Both the step and its picture may be missing. Without a picture nothing is drawn, and the
  // texts close up.
  const picture = currentStep?.area.instructionsImageUrl
  return (
    <MomentPage hasControls band={texts.nextStepInstructions}>
      <ContentText style={momentStyles.large}>{instructions}</ContentText>
      <Heading style={momentStyles.headline}>{currentStep?.area.name}</Heading>
      {picture && (
        <Image source={picture} contentFit="contain" style={{ width: size, height: size }} />
      )}
    </MomentPage>
  )
}

/** Between two steps */
export function StepCompleteView() {
  const { run, look, texts } = useRoutineRunPage()
  const { nextStep } = useRunSteps()
  // Each selector takes a single value from the run's store, so changes to its other values do not
  // redraw this view through these two subscriptions.
  const value = useStore(run.view, s => s.countdownValue)
  const progress = useStore(run.view, s => s.countdownProgress)
  // The strip with the countdown depends on nextStep: after the last step only the message stays.
  // The ring gets the rest and not the part that is over, so a countdownProgress of 30 draws 70
  // percent, and the ring empties as the countdown goes on.
  return (
    <>
      <MomentPage>
        <Heading style={momentStyles.headline}>{texts.stepCompleteHeadline}</Heading>
        <WholePicture uri={texts.stepCompleteImageUrl} />
        <ContentText style={momentStyles.text}>{texts.stepCompleteInstructions}</ContentText>
      </MomentPage>
      {nextStep && (
        <View style={styles.next}>
          <Text style={styles.nextText}>
            <Text style={styles.quiet}>{texts.nextStepLabel} </Text>
            {nextStep.area.name}
          </Text>
          <View style={styles.ring} role="timer" aria-label={String(value)}>
            <CircularProgress
              size={70}
              strokeWidth={5}
              backgroundColor={colors.primaryWhite}
              progressColor={look.progress}
              blockingSize={0}
              rotation={90}
              progressPercent={100 - progress}
            />
            <Text style={[styles.count, { color: look.primaryA }]}>{value}</Text>
          </View>
        </View>
      )}
    </>
  )
}

/** The device has ended a step because it lay still. */
export function IdleView() {
  const { run, texts } = useRoutineRunPage()
  const { width } = useWindowDimensions()
  const isShort = useIsShort()
  // The handlers are handed over without the run object, so run.resume and run.back have to work
  // without `this`. Ending the routine goes through run.back.
  return (
    <MomentPage>
      <View style={{ width: width * 0.4, marginTop: isShort ? 12 : 96 }}>
        <WholePicture uri={texts.idleImageUrl} />
      </View>
      <Heading style={momentStyles.headline}>{texts.idleLabel}</Heading>
      <ContentText style={momentStyles.text}>{texts.idleInstructions}</ContentText>
      <View style={styles.buttons}>
        <QVButton
          block
          btnText={texts.resumeButtonText}
          btnAccessibilityLabel="routine-run-resume-btn"
          onPress={run.resume}
        />
        <QVButton
          block
          variant="outlined"
          btnText={texts.endRoutineButtonText}
          btnAccessibilityLabel="routine-run-end-btn"
          onPress={run.back}
        />
      </View>
    </MomentPage>
  )
}

/**
 * With `as const` the found number has the type 1 to 5, not just number. That lets the compiler
 * check the text key that WaitingView builds from it.
 */
const lights = [1, 2, 3, 4, 5] as const

/** The person is to start the step on the device, which shows its minutes as lights. */
export function WaitingView() {
  const { manualTexts: texts } = useRoutineRunPage()
  const { currentStep } = useRunSteps()
  // The duration is in seconds and is rounded to whole minutes: 170 seconds give 2.83 and so 3.
  // Without a current step it is 0.
  const minutes = Math.round((currentStep?.routineStep.duration ?? 0) / 60)
  // Undefined for a number that has no picture. With 3 minutes the key becomes
  // waitingForStart3LightImageUrl; with 0 or 6 the picture is left out, though the sentence below
  // still names the minutes.
  const shown = lights.find(it => it === minutes)
  // JSX drops the line break after the minutes, so no space stands between them and
  // waitingForStartInstructions2. That text has to bring its own if it needs one.
  return (
    <MomentPage hasControls band={texts.waitingForStartFinalInstructions}>
      <ContentText style={momentStyles.large}>{texts.waitingForSerumInstructions}</ContentText>
      <Heading style={momentStyles.headline}>{currentStep?.area.name}</Heading>
      {shown && <LightsPicture uri={texts[`waitingForStart${shown}LightImageUrl`]} />}
      <Text style={momentStyles.text}>
        {texts.waitingForStartInstructions1} <Text style={styles.strong}>{minutes}</Text>
        {texts.waitingForStartInstructions2}
      </Text>
    </MomentPage>
  )
}

/** The device was at work before the routine began. */
export function AlreadyRunningView() {
  const { manualTexts: texts } = useRoutineRunPage()
  // One sentence in five parts, so that the second and fourth can be bold. Spaces are set between
  // the first four; the fifth follows directly, which suits a closing punctuation mark.
  return (
    <MomentPage>
      <Heading style={momentStyles.headline}>{texts.alreadyRunningHeadline}</Heading>
      <LightsPicture uri={texts.alreadyRunningImageUrl} />
      <Text style={momentStyles.text}>
        {texts.alreadyRunningInstructions}{' '}
        <Text style={styles.strong}>{texts.alreadyRunningInstructions2}</Text>{' '}
        {texts.alreadyRunningInstructions3}{' '}
        <Text style={styles.strong}>{texts.alreadyRunningInstructions4}</Text>
        {texts.alreadyRunningInstructions5}
      </Text>
    </MomentPage>
  )
}

/** As wide as there is room */
export function LightsPicture({ uri }: { uri?: string }) {
  const { height } = useWindowDimensions()
  const isShort = useIsShort()
  // The height is a share of the window, 224 of 800 or 108 of 600 on a short screen, and the image
  // is fitted into it whole. Without an address nothing is drawn, so no gap is left in the page.
  return uri ? (
    <Image
      source={uri}
      contentFit="contain"
      style={{ alignSelf: 'stretch', height: height * (isShort ? 0.18 : 0.28) }}
    />
  ) : null
}

/**
 * The ring box is as large as the CircularProgress in it, 70. The count is taken out of the layout
 * and centred by that box, so it lies over the ring and not below it; change both sizes together.
 */
const styles = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  prepping: { width: 240, height: 240 },
  next: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingVertical: 16,
    paddingHorizontal: 20,
    backgroundColor: colors.primaryWhite,
  },
  nextText: { ...textStyles.bodyLargeBold, flex: 1, color: colors.primaryBlack },
  quiet: { color: colors.neutral50 },
  ring: { width: 70, height: 70, alignItems: 'center', justifyContent: 'center' },
  count: { ...textStyles.bodyLargeBold, position: 'absolute', fontSize: 28, lineHeight: 34 },
  buttons: { alignSelf: 'stretch', gap: 12, marginTop: 8 },
  strong: textStyles.bodyXLargeBold,
})
