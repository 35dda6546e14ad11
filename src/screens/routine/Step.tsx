/*
 * Draws one step of a routine: a heading with number and title, then a body whose layout the
 * content chooses by name. Step looks the name up in a table of layouts and falls back to plain
 * texts for a name it does not know. The layouts share the same two texts and differ in where they
 * put the picture and what they add to it.
 */
import { colors, fontFamily, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { RoutineStep } from './routinePage'
import { routineStyles } from './routineStyles'

/**
 * What each entry of the table must be: a component that gets the step alone and may draw nothing.
 */
type Layout = (props: { step: RoutineStep }) => ReactElement | null

const Texts: Layout = ({ step }) => (
  <>
    <ContentText style={styles.description}>{step.step_description}</ContentText>
    <ContentText style={styles.hint}>{step.step_sub_description}</ContentText>
  </>
)

/**
 * Without either text it draws nothing, as the white box would otherwise leave an empty band 32
 * high from its padding.
 */
const InColumn: Layout = ({ step }) =>
  step.step_description || step.step_sub_description ? (
    <View style={[styles.texts, styles.white]}>
      <Texts step={step} />
    </View>
  ) : null

/**
 * If there is no picture, its image is left out and the texts take the whole width. Children go
 * under the texts in the same column.
 */
function BesidePicture({ step, children }: { step: RoutineStep; children?: ReactNode }) {
  const picture = pictureSource(step.imageConnection)
  return (
    <View style={[styles.row, styles.white]}>
      {picture && (
        <Image source={picture} contentFit="contain" transition={200} style={styles.picture} />
      )}
      <View style={styles.besidePicture}>
        <Texts step={step} />
        {children}
      </View>
    </View>
  )
}

/**
 * Left out only when picture, title and description are all missing. With a text but no picture,
 * the image keeps its 80 by 80 place, so the text stays where it is in other steps.
 */
function Product({ step }: { step: RoutineStep }) {
  const picture = pictureSource(step.imageConnection)
  if (!picture && !step.image_title && !step.image_description) return null
  return (
    <View style={[styles.row, styles.white, styles.product]}>
      <Image source={picture} contentFit="contain" transition={200} style={styles.productPicture} />
      <View style={styles.besidePicture}>
        <ContentText style={styles.productName}>{step.image_title}</ContentText>
        <ContentText style={styles.about}>{step.image_description}</ContentText>
      </View>
    </View>
  )
}

/** The body of a step, by the style that the content names. */
const layouts: Record<string, Layout> = {
  '': InColumn,
  Image: BesidePicture,
  // Like Image, with the title in a bordered box under the texts; without a title no empty box is
  // drawn.
  GlisaneKexi: ({ step }) => (
    <BesidePicture step={step}>
      {step.image_title ? (
        <View style={styles.box}>
          <Text style={styles.boxTitle}>{step.image_title}</Text>
        </View>
      ) : null}
    </BesidePicture>
  ),
  // Both parts can be absent on their own. When both are there, the margin of 1 lets the page's
  // gray through as a thin line between them.
  Product: ({ step }) => (
    <>
      <InColumn step={step} />
      <Product step={step} />
    </>
  ),
}

/**
 * For names that are not in the table: the texts still appear, but without the white background.
 */
const Unknown: Layout = ({ step }) => (
  <View style={styles.texts}>
    <Texts step={step} />
  </View>
)

type Props = { step: RoutineStep; number: number }

export function Step({ step, number }: Props) {
  const { style = '' } = step
  // The name comes from the content, so only the table's own keys count; a name such as "toString"
  // would otherwise find an inherited function. A step without a style uses the empty key and gets
  // InColumn, "Image" gets BesidePicture, and "Video" would get Unknown.
  const Body = (Object.hasOwn(layouts, style) && layouts[style]) || Unknown
  return (
    <View>
      <View style={styles.heading}>
        <Text style={styles.number}>{number}</Text>
        <Heading style={[routineStyles.title, styles.title]}>{step.step_title}</Heading>
      </View>
      <Body step={step} />
    </View>
  )
}

/**
 * The vertical padding belongs to the white style, not to the texts or the row, so a layout gets
 * it together with the background.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: 12,
    paddingTop: 24,
    paddingBottom: 12,
    paddingHorizontal: 20,
  },
  number: { ...textStyles.labelLarge, color: colors.accentB400 },
  title: { flex: 1 },
  texts: { gap: 8, paddingHorizontal: 20 },
  white: { paddingVertical: 16, backgroundColor: colors.white },
  row: { flexDirection: 'row', gap: 16, paddingHorizontal: 20 },
  picture: { width: 130, minHeight: 150 },
  besidePicture: { flex: 1, justifyContent: 'center', gap: 8 },
  description: {
    ...textStyles.bodySmall,
    fontFamily: fontFamily.bold,
    color: colors.primaryBlack,
  },
  hint: { ...routineStyles.label, color: colors.neutral70 },
  box: { padding: 10, borderWidth: 1, borderRadius: 4, borderColor: colors.primaryBlack },
  boxTitle: { ...textStyles.bodySmallBold, textAlign: 'center', color: colors.primaryBlack },
  product: { alignItems: 'center', marginTop: 1 },
  productPicture: { width: 80, height: 80 },
  productName: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  about: { ...textStyles.bodySmall, color: colors.neutral70 },
})
