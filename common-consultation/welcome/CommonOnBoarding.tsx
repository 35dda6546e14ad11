/*
 * Puts the slides that useSlides gives into a Pager, and keeps the number of the open page in its
 * own state. The pager asks for a page by its index and passes on the height, which the slide
 * needs to limit its picture.
 */
import { Pager } from '@qv/mobile-ui/pager/Pager'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Slide, type SlideContent } from './Slide'
import { useSlides } from './useSlides'

type Props = {
  item?: SlideContent[] | null
  /** Of the dots on each slide */
  count: number
}

/** What a consultation is about, as slides that the person turns. */
export function CommonOnBoarding({ item, count }: Props) {
  // Holds one slide or more: null or an empty list gives a single slide in the app's own words.
  // That slide gets one dot whatever `count` says, since `count` belongs to the written slides.
  const slides = useSlides(item)
  // Counts from 0, like the index that the slides get.
  const [page, setPage] = useState(0)
  return (
    <View style={styles.slides} {...accessibility('common-onboarding-container')}>
      <Pager
        count={slides.length}
        page={page}
        onTurn={setPage}
        label="common-onboarding-list"
        renderPage={(index, height) => (
          <Slide
            {...slides[index]}
            index={index}
            dotCount={item?.length ? count : 1}
            height={height}
          />
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({ slides: { flex: 1, backgroundColor: colors.white } })
