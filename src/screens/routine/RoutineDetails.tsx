import { accessibility } from '@pelto/services/accessibility'
import { pictureSource } from '@pelto/services/content/picture'
import { BackArrow, colors, PeltoHeader, textStyles } from '@qv/mobile-ui'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import type { RoutineRoutes } from './RoutineStack'
import type { ContentRoutine } from './routinePage'
import { routineStyles } from './routineStyles'
import { Step } from './Step'

type Props = NativeStackScreenProps<RoutineRoutes, 'RoutineDetails'>

/** One routine: what it is good for, what it needs, and how it goes. */
export const RoutineDetails = ({ route: { params: routine } }: Props) => (
  <SafeAreaView edges={['top']} style={styles.screen} {...accessibility('routineStack')}>
    <PeltoHeader title={routine.reference} left={<BackArrow />} right={<AccountAndCart />} />
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Hero routine={routine} />
      <View style={styles.details}>
        <Text style={styles.description}>{routine.routines_description}</Text>
        <Text style={routineStyles.label}>{routine.products_used_label}</Text>
        {routine.products?.map(product => (
          <View key={product.product_name} style={styles.product}>
            <Image
              source={pictureSource(product.product_imageConnection)}
              contentFit="contain"
              style={routineStyles.productPicture}
            />
            <View style={styles.productTexts}>
              <Text style={styles.category}>{product.product_category}</Text>
              <Text style={styles.productName}>{product.product_name}</Text>
            </View>
          </View>
        ))}
      </View>
      {routine.steps?.map((step, index) => (
        <Step key={step.step_title} step={step} number={index + 1} />
      ))}
    </ScrollView>
  </SafeAreaView>
)

const Hero = ({ routine }: { routine: ContentRoutine }) => (
  <View style={styles.hero}>
    <Image
      source={pictureSource(routine.routine_imageConnection)}
      contentFit="cover"
      style={StyleSheet.absoluteFill}
      {...accessibility('image-routine-background')}
    />
    <LinearGradient
      colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.6)']}
      locations={[0.6, 1]}
      style={StyleSheet.absoluteFill}
    />
    <Text style={styles.heroSubtitle}>{routine.routine_subtitle}</Text>
    <Text accessibilityRole="header" style={styles.heroTitle}>
      {routine.routine_title}
    </Text>
  </View>
)

/** A title of two lines stands above the dark part of the picture. */
const legible = {
  textShadowColor: 'rgba(0, 0, 0, 0.7)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 6,
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  page: { flex: 1, backgroundColor: colors.primaryGray },
  content: { paddingBottom: 32 },
  hero: {
    width: '100%',
    minHeight: 160,
    aspectRatio: 1.5,
    justifyContent: 'flex-end',
    paddingVertical: 16,
    paddingHorizontal: 20,
  },
  heroSubtitle: {
    ...legible,
    ...textStyles.bodyMediumBold,
    textTransform: 'uppercase',
    color: colors.white,
  },
  heroTitle: { ...textStyles.headlineLarge_H4, ...legible, color: colors.white },
  details: { gap: 12, paddingVertical: 20, paddingHorizontal: 20, backgroundColor: colors.white },
  description: { ...textStyles.bodyMedium, marginBottom: 8, color: colors.primaryBlack },
  product: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  productTexts: { flex: 1 },
  category: { ...textStyles.bodySmall, color: colors.neutral70 },
  productName: { ...textStyles.bodySmallBold, textTransform: 'uppercase' },
})
