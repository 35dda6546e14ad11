/*
 * Holds the table from which the catalogue's single products are made. Each row passes through
 * `line`, which splits a string of kinds into an array; `products.ts` then makes one product for
 * each kind of each line when it loads, and builds the sets from those. Lines with the same range
 * share one of the strings above the table, so a change to such a string changes several lines at
 * once.
 */
import type { FocusName } from './focuses.ts'
import type { KindName } from './kinds.ts'

/**
 * One row of the table. Products keep a reference to it, and `makeSet` finds a set's parts by
 * comparing that reference, so a copy of a line would not match.
 */
export type Line = {
  /** Two digits of the product numbers */
  number: number
  /**
   * Goes into titles and, in lower case, into slugs and the ids of sets. Sales and `scanCardsFor`
   * compare it as plain text, so a new name here must be changed there too, or they no longer
   * match.
   */
  name: string
  /**
   * Searched along with the titles but not part of them: "orvanta" also finds Radiance products,
   * with weight 1 instead of the 4 for a whole word of the title.
   */
  brand: string
  /**
   * Each product of the line takes it over, and `benefitOf` looks up the benefit text by it.
   */
  focus: FocusName
  /** How dear the line is, where 1 is the usual price */
  level: number
  /** Container, print, cap and background, in the app's colours */
  look: [body: string, accent: string, cap: string, tint: string]
  /**
   * A kind that is listed twice would make two products with the same id, and lookups by number
   * would give the later one.
   */
  kinds: KindName[]
  /** A category that the whole line belongs to besides those of its products */
  category?: string
}

/**
 * Blanks and line breaks both separate kinds, so the text may wrap anywhere between two names.
 */
const face = `cleansingGel cleansingMilk cleansingBalm toner essence serum eyeCream dayCream
  nightCream faceOil faceMist peel clayMask sheetMask sleepMask spotGel lipBalm`
/**
 * The gift sets need `handCream` here although it is optional in them: `makeSet` throws for a
 * missing part before it matters whether the buyer may leave it out.
 */
const body = `showerGel bodyLotion bodyButter bodyOil bodyScrub handCream handWash footCream
  deodorant soap bathSalts bodyMist`
/**
 * The wash sets take `shampoo`, `conditioner` and `hairMask` from here.
 */
const hair = `shampoo conditioner hairMask hairOil scalpSerum heatSpray dryShampoo stylingCream`
/**
 * Two of the three lines with this range also have a lip set, which needs `lipstick`, `lipLiner`
 * and `lipGloss`.
 */
const makeUp = `primer foundation concealer powder blush highlighter mascara eyeliner browPencil
  eyeShadow lipstick lipGloss lipLiner nailPolish settingSpray`
/**
 * Both lines with this range have an evening set of `candle`, `pillowMist` and `essentialOil`.
 */
const home = 'candle diffuser roomSpray essentialOil pillowMist scentRoll'

/**
 * The cast hides misspelled kinds from the type checker; they only fail when `makeProduct` unpacks
 * the missing row at load. Trimming matters because a blank at either end would otherwise leave an
 * empty kind: " serum toner" would split into "", "serum" and "toner".
 */
const line = (
  number: number,
  name: string,
  brand: string,
  focus: FocusName,
  level: number,
  look: Line['look'],
  kinds: string,
  category?: string,
): Line => ({
  number,
  name,
  brand,
  focus,
  level,
  look,
  kinds: kinds.trim().split(/\s+/) as KindName[],
  category,
})

