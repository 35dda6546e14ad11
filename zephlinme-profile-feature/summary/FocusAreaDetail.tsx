/*
 * Shows one focus area in full: its name and icon in a fixed head, and below it a scrolling part
 * with picture, description and titled paragraphs. Everything about the area arrives in the route
 * parameters, so the page neither fetches content nor reads the consultation store. It therefore
 * shows what the opening screen handed over at that moment. A line with the concern mark appears
 * only where the area is among the concerns passed along and there is a text to explain it.
 */
import { Arrival } from '@qv/common-consultation/Arrival'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Image } from 'expo-image'
import { ScrollView, StyleSheet, View } from 'react-native'
import type {
  CONSULTATION_FOCUS_AREA_DETAIL_SECTION,
  SectionRoutes,
} from '../questions/sectionRoutes'
import { ArrowButton } from '../widgets/ArrowButton'
import { ConcernMark } from '../widgets/ConcernMark'

/**
 * The route's name is imported as a type only, so typeof serves to pick this route's parameters
 * out of SectionRoutes without loading that module for its value.
 */
type DetailRoute = typeof CONSULTATION_FOCUS_AREA_DETAIL_SECTION

/** What there is to say about one focus area */
export function FocusAreaDetail() {
  const { params } = useRoute<RouteProp<SectionRoutes, DetailRoute>>()
  // The keys in defaultConcerns are compared with area.key, so both must come from the same set of
  // concern keys. The indicatorText may be undefined, and then the mark is left out along with its
  // text, even for a suggested area.
  const { area, defaultConcerns, indicatorText } = params
  // Description and image may be undefined, but infoList is an array by its type, so an area
  // without paragraphs needs an empty one for the map below.
  const { description, image, infoList } = area.detail
  // The head stands outside the ScrollView and so stays in view while the texts move. The bottom
  // safe area lies inside it, which lets the content scroll to the screen's edge and still keeps
  // the last paragraph clear of it. A paragraph titled "Care" is headed "Care:", and one without a
  // title gets no lone colon.
  return (
    <View style={styles.page}>
      <View style={styles.head} {...accessibility('focus-area-details-header')}>
        <ArrowButton raised={false} />
        <Arrival style={styles.name}>
          <Heading style={styles.nameText} {...accessibility('focus-area-name')}>
            {area.name}
          </Heading>
        </Arrival>
        <Image
          source={area.icon}
          contentFit="contain"
          accessibilityLabel=""
          style={styles.icon}
          {...accessibility('focus-area-icon')}
        />
      </View>
      <ScrollView showsVerticalScrollIndicator={false}>
        {image && (
          <Image
            source={image}
            contentFit="cover"
            accessibilityLabel=""
            style={styles.picture}
            {...accessibility('focus-area-detail-image')}
          />
        )}
        <SafeArea edges={['bottom']}>
          <View style={styles.texts}>
            {defaultConcerns.includes(area.key) && indicatorText && (
              <View style={styles.concern}>
                <ConcernMark isSilent size={30} {...accessibility('concern-indicator')} />
                <ContentText style={styles.meaning} {...accessibility('legend-text')}>
                  {indicatorText}
                </ContentText>
              </View>
            )}
            <ContentText style={styles.text} {...accessibility('focus-area-detail-description')}>
              {description}
            </ContentText>
            {infoList.map(({ title, content }, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: they keep their places
              <View key={index} style={styles.info}>
                <Heading
                  level={3}
                  style={styles.title}
                  {...accessibility('focus-area-detail-title')}
                >
                  {title && `${title}:`}
                </Heading>
                <ContentText
                  style={styles.text}
                  {...accessibility('focus-area-detail-info-content')}
                >
                  {content}
                </ContentText>
              </View>
            ))}
          </View>
        </SafeArea>
      </ScrollView>
    </View>
  )
}

const dark = { color: colors.primaryBlack }

/**
 * In the head, the name takes all the width that the arrow and the icon leave, which keeps the
 * icon at the right edge. The height is a minimum, so a name that wraps makes the head grow
 * instead of being cut off.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  head: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingRight: 20,
    paddingVertical: 8,
  },
  name: { flex: 1 },
  nameText: { ...textStyles.headlineMedium_H5, ...dark },
  icon: { width: 32, height: 32 },
  picture: { width: '100%', height: 180 },
  texts: { gap: 16, padding: 20 },
  concern: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  meaning: { ...textStyles.bodySmall, ...dark, flex: 1 },
  text: { ...textStyles.bodyMedium, ...dark },
  info: { gap: 4 },
  title: { ...textStyles.bodyLargeBold, ...dark },
})
