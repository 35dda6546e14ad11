/*
 * Holds what products used in the same way have in common: the steps, in the order to carry them
 * out, and a comma-separated list of ingredients. Each step is one string with its translations
 * between bars, in the order English, Spanish, French, German, Japanese, Chinese; a translation
 * put in the wrong place would still pass the language test, which only counts the parts.
 * Ingredient lists used by several families stand above the table as constants, the others are
 * written in their entry.
 */
import type { Words } from './words.ts'

/** How a kind of product is used, and what it is made of besides its line's key ingredient */
type Family = { steps: Words[]; base: string; edible?: boolean }

/**
 * Used unchanged by `care`, `eyes`, `mask` and `body`, and extended by `sun`, so an edit here
 * reaches five families. It must not end in a comma: `sun` adds its own separator and comes out as
 * "..., Tocopherol, Titanium Dioxide", and a trailing comma here would be doubled there.
 */
const skin = 'Aqua, Glycerin, Caprylic/Capric Triglyceride, Cetearyl Alcohol, Tocopherol'
/**
 * Shared by `rinse` and `hair`, so skin cleansers and hair washes change together. To change just
 * one of them, write the list in that entry, as `gel` and `mouth` do. Keep bars out of ingredient
 * lists: the language test takes a string with a bar for a translated text and would report it as
 * incomplete unless it had a part for each language.
 */
const wash = 'Aqua, Coco-Glucoside, Glycerin, Sodium Cocoyl Glutamate, Citric Acid'
/**
 * Shared by `lips` and `makeup`, and the only one of the three shared lists without water. Like
 * the other two, it has to stay above `families`, because the table reads the constants while it
 * is being built; declared further down, they would make the module throw when it loads.
 */
const wax = 'Ricinus Communis Seed Oil, Cera Alba, Jojoba Esters, Mica, Tocopherol'

