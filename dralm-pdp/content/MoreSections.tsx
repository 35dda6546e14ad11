/*
 * Turns what a product record says into accordions of further reading. In each section `choose`
 * picks the content from the chosen product, variant or bundle parts, and `View` gets that result
 * as `content` beside its titles, drawing null when there is nothing to put under them. `section`
 * joins the two in `draw`, so the choice can be tested without rendering. Links leave the page
 * through `openLink`, on a press of the shared `Document`.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { chosenVariant } from '../choice/parts'
import { DRALM_Text } from '../look/DRALM_Text'
import { DownloadIcon } from '../look/icons'
import { useLook } from '../look/LookContext'
import { linkBuilder } from '../markup/linkBuilder'
import { openLink } from '../markup/openLink'
import { Accordion } from './Accordion'
import { distinct, firstOf, hasItems, listOf } from './lists'
import { Banner, Lines, Part, PartTitle, PictureRow } from './SectionParts'
import { section } from './section'

/**
 * The order of the keys is the order on the page, since ProductDetailAccordions walks them with
 * Object.entries. Each key is also the React key there and the name under which the tests look a
 * section up.
 */
export const moreSections = {
  questions: section({
    texts: { title: ['FAQs', 'faq_tab_label'] },
    // A variant's list replaces the product's as a whole; the two are not merged. With variant
    // faqs [] and product faqs [a, b] the result is [a, b]; with [c] it is [c] alone.
    choose: ({ product, variant }) => firstOf(variant?.faqs, product.faqs),
    View: ({ content: faqs, texts }) =>
      faqs[0]?.question ? (
        <Accordion name="faq" title={texts.title}>
          {faqs.map(({ question, answers }) => (
            <View key={question} style={styles.entry}>
              <DRALM_Text
                level={3}
                text={question}
                look="faqQuestionTextStyle"
                style={styles.semiBold}
              />
              <Lines texts={answers} look="faqAnswerTextStyle" />
            </View>
          ))}
        </Accordion>
      ) : null,
  }),

  resources: section({
    texts: { title: ['Resources', 'resource_tab_label'] },
    // A bundle has no variant, so each part gives its own list and entries with equal JSON are
    // told once. Parts giving [a, b] and [b, c] yield [a, b, c], in the order of first appearance.
    choose: ({ product, variant, parts }) =>
      variant
        ? firstOf(variant.resources, product.resources)
        : distinct(
            parts.flatMap(part => firstOf(chosenVariant(part)?.resources, part.product.resources)),
          ),
    // `firstOf` and `distinct` both return arrays, so `length` needs no null check. An entry
    // without a url is still drawn, but pressing it does nothing.
    View: ({ content: resources, texts, baseURL }) =>
      resources.length > 0 ? (
        <Accordion name="resources" title={texts.title}>
          <View style={styles.grid}>
            {resources.map(({ title, url }) => (
              <Document
                key={`${title}${url}`}
                title={title}
                look="resourcesAccordionTextStyle"
                onPress={() => url && openLink(linkBuilder(url, baseURL))}
              />
            ))}
          </View>
        </Accordion>
      ) : null,
  }),

  results: section({
    texts: {
      title: ['Results', 'results_label'],
      summary: ['Summary', 'summary_title'],
      list: ['Results', 'results_subtitle'],
      report: ['Report', 'report_title'],
    },
    // Read from the product alone, whatever variant is chosen. The value may be missing, hence the
    // optional chaining in the View.
    choose: ({ product }) => product.results,
    View({ content: results, texts }) {
      // The list of figures decides for the whole section: a summary or a report without any
      // figures draws nothing.
      if (!hasItems(results?.results)) return null
      // Opened as it stands, without the `linkBuilder` step that resources go through, so
      // `baseURL` plays no part in it.
      const address = results?.report?.url
      return (
        <Accordion title={texts.title}>
          <Part title={texts.summary} texts={results?.summary} look="resultSummaryTextStyle" />
          <View style={styles.entry}>
            <PartTitle look="resultSubHeadingStyle">{texts.list}</PartTitle>
            {listOf(results?.results).map(({ text, percentage }) => (
              <View key={text} style={styles.result}>
                <DRALM_Text text={text} look="resultItemTextStyle" style={styles.fill} />
                <DRALM_Text
                  text={percentage}
                  look="resultItemPercentageStyle"
                  style={styles.percentage}
                />
              </View>
            ))}
          </View>
          {address && (
            <View style={styles.entry}>
              <PartTitle>{texts.report}</PartTitle>
              <Document
                title={results?.report?.text}
                look="resultReportTextStyle"
                onPress={() => openLink(address)}
              />
            </View>
          )}
        </Accordion>
      )
    },
  }),

  features: section({
    texts: { title: ['Features', 'features_label'] },
    choose: ({ product, variant }) => firstOf(variant?.features, product.features),
    // The position is the key because a subtitle may be missing or occur twice. The inner
    // `features` are renamed to `lines`, as the outer list already holds that name.
    View: ({ content: features, texts }) =>
      features.length > 0 ? (
        <Accordion title={texts.title}>
          {features.map(({ subtitle, image, features: lines }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the entries keep their places
            <View key={index} style={styles.entry}>
              <DRALM_Text
                level={3}
                text={subtitle}
                look="featureSubTitleTextStyle"
                style={styles.semiBold}
              />
              <Banner uri={image?.url} />
              <Lines texts={lines} look="featureItemTextStyle" />
            </View>
          ))}
        </Accordion>
      ) : null,
  }),

  sustainability: section({
    texts: {
      title: ['Sustainability', 'sustainability_label'],
      highlights: ['Highlight', 'highlight_title'],
    },
    choose: ({ product }) => product.sustainability,
    // The description decides for the section: a picture or highlights without it draw nothing.
    // The highlights have a check of their own, so that their title does not stand over an empty
    // list.
    View: ({ content: sustainability, texts }) =>
      sustainability?.description ? (
        <Accordion title={texts.title}>
          <Banner uri={sustainability.image?.url} />
          <DRALM_Text text={sustainability.description} look="sustainabilityDescriptionTextStyle" />
          {hasItems(sustainability.highlights) && (
            <View style={styles.entry}>
              <PartTitle>{texts.highlights}</PartTitle>
              {listOf(sustainability.highlights).map(({ description, image }) => (
                <PictureRow key={description} uri={image?.url} size={50}>
                  <DRALM_Text
                    text={description}
                    look="sustainabilityHighlightDescriptionTextStyle"
                  />
                </PictureRow>
              ))}
            </View>
          )}
        </Accordion>
      ) : null,
  }),
}

