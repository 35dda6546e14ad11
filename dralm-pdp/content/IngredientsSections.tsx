/*
 * Defines two sections about ingredients. For a bundle, it lists the products that have any, each
 * with a text that can link to its page. For a product, it shows key ingredients with pictures,
 * then the lists, disclaimers and chart of each entry, of which the host can switch some off. Both
 * use the accordion name `ingredients`, so the same host styles apply to them.
 */
import { InlineLink } from '@qv/mobile-ui/base/InlineLink'
import { WholePicture } from '@qv/mobile-ui/base/WholePicture'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import { chosenVariant, titleOf } from '../choice/parts'
import { DRALM_Text } from '../look/DRALM_Text'
import { useLook } from '../look/LookContext'
import { Accordion } from './Accordion'
import { firstOf, hasItems, listOf } from './lists'
import { Lines, Part, PartTitle, PictureRow } from './SectionParts'
import { section } from './section'

export const ingredientsSections = {
  /** The ingredients of a bundle's products stand on their own pages. */
  ofParts: section({
    texts: {
      title: ['Ingredients', 'ingredients_tab_label'],
      details: ['', 'product_details_tab_label'],
      /** The brackets hold the link. */
      redirect: ['', null, 'bundle_ingredient_redirect'],
    },
    // Keeps a part when its chosen variant or its product has ingredients. The sku falls back with
    // `||`, so an empty one on the variant gives way to the product's.
    choose: ({ parts }) =>
      parts
        .filter(part => [chosenVariant(part), part.product].some(it => hasItems(it?.ingredients)))
        .map(part => ({
          title: titleOf(part),
          sku: chosenVariant(part)?.sku || part.product.sku || '',
        })),
    View({ content: rows, texts, ingredientRedirectPress: onOpen }) {
      // Called before the early return, since hooks must run on each render.
      const { colors } = useLook()
      if (rows.length === 0) return null
      // Takes the redirect text, else the details label as the link, else the fixed sentence. "See
      // [here] for more" splits into "See ", "here" and " for more". A text without brackets
      // becomes the lead as a whole, and link and tail stay empty.
      const redirect =
        texts.redirect ||
        (texts.details ? `[${texts.details}]` : 'More details on the product page [here]')
      // Of a second link nothing is shown.
      const [, lead = '', link = '', tail = ''] =
        /^([^[]*)(?:\[([^[\]]*)\]?([^[\]]*))?/.exec(redirect) ?? []
      // Without a handler the words of the link stay in the sentence as plain text. The link's
      // label for screen readers includes the product's title, as its visible words are the same
      // in each row.
      return (
        <Accordion name="ingredients" title={texts.title}>
          {rows.map(({ title, sku }) => (
            <Text key={sku} style={[styles.row, { color: colors.primaryText }]}>
              <Text style={styles.semiBold}>{`${title}:`}</Text> {lead}
              {onOpen ? (
                <InlineLink
                  accessibilityLabel={`${link}: ${title}`}
                  onPress={() => onOpen(sku)}
                  style={styles.link}
                >
                  {link}
                </InlineLink>
              ) : (
                link
              )}
              {tail}
            </Text>
          ))}
        </Accordion>
      )
    },
  }),

  ingredients: section({
    texts: {
      title: ['Ingredients', 'ingredients_tab_label'],
      key: ['Key Ingredients', 'key_ingredients_label'],
      all: ['All Ingredients', 'all_ingredients_label'],
      active: ['Active Ingredients', 'active_ingredients_label'],
      inactive: ['Inactive Ingredients', 'inactive_ingredients_label'],
      other: ['Other Ingredients', 'other_ingredients_label'],
    },
    choose: ({ product, variant }) => firstOf(variant?.ingredients, product.ingredients),
    // The switches default to true, so a host that leaves them out shows everything.
    View({
      content: ingredients,
      texts,
      showActiveIngredients = true,
      showInactiveIngredients = true,
      showNutritionChart = true,
    }) {
      // A list that is switched off becomes false, which the test below and `linesOf` both treat
      // as missing. The chart ends in undefined instead, so that neither false nor an empty string
      // is passed on as an address.
      const entries = ingredients.map(entry => ({
        ...entry,
        activeIngredients: showActiveIngredients && entry.activeIngredients,
        inactiveIngredients: showInactiveIngredients && entry.inactiveIngredients,
        chart: (showNutritionChart && entry.nutritionInformationImage?.url) || undefined,
      }))
      const [first] = entries
      // Looks at the entry after the switches were applied: if active ingredients are all it has
      // and they are switched off, the section disappears. Key ingredients or disclaimers alone do
      // not open it.
      const isShown =
        first?.allIngredients ||
        first?.otherIngredients ||
        first?.activeIngredients ||
        first?.inactiveIngredients ||
        first?.chart
      // Below this line `first` is sure to exist, because without it `isShown` would be undefined.
      // That is why the next read needs no `?.`.
      if (!isShown) return null

      const look = 'allIngredientsTextStyle'
      // Key ingredients come from the first entry only and stand once, above all entries.
      const keys = listOf(first.keyIngredients)
      return (
        <Accordion name="ingredients" title={texts.title}>
          {keys.length > 0 && (
            <View style={styles.keys}>
              <PartTitle>{texts.key}</PartTitle>
              {keys.map(({ name, description, image }) => (
                <PictureRow key={name} uri={addressOf(image)} size={80}>
                  <DRALM_Text
                    text={name}
                    look="keyIngredientsNameTextStyle"
                    style={styles.semiBold}
                  />
                  <DRALM_Text text={description} look="keyIngredientsDescriptionTextStyle" />
                </PictureRow>
              ))}
            </View>
          )}
          {entries.map((entry, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the entries keep their places
            <View key={index} style={styles.entry}>
              <DRALM_Text text={entry.productName} style={styles.product} />
              <Part title={texts.all} texts={linesOf(entry.allIngredients)} look={look} />
              <Part title={texts.active} texts={linesOf(entry.activeIngredients)} look={look} />
              <Part title={texts.inactive} texts={linesOf(entry.inactiveIngredients)} look={look} />
              <Part title={texts.other} texts={linesOf(entry.otherIngredients)} look={look} />
              <Lines texts={entry.ingredientDisclaimers} />
              <WholePicture uri={entry.chart} />
            </View>
          ))}
        </Accordion>
      )
    },
  }),
}

/** One in `src` counts wherever it comes, though the product service is not asked for any. */
const addressOf = (image: { src?: string | null; url?: string | null } | null | undefined) =>
  image?.src || image?.url

/**
 * Turns one text into the list that `Part` takes: "Water" becomes a list of one, while false, null
 * and an empty string give an empty list.
 */
const linesOf = (text: string | false | null | undefined) => (text ? [text] : [])

const styles = StyleSheet.create({
  row: { fontFamily: fontFamily.regular, fontSize: 14, lineHeight: 20 },
  semiBold: { fontFamily: fontFamily.semiBold },
  link: { fontFamily: fontFamily.semiBold, textDecorationLine: 'underline' },
  keys: { gap: 12 },
  entry: { gap: 12 },
  product: { fontSize: 18, lineHeight: 24, textTransform: 'uppercase' },
})