// biome-ignore format: a table reads best with one line on a line
export const lines: Line[] = [
  line(90, 'Glisane', 'Glisane', 'device', 1, ['#A3DBFB', '#7123D9', '#F8F7FA', '#D6E2F0'], 'faceDevice faceHeads faceGel charger travelCase serum eyeCream dayCream sheetMask'),
  line(10, 'Corvessa', 'Corvessa', 'device', 1, ['#C7D6EA', '#293A4A', '#647692', '#D6E2F0'], 'bodyDevice sculptingGel smoothingGel recoveryGel firmingCream warmingOil coolingSpray charger travelCase bodyScrub bodyLotion'),
  line(11, 'Radiance', 'Orvanta', 'glow', 1, ['#F1B184', '#88304A', '#FFFFFF', '#F3D2AC'], face),
  line(12, 'Aquivelle', 'Orvanta', 'moisture', 0.9, ['#94D6E9', '#00627A', '#F8F7FA', '#CFEAF3'], face),
  line(13, 'Tenora', 'Orvanta', 'firmness', 1.4, ['#B9A2EC', '#333369', '#D0D3E2', '#E4E5EE'], face),
  line(14, 'Lenivine', 'Orvanta', 'calm', 0.95, ['#C7DAC5', '#405E50', '#FFFFFF', '#E8F1E6'], face),
  line(15, 'Clarivon', 'Orvanta', 'clarity', 0.8, ['#60C6E3', '#293A4A', '#D9F4FB', '#D9F4FB'], face),
  line(16, 'Noctave', 'Orvanta', 'night', 1.25, ['#585885', '#F4E3C0', '#333369', '#C4C6DA'], 'cleansingBalm essence serum eyeCream nightCream faceOil sheetMask sleepMask lipBalm pillowMist'),
  line(18, 'Florivane', 'Florivane', 'comfort', 1.05, ['#D2B6B2', '#6B3F5C', '#FBF1F1', '#ECDBC7'], face),
  line(17, 'Solmere', 'Orvanta', 'sun', 1, ['#F4E3C0', '#BC4F01', '#FEBA7C', '#FFE0C4'], 'sunFluid sunCream sunSpray sunStick afterSun lipBalm'),
  line(21, 'Verdelune', 'Verdelune', 'fresh', 0.9, ['#ABC2AD', '#293A4A', '#F7FAF6', '#D5E6D1'], body),
  line(22, 'Citrenza', 'Verdelune', 'fresh', 0.9, ['#FECDA0', '#BC4F01', '#FFFFFF', '#FFE0C4'], body),
  line(23, 'Lavimora', 'Verdelune', 'rest', 1, ['#C9BFCD', '#454677', '#FBF9FC', '#E6D9E8'], body),
  line(24, 'Cocomira', 'Verdelune', 'comfort', 1.1, ['#EFE5D7', '#7A4B2E', '#DFC8BC', '#F4E3C0'], body),
  line(25, 'Rosamere', 'Verdelune', 'comfort', 1.2, ['#F0C6C7', '#88304A', '#FFFFFF', '#F4D8D8'], body),
  line(26, 'Marisalle', 'Verdelune', 'fresh', 1, ['#99D6EA', '#333369', '#F4F9FE', '#CFEAF3'], body),
  line(31, 'Capelune', 'Levanta', 'repair', 1.1, ['#ACC1D9', '#293A4A', '#4A6987', '#C7D6EA'], hair),
  line(32, 'Levanta', 'Levanta', 'volume', 1, ['#F2A6D6', '#6B1C6B', '#FFFFFF', '#FDE7F5'], hair),
  line(33, 'Chromelle', 'Levanta', 'colour', 1.2, ['#E1895E', '#FFF3E8', '#BC4F01', '#F3D2AC'], hair),
  line(34, 'Rizanelle', 'Levanta', 'moisture', 1, ['#8EA994', '#F7FAF6', '#405E50', '#D5E6D1'], hair),
  line(41, 'Tintessa', 'Tintessa', 'colour', 1, ['#2F2A3A', '#F4E3C0', '#DFC8BC', '#ECDBC7'], makeUp),
  line(42, 'Velourine', 'Tintessa', 'colour', 1.35, ['#88304A', '#FBF1F1', '#E9CFAE', '#F4D8D8'], makeUp),
  line(43, 'Petalina', 'Tintessa', 'colour', 0.8, ['#F0C6C7', '#6B3F5C', '#FFFFFF', '#FDE7F5'], makeUp),
  line(51, 'Vitalore', 'Vitalore', 'vitality', 1, ['#E1895E', '#BC4F01', '#FFFFFF', '#F3D2AC'], 'multivitamin vitaminC vitaminD omega magnesium zinc iron collagen probiotic protein greens fibre nightCaps joints eveningTea morningTea'),
  line(52, 'Strivana', 'Vitalore', 'sport', 1.1, ['#333369', '#0086A5', '#60C6E3', '#D0D3E2'], 'multivitamin omega magnesium zinc collagen protein greens joints bar electrolytes'),
  line(53, 'Sennora', 'Vitalore', 'vitality', 1.2, ['#ABC2AD', '#405E50', '#F7FAF6', '#D5E6D1'], 'multivitamin vitaminD omega magnesium iron collagen probiotic nightCaps joints eveningTea'),
  line(54, 'Herbavelle', 'Vitalore', 'rest', 0.9, ['#D5E6D1', '#557363', '#8EA994', '#E8F1E6'], 'eveningTea morningTea fibre nightCaps probiotic greens'),
  line(61, 'Dentivane', 'Dentivane', 'smile', 1, ['#FFFFFF', '#0DA7CB', '#94D6E9', '#D9F4FB'], 'toothpaste mouthwash toothbrush floss'),
  line(62, 'Dentikin', 'Dentivane', 'smile', 0.8, ['#FECDA0', '#7123D9', '#B48AF0', '#FDE7F5'], 'toothpaste toothbrush', 'baby'),
  line(71, 'Hestrelle', 'Hestrelle', 'rest', 1, ['#DFC8BC', '#5B3F31', '#F4E3C0', '#ECDBC7'], home),
  line(72, 'Lumivesta', 'Hestrelle', 'fresh', 1.3, ['#809D88', '#F4F8F2', '#405E50', '#D5E6D1'], home),
  line(81, 'Hartwen', 'Hartwen', 'fresh', 1, ['#3A4E63', '#F4F9FE', '#98A4AE', '#C7D6EA'], 'shavingGel afterShave beardOil cleansingGel dayCream eyeCream showerGel shampoo deodorant stylingCream', 'men'),
  line(82, 'Petipluma', 'Petipluma', 'calm', 0.8, ['#FBF4EA', '#0086A5', '#A3DBFB', '#F4F9FE'], 'wipes careBalm showerGel shampoo bodyLotion bodyOil sunCream soap', 'baby'),
  line(91, 'Orvanta', 'Orvanta', 'everyday', 1, ['#B0B2C9', '#333369', '#F8F7FA', '#E4E5EE'], 'cottonPads headband faceBrush eyeBrush hairBrush washBag towel'),
]
