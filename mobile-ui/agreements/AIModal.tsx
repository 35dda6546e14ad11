import { gql, NetworkStatus, type TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { cmsClient } from '@pelto/services/cms/cmsClient'
import {
  getLocalization,
  LocalizationFormat,
  useLocalization,
} from '@pelto/services/localization/localization'
import { openWebPage } from '@pelto/services/webPages/openWebPage'
import { Modal, ScrollView, StyleSheet, Text, View } from 'react-native'
import { accessibility } from '../accessibility'
import { QVButton } from '../button/QVButton'
import { addAlpha } from '../overlay/addAlpha'
import { colors } from '../tokens/colors'
import { fontFamily, textStyles } from '../tokens/typography'
import { BusyLayer, CloseCross, SheetFailure } from './SheetParts'
import { TextLink } from './TextLink'

type AINoticeContent = {
  title: string
  custom_text: { label: string; ref: string }[]
  okay_button_label: string
}
type Answer = { all_agreement_aiml: { items: AINoticeContent[] } }

export const FETCH_AIML_DATA: TypedDocumentNode<Answer, { locale: string }> = gql`
  query fetchAgreementAiml($locale: String!) {
    all_agreement_aiml(locale: $locale, fallback_locale: true) {
      items {
        title
        custom_text {
          label
          ref
        }
        okay_button_label
      }
    }
  }
`

type Props = { aiModal: boolean; onCancel: () => void }

/** The notice on artificial intelligence, over the sheet that it belongs to. */
export function AIModal({ aiModal, onCancel }: Props) {
  useLocalization()
  const locale = getLocalization(LocalizationFormat.CONTENT_STACK)
  const { data, networkStatus, error, refetch } = useQuery(FETCH_AIML_DATA, {
    client: cmsClient,
    variables: { locale },
    notifyOnNetworkStatusChange: true,
  })
  const content = data?.all_agreement_aiml.items[0]
  if (networkStatus === NetworkStatus.loading && !content) return null

  const failed = !content
  // A further failure comes back as `error`.
  const refresh = () => void (error && refetch().catch(() => {}))
  return (
    <Modal transparent statusBarTranslucent visible={aiModal} onRequestClose={onCancel}>
      <View style={styles.frame}>
        <View style={[styles.panel, failed && styles.failed]}>
          {failed ? (
            <SheetFailure
              closeTestId="pelto-aiml-agreement-close-modal-btn"
              onClose={onCancel}
              refresh={refresh}
            />
          ) : (
            <Notice content={content} onClose={onCancel} />
          )}
          {networkStatus < NetworkStatus.ready && <BusyLayer />}
        </View>
      </View>
    </Modal>
  )
}

type NoticeProps = { content: AINoticeContent; onClose: () => void }

const Notice = ({ content, onClose }: NoticeProps) => (
  <>
    <CloseCross testId="aiml-agreement-close-modal-btn" onPress={onClose} />
    <ScrollView style={styles.scroller} contentContainerStyle={styles.content}>
      <Text
        accessibilityRole="header"
        style={styles.title}
        {...accessibility('pelto-aiml-agreement-modal-title')}
      >
        {content.title}
      </Text>
      {content.custom_text.map(({ label, ref }) => (
        <Text key={label} style={styles.paragraph}>
          {ref ? <TextLink label={label} onPress={() => openWebPage(ref)} /> : label}
        </Text>
      ))}
      <QVButton
        variant="outlined"
        btnText={content.okay_button_label}
        disableAutoCapitalize
        onPress={onClose}
        btnStyles={styles.button}
        btnTextStyles={styles.label}
        btnAccessibilityLabel="pelto-aiml-agreement-modal-okay-btn"
      />
    </ScrollView>
  </>
)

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
  content: { paddingHorizontal: 24, paddingBottom: 24 },
  title: { fontFamily: fontFamily.bold, fontSize: 18, lineHeight: 24, color: colors.primaryBlack },
  paragraph: { ...textStyles.bodyMedium, marginTop: 14, color: colors.primaryBlack },
  button: { marginTop: 24, borderColor: colors.black },
  label: { textTransform: 'uppercase' },
})
