/*
 * Defines the sections for details, benefits and usage, each as texts, a `choose` that picks the
 * content and a `View` that draws it. Content of the variant goes before that of the product.
 * Without a variant, details and usage are gathered from the parts of the bundle instead, one
 * entry for each part that has something to tell. Such entries carry a `productTitle`, and the
 * views go by it to draw them in a shorter form. A view returns null when its content does not
 * justify a section.
 */
import type { ProductContent } from '@qv/dralm-api/products/productContent'
import { ProductPicture } from '@qv/dralm-product-feed/card/ProductPicture'
import { accessibility } from '@qv/mobile-ui/accessibility'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { chosenVariant, titleOf } from '../choice/parts'
import { DRALM_Text } from '../look/DRALM_Text'
import { useLook } from '../look/LookContext'
import { openLink } from '../markup/openLink'
import { Accordion } from './Accordion'
import { hasItems, listOf } from './lists'
import { Banner, Lines, Part, PartTitle } from './SectionParts'
import { section } from './section'

/** What is told about a part of a bundle stands under its name. */
type OfPart<T> = T & { productTitle?: string }

/**
 * One shape serves both cases: `productTitle` is set for a part of a bundle and undefined for a
 * product on its own.
 */
type Details = OfPart<NonNullable<ProductContent['productDetails']>>

/** A film shows wherever one comes, though the product service is not asked for any. */
type Usage = OfPart<NonNullable<ProductContent['usage']>> & {
  video?: { url?: string | null } | null
}

/** Icons are drawings or photos; the service also names files that are neither. */
const isIcon = (address: string | null | undefined) =>
  /\.(svg|png|jpg|jpeg|bmp|gif|webp)$/.test(address ?? '')

export const aboutSections = {
  details: section({
    texts: {
      title: ['Product Details', 'product_details_tab_label'],
      items: ['', 'product_details_items_label'],
    },
    // The description decides which record is used, and the record is taken whole. A variant that
    // has highlights but no description therefore shows the product's details, highlights
    // included; the two are not merged.
    choose: ({ product, variant, parts }): Details[] =>
      variant
        ? listOf([
            variant.productDetails?.description ? variant.productDetails : product.productDetails,
          ])
        : parts.flatMap(part => {
            // The chosen variant is asked first, then the part's product, and the first one with a
            // description wins.
            const details = [chosenVariant(part), part.product]
              .map(record => record?.productDetails)
              .find(it => it?.description)
            // An empty list makes `flatMap` drop the part, so no bare name is shown without a text
            // below it.
            return details ? [{ ...details, productTitle: titleOf(part) }] : []
          }),
    View({ content: details, texts }) {
      const [first] = details
      // Looking at the first entry is enough. Entries of a bundle were let in only with a
      // description, and without a bundle there is one entry at most. With no entry at all, each
      // of the three tests finds nothing and the section is left out.
      if (!first?.description && !hasItems(first?.includedItems) && !hasItems(first?.highlights))
        return null
      // Parts of a bundle show their name and description only; included items and highlights are
      // for a product on its own. The test compares with undefined because `titleOf` can return an
      // empty string, and a part without a name is still a part.
      return (
        <Accordion name="productDetails" title={texts.title}>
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
                      <PartTitle>{texts.items}</PartTitle>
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
    },
  }),

  benefits: section({
    texts: { title: ['Benefits', 'benifits_tab_label'] },
    // Text and picture come from the same record, so a variant's picture without a text is not
    // used. The parts are not asked here: a bundle without a variant shows the benefits of the
    // bundle's own product.
    choose: ({ product, variant }) =>
      variant?.benefits?.benefits ? variant.benefits : product.benefits,
    // The text decides whether the section shows; a picture alone does not open it.
    View: ({ content: benefits, texts }) =>
      benefits?.benefits ? (
        <Accordion name="benifits" title={texts.title}>
          <DRALM_Text text={benefits.benefits} look="benifitsAccordionTextStyle" />
          <Banner uri={benefits.image?.url} />
        </Accordion>
      ) : null,
  }),

  usage: section({
    texts: {
      title: ['Usage', 'usage_tab_label'],
      ofBundle: [
        'How to Use It',
        'usage_tab_label',
        'usage_accordion_label',
        'usage_accoridion_label',
      ],
      steps: ['Steps', 'usage_steps_label'],
      recommendation: ['Recommendation', 'usage_recommendation_label'],
      warnings: ['Warnings', 'usage_warnings_label'],
      video: ['Video', 'video_accordion'],
      playVideo: ['Play', 'video_play_label'],
    },
    choose({ product, variant, parts }): Usage[] {
      if (!variant)
        return parts.flatMap(part => {
          const usage = chosenVariant(part)?.usage ?? part.product.usage
          // A part needs recommendations to be listed; one with only steps or warnings is left
          // out.
          return usage && hasItems(usage.recommendations)
            ? [{ ...usage, productTitle: titleOf(part) }]
            : []
        })
      const { usage } = variant
      // Warnings do not count as content of its own. A variant that has nothing but warnings is
      // given the product's usage in full, and its own warnings are not added to it.
      const hasOwn = [usage?.steps, usage?.recommendations, usage?.additionalText].some(hasItems)
      return listOf([hasOwn ? usage : product.usage])
    },
    View({ content: usage, texts }) {
      // Stands before the early return because a hook has to run on each render, also when the
      // section turns out empty.
      const { colors } = useLook()
      const [first] = usage
      // An entry from a bundle passes by its title alone, since `choose` has already checked that
      // it has recommendations. A product on its own needs a film, steps, recommendations or
      // additional text; warnings alone do not open the section.
      const isShown =
        first?.productTitle !== undefined ||
        first?.video?.url ||
        [first?.steps, first?.recommendations, first?.additionalText].some(hasItems)
      if (!isShown) return null
      // A bundle has its own heading, with its own list of keys. The first entry can speak for the
      // rest, because `choose` returns either parts only or a single product.
      const title = first?.productTitle === undefined ? texts.title : texts.ofBundle
      // Film and steps are left out for parts of a bundle, while additional text, recommendations
      // and warnings are passed on for both kinds. The button exists only with a film address that
      // is not empty, so the `?? ''` in its press handler just satisfies the type. Steps are
      // counted from 1: the one at place 0 gets the number 1. A step's text is also its key, so it
      // should be unique within the list.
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
                  <PartTitle>{texts.steps}</PartTitle>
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
                title={texts.recommendation}
                texts={entry.recommendations}
                look="usageRecommendationsTextStyle"
              />
              <Part
                title={texts.warnings}
                texts={entry.warnings}
                look="usageRecommendationsTextStyle"
              />
            </View>
          ))}
        </Accordion>
      )
    },
  }),
}

/**
 * Three highlights of 33.3% add up to 99.9%, so they fit in one row and a fourth wraps. Icons are
 * 50 wide with a radius of 25, which makes them round. The fixed width of `stepNumber` lets the
 * texts of all steps begin at the same place, and `fill` gives them the rest of the row to wrap
 * in.
 */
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
