import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { partQuery, usePartContent } from '@qv/device-records/partContent'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { from, picture } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { CircularProgress } from '../../widgets/CircularProgress'

const SCORE_LOGO = partQuery('fetchKexiScoreLogo', {
  assets: from('all_device_management_assets', { kexi_score_logoConnection: picture }),
})

const size = 150
const logoSize = 60
/** The ring leaves as much room at its bottom as the logo takes. */
const frame = { width: size, height: 169.8 }
const discSize = 130

type Props = {
  deviceColors: DeviceColors
  progressBackgroundColor: string
  /** 0 to 100; what lies beyond is a full ring with its own number. */
  progressPercent: number
  /** In place of the number */
  progressPercentText?: string
}

/** A score in a ring that is as full as the score is high. */
export function CorvessaKexiScoreProgress({
  deviceColors,
  progressBackgroundColor,
  progressPercent,
  progressPercentText,
}: Props) {
  const { fields } = usePartContent(SCORE_LOGO, 'CorvessaKexiScoreProgress')
  return (
    <View style={frame} {...accessibility('corvessa-kexi-score-progress')}>
      <CircularProgress
        size={size}
        strokeWidth={10}
        blockingSize={logoSize}
        rotation={90}
        backgroundColor={progressBackgroundColor}
        progressColor={deviceColors.progress}
        progressPercent={100 - progressPercent}
      />
      {/* A word in place of the number means nothing without the text beside it, which says why. */}
      <View style={styles.disc} aria-hidden={Boolean(progressPercentText)}>
        <FittingText fits style={[styles.score, { color: deviceColors.primaryA }]}>
          {progressPercentText || progressPercent}
        </FittingText>
      </View>
      <View style={[styles.logo, { backgroundColor: deviceColors.primaryA }]}>
        <Image
          source={pictureSource(fields.kexi_score_logoConnection)}
          contentFit="contain"
          tintColor={colors.white}
          style={StyleSheet.absoluteFill}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    top: (size - discSize) / 2,
    left: (size - discSize) / 2,
    width: discSize,
    height: discSize,
    borderRadius: discSize / 2,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  score: { fontFamily: fontFamily.regular, fontSize: 56, lineHeight: 64, maxWidth: '100%' },
  logo: {
    position: 'absolute',
    bottom: 0,
    left: (size - logoSize) / 2,
    width: logoSize,
    height: logoSize,
    borderRadius: logoSize / 2,
    overflow: 'hidden',
  },
})
