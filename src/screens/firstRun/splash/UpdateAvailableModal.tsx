/*
 * Draws the prompt for a newer build in one of three states, chosen by the status of the content
 * it is given: a loader, an error screen, or the texts with their buttons. It loads nothing and
 * decides nothing about versions itself; whether the update is mandatory and what happens on each
 * choice come in as props. Putting the update off goes through one callback, shared by the back
 * key, the cross of the error state and "Later". A mandatory update withholds that callback from
 * the back key and draws neither button.
 */
import { CloseXIcon } from '@qv/mobile-ui/artwork/headerIcons'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { useBackKeyCloses } from '@qv/mobile-ui/overlay/dialog'
import { Loader } from '@qv/mobile-ui/overlay/Loader'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import { phone } from '@qv/platform/phone'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { Content } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import {
  ScrollView,
  StyleSheet,
  Text,
  TouchableOpacity,
  useWindowDimensions,
  View,
} from 'react-native'
import { BellIcon } from './BellIcon'
import type { UpdateContent } from './updateContent'

/**
 * Keyed by the field names of the update query, because the labels below are read from the merged
 * item. Subtitle, description and the store versions have no fallback here, so the markup copes
 * with their absence.
 */
const defaults = {
  new_version_available: 'A new version is available',
  your_version: 'Your version:',
  new_version: 'New version:',
  later_button: 'Later',
  update_now_button: 'Update now',
}

type Props = {
  content: Content<{ result: UpdateContent }>
  isMandatoryToUpdate: boolean
  /**
   * Leaves the prompt standing: UpdatePrompt only opens the store page here.
   */
  positiveCallback: () => void
  /**
   * In UpdatePrompt this is the splash's decide, which closes the prompt and goes on to the first
   * route; it ignores a second call.
   */
  negativeCallback: () => void
}

/** Says that the store has a newer build; only an update that must be taken has no "Later". */
export function UpdateAvailableModal(props: Props) {
  const { content, isMandatoryToUpdate, positiveCallback, negativeCallback } = props
  // The hooks stand before the early returns because the status changes between renders, and React
  // needs the same hooks in the same order each time.
  const { height } = useWindowDimensions()
  // The cross is an icon without text, so a screen reader needs this name. It comes from the
  // shared texts, since the cross appears just when the prompt's own have failed.
  const closeName = useSharedText('close', 'Close')
  // Set in every state, so an optional update can be put off with the back key even while the
  // loader shows and there is no button yet.
  useBackKeyCloses(isMandatoryToUpdate ? undefined : negativeCallback)

  if (content.status === 'loading') {
    return (
      <View style={styles.loading}>
        <Loader color={colors.primaryBlack} customStyles={styles.loader} />
      </View>
    )
  }
  if (content.status === 'failed') {
    return (
      <View style={styles.error} {...accessibility('update-available-error')}>
        <ErrorScreen
          errorCode={content.errorCode}
          refresh={content.refresh}
          smallContainer
          // A session may wait behind the sensor, and nobody has come in yet.
          signedIn={false}
        />
        {/* Without the texts there is no label for "Later", and an update that can wait must. */}
        {!isMandatoryToUpdate && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={closeName}
            onPress={negativeCallback}
            style={styles.close}
            {...accessibility('ua-later-button')}
          >
            <CloseXIcon color={colors.primaryBlack} />
          </TouchableOpacity>
        )}
      </View>
    )
  }
  // The version line builds its key from the platform: on "ios" it reads ios_version. Where that
  // field is missing, the label stands alone instead of showing "undefined".
  const item = withDefaults(content.page, defaults)
  // On a window 800 high the prompt grows to 720 at most, and longer texts scroll inside it.
  return (
    <ScrollView style={{ maxHeight: 0.9 * height }} contentContainerStyle={styles.prompt}>
      <View style={styles.heading}>
        <BellIcon size={25} color={colors.primaryBlack} {...accessibility('ua-title-image')} />
        <Heading style={styles.title} {...accessibility('ua-title')}>
          {item.new_version_available}
        </Heading>
      </View>
      {item.subtitle && (
        <Text style={styles.text} {...accessibility('ua-subtitle')}>
          {item.subtitle}
        </Text>
      )}
      <View>
        <Text style={styles.text} {...accessibility('ua-old-version')}>
          {`${item.your_version} ${phone.version}`}
        </Text>
        <Text style={styles.text} {...accessibility('ua-new-version')}>
          {`${item.new_version} ${item[`${phone.platform}_version`] ?? ''}`}
        </Text>
      </View>
      {item.description && (
        <Text style={styles.text} {...accessibility('ua-old-description')}>
          {item.description}
        </Text>
      )}
      <View style={styles.buttons}>
        {!isMandatoryToUpdate && (
          <PromptButton id="ua-later-button" label={item.later_button} onPress={negativeCallback} />
        )}
        <PromptButton
          id="ua-update-button"
          label={item.update_now_button}
          onPress={positiveCallback}
          filled
        />
      </View>
    </ScrollView>
  )
}

type ButtonProps = { id: string; label: string; onPress: () => void; filled?: boolean }

/**
 * The later button has the same id as the cross of the error state, so putting the update off is
 * found under one id in both.
 */
const PromptButton = ({ id, label, onPress, filled = false }: ButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={[styles.button, filled && styles.filled]}
    {...accessibility(id)}
  >
    <Text style={[styles.label, filled && styles.filledLabel]}>{label}</Text>
  </TouchableOpacity>
)

/**
 * Entries later in a style array win, so filledLabel turns the black label white. The growing
 * buttons share their row, and a single mandatory one fills it.
 */
const styles = StyleSheet.create({
  loading: { height: 240, justifyContent: 'center' },
  loader: { left: 0, alignSelf: 'center' },
  error: { paddingVertical: 24, paddingHorizontal: 16, backgroundColor: colors.greybackground },
  close: { position: 'absolute', top: 0, right: 0, padding: 12 },
  prompt: { padding: 20, gap: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: {
    flex: 1,
    fontFamily: fontFamily.medium,
    fontSize: 20,
    lineHeight: 26,
    color: colors.primaryBlack,
  },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  // Long labels go onto lines of their own.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 4 },
  button: {
    flexGrow: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.primaryBlack,
  },
  filled: { backgroundColor: colors.primaryBlack },
  label: { ...textStyles.button, color: colors.primaryBlack },
  filledLabel: { color: colors.white },
})
