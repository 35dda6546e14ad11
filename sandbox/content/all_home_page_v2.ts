/*
 * Holds the first page as data, with English as the complete version. Its entries are built by
 * promotion, banner and tool, which set the defaults, look up the pictures and let a last argument
 * override a few fields. Spanish, French and Japanese use the matching helpers that end in Texts,
 * which give wording without keys, targets or pictures, so their lists must keep the English order
 * and length. The placeholder {profileName} stays as it is in each translation of the greeting.
 * The helpers run while the page is being built and therefore stand above it.
 */
import type { Content } from '../cms/content.ts'
import { type PictureName, picture } from '../pictures/index.ts'

/** The person signs in before they get there. */
const forMembers = { force_authentication: true }

/**
 * Builds one full promotion. The spread of rest comes last so that it wins over the defaults:
 * 'body-evening' passes alignment 'right' and keeps force_external_link_nav false, while
 * 'sun-care' does the reverse and stays on the left. A field passed as undefined would also
 * replace its default, so leave it out instead. The picture names end in the side that the
 * alignment names, so change both together. A nav_reference that is a document path, as for
 * 'sun-care', goes with force_external_link_nav true.
 */
const promotion = (
  key: string,
  image: PictureName,
  nav_reference: string,
  [name, description, button_label]: Texts,
  rest: { force_external_link_nav?: boolean; alignment?: 'left' | 'right' } = {},
) => ({
  __typename: 'PeltoPromotion',
  key,
  name,
  description,
  button_label,
  nav_reference,
  force_external_link_nav: false,
  background_imageConnection: picture(image),
  include_overlay: true,
  theme: 'light',
  alignment: 'left',
  ...rest,
})

/**
 * Builds one full banner. The slug tells entries apart, since the name does not: 'Glisane' stands
 * on two banners, one for 'glisane_no_connected_device' that leads to pairing and one for
 * 'glisane_connected_device' that leads to 'Devices'. The list holds both of such a pair. Only
 * force_authentication can be overridden; the two selfie banners do so through forMembers, whose
 * field is copied into each banner.
 */
const banner = (
  slug: string,
  image: PictureName,
  button_nav_reference: string,
  [name, card_title, button_text]: Texts,
  rest: { force_authentication?: boolean } = {},
) => ({
  slug,
  name,
  card_title,
  button_text,
  button_nav_reference,
  force_authentication: false,
  background_imageConnection: picture(image),
  show_overlay: true,
  theme: 'light',
  align_left: false,
  ...rest,
})

/**
 * Builds one tool card. Unlike a promotion or a banner it has no key or slug, so its place in the
 * list is all that ties a translation to it. The texts are a pair, as the card has no button
 * label, and a third text would not compile.
 */
const tool = (
  image: PictureName,
  navigation_reference: string,
  [title, description]: [string, string],
  rest: {
    /**
     * Left out, it becomes false. The wellness and selfie timeline tools set it through
     * forMembers. The entries on this page that lead to 'Selfie Timeline', namely two banners, a
     * progress card and a tool, all have it set to true, so a new one should too.
     */
    force_authentication?: boolean
    /**
     * Set for the device care card, whose reference is a path under '/site/documents/'. The other
     * three tools refer to a screen by name and keep the default of false.
     */
    force_external_link_nav?: boolean
    /**
     * A list given here replaces the default empty one as a whole. Both fields are strings, so a
     * number has to be written as text. The skin consultation tool passes 'source' with the value
     * 'home'; the banner to the same screen has no such field.
     */
    nav_parameters?: { param_name: string; param_value: string }[]
  } = {},
) => ({
  title,
  description,
  navigation_reference,
  force_authentication: false,
  force_external_link_nav: false,
  nav_parameters: [],
  imageConnection: picture(image),
  ...rest,
})

/** The small line or name, the longer text, and the button. */
type Texts = [string, string, string]

/**
 * Turns triples into translated promotions, matched by position: the first Spanish triple, 'Semana
 * radiante', belongs to 'radiance-week'. The line break inside each description is part of the
 * text and is set anew for each language. A null cannot go through here, because taking it apart
 * would throw, so the two ID blocks write their lists directly. Their nulls stand in the first two
 * places, those of the promotions that lead to 'PromotionalProducts'; reordering the English list
 * means moving them too.
 */
const promotionTexts = (...promotions: Texts[]) =>
  promotions.map(([name, description, button_label]) => ({ name, description, button_label }))
