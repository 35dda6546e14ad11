/*
 * Describes the purposes a product line can have, as ready-made texts: a short benefit, a sentence
 * that claims it, and the ingredient behind it. The first three texts carry six languages between
 * bars, in the same order in every row, while the Latin name is a single string for all languages.
 * A small helper builds each entry when the module loads, and the table's keys become the type by
 * which other code can name a focus. The language test walks this table too; it passes over the
 * Latin names because they contain no bar.
 */
import type { Words } from './words.ts'

/** What a line is made for: the name of the benefit, what the line does, and its key ingredient. */
type Focus = { benefit: Words; claim: Words; ingredient: Words; latin: string }

/**
 * Takes its values by position, so that a row needs no field names. For `glow` these are
 * 'Radiance' as benefit, 'Evens out the complexion' as claim, 'Vitamin C' as ingredient and
 * 'Ascorbyl Glucoside' as Latin name. The first three share one type, so the compiler does not
 * notice when two are swapped, and the language test does not either, since it only counts
 * translations: check the order by eye when adding a row. The helper must stay above the table,
 * which calls it while loading.
 */
const focus = (benefit: Words, claim: Words, ingredient: Words, latin: string): Focus => ({
  benefit,
  claim,
  ingredient,
  latin,
})

// biome-ignore format: a table reads best with one text on a line
export const focuses = {
  glow: focus(
    'Radiance|Luminosidad|Éclat|Strahlkraft|透明感|焕亮',
    'Evens out the complexion and lets it glow.|Unifica el tono y realza la luminosidad.|Unifie le teint et ravive son éclat.|Gleicht den Teint aus und lässt ihn strahlen.|肌のトーンを整え、輝きを引き出します。|均匀肤色，焕发光彩。',
    'Vitamin C|Vitamina C|Vitamine C|Vitamin C|ビタミンC|维生素C', 'Ascorbyl Glucoside'),
  moisture: focus(
    'Moisture|Hidratación|Hydratation|Feuchtigkeit|うるおい|保湿',
    'Gives lasting moisture and a supple feel.|Aporta hidratación duradera y suavidad.|Hydrate durablement et assouplit.|Spendet lange Feuchtigkeit und macht geschmeidig.|うるおいが長く続き、しなやかに整えます。|长效保湿，触感柔润。',
    'Hyaluronic acid|Ácido hialurónico|Acide hyaluronique|Hyaluronsäure|ヒアルロン酸|透明质酸', 'Sodium Hyaluronate'),
  firmness: focus(
    'Firmness|Firmeza|Fermeté|Festigkeit|ハリ|紧致',
    'Supports firm, smooth-looking skin.|Ayuda a que la piel se vea firme y lisa.|Aide la peau à paraître ferme et lisse.|Für sichtbar feste, glatte Haut.|ハリのあるなめらかな肌へ導きます。|令肌肤看起来紧致平滑。',
    'Peptides|Péptidos|Peptides|Peptide|ペプチド|多肽', 'Palmitoyl Tripeptide-1'),
  calm: focus(
    'Calm|Calma|Apaisement|Beruhigung|おだやか|舒缓',
    'Mild care for skin that reacts easily.|Cuidado suave para pieles que reaccionan con facilidad.|Un soin doux pour les peaux réactives.|Milde Pflege für Haut, die schnell reagiert.|敏感に傾きやすい肌をやさしくケアします。|温和呵护易敏肌肤。',
    'Oat extract|Extracto de avena|Extrait d’avoine|Haferextrakt|オート麦エキス|燕麦提取物', 'Avena Sativa Kernel Extract'),
  clarity: focus(
    'Clear skin|Piel limpia|Peau nette|Reine Haut|すっきり|净肤',
    'Clears the pores without drying the skin.|Limpia los poros sin resecar la piel.|Nettoie les pores sans dessécher la peau.|Klärt die Poren, ohne die Haut auszutrocknen.|肌を乾かさずに毛穴をすっきり整えます。|净化毛孔，不易干燥。',
    'Zinc and willow bark|Zinc y corteza de sauce|Zinc et écorce de saule|Zink und Weidenrinde|亜鉛とヤナギ樹皮|锌与柳树皮', 'Salix Alba Bark Extract'),
  night: focus(
    'Night care|Cuidado nocturno|Soin de nuit|Nachtpflege|夜のケア|夜间护理',
    'Works while you rest.|Actúa mientras descansas.|Agit pendant votre repos.|Wirkt, während Sie ruhen.|お休みの間にはたらきます。|在您休息时发挥作用。',
    'Bakuchiol|Bakuchiol|Bakuchiol|Bakuchiol|バクチオール|补骨脂酚', 'Bakuchiol'),
  sun: focus(
    'Sun protection|Protección solar|Protection solaire|Sonnenschutz|紫外線対策|防晒',
    'Light protection that leaves no white cast.|Protección ligera que no deja rastro blanco.|Une protection légère, sans traces blanches.|Leichter Schutz, der nicht weißelt.|白浮きしにくい軽やかな日やけ止めです。|轻盈防护，不泛白。',
    'Mineral filters|Filtros minerales|Filtres minéraux|Mineralische Filter|ミネラルフィルター|矿物防晒剂', 'Zinc Oxide'),
  fresh: focus(
    'Freshness|Frescor|Fraîcheur|Frische|すっきり感|清新',
    'Wakes you up with a fresh, green scent.|Despierta con un aroma fresco y verde.|Réveille par son parfum frais et vert.|Belebt mit frischem, grünem Duft.|みずみずしいグリーンの香りで気分すっきり。|清新绿意香气，唤醒活力。',
    'Green tea|Té verde|Thé vert|Grüner Tee|緑茶|绿茶', 'Camellia Sinensis Leaf Extract'),
  comfort: focus(
    'Rich care|Cuidado nutritivo|Soin nourrissant|Reichhaltige Pflege|しっとり|滋养',
    'Rich care for dry days.|Cuidado nutritivo para los días secos.|Un soin riche pour les jours secs.|Reichhaltige Pflege für trockene Tage.|乾燥が気になる日のリッチなケア。|为干燥日子带来丰盈滋养。',
    'Shea butter|Manteca de karité|Beurre de karité|Sheabutter|シアバター|乳木果油', 'Butyrospermum Parkii Butter'),
  rest: focus(
    'Relaxation|Relajación|Détente|Entspannung|リラックス|放松',
    'A quiet scent for the end of the day.|Un aroma tranquilo para terminar el día.|Un parfum paisible pour finir la journée.|Ein ruhiger Duft für den Abend.|一日の終わりに寄り添う静かな香り。|一天结束时的宁静香气。',
    'Lavender|Lavanda|Lavande|Lavendel|ラベンダー|薰衣草', 'Lavandula Angustifolia Oil'),
  repair: focus(
    'Repair|Reparación|Réparation|Reparatur|補修|修护',
    'Strengthens tired lengths and split ends.|Refuerza las puntas abiertas y el cabello cansado.|Fortifie les longueurs fatiguées et les pointes.|Stärkt müde Längen und Spitzen.|傷んだ髪と毛先を補修します。|强韧疲惫发丝与分叉发梢。',
    'Keratin|Queratina|Kératine|Keratin|ケラチン|角蛋白', 'Hydrolyzed Keratin'),
  volume: focus(
    'Volume|Volumen|Volume|Volumen|ボリューム|丰盈',
    'Lifts fine hair without weighing it down.|Da cuerpo al cabello fino sin apelmazarlo.|Donne du corps aux cheveux fins sans les alourdir.|Hebt feines Haar, ohne es zu beschweren.|細い髪を軽やかに立ち上げます。|令细软发丝轻盈蓬松。',
    'Rice protein|Proteína de arroz|Protéine de riz|Reisprotein|ライスプロテイン|大米蛋白', 'Hydrolyzed Rice Protein'),
  colour: focus(
    'Color|Color|Couleur|Farbe|カラー|色彩',
    'Keeps its color from morning to night.|Mantiene su color de la mañana a la noche.|Garde sa couleur du matin au soir.|Behält seine Farbe von früh bis spät.|朝から夜まで色が続きます。|从早到晚持久显色。',
    'Camellia oil|Aceite de camelia|Huile de camélia|Kamelienöl|ツバキ油|山茶油', 'Camellia Japonica Seed Oil'),
  vitality: focus(
    'Everyday balance|Equilibrio diario|Équilibre quotidien|Tägliche Balance|毎日のバランス|日常均衡',
    'Rounds off a balanced diet, day by day.|Completa una dieta equilibrada, día a día.|Complète une alimentation équilibrée, jour après jour.|Ergänzt eine ausgewogene Ernährung, Tag für Tag.|毎日のバランスのよい食事を補います。|每日补充，均衡膳食。',
    'Rose hip|Escaramujo|Églantier|Hagebutte|ローズヒップ|玫瑰果', 'Rosa Canina'),
  sport: focus(
    'Training|Entrenamiento|Entraînement|Training|トレーニング|运动',
    'For before, during and after your workout.|Para antes, durante y después de entrenar.|Avant, pendant et après l’effort.|Für vor, während und nach dem Training.|運動の前・中・後に。|运动前中后皆宜。',
    'Pea protein|Proteína de guisante|Protéine de pois|Erbsenprotein|エンドウ豆たんぱく|豌豆蛋白', 'Pisum Sativum'),
  smile: focus(
    'Fresh breath|Aliento fresco|Haleine fraîche|Frischer Atem|すっきりした息|清新口气',
    'Cleans gently and leaves a fresh taste.|Limpia con suavidad y deja un sabor fresco.|Nettoie en douceur et laisse un goût frais.|Reinigt sanft und schmeckt frisch.|やさしく磨いて、後味さわやか。|温和清洁，口感清新。',
    'Mint|Menta|Menthe|Minze|ミント|薄荷', 'Mentha Piperita'),
  device: focus(
    'Device care|Cuidado con dispositivo|Soin avec appareil|Gerätepflege|デバイスケア|仪器护理',
    'Made to work with your Orvanta device.|Pensado para usar con tu dispositivo Orvanta.|Conçu pour votre appareil Orvanta.|Für Ihr Orvanta-Gerät gemacht.|Orvantaのデバイスに合わせて作られています。|专为您的 Orvanta 仪器设计。',
    'Aloe vera|Aloe vera|Aloe vera|Aloe vera|アロエベラ|芦荟', 'Aloe Barbadensis Leaf Juice'),
  everyday: focus(
    'Everyday helpers|Básicos diarios|Essentiels du quotidien|Alltagshelfer|毎日の道具|日常好物',
    'A small thing that makes every day easier.|Un pequeño detalle que facilita el día a día.|Un petit rien qui facilite le quotidien.|Eine Kleinigkeit, die den Alltag leichter macht.|毎日をちょっと楽にする道具です。|让每天更轻松的小物。',
    'Bamboo|Bambú|Bambou|Bambus|竹|竹', 'Bambusa Arundinacea'),
} satisfies Record<string, Focus>

/**
 * The exact keys of the table; a new row extends the type by itself, and renaming one makes the
 * compiler point at uses of the old name that are typed with it. Since every row comes from
 * `focus`, each has the full set of four fields, and an entry looked up by a variable name can be
 * read without checks. The keys 'sun' and 'device' are also family names with a different meaning
 * there, so for these two the compiler accepts a focus where a family is expected, and the
 * reverse.
 */
export type FocusName = keyof typeof focuses
