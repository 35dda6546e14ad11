/*
 * Draws a card with three discs in a row: the number of days, the last score under its logo, and
 * the mean of the week. All sizes follow from the width of the window. A press on the row opens
 * the details page and takes the history along, while the info button lies outside the pressable
 * area and starts the explanation instead.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { InfoButton } from '../InfoButton'
import type { ScoreRoutes } from '../scoreScreens'
import { dailyScores, lastSevenDays } from './dailyScores'
import type { HistoryPart } from './HistoryPart'
import { lastScore, noScore } from './lastScore'
import { ScoreDial, ScoreLogoDisc } from './ScoreDial'
import { useScoreTour } from './useScoreTour'

/** The days that a history tells of */
const dayCount = '7'

/** The last score between the days and their mean; it leads to the page of the scores. */
export function HistorySummary({ device, deviceColors, history, texts }: HistoryPart) {
  const navigation = useNavigation<NavigationProp<ScoreRoutes>>()
  const explain = useScoreTour()
  // In a window 390 wide the room is 306: the middle disc gets 128.52 and each side disc 88.74,
  // which together fill the room exactly.
  const room = useWindowDimensions().width - 84
  const middle = 0.42 * room
  const side = (room - middle) / 2
  // Half the middle disc, 64.26 in that example. A quarter of the logo overlaps the disc, so three
  // quarters add to the card's height: 128.52 + 48.2 + 48 for the two paddings of 24, about 224.7.
  const logo = middle / 2
  // The mean is taken over this week and not over the whole history; a mean of 0 is shown as no
  // score.
  const week = lastSevenDays(history)
  const picture = texts.kexi_score_background_imageConnection
  // Without a device there is nothing to open, and the press does nothing.
  const open = () =>
    device &&
    navigation.navigate('KEXI_SCORE_DETAILS', {
      device,
      kexiScoreHistoryData: history,
      forceNoKexiScore: false,
    })
  return (
    <View
      style={[styles.card, { height: middle + logo * 0.75 + 48 }]}
      {...accessibility('score-history-summary')}
    >
      <Image
        source={pictureSource(texts.light_background_imageConnection)}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      <Pressable
        accessibilityRole="button"
        onPress={open}
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        {...accessibility('score-history-details-btn')}
      >
        <ScoreDial
          picture={picture}
          width={side}
          value={dayCount}
          size="small"
          label={texts.benefits_label}
          labelLines={2}
        />
        <View>
          <View style={[styles.logo, { marginBottom: -logo / 4 }]}>
            <ScoreLogoDisc picture={texts.kexi_score_logoConnection} size={logo} />
          </View>
          <ScoreDial
            picture={picture}
            width={middle}
            value={lastScore(history)}
            size="middle"
            label={texts.last_label}
          />
        </View>
        <ScoreDial
          picture={picture}
          width={side}
          value={String(dailyScores(week).mean || noScore)}
          size="small"
          label={texts.average_label}
        />
      </Pressable>
      <InfoButton color={deviceColors.primaryB} onPress={explain} />
    </View>
  )
}

/**
 * The row is aligned at its end, so the side discs stand level with the foot of the middle one.
 * The logo needs its zIndex because the disc it overlaps is drawn after it.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: colors.white },
  touch: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingVertical: 24,
  },
  pressed: { opacity: 0.6 },
  logo: { alignItems: 'center', zIndex: 1 },
})
