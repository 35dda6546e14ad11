/*
 * Explains what the score of a single treatment is made of, for either of two heads. The head
 * picks the headline texts by their prefix and decides which parts are listed; the parts come
 * ready with title, description and icon from `scoreParts`. Below them a note follows if the
 * content has one.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import { ScrollView, StyleSheet, View } from 'react-native'
import { KexiScoreLogo } from '../KexiScoreLogo'
import { type InfoPictures, type InfoTexts, scoreParts } from './kexiScoreInfoPage'

/**
 * The two values are also the prefixes of the content fields: `accent` reads `accent_headline`.
 * Another value would need fields with its prefix, and a case of its own in `scoreParts`.
 */
type Props = { head: 'regular' | 'accent'; texts: InfoTexts; pictures: InfoPictures }

/**
 * The badge is drawn even if its icon is missing, which keeps the texts of all rows in line. The
 * note appears as soon as it has a title or a description, so one of the two may be blank.
 */
export const FacialScoreInfo = ({ head, texts, pictures }: Props) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <View style={styles.panel}>
      <KexiScoreLogo
        pictures={pictures}
        badgeColor={colors.glisanePrimaryB}
        wordColor={colors.secondaryA80}
      />
      <View style={styles.head}>
        <Heading style={styles.headline}>{texts[`${head}_headline`]}</Heading>
        <ContentText style={styles.subheadline}>{texts[`${head}_subheadline`]}</ContentText>
      </View>
      {scoreParts(head, texts, pictures).map(({ part, title, description, icon }) => (
        <View key={part} style={styles.part}>
          <View style={styles.badge}>
            {icon && <Image source={icon} contentFit="contain" style={styles.icon} />}
          </View>
          <View style={styles.texts}>
            <Heading level={3} style={styles.title}>
              {title}
            </Heading>
            <ContentText style={styles.text}>{description}</ContentText>
          </View>
        </View>
      ))}
    </View>
    {(texts.note_title || texts.note_description) && (
      <View style={styles.note}>
        <Heading style={styles.title}>{texts.note_title}</Heading>
        <ContentText style={styles.text}>{texts.note_description}</ContentText>
      </View>
    )}
  </ScrollView>
)

/**
 * The badge is a circle because its radius is half of its 50, and an icon of 28 leaves 11 free on
 * each side. `flex: 1` on the texts keeps long descriptions within the room beside the badge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  content: { gap: 16, padding: 16 },
  panel: { gap: 16, paddingVertical: 24, paddingHorizontal: 20, backgroundColor: colors.white },
  head: { gap: 8, marginVertical: 8 },
  headline: { ...textStyles.bodyLargeBold, textAlign: 'center', color: colors.primaryBlack },
  subheadline: { ...textStyles.bodyMedium, textAlign: 'center', color: colors.primaryBlack },
  part: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  badge: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.glisanePrimaryB,
  },
  icon: { width: 28, height: 28 },
  texts: { flex: 1, gap: 2 },
  title: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  note: { gap: 4, padding: 20, backgroundColor: colors.accentB10 },
})
