/*
 * Shows the regulatory notice for Japan, with one button to the sign-up and one to the tabs.
 * ContentPage takes the result of useContent and shows the waiting state, the error or the notice
 * itself. On mounting, the screen sets a global flag, by which a later start in the same run knows
 * that the notice is no longer due. Both buttons navigate without a reset, so the notice stays in
 * the stack below the page they open.
 */
import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { colors, Icon, IconName, PeltoHeader, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { accessibility } from '@qv/services/accessibility'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { setJapanRegulatoryScreen } from '@qv/services/globalVariables/globalStore'
import { Logger } from '@qv/services/logging/Logger'
import { useFocusEffect } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useCallback, useEffect } from 'react'
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/**
 * Exported so that a test can write an answer into the cache under this query's document.
 */
export const FETCH_ALL_JAPAN_REGULATORY = contentQuery('fetch_japan_regulatory', {
  result: from('all_japan_regulatory', {
    title: text,
    url: text,
    welcome_header: text,
    multi_line: text,
    agree_label: text,
    skip_label: text,
  }),
})

/**
 * A function and not a constant, so that the common strings are read at render time and not when
 * the module loads. With || an empty signUp gives way to the English label too.
 */
const defaultTexts = () => ({
  agree_label: getCommonStrings().signUp || 'Create an account',
  skip_label: 'Look around first',
})

/** From the screen's edge */
const bannerTop = 40

type Props = NativeStackScreenProps<RootRoutes, 'JapanRegulatory'>

/** What the law wants said in Japan to people whom a link brings; shown once in a run of the app. */
export function JapanRegulatory({ navigation }: Props) {
  // The banner's margin is what the inset leaves of bannerTop: an inset of 24 leaves 16, while 59
  // would give -19 and is held at 0.
  const { top } = useSafeAreaInsets()
  const content = useContent(FETCH_ALL_JAPAN_REGULATORY, 'JapanRegulatory')
  // Runs once on mounting, whatever becomes of the content. A notice whose text did not load
  // therefore counts as shown, and does not hold people up again in this run.
  useEffect(() => setJapanRegulatoryScreen(true), [])
  // The callback must stay the same between renders, or useFocusEffect would run it again and log
  // a second visit.
  useFocusEffect(
    useCallback(() => Logger.info('User was directed to the Japan regulatory page.'), []),
  )

  return (
    <ContentPage
      label="japanregulatory-container"
      header={
        <View
          style={[styles.banner, { marginTop: Math.max(0, bannerTop - top) }]}
          {...accessibility('splash-orvanta-logo')}
        >
          <Icon iconName={IconName.PELTO_SMALL_LOGO} size={100} color={colors.black} />
        </View>
      }
      content={content}
      busyLabel="japanregulatory-activity-indicator"
      errorLabel="error-container"
    >
      {page => {
        // Defaults exist for the two button labels alone; the header and the notice appear just as
        // the content delivers them.
        const { agree_label, skip_label } = withDefaults(page, defaultTexts())
        return (
          <>
            <ScrollView contentContainerStyle={styles.content}>
              <PeltoHeader title={page.welcome_header} />
              <ContentText style={styles.notice} {...accessibility('my-japanregulatory-multiline')}>
                {page.multi_line}
              </ContentText>
            </ScrollView>
            <View style={styles.buttons}>
              <NoticeButton
                id="my-japanregulatory-agree-button"
                label={agree_label}
                onPress={() => navigation.navigate('SignUp', { afterSignUpNav: 'Home' })}
              />
              <NoticeButton
                id="my-japanregulatory-skip-button"
                label={skip_label}
                onPress={() => navigation.navigate('TabNavEntry')}
              />
            </View>
          </>
        )
      }}
    </ContentPage>
  )
}

/**
 * The id becomes the button's accessibility handle, by which the tests find it.
 */
type ButtonProps = { id: string; label: string; onPress: () => void }

/**
 * Holds no state and knows no route: JapanRegulatory picks the label and does the navigating.
 */
const NoticeButton = ({ id, label, onPress }: ButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={styles.button}
    {...accessibility(id)}
  >
    <Text style={styles.label}>{label}</Text>
  </TouchableOpacity>
)

/**
 * In content, flexGrow lets a short notice fill the scroll view and stand in its middle, while a
 * long one grows beyond it and scrolls.
 */
const styles = StyleSheet.create({
  banner: {
    width: '95%',
    height: '8%',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primaryGray,
  },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  notice: {
    ...textStyles.bodyLarge,
    color: colors.primaryBlack,
    textAlign: 'center',
    marginHorizontal: 32,
    marginBottom: 16,
  },
  // In sight however long the notice is
  buttons: { alignItems: 'center', gap: 12, paddingTop: 12, paddingBottom: 20 },
  button: {
    width: '80%',
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: colors.accentB400,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.2)',
  },
  label: { ...textStyles.labelMedium, color: colors.primaryBlack, textAlign: 'center' },
})
