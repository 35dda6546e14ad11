import { Pager } from '@qv/mobile-ui/pager/Pager'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Slide, type SlideContent } from './Slide'

type Props = {
  item?: SlideContent[] | null
  /** Of the dots on each slide */
  count: number
}

/** What a consultation is about, as slides that the person turns. */
export function CommonOnBoarding({ item, count }: Props) {
  const slides = item ?? []
  const [page, setPage] = useState(0)
  return (
    <View style={styles.slides} {...accessibility('common-onboarding-container')}>
      <Pager
        count={slides.length}
        page={page}
        onTurn={setPage}
        label="common-onboarding-list"
        renderPage={(index, height) => (
          <Slide {...slides[index]} index={index} dotCount={count} height={height} />
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({ slides: { flex: 1, backgroundColor: colors.white } })
