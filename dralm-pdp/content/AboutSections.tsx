import { ProductPicture } from '@qv/dralm-product-feed/card/ProductPicture'
import { accessibility } from '@qv/mobile-ui/accessibility'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { DRALM_Text } from '../look/DRALM_Text'
import { useLook } from '../look/LookContext'
import { openLink } from '../markup/openLink'
import type { PageTexts } from '../page/pageTexts'
import { Accordion } from './Accordion'
import type { OfPart } from './bundleContent'
import type { Benefits, Details, Usage } from './records'
import { hasItems, listOf } from './records'
import { Banner, Lines, Part, PartTitle } from './SectionParts'

type Props<Name extends string, Content> = { [key in Name]: Content } & { texts: PageTexts }

/** Icons are drawings or photos; the service also names files that are neither. */
const isIcon = (address: string | null | undefined) =>
  /\.(svg|png|jpg|jpeg|bmp|gif|webp)$/.test(address ?? '')

export function DetailsSection({ details, texts }: Props<'details', OfPart<Details>[]>) {
  const [first] = details
  if (!first?.description && !hasItems(first?.includedItems) && !hasItems(first?.highlights))
    return null
  return (
    <Accordion name="productDetails" title={texts.details}>
      {details.map(({ productTitle, description, includedItems, highlights }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the entries keep their places
        <View key={index} style={styles.entry}>
          <DRALM_Text
            text={productTitle}
            look="productDetailsDescriptionTextStyle"
            style={styles.semiBold}
          />
          <DRALM_Text
            text={description}
            look="productDetailsDescriptionTextStyle"
            {...accessibility('product-description')}
          />
          {productTitle === undefined && (
            <>
              {hasItems(includedItems) && (
                <View style={styles.list}>
                  <PartTitle>{texts.detailsItems}</PartTitle>
                  <Lines
                    texts={listOf(includedItems).map(item => `⦁ ${item}`)}
                    look="productDetailsIncludedItemsTextStyle"
                  />
                </View>
              )}
              {hasItems(highlights) && (
                <View style={styles.grid}>
                  {listOf(highlights).map(({ iconUrl, label }) => (
                    <View key={`${iconUrl}${label}`} style={styles.highlight}>
                      <ProductPicture
                        uri={isIcon(iconUrl) ? iconUrl : undefined}
                        iconSize={30}
                        label="highlight-icon"
                        style={styles.icon}
                      />
                      <DRALM_Text
                        text={label}
                        look="productDetailsHighlightsTextStyle"
                        style={styles.small}
                      />
                    </View>
                  ))}
                </View>
              )}
            </>
          )}
        </View>
      ))}
    </Accordion>
  )
}

export const BenefitsSection = ({
  benefits,
  texts,
}: Props<'benefits', Benefits | null | undefined>) =>
  benefits?.benefits ? (
    <Accordion name="benifits" title={texts.benefits}>
      <DRALM_Text text={benefits.benefits} look="benifitsAccordionTextStyle" />
      <Banner uri={benefits.image?.url} />
    </Accordion>
  ) : null

export function UsageSection({ usage, texts }: Props<'usage', OfPart<Usage>[]>) {
  const { colors } = useLook()
  const [first] = usage
  const isShown =
    first?.productTitle !== undefined ||
    first?.video?.url ||
    [first?.steps, first?.recommendations, first?.additionalText].some(hasItems)
  if (!isShown) return null
  const title = first?.productTitle === undefined ? texts.usage : texts.bundleUsage
  return (
    <Accordion name="usage" title={title}>
      {usage.map(({ productTitle, video, steps, ...entry }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the entries keep their places
        <View key={index} style={styles.entry}>
          <DRALM_Text text={productTitle} style={styles.semiBold} />
          {productTitle === undefined && video?.url && (
            <View style={styles.list}>
              <PartTitle>{texts.video}</PartTitle>
              <TouchableOpacity
                accessibilityRole="button"
                onPress={() => openLink(video.url ?? '')}
                style={[styles.play, { borderColor: colors.primary }]}
                {...accessibility('how-to-video')}
              >
                <DRALM_Text text={texts.playVideo} style={styles.semiBold} />
              </TouchableOpacity>
            </View>
          )}
          {productTitle === undefined && hasItems(steps) && (
            <View style={styles.list}>
              <PartTitle>{texts.usageSteps}</PartTitle>
              {listOf(steps).map((step, place) => (
                <View key={step} style={styles.step}>
                  <DRALM_Text text={place + 1} style={styles.stepNumber} />
                  <DRALM_Text text={step} look="usageStepsTextStyle" style={styles.fill} />
                </View>
              ))}
            </View>
          )}
          <Lines texts={entry.additionalText} look="usageAdditionalTextStyle" />
          <Part
            title={texts.usageRecommendation}
            texts={entry.recommendations}
            look="usageRecommendationsTextStyle"
          />
          <Part
            title={texts.usageWarnings}
            texts={entry.warnings}
            look="usageRecommendationsTextStyle"
          />
        </View>
      ))}
    </Accordion>
  )
}

const styles = StyleSheet.create({
  entry: { gap: 12 },
  list: { gap: 8 },
  semiBold: { fontFamily: fontFamily.semiBold },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  highlight: { width: '33.3%', alignItems: 'center', gap: 6, paddingHorizontal: 4 },
  icon: { width: 50, height: 50, borderRadius: 25 },
  small: { fontSize: 12, lineHeight: 16, textAlign: 'center' },
  play: {
    alignSelf: 'flex-start',
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderWidth: 1,
  },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  stepNumber: {
    width: 28,
    fontFamily: fontFamily.semiBold,
    fontSize: 24,
    lineHeight: 30,
    color: '#6830d1',
  },
  fill: { flex: 1 },
})
