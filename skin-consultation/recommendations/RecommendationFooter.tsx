/*
 * Puts the cart button at the foot of the recommendations, with a share button under it where the
 * feature flag allows it. The number of items in the cart decides both the look and whether the
 * button can be pressed, so the two change together. What a press does is left to the page.
 */
import { CartClosedIcon } from '@qv/mobile-ui/icons/cartIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useCartCount } from '@qv/services/cart/cartInUse'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { View } from 'react-native'
import type { RecommendationPage } from '../content/recommendationPages'
import { CommonFooter } from '../page/CommonFooter'
import { ShareResultsButton } from './ShareResultsButton'

type Props = { texts: RecommendationPage; onPress: () => void }

/**
 * Spread onto `CommonFooter`, so the keys must be names of its props. The text colour also goes to
 * the cart icon and the border: `filled` is white with a black line of 1, `empty` is grey without
 * one.
 */
const looks = {
  filled: { bgColor: colors.white, textColor: colors.primaryBlack, borderWidth: 1 },
  empty: { bgColor: colors.neutral400, textColor: colors.neutral600, borderWidth: 0 },
}

/** The way to the cart, once there is something in it, and to a mail about the results */
export function RecommendationFooter({ texts, onPress }: Props) {
  const isEmpty = useCartCount() === 0
  const canShare = useFeatureFlagStore(s => s.isEnabled(toggles.shareSkinResults))
  const look = isEmpty ? looks.empty : looks.filled
  return (
    <View {...accessibility('sc-recommendation-footer')}>
      <CommonFooter
        text={texts.button?.proceed_to_cart}
        onPress={onPress}
        disabled={isEmpty}
        icon={
          <CartClosedIcon
            size={24}
            color={look.textColor}
            {...accessibility('sc-recommendation-footer-cart-icon')}
          />
        }
        {...look}
      >
        {canShare && <ShareResultsButton texts={texts.share_button} />}
      </CommonFooter>
    </View>
  )
}
