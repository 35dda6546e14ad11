/*
 * Shows a newly earned award on a page in the colour of its tile and then hands over to the result
 * of the use. The route's params serve both halves: AwardCard draws from the award and the device,
 * while afterAward picks the next page from the logs. Closing, the back key and the card's button
 * all end in goOn, so no way out skips the result. Until the texts are ready there is a header
 * with a close button; afterwards the card and the falling paper take over.
 */
import { tileColor } from '@qv/achievements-feature/awards/awardFacts'
import { computeTextColor } from '@qv/device-records/palette/color'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { InfoIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { type Motion, MovingView } from '@qv/platform/motion'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import {
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native'
import { closeStack } from '../navigation/closeStack'
import { afterAward } from './afterAward'
import { awardMessage } from './awardMessage'
import { Celebration } from './Celebration'
import {
  type EarnedAwardTexts,
  earnedAwardDefaults,
  FETCH_ALL_EARNED_AWARD_PAGES,
} from './earnedAwardPage'
import type { EarnedAwardParams } from './resultRoutes'

/**
 * `replace` takes a plain name and object because afterAward can give one of three pages, each
 * with params of its own.
 */
type Navigation = Parameters<typeof closeStack>[0] & {
  replace: (name: string, params: object) => void
}

/** Congratulates on the award that a use of a device has just earned, before it tells of the use itself. */
export function EarnedAwardScreen({ route }: { route: { params: EarnedAwardParams } }) {
  const { award } = route.params
  const navigation = useNavigation<Navigation>()
  const content = useContent(FETCH_ALL_EARNED_AWARD_PAGES, 'EarnedAwardScreen')
  // The text colour is computed from this same value further down, so the two have to change
  // together.
  const backgroundColor = tileColor(award)

  function goOn() {
    // Looks for a treatment log first, then a routine together with its log, then a session log. A
    // routine without its log does not count: with nothing else in the params, `next` is undefined
    // and the stack closes.
    const next = afterAward(route.params)
    // Replacing takes the award off the stack, so going back from the result does not show it a
    // second time.
    if (next) navigation.replace(next.name, next.params)
    else closeStack(navigation)
  }
  // The page below belongs to the run. What that was worth comes next.
  useBackKey(goOn)

  // The bottom inset sits inside the body, so the tile colour reaches the lower edge of the
  // screen. Celebration comes last to be drawn over the card, and lets touches through. It is
  // mounted only with the texts ready, since its one fall starts on mounting and is over in less
  // than three seconds (2400 ms plus a delay under 500); earlier it would be spent on the loading
  // state.
  return (
    <SafeArea
      edges={['top']}
      style={[styles.page, { backgroundColor }]}
      {...accessibility('earned-award')}
    >
      {content.status !== 'ready' && <PeltoHeader left={<CloseButton pressHandler={goOn} />} />}
      <PageBody content={content} busyLabel="earned-award-busy" errorLabel="earned-award-error">
        {(page, { entries }) => (
          <SafeArea edges={['bottom']} style={styles.page}>
            <AwardCard
              {...route.params}
              color={computeTextColor(backgroundColor)}
              texts={withDefaults({ ...page, ...entries.common }, earnedAwardDefaults)}
              onDone={goOn}
            />
          </SafeArea>
        )}
      </PageBody>
      {content.status === 'ready' && <Celebration />}
    </SafeArea>
  )
}

/**
 * `stays` matters here: the block's own style has opacity 0, so the end of the motion has to hold
 * for the card to remain visible.
 */
const appear: Motion = {
  from: { opacity: 0 },
  to: { opacity: 1 },
  ms: 1000,
  delayMs: 200,
  stays: true,
}
/**
 * Has the same delay and length as `appear`, in which it is nested, so the badge reaches its place
 * just as the card is fully visible, 1200 ms after the start.
 */
const slideDown: Motion = {
  from: { transform: 'translateY(-30px)' },
  to: { transform: 'translateY(0px)' },
  ms: 1000,
  delayMs: 200,
  stays: true,
}

/**
 * The whole route params are spread into the card, though it reads only the award and the device;
 * the logs among them are for afterAward.
 */
type CardProps = EarnedAwardParams & {
  texts: EarnedAwardTexts
  color: TextStyle['color']
  onDone: () => void
}

function AwardCard({ award, device, texts, color, onDone }: CardProps) {
  const { width } = useWindowDimensions()
  const { showOne } = usePanels()
  // Comes in four parts because they are styled apart: `start` and the bold `emphasis` share one
  // line of text, `end` and `count` stand below.
  const message = awardMessage(award, texts)
  // Grows with the window up to a limit: a width of 390 gives 234, while 600 would give 360 and is
  // held at 320.
  const badge = Math.min(width * 0.6, 320)
  // Every type other than Corvessa takes the Glisane logo. Neither logo has a default, so the
  // image is left out when the content has none.
  const logo =
    device.deviceType === DeviceType.Corvessa
      ? texts.corvessa_logoConnection
      : texts.glisane_logoConnection

  // Can be reached only from the info button, which is drawn just for an award with a disclaimer,
  // so the alert has a message to show.
  const showDisclaimer = () =>
    showOne(answer => (
      <CustomAlert
        hideClose
        style="info"
        title={texts.disclaimer_alert_title}
        message={award.disclaimer}
        buttons={[{ text: texts.ok_string, onButtonPress: answer() }]}
      />
    ))

  // The empty view before the message is as wide as the info button after it, which keeps the text
  // in the middle; the two must appear under the same condition. The button's label falls back to
  // the disclaimer itself, so that a screen reader has something to say when the alert's title is
  // missing.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <MovingView motions={[appear]} style={[styles.hidden, styles.block]}>
        <MovingView motions={[slideDown]} style={styles.badge}>
          <Image
            source={{ uri: award.badgeImageUrl }}
            contentFit="contain"
            style={{ width: badge, height: badge }}
            {...accessibility('earned-award-badge')}
          />
        </MovingView>
        <Heading level={1} style={[styles.headline, { color }]}>
          {texts.headline}
        </Heading>
        <View style={styles.messageRow}>
          {award.disclaimer ? <View style={styles.info} /> : null}
          <Text style={[styles.message, { color }]} {...accessibility('earned-award-message')}>
            {message.start}
            <Text style={textStyles.labelLarge}>{message.emphasis}</Text>
          </Text>
          {award.disclaimer ? (
            <Pressable
              role="button"
              aria-label={texts.disclaimer_alert_title || award.disclaimer}
              onPress={showDisclaimer}
              style={styles.info}
              {...accessibility('earned-award-info-btn')}
            >
              <InfoIcon size={30} color={colors.accentB40} />
            </Pressable>
          ) : null}
        </View>
        <ContentText style={[styles.message, { color }]}>{message.end}</ContentText>
        <ContentText style={[styles.count, { color }]}>{message.count}</ContentText>
        <QVButton block btnText={texts.got_it_button_text} onPress={onDone} />
      </MovingView>
      {logo && (
        <Image
          source={pictureSource(logo)}
          contentFit="contain"
          tintColor={String(color)}
          style={styles.logo}
        />
      )}
    </ScrollView>
  )
}

/**
 * `flexGrow` with `space-between` pushes the logo to the bottom of a tall screen, yet lets the
 * content outgrow a small one and scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 24, padding: 20 },
  // Until the motion begins
  hidden: { opacity: 0 },
  block: { gap: 16, paddingTop: 30 },
  badge: { alignItems: 'center' },
  headline: { ...textStyles.headlineLarge_H4, textAlign: 'center' },
  messageRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  message: { ...textStyles.bodyLarge, flexShrink: 1, textAlign: 'center' },
  info: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  count: { ...textStyles.bodyMedium, textAlign: 'center' },
  logo: { width: '100%', height: 54 },
})