/**
 * Does the same for banners, with card_title and button_text as the second and third text. Each
 * language gives seven triples. Order matters most here, because neighbours share a name: with the
 * two 'Glisane' triples swapped, the banner for pairing would ask about today's treatment.
 */
const bannerTexts = (...banners: Texts[]) =>
  banners.map(([name, card_title, button_text]) => ({ name, card_title, button_text }))
/**
 * Takes pairs, not triples, to match the tool cards. The fourth pair in each language is the one
 * on device care, so a tool added before it in English needs a pair at the same place in the
 * others.
 */
const toolTexts = (...tools: [string, string][]) =>
  tools.map(([title, description]) => ({ title, description }))
/**
 * Uses the same triple type, but here the three texts are stages of one task: not begun, under way
 * and done. The second Spanish triple gives 'Haz tu primer selfi', 'Haz tu próximo selfi' and
 * 'Mira tu diario' for 'selfie_timeline_progress'. The English cards have no helper and are
 * written out in full, with slug, target and picture, so a new card starts there and then gets a
 * triple in each language.
 */
const cardTexts = (...cards: Texts[]) =>
  cards.map(([start_text, continue_text, complete_text]) => ({
    start_text,
    continue_text,
    complete_text,
  }))

/** The first page: promotions, devices, banners, the person's progress, tools and feedback. */
export const all_home_page_v2: Content = [
  {
    en: {
      title: 'Home',
      active_promotionsConnection: [
        promotion('radiance-week', 'promotion-serum-left', 'PromotionalProducts', [
          'Radiance week',
          'Serum and day cream,\n15% off as a pair',
          'See the set',
        ]),
        promotion('glisane-launch', 'promotion-glisane-left', 'PromotionalProducts', [
          'Meet Glisane',
          'Five minutes a day\nfor firmer skin',
          'Discover it',
        ]),
        promotion(
          'body-evening',
          'promotion-body-right',
          'Routine',
          ['Body evening', 'Roll, breathe, let go:\na routine for tired legs', 'Start slowly'],
          { alignment: 'right' },
        ),
        promotion(
          'sun-care',
          'promotion-sun-left',
          '/site/documents/sun-care',
          ['Ready for the sun', 'How much you need,\nand how often', 'Read the guide'],
          { force_external_link_nav: true },
        ),
      ],
      banner: [
        banner('glisane_no_connected_device', 'banner-glisane-new', 'DEVICE_PAIRING_STACK', [
          'Glisane',
          'Pair your device in a minute',
          'Pair a device',
        ]),
        banner('glisane_connected_device', 'banner-glisane', 'Devices', [
          'Glisane',
          'Time for today’s treatment?',
          'Go to my device',
        ]),
        banner('corvessa_no_connected_device', 'banner-corvessa-new', 'DEVICE_PAIRING_STACK', [
          'Corvessa',
          'Firm care for your whole body',
          'Pair a device',
        ]),
        banner('corvessa_connected_device', 'banner-corvessa', 'Devices', [
          'Corvessa',
          'Your body routine is ready',
          'Go to my device',
        ]),
        banner('skin_consultation_banner', 'banner-skin-consultation', 'SkinConsultationFeature', [
          'Skin consultation',
          'Find out what your skin needs',
          'Start now',
        ]),
        banner(
          'no_selfie_timeline_banner',
          'banner-selfie-first',
          'Selfie Timeline',
          ['Selfie timeline', 'Watch your skin change', 'Take a first selfie'],
          forMembers,
        ),
        banner(
          'selfie_timeline_banner',
          'banner-selfie-timeline',
          'Selfie Timeline',
          ['Selfie timeline', 'How has your skin changed?', 'Compare selfies'],
          forMembers,
        ),
      ],
      pair_device_label: 'Pair a new device',
      glisane_imageConnection: picture('glisane'),
      corvessa_imageConnection: picture('corvessa'),
      profile: {
        main_title: 'Your progress',
        welcome_back: 'Welcome back, {profileName}',
        welcome_message: 'Welcome to Pelto',
        cards: [
          {
            slug: 'skin_consultation_progress',
            navigation_reference: 'MyProfile',
            force_authentication: false,
            start_text: 'Start your consultation',
            continue_text: 'Go on with your consultation',
            complete_text: 'See your skin profile',
            imageConnection: picture('profile-skin'),
          },
          {
            slug: 'selfie_timeline_progress',
            navigation_reference: 'Selfie Timeline',
            force_authentication: true,
            start_text: 'Take your first selfie',
            continue_text: 'Take your next selfie',
            complete_text: 'See your timeline',
            imageConnection: picture('tool-selfie-timeline'),
          },
        ],
      },
      tools: {
        title: 'Made for you',
        cards: [
          tool(
            'tool-skin-consultation',
            'SkinConsultationFeature',
            ['Skin consultation', 'One photo and a few questions for a routine of your own'],
            { nav_parameters: [{ param_name: 'source', param_value: 'home' }] },
          ),
          tool(
            'tool-wellness',
            'Wellness Consultation',
            ['Wellness consultation', 'Sleep, food and movement: what does you good?'],
            forMembers,
          ),
          tool(
            'tool-selfie-timeline',
            'Selfie Timeline',
            ['Selfie timeline', 'Compare your skin today with where you began'],
            forMembers,
          ),
          tool(
            'routine-device',
            '/site/documents/device-care',
            ['Care for your device', 'How to clean it, charge it and make it last'],
            { force_external_link_nav: true },
          ),
        ],
      },
      feedback: {
        title: 'How do you like Pelto?',
        message: 'Tell us what you miss and what you love. We read every word.',
        button_text: 'Give feedback',
        button_nav_reference: '/site/documents/feedback',
      },
    },
    es: {
      active_promotionsConnection: promotionTexts(
        ['Semana radiante', 'Sérum y crema de día,\n15 % menos juntos', 'Ver el set'],
        ['Conoce Glisane', 'Cinco minutos al día\npara una piel más firme', 'Descubrir'],
        ['Noche corporal', 'Masajea, respira, suelta:\npara piernas cansadas', 'Empezar'],
        ['Listos para el sol', 'Cuánta crema necesitas\ny cada cuánto', 'Leer la guía'],
      ),
      banner: bannerTexts(
        ['Glisane', 'Tu Glisane, lista en un minuto', 'Vincular dispositivo'],
        ['Glisane', '¿Hora de tu tratamiento?', 'Ir a mi dispositivo'],
        ['Corvessa', 'Firmeza para todo tu cuerpo', 'Vincular dispositivo'],
        ['Corvessa', 'Tu rutina de cuerpo te espera', 'Ir a mi dispositivo'],
        ['Consulta de piel', 'Descubre qué necesita tu piel', 'Empezar ahora'],
        ['Diario de selfis', 'Mira cómo cambia tu piel', 'Hacer el primer selfi'],
        ['Diario de selfis', '¿Cuánto ha cambiado tu piel?', 'Comparar selfis'],
      ),
      pair_device_label: 'Vincular otro dispositivo',
      profile: {
        main_title: 'Tu progreso',
        welcome_back: 'Hola de nuevo, {profileName}',
        welcome_message: 'Te damos la bienvenida a Pelto',
        cards: cardTexts(
          ['Empieza tu consulta', 'Continúa tu consulta', 'Mira tu perfil de piel'],
          ['Haz tu primer selfi', 'Haz tu próximo selfi', 'Mira tu diario'],
        ),
      },
      tools: {
        title: 'Hecho para ti',
        cards: toolTexts(
          ['Consulta de piel', 'Una foto y unas preguntas para tener tu propia rutina'],
          ['Consulta de bienestar', 'Sueño, comida y movimiento: ¿qué te sienta bien?'],
          ['Diario de selfis', 'Compara tu piel de hoy con la del primer día'],
          ['Cuida tu dispositivo', 'Cómo limpiarlo, cargarlo y hacer que dure'],
        ),
      },
      feedback: {
        title: '¿Te gusta Pelto?',
        message: 'Cuéntanos qué echas en falta y qué te encanta. Lo leemos todo.',
        button_text: 'Dar mi opinión',
      },
    },
    fr: {
      active_promotionsConnection: promotionTexts(
        ['Semaine éclat', 'Sérum et crème de jour,\n-15 % en duo', 'Voir le duo'],
        ['Voici Glisane', 'Cinq minutes par jour\npour une peau plus ferme', 'Découvrir'],
        ['Soirée corps', 'Roulez, respirez :\nun soin pour jambes lasses', 'Commencer'],
        ['Prêts pour le soleil', 'Combien de crème,\net à quel rythme', 'Lire le guide'],
      ),
      banner: bannerTexts(
        ['Glisane', 'Glisane associé en une minute', 'Associer un appareil'],
        ['Glisane', 'C’est l’heure du soin du jour ?', 'Voir mon appareil'],
        ['Corvessa', 'La fermeté pour tout le corps', 'Associer un appareil'],
        ['Corvessa', 'Votre routine corps est prête', 'Voir mon appareil'],
        ['Bilan de peau', 'Découvrez ce que veut votre peau', 'Commencer'],
        ['Journal de selfies', 'Voyez votre peau changer', 'Premier selfie'],
        ['Journal de selfies', 'Votre peau a-t-elle changé ?', 'Comparer mes selfies'],
      ),
      pair_device_label: 'Associer un appareil',
      profile: {
        main_title: 'Vos progrès',
        welcome_back: 'Bon retour, {profileName}',
        welcome_message: 'Bienvenue dans Pelto',
        cards: cardTexts(
          ['Commencez votre bilan', 'Poursuivez votre bilan', 'Voyez votre profil de peau'],
          ['Prenez un premier selfie', 'Prenez le prochain selfie', 'Voyez votre journal'],
        ),
      },
      tools: {
        title: 'Fait pour vous',
        cards: toolTexts(
          ['Bilan de peau', 'Une photo et quelques questions pour votre routine'],
          ['Bilan bien-être', 'Sommeil, repas, mouvement : qu’est-ce qui vous réussit ?'],
          ['Journal de selfies', 'Comparez votre peau à celle du premier jour'],
          ['Entretenir l’appareil', 'Le nettoyer, le charger et le garder longtemps'],
        ),
      },
      feedback: {
        title: 'Aimez-vous Pelto ?',
        message: 'Dites-nous ce qui vous manque et ce qui vous plaît. Nous lisons tout.',
        button_text: 'Donner mon avis',
      },
    },
    ja: {
      active_promotionsConnection: promotionTexts(
        ['輝く肌の一週間', '美容液とデイクリーム、\nセットで15%オフ', 'セットを見る'],
        ['Glisane登場', '一日5分で、\nハリのある肌へ', '詳しく見る'],
        ['夜のボディケア', '転がして、深呼吸。\n疲れた脚のために', 'はじめる'],
        ['日差しに備えて', '日やけ止めの量と\n塗り直しの目安', 'ガイドを読む'],
      ),
      banner: bannerTexts(
        ['Glisane', '1分でデバイスを接続', 'デバイスを接続'],
        ['Glisane', '今日のお手入れの時間です', 'デバイスを見る'],
        ['Corvessa', '全身に引き締めケアを', 'デバイスを接続'],
        ['Corvessa', 'ボディケアの準備ができました', 'デバイスを見る'],
        ['肌カウンセリング', 'あなたの肌に必要なものは？', 'はじめる'],
        ['セルフィー記録', '肌の変化を毎週たしかめよう', '最初の一枚を撮る'],
        ['セルフィー記録', '肌はどう変わりましたか？', '写真を比べる'],
      ),
      pair_device_label: '新しいデバイスを接続',
      profile: {
        main_title: 'あなたの歩み',
        welcome_back: 'おかえりなさい、{profileName}さん',
        welcome_message: 'Peltoへようこそ',
        cards: cardTexts(
          ['カウンセリングをはじめる', 'カウンセリングを続ける', '肌プロフィールを見る'],
          ['最初の一枚を撮る', '次の一枚を撮る', '記録を見る'],
        ),
      },
      tools: {
        title: 'あなたのために',
        cards: toolTexts(
          ['肌カウンセリング', '写真一枚といくつかの質問で、あなただけのお手入れを'],
          ['ウェルネス相談', '睡眠、食事、運動。あなたに合うものは？'],
          ['セルフィー記録', 'はじめた日の肌と今日の肌を比べる'],
          ['デバイスのお手入れ', '洗い方、充電、長く使うコツ'],
        ),
      },
      feedback: {
        title: 'Peltoはいかがですか？',
        message: '足りないもの、お気に入りの点をお聞かせください。すべて拝見します。',
        button_text: 'ご意見を送る',
      },
    },
    // Where the app does not sell, nothing leads to products.
    'ID-en': { active_promotionsConnection: [null, null] },
    'ID-id': { active_promotionsConnection: [null, null] },
  },
]
