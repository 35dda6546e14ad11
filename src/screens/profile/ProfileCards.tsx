/*
 * Lays out the profile page as one scrolling list: the person at the top when signed in, the
 * sections of cards, and a sign-in prompt at the end for visitors. The sections are worked out
 * from the page's entry on each render, and the progress is handed to each card untouched. Header
 * and footer do not depend on the cards, so a visitor can sign in even when the CMS lists none.
 */
import { colors, fontFamily } from '@qv/mobile-ui'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { RefreshControl } from '@qv/platform/refreshControl'
import { accessibility } from '@qv/services/accessibility'
import type { ProgressMap } from '@qv/services/consultations/HttpService'
import { pictureSource } from '@qv/services/content/picture'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { SectionList, StyleSheet, View } from 'react-native'
import { MyProfileCard } from './MyProfileCard'
import { PersonBlock } from './PersonBlock'
import type { ProfilePage } from './profilePage'

type Props = {
  page: ProfilePage
  /**
   * Undefined as long as it is not known; the cards then hide their count.
   */
  progress: ProgressMap | undefined
  reloading: boolean
  refresh: () => void
}

export function ProfileCards({ page, progress, reloading, refresh }: Props) {
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  // Read through the selector, so that the list is built again when the flag changes.
  const hasWellness = useFeatureFlagStore(s => s.isEnabled(toggles.wellnessConsultation))
  // The index is taken before the filters, so cards keep their place in the entry: if the first of
  // three is dropped, the others stay 1 and 2. It serves as list key and in the card's test id.
  // Cards with neither title nor picture are left out, and the last filter then drops sections
  // without cards, which would leave a heading alone.
  const sections = (page.consultation_cards ?? [])
    .map(({ title, data = [] }) => ({
      title,
      data: data
        .map((item, index) => ({ item, index }))
        .filter(({ item }) => hasWellness || item.key !== 'wellness-consultation')
        .filter(({ item }) => item.title || pictureSource(item.imageConnection)),
    }))
    .filter(({ data }) => data.length > 0)

  // Pulling down refreshes through the caller, and the spinner follows reloading rather than a
  // state kept here.
  return (
    <View style={styles.page} {...accessibility('my-profile-info-container')}>
      <SectionList
        // A new list after a sign-in, which begins at the top: the prompt stands at its end.
        key={String(isAuthenticated)}
        sections={sections}
        keyExtractor={({ index }) => String(index)}
        stickySectionHeadersEnabled={false}
        refreshControl={
          <RefreshControl
            refreshing={reloading}
            onRefresh={refresh}
            tintColor={colors.accentB700}
          />
        }
        ListHeaderComponent={
          isAuthenticated ? (
            <PersonBlock picture={page.profile_default_imageConnection} />
          ) : undefined
        }
        renderSectionHeader={({ section }) => (
          <Heading style={styles.title}>{section.title}</Heading>
        )}
        renderItem={({ item }) => <MyProfileCard {...item} profileData={progress} />}
        ItemSeparatorComponent={ItemSeparator}
        ListFooterComponent={
          <>
            <View style={styles.footer} />
            {!isAuthenticated && (
              <PageSignInPrompt
                label="myProfile"
                message={page.sign_in_message}
                signUpLabel={page.sign_up_label}
                signInLabel={page.sign_in_label}
              />
            )}
            <View style={styles.footer} />
          </>
        }
      />
    </View>
  )
}

/**
 * The white padding around the line continues the cards' background, so that the line stops 20
 * short of both edges. It can be declared below its use because it is only read when the list
 * renders.
 */
const ItemSeparator = () => (
  <View style={styles.separated}>
    <View style={styles.separator} />
  </View>
)

/**
 * The footer space of 50 is used twice, above and below the prompt. Without the prompt the two add
 * up to 100 at the end of the list.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  title: {
    paddingTop: 24,
    paddingBottom: 12,
    paddingHorizontal: 20,
    fontFamily: fontFamily.bold,
    fontSize: 12,
    lineHeight: 16,
    color: colors.primaryBlack,
  },
  separated: { paddingHorizontal: 20, backgroundColor: colors.white },
  separator: { height: 1, backgroundColor: colors.greybackground },
  footer: { height: 50 },
})
