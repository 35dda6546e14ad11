/*
 * Explains one kind of routine with a picture, a headline, a description and a list of benefits,
 * on a gradient of the device's colours. The route brings the colours and the type. The type is
 * turned back into its key name, and that name picks the matching fields from the fetched page.
 * Without colours the body stays empty and useDevicesInstead is told to step in; with an unknown
 * type just the benefits label remains.
 */
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import type { RouteProp } from '@react-navigation/native'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useDevicesInstead } from '../../navigation/useDevicesInstead'
import { useDeviceContent } from '../../page/useDeviceContent'
import type { RoutineRoutes } from '../routineRoutes'
import { FETCH_ALL_CORVESSA_ROUTINE_TYPE_INFO, typeInfoDefaults } from './typeInfoPage'

type Props = { route: RouteProp<RoutineRoutes, 'CORVESSA_ROUTINE_TYPE_INFO'> }

/**
 * Object.keys is typed as string[], so the cast restores the key names. They have to match the
 * beginnings of the page's fields: `restore` leads to `restore_headline`, `restore_description`
 * and `restore_benefits`.
 */
const kinds = Object.keys(CorvessaRoutineType) as (keyof typeof CorvessaRoutineType)[]

/** What a kind of routine is good for, in the colours of the page from which it was opened. */
export function CorvessaRoutineTypeInfoScreen({ route }: Props) {
  // Who comes by a link brings nothing along.
  const { deviceColors, routineType } = route.params ?? {}
  // The condition goes in as an argument because a hook may not be called conditionally. The check
  // of deviceColors in the body covers the renders until the page is left.
  useDevicesInstead(!deviceColors)
  const content = useDeviceContent(
    FETCH_ALL_CORVESSA_ROUTINE_TYPE_INFO,
    'CorvessaRoutineTypeInfoScreen',
  )
  // The route carries the enum's value while the fields are named by its key, so this looks the
  // key up by value. It is undefined when no type came along or none matches, and each part that
  // depends on it is then left out.
  const kind = kinds.find(it => CorvessaRoutineType[it] === routineType)

  // The title stays unset until there is a page. From then on `||` also replaces an empty text
  // with the default, which `??` would let through. The headline works the same way, whereas the
  // description has no default. The bottom safe area sits inside the scrolled content, so the
  // gradient reaches the lower edge of the screen and the last benefit can still be scrolled clear
  // of it.
  return (
    <SafeArea edges={['top']} style={styles.page} {...accessibility('routine-type-info')}>
      <PeltoHeader
        title={content.page && (content.page.title || typeInfoDefaults.title)}
        left={<BackArrow />}
        right={<AccountAndCart />}
      />
      <PageBody
        content={content}
        busyLabel="routine-type-info-busy"
        errorLabel="routine-type-info-error"
      >
        {page =>
          deviceColors && (
            <LinearGradient
              colors={[deviceColors.gradientLight, deviceColors.gradientDark]}
              style={styles.page}
            >
              <ScrollView contentContainerStyle={styles.content}>
                {kind && (
                  <>
                    {page[`${kind}_imageConnection`] && (
                      <Image
                        source={pictureSource(page[`${kind}_imageConnection`])}
                        tintColor={deviceColors.primaryA}
                        contentFit="contain"
                        style={styles.picture}
                      />
                    )}
                    <Heading style={styles.headline}>
                      {page[`${kind}_headline`] || typeInfoDefaults[`${kind}_headline`]}
                    </Heading>
                    <ContentText style={styles.description}>
                      {page[`${kind}_description`]}
                    </ContentText>
                  </>
                )}
                <ContentText style={styles.label}>{page.benefits_label}</ContentText>
                {kind && <Benefits texts={page[`${kind}_benefits`] ?? []} />}
                <SafeArea edges={['bottom']} />
              </ScrollView>
            </LinearGradient>
          )
        }
      </PageBody>
    </SafeArea>
  )
}

/**
 * The bullet is hidden from screen readers, which then read the benefit alone. The text itself is
 * the key, so a benefit should occur once in a list.
 */
const Benefits = ({ texts }: { texts: string[] }) => (
  <View role="list" style={styles.benefits}>
    {texts.map(text => (
      <View key={text} role="listitem" style={styles.benefit}>
        <Text aria-hidden style={styles.bullet}>
          •
        </Text>
        <Text style={styles.benefitText}>{text}</Text>
      </View>
    ))}
  </View>
)

/**
 * `page` serves both the frame and the gradient, and flex lets each fill its parent. In a benefit
 * the bullet has a fixed width and the text may shrink, so a long text wraps beside the bullet and
 * its lines stay aligned.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1, alignItems: 'center', padding: 24 },
  picture: { width: 160, height: 160, marginBottom: 20 },
  headline: {
    ...textStyles.headlineMedium_H5,
    marginBottom: 12,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  description: {
    ...textStyles.bodyMedium,
    marginBottom: 24,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  label: { ...textStyles.bodyMediumBold, marginBottom: 8, color: colors.primaryBlack },
  benefits: { gap: 6 },
  benefit: { flexDirection: 'row' },
  bullet: { ...textStyles.bodyMedium, width: 18, color: colors.primaryBlack },
  benefitText: { ...textStyles.bodyMedium, flexShrink: 1, color: colors.primaryBlack },
})