/** Something to read outside the app */
function Document({
  title,
  look,
  onPress,
}: {
  title: string | null | undefined
  look: 'resourcesAccordionTextStyle' | 'resultReportTextStyle'
  onPress: () => void
}) {
  const { colors } = useLook()
  return (
    <TouchableOpacity
      accessibilityRole="link"
      onPress={onPress}
      style={styles.document}
      {...accessibility('press-resourceLink')}
    >
      <View
        style={[styles.round, { backgroundColor: colors.greyTwo }]}
        {...accessibility('resource-image')}
      >
        <DownloadIcon size={22} color={colors.primaryBlack} />
      </View>
      <DRALM_Text text={title} look={look} style={styles.documentTitle} />
    </TouchableOpacity>
  )
}

/**
 * A `document` of 50% width puts two side by side in `grid`. The space between them comes from
 * their inner padding, as a column gap would make the two halves wider than the row and wrap the
 * second. `round` is a circle because its radius, 20, is half of its 40 by 40 size.
 */
const styles = StyleSheet.create({
  entry: { gap: 8 },
  semiBold: { fontFamily: fontFamily.semiBold },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  document: { width: '50%', minHeight: 44, alignItems: 'center', gap: 6, paddingHorizontal: 8 },
  round: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
  },
  documentTitle: {
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
  result: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  percentage: { fontFamily: fontFamily.bold },
})
