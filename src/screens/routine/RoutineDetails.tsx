/*
 * Shows one routine from top to bottom: a large picture with the titles on it, the description
 * with the products, and the numbered steps. All of its data arrives as the route's params, so
 * nothing is loaded here. Without params it renders the list of routines in the same place, from
 * which one can be chosen. The drawing of each step is left to Step, which gets its number from
 * its place in the array.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet, View } from 'react-native'
import { RoutineFrame } from './RoutineFrame'
import type { RoutineRoutes } from './RoutineStack'
import { Routines } from './Routines'
import type { ContentRoutine } from './routinePage'
import { routineStyles } from './routineStyles'
import { Step } from './Step'

/**
 * The params may be undefined, as RoutineRoutes allows, which is why the routine is checked before
 * use.
 */
type Props = NativeStackScreenProps<RoutineRoutes, 'RoutineDetails'>

/** One routine: what it is good for, what it needs, and how it goes. */
export function RoutineDetails({ route: { params: routine } }: Props) {
  // Who comes by a link brings no routine along.
  if (!routine) return <Routines />
  // Reached only with a routine. Missing lists become empty ones, so the lengths and loops below
  // work; the white block appears if there is a description or at least one product.
  const { routines_description, products_used_label, products = [], steps = [] } = routine
  return (
    <RoutineFrame label="routineStack" title={routine.reference}>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Hero routine={routine} />
        {(routines_description || products.length > 0) && (
          <View style={styles.details}>
            <ContentText style={styles.description}>{routines_description}</ContentText>
            {products.length > 0 && (
              <ContentText style={routineStyles.label}>{products_used_label}</ContentText>
            )}
            {products.map((product, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: two may have the same name
              <View key={index} style={styles.product}>
                <Image
                  source={pictureSource(product.product_imageConnection)}
                  contentFit="contain"
                  transition={200}
                  style={routineStyles.productPicture}
                />
                <View style={styles.productTexts}>
                  <ContentText style={styles.category}>{product.product_category}</ContentText>
                  <ContentText style={styles.productName}>{product.product_name}</ContentText>
                </View>
              </View>
            ))}
          </View>
        )}
        {steps.map((step, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place
          <Step key={index} step={step} number={index + 1} />
        ))}
      </ScrollView>
    </RoutineFrame>
  )
}

/**
 * Later children lie over earlier ones, so the order must stay picture, shade, texts. Picture and
 * shade fill the frame without taking part in the layout, which leaves the texts alone to be
 * placed at the bottom. The shade is clear for the upper 60 percent of the height and darkens from
 * there to 0.6 black at the lower edge.
 */
const Hero = ({ routine }: { routine: ContentRoutine }) => (
  <View style={[routineStyles.picture, styles.hero]}>
    <Image
      source={pictureSource(routine.routine_imageConnection)}
      contentFit="cover"
      transition={200}
      style={StyleSheet.absoluteFill}
      {...accessibility('image-routine-background')}
    />
    <LinearGradient
      colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.6)']}
      locations={[0.6, 1]}
      style={StyleSheet.absoluteFill}
    />
    {/* Grows with the texts, so that also a title of two lines stands on something dark. */}
    <LinearGradient
      colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.4)']}
      locations={[0, 0.5]}
      style={styles.heroTexts}
    >
      <ContentText style={styles.heroSubtitle}>{routine.routine_subtitle}</ContentText>
      <Heading style={styles.heroTitle}>{routine.routine_title}</Heading>
    </LinearGradient>
  </View>
)

/**
 * The hero is 1.5 times as wide as high, so a width of 390 gives a height of 260. The 40 above the
 * hero's texts gives their own gradient room to darken before the first line; it reaches its full
 * 0.4 halfway down. The page's gray shows wherever a step has no white background.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  content: { paddingBottom: 32 },
  hero: { aspectRatio: 1.5, justifyContent: 'flex-end' },
  heroTexts: { paddingTop: 40, paddingBottom: 16, paddingHorizontal: 20 },
  heroSubtitle: {
    ...textStyles.bodyMediumBold,
    textTransform: 'uppercase',
    color: colors.white,
  },
  heroTitle: { ...textStyles.headlineLarge_H4, color: colors.white },
  details: { gap: 12, paddingVertical: 20, paddingHorizontal: 20, backgroundColor: colors.white },
  description: { ...textStyles.bodyMedium, marginBottom: 8, color: colors.primaryBlack },
  product: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  productTexts: { flex: 1 },
  category: { ...textStyles.bodySmall, color: colors.neutral70 },
  productName: { ...textStyles.bodySmallBold, textTransform: 'uppercase' },
})
