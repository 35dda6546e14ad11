import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet } from 'react-native'

/** In place of products, where nothing is sold for what somebody has answered */
export const NoProducts = () => (
  <ContentText style={styles.text}>
    {useSharedText('noRecommendations', 'We have no products for your answers at the moment.')}
  </ContentText>
)

const styles = StyleSheet.create({
  text: { ...textStyles.bodyLarge, padding: 32, textAlign: 'center', color: colors.primaryBlack },
})
