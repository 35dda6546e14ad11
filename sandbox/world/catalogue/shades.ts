/*
 * Keeps the names and swatch colours of product variants, plus the texts for choosing a variant
 * and for amounts. It is plain data: each text is one string with six parts in the order of
 * `languages`, and `say` picks a part by its position. A missing "|" therefore shifts the
 * languages after it, and the last one then gets the whole string, bars included. The "{n}" in the
 * amounts stays as it is here; whoever shows the text has to fill it in.
 */
import type { Words } from './words.ts'

/** Colour and name of what a product comes in; flavours and scents have no colour to show. */
type Shade = [name: Words, colour: string]

/**
 * `shades` holds this very array, not a copy, so a change made through one is seen in the other.
 */
const colours: Shade[] = [
  ['Pearl|Perla|Perle|Perlweiß|パール|珍珠白', '#F4F1F8'],
  ['Lilac|Lila|Lilas|Flieder|ライラック|丁香紫', '#B48AF0'],
  ['Night blue|Azul noche|Bleu nuit|Nachtblau|ナイトブルー|午夜蓝', '#333369'],
]

/**
 * `satisfies` checks every list against `Shade[]` but keeps the exact keys. An annotation with
 * `Record<string, Shade[]>` would widen them to any string, and `ShadeSet` would no longer catch a
 * misspelt name.
 */
export const shades = {
  colours,
  skins: [
    ['Porcelain|Porcelana|Porcelaine|Porzellan|ポーセリン|瓷白', '#F3D9C4'],
    ['Sand|Arena|Sable|Sand|サンド|沙色', '#E6BE9C'],
    ['Honey|Miel|Miel|Honig|ハニー|蜜色', '#CF9A6B'],
    ['Almond|Almendra|Amande|Mandel|アーモンド|杏仁', '#A9744A'],
    ['Cocoa|Cacao|Cacao|Kakao|ココア|可可', '#6E4530'],
  ],
  cheeks: [
    ['Peach|Melocotón|Pêche|Pfirsich|ピーチ|蜜桃', '#F2A886'],
    ['Rose|Rosa|Rose|Rose|ローズ|玫瑰', '#D98A95'],
    ['Champagne|Champán|Champagne|Champagner|シャンパン|香槟', '#E9CFAE'],
  ],
  eyes: [
    ['Taupe|Topo|Taupe|Taupe|トープ|灰褐', '#8C7B75'],
    ['Copper|Cobre|Cuivre|Kupfer|コッパー|古铜', '#B06A45'],
    ['Plum|Ciruela|Prune|Pflaume|プラム|梅紫', '#6B3F5C'],
    ['Moss|Musgo|Mousse|Moos|モス|苔绿', '#6F7B55'],
  ],
  liners: [
    ['Black|Negro|Noir|Schwarz|ブラック|黑色', '#252525'],
    ['Brown|Marrón|Brun|Braun|ブラウン|棕色', '#5B3F31'],
  ],
  lips: [
    ['Rosewood|Palisandro|Bois de rose|Rosenholz|ローズウッド|玫瑰木', '#AB4F61'],
    ['Coral|Coral|Corail|Koralle|コーラル|珊瑚', '#E5705B'],
    ['Berry|Frutos rojos|Baies|Beere|ベリー|莓果', '#88304A'],
    ['Nude|Nude|Nude|Nude|ヌード|裸色', '#C98F7A'],
    ['Classic red|Rojo clásico|Rouge classique|Klassisches Rot|クラシックレッド|正红', '#C81D1D'],
    ['Mauve|Malva|Mauve|Malve|モーヴ|淡紫', '#A5738F'],
  ],
  flavours: [
    ['Vanilla|Vainilla|Vanille|Vanille|バニラ|香草', ''],
    ['Cocoa|Cacao|Cacao|Kakao|ココア|可可', ''],
    ['Berry|Frutos rojos|Fruits rouges|Beere|ベリー|莓果', ''],
  ],
  scents: [
    ['Lavender|Lavanda|Lavande|Lavendel|ラベンダー|薰衣草', ''],
    ['Cedar|Cedro|Cèdre|Zeder|シダーウッド|雪松', ''],
    ['Orange blossom|Azahar|Fleur d’oranger|Orangenblüte|オレンジブロッサム|橙花', ''],
  ],
  heads: [
    ['Gentle|Suave|Douce|Sanft|ジェントル|柔和', ''],
    ['Normal|Normal|Normale|Normal|ノーマル|标准', ''],
    ['Firm|Firme|Ferme|Kräftig|ファーム|强效', ''],
  ],
} satisfies Record<string, Shade[]>

/**
 * Follows the keys above by itself: "skins" and "lips" belong to it, and renaming a list makes its
 * old name a type error.
 */
export type ShadeSet = keyof typeof shades

/** What the choice between the variants is called. */
export const choices = {
  size: 'Choose a size|Elige un tamaño|Choisir un format|Größe wählen|サイズを選ぶ|选择规格',
  shade: 'Choose a shade|Elige un tono|Choisir une teinte|Farbton wählen|色を選ぶ|选择色号',
  kind: 'Choose one|Elige una opción|Choisir une version|Variante wählen|種類を選ぶ|选择款式',
} satisfies Record<string, Words>

/** Amounts, where a market says them in words: "60 caps" */
export const units: Record<string, Words> = {
  pc: '{n} pc.|{n} ud.|{n} pce|{n} St.|{n}点|{n} 件',
  caps: '{n} capsules|{n} cápsulas|{n} gélules|{n} Kapseln|{n}粒|{n} 粒',
  bags: '{n} sachets|{n} sobres|{n} sachets|{n} Beutel|{n}包|{n} 包',
}
