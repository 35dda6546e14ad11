/*
 * Shows one focus area: a cover picture, its name, what its mark means, a description and titled
 * blocks of information. All of it comes with the route's parameters, so the page fetches nothing
 * and whoever opens it must pass the texts along. Only the middle panel scrolls; the name above it
 * and the button to the goals below it keep their places. `Information` draws the blocks, whose
 * content has no fixed shape.
 */
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { capitalize } from '@qv/mobile-ui/button/capitalize'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { SkinRoutes } from '../navigation/skinRoutes'
import { ChangeGoalsButton } from './ChangeGoalsButton'

/**
 * Prefixes the identifiers of this page: `name('badge-text')` stands for
 * "focusAreas-detail-badge-text". The parts that begin with "sc-" do not follow this pattern and
 * are written out.
 */
const name = (part: string) => accessibility(`focusAreas-detail-${part}`)

type Props = { route: { params: SkinRoutes['SkinFocusAreaDetail'] } }

/** What there is to say about one focus area */
export function FocusAreaDetail({ route }: Props) {
  // `concernIcon` is an address and not a picture of the content, which is why it goes into the
  // image as a `uri`. The explanation of the mark needs `mainConcern` and at least one of icon and
  // text; otherwise its row is left out, so that no empty gap appears.
  const { data, focusDetailData, pageTitle, mainConcern, focusDetailText, concernIcon } =
    route.params
  // An area has two pictures: this wide one for the top of the page and the small one that stands
  // beside its name. Either may be missing, and its image is then left out.
  const cover = pictureSource(data.focus_area_imageConnection)
  const icon = pictureSource(data.imageConnection)
  // A block's title gets its colon here, after its capitals are evened out: "WHAT HELPS" becomes
  // "What helps:". Without a title there is no colon either.
  return (
    <ConsultationPage
      label="skin-consultation-container-focusAreas-detail"
      title={pageTitle}
      left={<BackArrow />}
      right={null}
    >
      <View style={styles.body} {...accessibility('sc-focusAreas-detail-body')}>
        {cover && (
          <Image
            source={cover}
            contentFit="cover"
            style={styles.cover}
            {...accessibility('sc-focusAreas-detail-cover-image')}
          />
        )}
        <View style={styles.head}>
          {icon && (
            <Image
              source={icon}
              contentFit="contain"
              style={styles.icon}
              {...accessibility('sc-focusAreas-detail-focus-icon')}
            />
          )}
          <Heading style={styles.name} {...name('focus-text')}>
            {data.name}
          </Heading>
        </View>
        <ScrollView style={styles.panel} contentContainerStyle={styles.content}>
          {mainConcern && (concernIcon || focusDetailText) && (
            <View style={styles.concern}>
              {concernIcon && (
                <Image
                  source={{ uri: concernIcon }}
                  contentFit="contain"
                  style={styles.mark}
                  {...name('badge-icon')}
                />
              )}
              <ContentText style={styles.meaning} {...name('badge-text')}>
                {focusDetailText}
              </ContentText>
            </View>
          )}
          <ContentText style={styles.text} {...name('description-text')}>
            {data.focus_area_description}
          </ContentText>
          {data.info_list?.map(({ title, content }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they keep their places
            <View key={index} style={styles.info}>
              <Heading
                level={3}
                numberOfLines={2}
                style={styles.title}
                {...name(`info-title-${index}`)}
              >
                {title && `${capitalize(title)}:`}
              </Heading>
              <Information content={content} index={index} />
            </View>
          ))}
        </ScrollView>
      </View>
      <SafeArea edges={['bottom']} style={styles.strip}>
        <View style={styles.action}>
          <ChangeGoalsButton
            content={focusDetailData}
            label="focusAreas-detail-edit-btn"
            textStyle={styles.edit}
          />
        </View>
      </SafeArea>
    </ConsultationPage>
  )
}

/** A text, or each text of a list or record as a paragraph of its own */
function Information({ content, index }: { content: unknown; index: number }) {
  // `typeof null` is "object", so null needs its own check, or `Object.values` would throw on it.
  // Null, undefined and an empty string leave the paragraph empty; a number is shown as text.
  if (typeof content !== 'object' || content === null)
    return (
      <ContentText style={styles.text} {...name(`info-text-${index}`)}>
        {content ? String(content) : undefined}
      </ContentText>
    )
  // `Object.values` serves lists and records alike. In the first block, `['A serum', 'A cream']`
  // becomes two paragraphs, whose identifiers end in "0-0" and "0-1". An empty list gives none.
  // The members go in as they are, so they must be something that React can show, not records
  // themselves.
  return Object.values(content).map((text, place) => (
    <ContentText
      // biome-ignore lint/suspicious/noArrayIndexKey: they keep their places
      key={place}
      style={styles.text}
      {...name(`info-sub-description-${index}-${place}`)}
    >
      {text}
    </ContentText>
  ))
}

/**
 * `body` fills the page, which gives the cover's 18% a height to refer to. `panel` takes what the
 * cover and the name leave over, and its content scrolls within that space. In the rows, `flex: 1`
 * on the text lets a long one wrap beside its icon.
 */
const styles = StyleSheet.create({
  body: { flex: 1 },
  cover: { width: '100%', height: '18%' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: colors.greybackground,
  },
  icon: { width: 40, height: 40 },
  name: {
    flex: 1,
    fontFamily: fontFamily.regular,
    fontSize: 20,
    lineHeight: 26,
    color: colors.primaryBlack,
  },
  panel: { flex: 1, backgroundColor: colors.white },
  content: { gap: 16, padding: 16 },
  concern: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  mark: { width: 30, height: 30 },
  meaning: {
    flex: 1,
    fontFamily: fontFamily.regular,
    fontSize: 11,
    lineHeight: 16,
    color: colors.primaryBlack,
  },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  info: { gap: 8 },
  title: {
    fontFamily: fontFamily.bold,
    fontSize: 18,
    lineHeight: 24,
    color: colors.primaryBlack,
  },
  strip: { backgroundColor: colors.white, boxShadow: '0 -2px 4px rgba(23, 23, 23, 0.1)' },
  action: { paddingHorizontal: 16, paddingVertical: 12 },
  edit: { textTransform: 'uppercase' },
})
