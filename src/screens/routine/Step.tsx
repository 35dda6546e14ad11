import { type Picture, pictureSource } from '@pelto/services/content/picture'
import { colors, fontFamily, textStyles } from '@qv/mobile-ui'
import { Image } from 'expo-image'
import type { ReactElement } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { RoutineStep } from './routinePage'
import { routineStyles } from './routineStyles'

type Layout = (props: { step: RoutineStep }) => ReactElement

const Texts: Layout = ({ step }) => (
  <View style={styles.texts}>
    <Text style={styles.description}>{step.step_description}</Text>
    <Text style={styles.hint}>{step.step_sub_description}</Text>
  </View>
)

const StepPicture = ({ picture }: { picture: Picture }) => (
  <Image
    source={pictureSource(picture)}
    contentFit="contain"
    transition={200}
    style={styles.picture}
  />
)

/** The body of a step, by the style that the content names. */
const layouts: Record<string, Layout> = {
  '': ({ step }) => (
    <View style={styles.column}>
      <Texts step={step} />
    </View>
  ),
  Image: ({ step }) => (
    <View style={styles.row}>
      <StepPicture picture={step.imageConnection} />
      <View style={styles.besidePicture}>
        <Texts step={step} />
      </View>
    </View>
  ),
  GlisaneKexi: ({ step }) => (
    <View style={styles.row}>
      <StepPicture picture={step.imageConnection} />
      <View style={styles.besidePicture}>
        <Texts step={step} />
        <View style={styles.box}>
          <Text style={styles.boxTitle}>{step.image_title}</Text>
        </View>
      </View>
    </View>
  ),
  Product: ({ step }) => (
    <>
      <View style={styles.column}>
        <Texts step={step} />
      </View>
      <View style={styles.product}>
        <Image
          source={pictureSource(step.imageConnection)}
          contentFit="contain"
          transition={200}
          style={styles.productPicture}
        />
        <View style={styles.besidePicture}>
          <Text style={styles.productName}>{step.image_title}</Text>
          <Text style={styles.about}>{step.image_description}</Text>
        </View>
      </View>
    </>
  ),
}

type Props = { step: RoutineStep; number: number }

export function Step({ step, number }: Props) {
  const Body = layouts[step.style ?? ''] ?? Texts
  return (
    <View>
      <View style={styles.heading}>
        <Text style={styles.number}>{number}</Text>
        <Text accessibilityRole="header" style={[routineStyles.title, styles.title]}>
          {step.step_title}
        </Text>
      </View>
      <Body step={step} />
    </View>
  )
}

const padding = { paddingVertical: 16, paddingHorizontal: 20 }

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: 12,
    paddingTop: 24,
    paddingBottom: 12,
    paddingHorizontal: 20,
  },
  number: {
    fontFamily: fontFamily.bold,
    fontSize: 20,
    lineHeight: 24,
    color: colors.accentB400,
  },
  title: { flex: 1 },
  column: { ...padding, backgroundColor: colors.white },
  row: { ...padding, flexDirection: 'row', gap: 16, backgroundColor: colors.white },
  picture: { width: 130, minHeight: 150 },
  besidePicture: { flex: 1, justifyContent: 'center', gap: 8 },
  texts: { gap: 8 },
  description: {
    fontFamily: fontFamily.bold,
    fontSize: 12,
    lineHeight: 18,
    color: colors.primaryBlack,
  },
  hint: { ...routineStyles.label, color: colors.neutral70 },
  box: { padding: 10, borderWidth: 1, borderColor: colors.primaryBlack },
  boxTitle: {
    fontFamily: fontFamily.semiBold,
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  product: {
    ...padding,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginTop: 1,
    backgroundColor: colors.white,
  },
  productPicture: { width: 80, height: 80 },
  productName: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  about: { ...textStyles.bodySmall, color: colors.neutral70 },
})
