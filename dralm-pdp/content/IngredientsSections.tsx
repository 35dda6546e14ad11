import { InlineLink } from '@qv/mobile-ui/base/InlineLink'
import { WholePicture } from '@qv/mobile-ui/base/WholePicture'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import { DRALM_Text } from '../look/DRALM_Text'
import { useLook } from '../look/LookContext'
import type { PageTexts } from '../page/pageTexts'
import { Accordion } from './Accordion'
import type { bundleIngredients } from './bundleContent'
import { type Ingredients, listOf } from './records'
import { Lines, Part, PartTitle, PictureRow } from './SectionParts'

type PartsProps = {
  rows: ReturnType<typeof bundleIngredients>
  texts: PageTexts
  /** Opens the page of a product in the bundle. */
  onOpen?: (sku: string) => void
}

/** The ingredients of a bundle's products stand on their own pages. */
export function PartIngredientsSection({ rows, texts, onOpen }: PartsProps) {
  const { colors } = useLook()
  if (rows.length === 0) return null
  // The brackets hold the link; of a second one nothing is shown.
  const [, lead = '', link = '', tail = ''] =
    /^([^[]*)(?:\[([^[\]]*)\]?([^[\]]*))?/.exec(texts.partIngredients) ?? []
  return (
    <Accordion name="ingredients" title={texts.ingredients}>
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
}

export type IngredientSwitches = {
  showActiveIngredients?: boolean
  showInactiveIngredients?: boolean
  showNutritionChart?: boolean
}

type Props = IngredientSwitches & { ingredients: Ingredients[]; texts: PageTexts }

export function IngredientsSection({
  ingredients,
  texts,
  showActiveIngredients = true,
  showInactiveIngredients = true,
  showNutritionChart = true,
}: Props) {
  const entries = ingredients.map(entry => ({
    ...entry,
    activeIngredients: showActiveIngredients && entry.activeIngredients,
    inactiveIngredients: showInactiveIngredients && entry.inactiveIngredients,
    chart: (showNutritionChart && entry.nutritionInformationImage?.url) || undefined,
  }))
  const [first] = entries
  const isShown =
    first?.allIngredients ||
    first?.otherIngredients ||
    first?.activeIngredients ||
    first?.inactiveIngredients ||
    first?.chart
  if (!isShown) return null

  const look = 'allIngredientsTextStyle'
  const keys = listOf(first.keyIngredients)
  return (
    <Accordion name="ingredients" title={texts.ingredients}>
      {keys.length > 0 && (
        <View style={styles.keys}>
          <PartTitle>{texts.keyIngredients}</PartTitle>
          {keys.map(({ name, description, image }) => (
            <PictureRow key={name} uri={image?.src || image?.url} size={80}>
              <DRALM_Text text={name} look="keyIngredientsNameTextStyle" style={styles.semiBold} />
              <DRALM_Text text={description} look="keyIngredientsDescriptionTextStyle" />
            </PictureRow>
          ))}
        </View>
      )}
      {entries.map((entry, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the entries keep their places
        <View key={index} style={styles.entry}>
          <DRALM_Text text={entry.productName} style={styles.product} />
          <Part title={texts.allIngredients} texts={linesOf(entry.allIngredients)} look={look} />
          <Part
            title={texts.activeIngredients}
            texts={linesOf(entry.activeIngredients)}
            look={look}
          />
          <Part
            title={texts.inactiveIngredients}
            texts={linesOf(entry.inactiveIngredients)}
            look={look}
          />
          <Part
            title={texts.otherIngredients}
            texts={linesOf(entry.otherIngredients)}
            look={look}
          />
          <Lines texts={entry.ingredientDisclaimers} />
          <WholePicture uri={entry.chart} />
        </View>
      ))}
    </Accordion>
  )
}

const linesOf = (text: string | false | null | undefined) => (text ? [text] : [])

const styles = StyleSheet.create({
  row: { fontFamily: fontFamily.regular, fontSize: 14, lineHeight: 20 },
  semiBold: { fontFamily: fontFamily.semiBold },
  link: { fontFamily: fontFamily.semiBold, textDecorationLine: 'underline' },
  keys: { gap: 12 },
  entry: { gap: 12 },
  product: { fontSize: 18, lineHeight: 24, textTransform: 'uppercase' },
})
