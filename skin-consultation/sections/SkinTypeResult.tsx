/*
 * Shows the skin type worked out from the yourSkin answers, under a title that addresses the
 * signed-in person. It keeps no state of its own: the answers and the user come from their stores,
 * the texts from the section's page, and the caller decides through onContinue what follows.
 */
import { Arrival } from '@qv/common-consultation/Arrival'
import { getSkinType } from '@qv/common-consultation/skin/getSkinType'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { PressPause } from '@qv/mobile-ui/base/PressPause'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { displayName } from '@qv/services/signIn/displayName'
import { Image } from 'expo-image'
import { ScrollView, StyleSheet } from 'react-native'
import { CommonFooter } from '../page/CommonFooter'
import { useSkinStore } from '../state/skinStore'
import type { SectionPage } from './skinSections'

type Props = {
  sectionValue: Pick<
    SectionPage,
    'skin_result_imgConnection' | 'skin_result_text' | 'skin_types' | 'continue_button'
  >
  onContinue: () => void
}

/** The skin type of somebody who did not know it */
export function SkinTypeResult({ sectionValue, onContinue }: Props) {
  const answers = useSkinStore(s => s.skinYourSkinData)
  // Without a user the name is empty and its place in the title simply disappears. The replacement
  // is a function so that a $ in a name is inserted as it is, not read as a pattern. Only the
  // first {Name} is filled.
  const name = useAuthStore(s => (s.user ? displayName(s.user) : ''))
  // The sign behind the name is part of its place.
  const title = sectionValue.skin_result_text?.replace(/\{Name\}!?/, () => name)
  return (
    <>
      <ScrollView
        contentContainerStyle={styles.page}
        {...accessibility('skin-type-result-container')}
      >
        <Image
          source={pictureSource(sectionValue.skin_result_imgConnection)}
          contentFit="contain"
          accessibilityLabel=""
          style={styles.picture}
          {...accessibility('skin-type-icon')}
        />
        <Arrival style={styles.texts}>
          <ContentText style={styles.title} {...accessibility('skin-type-title')}>
            {title}
          </ContentText>
          <ContentText style={styles.type} {...accessibility('skin-type-text')}>
            {getSkinType(answers, sectionValue.skin_types)}
          </ContentText>
        </Arrival>
      </ScrollView>
      <PressPause>
        <CommonFooter text={sectionValue.continue_button} onPress={onContinue} />
      </PressPause>
    </>
  )
}

/**
 * Without as const, textAlign would widen to string, which the text styles do not accept.
 */
const centred = { textAlign: 'center', color: colors.primaryBlack } as const

/**
 * centred is spread last so that its colour and alignment win over those of textStyles. flexGrow
 * centres short content in the full height and still lets longer content scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 20 },
  picture: { width: 100, height: 100 },
  texts: { gap: 8 },
  title: { ...textStyles.bodyXLarge, ...centred },
  type: { ...textStyles.displayMedium_H2, ...centred },
})
