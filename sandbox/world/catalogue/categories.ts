/*
 * Turns a nested tree of translated names into one flat list in which each category knows its
 * parent by id. The tree is flattened once, when the module loads, and the lookups scan that list:
 * by id, by parent, or upwards to the top. They rely on ids being unique in the whole tree, not
 * just within a branch, since the flat list keeps no other trace of where a category stood.
 */
import type { Words } from './words.ts'

/**
 * The link goes upwards only, as an id. At the top level `parent` is undefined, and the lookups
 * below use that as the mark of a top category.
 */
export type Category = { id: string; name: Words; parent?: string }

/** Three levels; a category whose products lie in it directly has none below. */
type Tree = Record<string, Words | [Words, Tree]>

// biome-ignore format: a tree reads best with one category on a line
const tree: Tree = {
  face: ['Face|Rostro|Visage|Gesicht|フェイスケア|面部护理', {
    cleansing: ['Cleansing|Limpieza|Nettoyage|Reinigung|洗顔・クレンジング|清洁', {
      cleansers: 'Cleansers|Limpiadores|Nettoyants|Reiniger|クレンザー|洁面',
      toners: 'Toners and mists|Tónicos y brumas|Lotions et brumes|Gesichtswasser und Sprays|化粧水・ミスト|爽肤水与喷雾',
      peels: 'Peels|Exfoliantes|Gommages|Peelings|ピーリング|去角质',
    }],
    'face-care': ['Care|Cuidado|Soins|Pflege|スキンケア|护肤', {
      serums: 'Serums|Sérums|Sérums|Seren|美容液|精华',
      creams: 'Creams|Cremas|Crèmes|Cremes|クリーム|面霜',
      'eye-care': 'Eye care|Contorno de ojos|Contour des yeux|Augenpflege|アイケア|眼部护理',
      oils: 'Oils|Aceites|Huiles|Öle|オイル|护理油',
      'lip-care': 'Lip care|Cuidado labial|Soin des lèvres|Lippenpflege|リップケア|唇部护理',
    }],
    masks: 'Masks|Mascarillas|Masques|Masken|マスク|面膜',
    sun: 'Sun care|Protección solar|Soins solaires|Sonnenpflege|日やけ止め|防晒',
  }],
  body: ['Body|Cuerpo|Corps|Körper|ボディケア|身体护理', {
    'bath-shower': ['Bath and shower|Baño y ducha|Bain et douche|Bad und Dusche|バス・シャワー|沐浴', {
      shower: 'Shower gels and soaps|Geles y jabones|Gels et savons|Duschgele und Seifen|ボディソープ・石けん|沐浴露与香皂',
      bath: 'Bath|Baño|Bain|Bad|入浴料|泡浴',
      scrubs: 'Scrubs|Exfoliantes corporales|Gommages corps|Körperpeelings|スクラブ|磨砂',
    }],
    'body-care': ['Body care|Cuidado corporal|Soins du corps|Körperpflege|ボディケア|身体滋润', {
      lotions: 'Lotions and butters|Lociones y mantecas|Laits et beurres|Lotionen und Butter|ローション・バター|身体乳与身体霜',
      'body-oils': 'Body oils and mists|Aceites y brumas corporales|Huiles et brumes corps|Körperöle und Sprays|ボディオイル・ミスト|身体油与喷雾',
    }],
    'hands-feet': 'Hands and feet|Manos y pies|Mains et pieds|Hände und Füße|ハンド・フット|手足护理',
    deodorants: 'Deodorants|Desodorantes|Déodorants|Deodorants|デオドラント|止汗香体',
  }],
  hair: ['Hair|Cabello|Cheveux|Haare|ヘアケア|头发护理', {
    'hair-wash': ['Wash and care|Lavar y cuidar|Laver et soigner|Waschen und pflegen|洗う・整える|洗护', {
      shampoos: 'Shampoos|Champús|Shampooings|Shampoos|シャンプー|洗发水',
      conditioners: 'Conditioners|Acondicionadores|Après-shampooings|Spülungen|コンディショナー|护发素',
    }],
    'hair-treatments': 'Masks, oils and serums|Mascarillas, aceites y sérums|Masques, huiles et sérums|Kuren, Öle und Seren|マスク・オイル・セラム|发膜、精油与精华',
    'hair-styling': 'Styling|Peinado|Coiffage|Styling|スタイリング|造型',
  }],
  'make-up': ['Make-up|Maquillaje|Maquillage|Make-up|メイク|彩妆', {
    complexion: 'Complexion|Rostro|Teint|Teint|ベースメイク|底妆',
    eyes: 'Eyes|Ojos|Yeux|Augen|アイメイク|眼妆',
    lips: 'Lips|Labios|Lèvres|Lippen|リップメイク|唇妆',
    nails: 'Nails|Uñas|Ongles|Nägel|ネイル|美甲',
  }],
  wellness: ['Wellness|Bienestar|Bien-être|Wellness|ウェルネス|健康', {
    supplements: ['Supplements|Suplementos|Compléments|Nahrungsergänzung|サプリメント|营养补充', {
      vitamins: 'Vitamins and omega|Vitaminas y omega|Vitamines et oméga|Vitamine und Omega|ビタミン・オメガ|维生素与欧米伽',
      minerals: 'Minerals|Minerales|Minéraux|Mineralstoffe|ミネラル|矿物质',
      balance: 'Balance|Equilibrio|Équilibre|Balance|バランス|平衡',
    }],
    nutrition: 'Drinks and bars|Bebidas y barritas|Boissons et barres|Drinks und Riegel|ドリンク・バー|饮品与能量棒',
    teas: 'Teas|Tés e infusiones|Thés et tisanes|Tees|お茶|茶饮',
  }],
  devices: ['Devices|Dispositivos|Appareils|Geräte|デバイス|仪器', {
    glisane: ['Glisane', {
      'glisane-devices': 'Facial devices|Dispositivos faciales|Appareils visage|Gesichtsgeräte|美顔器|面部仪器',
      'glisane-heads': 'Treatment heads|Cabezales|Têtes de soin|Behandlungsköpfe|トリートメントヘッド|护理头',
      'glisane-gels': 'Treatment gels|Geles de tratamiento|Gels de soin|Behandlungsgele|トリートメントジェル|护理凝胶',
    }],
    corvessa: ['Corvessa', {
      'body-devices': 'Body devices|Dispositivos corporales|Appareils corps|Körpergeräte|ボディデバイス|身体仪器',
      'body-gels': 'Gels and creams|Geles y cremas|Gels et crèmes|Gele und Cremes|ジェル・クリーム|啫喱与霜',
    }],
    'device-extras': 'Accessories|Accesorios|Accessoires|Zubehör|アクセサリー|配件',
  }],
  sets: 'Sets|Sets|Coffrets|Sets|セット|套装',
  home: 'Home scents|Aromas para el hogar|Parfums d’intérieur|Raumdüfte|ルームフレグランス|家居香氛',
  mouth: 'Mouth care|Cuidado bucal|Hygiène bucco-dentaire|Mundpflege|オーラルケア|口腔护理',
  family: ['Men and baby|Hombre y bebé|Homme et bébé|Männer und Babys|メンズ・ベビー|男士与婴儿', {
    men: 'Men|Hombre|Homme|Männer|メンズ|男士',
    shaving: 'Shaving|Afeitado|Rasage|Rasur|シェービング|剃须',
    baby: 'Babies and children|Bebés y niños|Bébés et enfants|Babys und Kinder|ベビー・キッズ|婴儿与儿童',
  }],
  tools: 'Tools|Utensilios|Accessoires beauté|Helfer|ビューティツール|美容工具',
}

