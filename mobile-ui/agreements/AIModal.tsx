/*
 * Shows a notice from the content service in a modal, or a failure view when there is no page to
 * show. The query describes the fields, the type of the notice is derived from it, `AIModal` deals
 * with the states of loading and `Notice` lays out the text. The parent owns the visibility: the
 * cross, the button and the system's own request to close all end in `onCancel`, and nothing here
 * hides the modal by itself.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import { useContent } from '@qv/services/content/useContent'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { accessibility } from '../accessibility'
import { Heading } from '../base/Heading'
import { QVButton } from '../button/QVButton'
import { PhoneModal } from '../modal/PhoneModal'
import { addAlpha } from '../overlay/addAlpha'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'
import { BusyLayer, CloseCross, SheetFailure } from './SheetParts'
import { TextLink } from './TextLink'

/**
 * Derived from the query, so a field added or removed there changes what `Notice` may read.
 */
type AINotice = CollectionsOf<typeof FETCH_AIML_DATA>['result']

/**
 * The brackets around the fields of `custom_text` ask for a list of such pairs. Texts may be
 * absent from an entry, which is why the components below give fallbacks for the title, the labels
 * and the button.
 */
export const FETCH_AIML_DATA = contentQuery(
  'fetchAgreementAiml',
  {
    result: from('all_agreement_aiml', {
      title: text,
      custom_text: [
        {
          label: text,
          ref: text,
        },
      ],
      okay_button_label: text,
    }),
  },
  { policy: 'cache first' },
)

type Props = { aiModal: boolean; onCancel: () => void }

/** The notice on artificial intelligence, over the sheet that it belongs to. */
export function AIModal({ aiModal, onCancel }: Props) {
  // Called whether or not `aiModal` is true, so the content can be there before the notice is
  // first opened.
  const content = useContent(FETCH_AIML_DATA, 'AIModal')
  // During loading nothing appears, even with `aiModal` already true; the modal comes with the
  // next status.
  if (content.status === 'loading') return null
  // Decides the panel's colour and no more. Whether the notice or the failure view is shown
  // depends on `page`.
  const failed = content.status === 'failed'
  return (
    <PhoneModal
      transparent
      statusBarTranslucent
      visible={aiModal}
      aria-label={content.page?.title ?? undefined}
      onRequestClose={onCancel}
    >
      <View style={styles.frame}>
        <View style={[styles.panel, failed && styles.failed]}>
          {content.page ? (
            <Notice content={content.page} onClose={onCancel} />
          ) : (
            <SheetFailure
              closeTestId="pelto-aiml-agreement-close-modal-btn"
              onClose={onCancel}
              refresh={content.refresh}
            />
          )}
          {content.reloading && <BusyLayer />}
        </View>
      </View>
    </PhoneModal>
  )
}

type NoticeProps = { content: Entry<AINotice>; onClose: () => void }

/**
 * A paragraph with a `ref` becomes a link, which shows the `ref` itself if it has no label; one
 * without is plain text. The label is also the React key, so two paragraphs of one notice need
 * different labels. An empty button label gives "OK" too, since `||` replaces empty strings where
 * `??` would keep them.
 */
const Notice = ({ content, onClose }: NoticeProps) => (
  <>
    <CloseCross testId="aiml-agreement-close-modal-btn" onPress={onClose} />
    <ScrollView style={styles.scroller} contentContainerStyle={styles.content}>
      <Heading style={styles.title} {...accessibility('pelto-aiml-agreement-modal-title')}>
        {content.title}
      </Heading>
      {content.custom_text?.map(({ label, ref }) => (
        <Text key={label} style={styles.paragraph}>
          {ref ? <TextLink label={label ?? ref} onPress={() => openWebPage(ref)} /> : label}
        </Text>
      ))}
    </ScrollView>
    <QVButton
      variant="outlined"
      btnText={content.okay_button_label || 'OK'}
      disableAutoCapitalize
      onPress={onClose}
      btnStyles={styles.button}
      btnTextStyles={styles.label}
      btnAccessibilityLabel="pelto-aiml-agreement-modal-okay-btn"
    />
  </>
)

/**
 * The scroller may shrink but not grow: a short notice keeps the panel low, and a long one scrolls
 * once the panel has reached 85% of the frame, with the button still in view below it.
 */
const styles = StyleSheet.create({
  frame: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: addAlpha(colors.black, 0.5),
  },
  panel: { width: '86%', maxHeight: '85%', backgroundColor: colors.white },
  failed: { backgroundColor: colors.greybackground },
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: 24 },
  title: { ...textStyles.labelLarge, color: colors.primaryBlack },
  paragraph: { ...textStyles.bodyMedium, marginTop: 14, color: colors.primaryBlack },
  button: { marginTop: 20, marginHorizontal: 24, marginBottom: 24 },
  label: { textTransform: 'uppercase' },
})
