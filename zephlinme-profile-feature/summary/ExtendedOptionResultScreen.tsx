/*
 * Shows a skin type worked out from the stored answers, beneath a picture and a heading that can
 * carry the profile's name. The answers come through the questionnaire's store hook, the type is
 * derived from them once, and the wording comes from the page data handed in by the caller.
 * Nothing is written to the store here. The one button leads on to the summary route of the same
 * questionnaire.
 */
import { Arrival } from '@qv/common-consultation/Arrival'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useNavigation } from '@react-navigation/native'
import { Image, type ImageProps } from 'expo-image'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { ExtendedResultProps } from '../entry/pageProps'
import { type SectionNavigation, summaryRoute } from '../questions/sectionRoutes'
import { getCommonStrings } from '../store/commonStrings'
import { getSkinType } from '../store/getSkinType'
import { useConsultation } from '../store/useConsultation'
import { FootBar } from '../widgets/FootBar'

const picture: ImageProps['source'] = require('./skinTypeResult.png')

/** The skin type of somebody who did not know it */
export function ExtendedOptionResultScreen({
  questionnaireId,
  profileName,
  data,
}: ExtendedResultProps) {
  const navigation = useNavigation<SectionNavigation>()
  const next = useSharedText('next', 'Next')
  const { yourSkinSection } = useConsultation(questionnaireId)
  // The initialiser runs when the screen mounts and no setter is taken, so the type stays the same
  // for as long as the screen lives. A later change of the answers renders the screen again
  // through the hook above, but leaves this value alone.
  const [skinType] = useState(() => getSkinType(yourSkinSection, getCommonStrings()))
  // Without page data both are undefined: the heading stays empty, while the button falls back to
  // the shared "Next". An empty label falls back too, because of the || below.
  const { title, button_label } = data?.extended_option_result ?? {}
  // The name goes in through a function, since a plain replacement string would give "$&" or "$1"
  // in a name a special meaning. Only the first "{name}" is filled. The focus check on the button
  // ignores a second tap once the screen is no longer in front.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <Image
          source={picture}
          contentFit="contain"
          accessibilityLabel=""
          style={styles.picture}
          {...accessibility('extended-option-result-image')}
        />
        <Arrival style={styles.texts}>
          <ContentText style={styles.title} {...accessibility('extended-option-result-title')}>
            {title?.replace('{name}', () => profileName)}
          </ContentText>
          <ContentText style={styles.type} {...accessibility('extended-option-result-text')}>
            {skinType}
          </ContentText>
        </Arrival>
      </ScrollView>
      <FootBar {...accessibility('extended-option-result-footer-container')}>
        <QVButton
          block
          btnText={button_label || next}
          adjustsFontSizeToFit={false}
          onPress={() =>
            navigation.isFocused() && navigation.navigate(summaryRoute(questionnaireId))
          }
          btnAccessibilityLabel="extended-option-result-footer-btn"
          btnTextAccessibilityLabel="extended-option-result-footer-btn-text"
        />
      </FootBar>
    </View>
  )
}

/**
 * The const assertion keeps 'center' a literal type; widened to string it would no longer fit
 * textAlign in the styles that spread it.
 */
const centred = { textAlign: 'center', color: colors.primaryBlack } as const

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 20 },
  picture: { width: 100, height: 118 },
  texts: { gap: 8 },
  title: { ...textStyles.labelLarge, ...centred },
  type: { ...textStyles.displayMedium_H2, ...centred },
})