// biome-ignore format: a table reads best with one text on a line
export const families = {
  rinse: { base: wash, steps: [
    'Massage onto damp skin.|Masajea sobre la piel húmeda.|Massez sur peau humide.|Auf feuchter Haut einmassieren.|ぬらした肌になじませます。|在湿润肌肤上按摩。',
    'Rinse with lukewarm water.|Aclara con agua tibia.|Rincez à l’eau tiède.|Mit lauwarmem Wasser abspülen.|ぬるま湯で洗い流します。|以温水冲洗。'] },
  care: { base: skin, steps: [
    'Cleanse your face first.|Limpia primero el rostro.|Nettoyez d’abord le visage.|Zuerst das Gesicht reinigen.|先に洗顔します。|先清洁面部。',
    'Press gently into face and neck.|Aplica con suavidad en rostro y cuello.|Appliquez doucement sur le visage et le cou.|Sanft auf Gesicht und Hals verteilen.|顔と首にやさしくなじませます。|轻轻按压于面部与颈部。'] },
  eyes: { base: skin, steps: [
    'Take an amount the size of a grain of rice.|Toma una cantidad como un grano de arroz.|Prélevez l’équivalent d’un grain de riz.|Eine reiskorngroße Menge nehmen.|米粒大を取ります。|取米粒大小的用量。',
    'Pat around the eyes with your ring finger.|Da toques alrededor de los ojos con el anular.|Tapotez autour des yeux avec l’annulaire.|Mit dem Ringfinger um die Augen einklopfen.|薬指で目元にやさしくなじませます。|用无名指轻拍眼周。'] },
  mask: { base: skin, steps: [
    'Leave on clean skin for 10 to 15 minutes.|Deja actuar sobre la piel limpia de 10 a 15 minutos.|Laissez poser 10 à 15 minutes sur peau propre.|10 bis 15 Minuten auf gereinigter Haut einwirken lassen.|清潔な肌に10〜15分おきます。|敷于洁净肌肤 10 至 15 分钟。',
    'Take it off and massage in what remains.|Retira y masajea el resto.|Retirez et massez l’excédent.|Abnehmen und den Rest einmassieren.|はずして、残りをなじませます。|取下后将余液按摩至吸收。'] },
  lips: { base: wax, steps: [
    'Apply to your lips whenever they feel dry.|Aplica en los labios cuando los notes secos.|Appliquez sur les lèvres dès qu’elles sont sèches.|Auf trockene Lippen auftragen.|唇の乾きが気になるときに塗ります。|唇部干燥时随时涂抹。'] },
  sun: { base: `${skin}, Titanium Dioxide`, steps: [
    'Apply generously before you go into the sun.|Aplica en abundancia antes de exponerte al sol.|Appliquez généreusement avant l’exposition.|Vor dem Sonnenbad großzügig auftragen.|日に当たる前にたっぷり塗ります。|外出前足量涂抹。',
    'Repeat every two hours and after bathing.|Repite cada dos horas y después del baño.|Renouvelez toutes les deux heures et après la baignade.|Alle zwei Stunden und nach dem Baden erneuern.|2時間ごと、また水に入った後に塗り直します。|每两小时及游泳后补涂。'] },
  body: { base: skin, steps: [
    'Massage in after your shower.|Aplica con un masaje después de la ducha.|Massez après la douche.|Nach dem Duschen einmassieren.|シャワーの後になじませます。|沐浴后按摩至吸收。'] },
  bath: { base: 'Maris Sal, Sodium Bicarbonate, Parfum', steps: [
    'Add two handfuls to a warm bath.|Añade dos puñados al baño caliente.|Versez deux poignées dans un bain chaud.|Zwei Handvoll ins warme Bad geben.|温かいお湯に両手2杯分を入れます。|取两把加入温水浴缸。'] },
  hair: { base: wash, steps: [
    'Massage into wet hair and wait a moment.|Masajea en el cabello mojado y espera un momento.|Massez sur cheveux mouillés et patientez un instant.|Ins nasse Haar einmassieren und kurz warten.|ぬれた髪になじませ、少しおきます。|按摩湿发，稍候片刻。',
    'Rinse well.|Aclara bien.|Rincez soigneusement.|Gründlich ausspülen.|よくすすぎます。|彻底冲洗。'] },
  styling: { base: 'Aqua, Panthenol, Argania Spinosa Kernel Oil, Parfum', steps: [
    'Spread a little through the lengths.|Reparte un poco de medios a puntas.|Répartissez un peu sur les longueurs.|Ein wenig in den Längen verteilen.|毛先を中心に少量なじませます。|取少量涂于发中至发尾。'] },
  makeup: { base: wax, steps: [
    'Apply thinly and blend.|Aplica una capa fina y difumina.|Appliquez finement et estompez.|Dünn auftragen und verblenden.|薄くのばしてなじませます。|薄涂并晕染。',
    'Add a second layer for more color.|Añade otra capa para más color.|Ajoutez une couche pour plus de couleur.|Für mehr Farbe eine zweite Schicht auftragen.|色を強めたいときは重ねます。|如需更浓可叠加一层。'] },
  capsule: { edible: true, base: 'Hypromellose, Cellulose, Silicon Dioxide', steps: [
    'Take with a meal and a glass of water.|Toma con una comida y un vaso de agua.|À prendre au cours d’un repas avec un verre d’eau.|Zu einer Mahlzeit mit einem Glas Wasser einnehmen.|食事と一緒に、水でお飲みください。|随餐以温水送服。'] },
  drink: { edible: true, base: 'Pisum Sativum, Inulin, Citric Acid, Stevia', steps: [
    'Stir one portion into 250 ml of cold water.|Mezcla una porción en 250 ml de agua fría.|Mélangez une portion dans 250 ml d’eau froide.|Eine Portion in 250 ml kaltes Wasser rühren.|冷水250mlに1回分を溶かします。|取一份溶于 250 毫升冷水。'] },
  food: { edible: true, base: 'Dates, Almonds, Pea Protein, Oats', steps: [
    'Enjoy between meals.|Disfruta entre comidas.|À savourer entre les repas.|Zwischendurch genießen.|間食にどうぞ。|可作加餐食用。'] },
  tea: { edible: true, base: 'Melissa, Rooibos, Apple, Fennel', steps: [
    'Let it steep for 5 to 8 minutes.|Deja reposar de 5 a 8 minutos.|Laissez infuser 5 à 8 minutes.|5 bis 8 Minuten ziehen lassen.|5〜8分蒸らします。|浸泡 5 至 8 分钟。'] },
  mouth: { base: 'Aqua, Hydrated Silica, Xylitol, Sodium Fluoride', steps: [
    'Use in the morning and in the evening.|Usa por la mañana y por la noche.|À utiliser matin et soir.|Morgens und abends verwenden.|朝と夜にお使いください。|早晚使用。'] },
  home: { base: 'Parfum, Soy Wax, Alcohol', steps: [
    'Keep away from children and pets.|Mantén fuera del alcance de niños y mascotas.|Tenez hors de portée des enfants et des animaux.|Von Kindern und Haustieren fernhalten.|お子様やペットの手の届かない所でお使いください。|请远离儿童与宠物。'] },
  tool: { base: '', steps: [
    'Wash by hand and let it dry in the air.|Lava a mano y deja secar al aire.|Lavez à la main et laissez sécher à l’air.|Von Hand waschen und an der Luft trocknen.|手洗いし、自然乾燥させてください。|手洗后自然晾干。'] },
  gel: { base: 'Aqua, Glycerin, Carbomer, Panthenol, Phenoxyethanol', steps: [
    'Spread a thin layer on clean skin.|Extiende una capa fina sobre la piel limpia.|Étalez une fine couche sur peau propre.|Dünn auf gereinigter Haut verteilen.|清潔な肌に薄くのばします。|在洁净肌肤上薄涂一层。',
    'Glide your device over it, then wipe off what remains.|Desliza el dispositivo y retira el resto.|Faites glisser l’appareil, puis essuyez l’excédent.|Mit dem Gerät darübergleiten, den Rest abnehmen.|デバイスをすべらせ、残りをふき取ります。|以仪器滑动护理，再擦去余量。'] },
  device: { base: '', steps: [
    'Spread the treatment gel on clean skin.|Extiende el gel de tratamiento sobre la piel limpia.|Étalez le gel de soin sur peau propre.|Behandlungsgel auf gereinigter Haut verteilen.|清潔な肌にジェルをのばします。|在洁净肌肤上涂抹护理凝胶。',
    'Follow the steps in the app.|Sigue los pasos de la app.|Suivez les étapes dans l’app.|Den Schritten in der App folgen.|アプリの手順に沿って進めます。|按照 App 中的步骤操作。'] },
} satisfies Record<string, Family>

/**
 * The exact keys of the table, from 'rinse' to 'device', so a mistyped family fails to compile.
 * This works because the table uses `satisfies`: a `Record<string, Family>` annotation would widen
 * the keys to any string. Each entry also keeps its own shape, so `edible` is known only on
 * `capsule`, `drink`, `food` and `tea`; code that looks up a family by a variable name has to
 * widen the entry or test for the property before reading it.
 */
export type FamilyName = keyof typeof families
