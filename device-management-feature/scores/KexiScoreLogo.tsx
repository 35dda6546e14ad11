import { WholePicture } from '@qv/mobile-ui/base/WholePicture'
import type { Entry } from '@qv/services/content/contentQuery'
import { type Answer, picture } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { type ColorValue, StyleSheet, View } from 'react-native'

/** Of `all_device_management_assets` */
export const logoFields = {
  kexi_score_kexi_only_logoConnection: picture,
  kexi_score_score_only_logoConnection: picture,
}

type Props = {
  pictures: Entry<Answer<typeof logoFields>>
  badgeColor: ColorValue
  /** Of the mark, where its own would not show on the badge */
  markColor?: string
  wordColor: string
}

/** The name of the score: the mark of the devices in a disc, and a word beside it. */
export const KexiScoreLogo = ({ pictures, badgeColor, markColor, wordColor }: Props) => (
  <View style={styles.logo} aria-hidden>
    <View style={[styles.badge, { backgroundColor: badgeColor }]}>
      <Image
        source={pictureSource(pictures.kexi_score_kexi_only_logoConnection)}
        contentFit="contain"
        tintColor={markColor}
        style={styles.mark}
      />
    </View>
    <WholePicture
      uri={pictureSource(pictures.kexi_score_score_only_logoConnection)?.uri}
      height={60}
      tintColor={wordColor}
    />
  </View>
)

const styles = StyleSheet.create({
  logo: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  badge: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: { width: 44, height: 44 },
})
