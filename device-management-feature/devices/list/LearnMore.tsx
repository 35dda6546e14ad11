/*
 * Offers a card for each device line that the person may not know yet and that the content gives a
 * destination. A card with a sku opens the product in a sheet over the page, and one with only an
 * address opens a web page. The `product` state holds what the sheet shows, and the sheet exists
 * only while it is set.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { parseWebAddress } from '@qv/services/webPages/webAddress'
import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LinkRow } from './LinkRow'
import type { MyDevicesEntries, myDevicesDefaults } from './myDevicesPage'
import { ProductSheet } from './ProductSheet'

type Props = {
  page: MyDevicesEntries['result'] & typeof myDevicesDefaults
  pictures: MyDevicesEntries['pictures']
  productLabels: MyDevicesEntries['product']
  /** Which device lines the person may not know yet */
  lines: { glisane: boolean; corvessa: boolean }
}

/** Leads to devices that the person does not own: to their product, or to a web page. */
export function LearnMore({ page, pictures, productLabels, lines }: Props) {
  const [product, openProduct] = useState<{ sku: string; name: string }>()
  // The filter drops a card that would lead nowhere: with an empty sku and an address that cannot
  // be parsed, it is not shown even if its line is wanted. Where both are given the sku wins, in
  // the role of the row as well as in what a press does.
  const cards = [
    {
      isShown: lines.glisane,
      text: page.learn_more_title,
      sku: page.learn_more_device_sku,
      address: page.learn_more_device_url,
      picture: pictures.glisane_pngConnection,
    },
    {
      isShown: lines.corvessa,
      text: page.corvessa_learn_more_title,
      sku: page.corvessa_learn_more_device_sku,
      address: page.corvessa_learn_more_device_url,
      picture: pictures.corvessa_pngConnection,
    },
  ].filter(({ isShown, sku, address }) => isShown && (sku || parseWebAddress(address)))
  // Has to stay below useState, since hooks must run in the same order on every render. Returning
  // null here also takes away a sheet that is open.
  if (!page.learn_more_active || cards.length === 0) return null
  return (
    <View style={styles.block}>
      <Heading style={styles.header} {...accessibility('devices-learn-more-header')}>
        {page.learn_more_header}
      </Heading>
      {cards.map(({ text, sku, address, picture }) => (
        <LinkRow
          key={text}
          isLink={!sku}
          icon={<Image source={pictureSource(picture)} contentFit="contain" style={styles.icon} />}
          text={text}
          onPress={() => (sku ? openProduct({ sku, name: text }) : openWebPage(address))}
          label="devices-intro-learn-more-card"
        />
      ))}
      {product && (
        <ProductSheet {...product} labels={productLabels} onClose={() => openProduct(undefined)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 16, paddingTop: 24 },
  header: { ...textStyles.titleSmall, paddingHorizontal: 20, color: colors.primaryBlack },
  icon: { width: 36, height: 36 },
})
