/*
 * Fetches one entry by key and locale and lays it out from top to bottom: picture, title and
 * description, a sideways row of steps, and a disclaimer. `status` decides on the spinner and the
 * failure text, while the content depends on `page` alone. Image connections pass through
 * `pictureSource` before `Image` gets them.
 */
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { Image } from 'expo-image'
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native'
import { ContentText } from '../base/ContentText'
import { Heading } from '../base/Heading'
import { SafeArea } from '../safeArea/SafeArea'
import { colors } from '../tokens/colors'
import { fontFamily } from '../tokens/typography'
import { FETCH_PHOTO_INTRO } from './photoIntroPage'

/**
 * Both values go into the query as they are, so the caller has to convert the locale first:
 * `LocaleFormat.CONTENT_STACK` turns "en_US" into "US-en".
 */
type Props = {
  /** The key of the entry */
  identifier: string
  /** As the CMS writes it, such as "US-en" */
  locale: string
}

/** A page of the CMS that tells how to take a good photo. */
export function ContentStackComponent({ identifier, locale }: Props) {
  const { status, page } = useContent(FETCH_PHOTO_INTRO, 'ContentStackComponent', {
    key: identifier,
    locale,
  })
  // This runs before `page` is known to exist, hence the `?.`. Without a picture the whole frame
  // is left out, so no empty purple box remains.
  const picture = pictureSource(page?.imageConnection)
  // The strip of steps is drawn for every page, even one without steps, and keeps its 30% of the
  // height then. A step without its inner `step` still takes its place in the row.
  return (
    <SafeArea style={styles.screen}>
      {status === 'loading' && <ActivityIndicator size="large" />}
      {status === 'failed' && <Text style={styles.failure}>Error :( </Text>}
      {page && (
        <>
          {picture && (
            <View style={styles.frame}>
              <Image source={picture} style={styles.picture} />
            </View>
          )}
          <View style={styles.texts}>
            <Heading style={styles.title}>{page.title}</Heading>
            <ContentText style={styles.description}>{page.description}</ContentText>
          </View>
          <View style={styles.steps}>
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.stepRow}
            >
              {page.steps?.map(({ step }, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: two steps may say the same
                <View key={index} style={styles.step}>
                  <Image
                    source={pictureSource(step?.step_imageConnection)}
                    contentFit="contain"
                    style={styles.stepPicture}
                  />
                  <ContentText style={styles.stepText}>{step?.step_description}</ContentText>
                </View>
              ))}
            </ScrollView>
          </View>
          <ContentText style={styles.disclaimer}>{page.disclaimer}</ContentText>
        </>
      )}
    </SafeArea>
  )
}

/**
 * The picture's frame asks for 40% of the height, the texts for at least 20% and the steps for
 * 30%, which leaves about 10% for the disclaimer and margins. `flexShrink` makes the frame give
 * way when the texts grow. In `stepRow`, `flexGrow` lets a few steps stand centred, while many
 * still scroll.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: colors.white,
  },
  failure: { textAlign: 'center' },
  // On a small phone it leaves its room to the texts.
  frame: {
    width: '50%',
    height: '40%',
    flexShrink: 1,
    backgroundColor: colors.glisaneRegularPurple,
  },
  picture: { position: 'absolute', top: 20, left: 20, width: 200, height: '100%' },
  texts: { minHeight: '20%', marginTop: 10, alignItems: 'center', justifyContent: 'center' },
  title: { fontFamily: 'Caveat-Regular', fontSize: 35, textAlign: 'center' },
  description: { fontFamily: fontFamily.regular, fontSize: 16, textAlign: 'center', margin: 10 },
  steps: { width: '100%', height: '30%' },
  stepRow: { flexGrow: 1, justifyContent: 'center', gap: 8, paddingHorizontal: 10 },
  step: { alignItems: 'center' },
  stepPicture: { width: 50, height: 50 },
  stepText: { width: 95, fontFamily: fontFamily.regular, fontSize: 12, textAlign: 'center' },
  disclaimer: { fontFamily: fontFamily.regular, fontSize: 12, padding: 10, textAlign: 'center' },
})