/**
 * Walks depth first and passes each id down as the parent of the next level: 'face' comes out with
 * no parent, then 'cleansing' with 'face', then 'cleansers' with 'cleansing'. Siblings keep the
 * order of the tree, because object keys keep theirs; an id that looks like a whole number would
 * jump ahead of the others.
 */
const flat = (branch: Tree, parent?: string): Category[] =>
  Object.entries(branch).flatMap(([id, node]) => {
    // A bare string is a category with nothing below it. The empty object gives the recursion no
    // entries, which ends it there.
    const [name, below] = typeof node === 'string' ? [node, {}] : node
    return [{ id, name, parent }, ...flat(below, id)]
  })

/** Every category, each before those below it */
export const categories = flat(tree)

/**
 * Returns the first match, or undefined for an unknown id. If 'masks' were also used under 'hair',
 * this would still find the one under 'face', and the second could not be reached by its id.
 */
export const categoryOf = (id: string) => categories.find(category => category.id === id)

/**
 * Gives direct children only, in tree order. Without an argument it compares with undefined and so
 * returns the top level, from 'face' to 'tools'. An unknown id gives an empty list, not an error.
 */
export const categoriesIn = (parent?: string) =>
  categories.filter(category => category.parent === parent)

/** The category and all above it */
export function wayTo(id: string): string[] {
  const category = categoryOf(id)
  // Stricter than `categoryOf`: a mistyped id stops here instead of yielding a path that leads
  // nowhere.
  if (!category) throw new Error(`No category "${id}"`)
  // Climbs to the top first and adds its own id on the way back, so the path runs from the
  // outermost category inwards: 'toners' gives face, cleansing, toners, while 'sets' gives just
  // itself.
  return category.parent ? [...wayTo(category.parent), id] : [id]
}
