/*
 * Draws one group of routines: a heading, a description and a horizontal list, or a message with
 * instructions when the group is empty. With a type, the heading also gets a button to the page
 * about that kind. The actions from useLibraryActions are handed through to the list unchanged.
 * Discover and RoutineKinds build their content from this section.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import type { Routine } from '@qv/device-records/routines/Routine'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { InfoIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { useLiveDevice } from '../../devices/state/useLiveDevice'
import { useDeviceColors } from '../../look/useDeviceColors'
import { CorvessaRoutinesHorizontalList } from '../cards/CorvessaRoutinesHorizontalList'
import type { RoutineRoutes } from '../routineRoutes'
import type { LibraryTexts } from './routineLibraryPage'
import type { useLibraryActions } from './useLibraryActions'

type Props = {
  device: Device
  title: string
  description?: string
  /** With a way to what this kind of routine is for */
  type?: CorvessaRoutineType
  /**
   * Only passed on to the list; the section itself looks the same either way.
   */
  isTrending?: boolean
  routines: Routine[]
  actions: ReturnType<typeof useLibraryActions>
  texts: LibraryTexts
}

/** Some routines of the library, under their heading. */
export function RoutineSection({
  device,
  title,
  description,
  type,
  isTrending = false,
  routines,
  actions,
  texts,
}: Props) {
  // Read from the live device, so it may not be known yet. The list then gets the Corvessa
  // subtype, and `||` does the same for any other falsy value.
  const subType = useLiveDevice(device, 'subType')
  // The type is compared with undefined rather than tested for truth, so that an enum value of 0
  // would still get its button.
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Heading style={styles.title}>{title}</Heading>
        {type !== undefined && <TypeInfoButton device={device} type={type} title={title} />}
      </View>
      <ContentText style={styles.description}>{description}</ContentText>
      {routines.length > 0 ? (
        <CorvessaRoutinesHorizontalList
          showAccessory
          isTrending={isTrending}
          deviceSubType={subType || DeviceSubType.Corvessa}
          routines={routines}
          {...actions}
        />
      ) : (
        <EmptySection texts={texts} />
      )}
    </View>
  )
}

type InfoProps = { device: Device; type: CorvessaRoutineType; title: string }

/**
 * Opens the page about one kind of routine. That page has no device to look colours up with, so
 * they travel in the route together with the type; without them it would not draw its body.
 */
function TypeInfoButton({ device, type: routineType, title }: InfoProps) {
  const navigation = useNavigation<NavigationProp<RoutineRoutes>>()
  const deviceColors = useDeviceColors(device)
  // Goes before the section's title in the accessibility label, as in "Help: " and then the title.
  // The icon is the same in each section, so the title is what tells a screen reader's user which
  // button this is.
  const help = useSharedText('help', 'Help')
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${help}: ${title}`}
      activeOpacity={0.7}
      onPress={() =>
        navigation.navigate('CORVESSA_ROUTINE_TYPE_INFO', { deviceColors, routineType })
      }
      style={styles.info}
      {...accessibility('routine-library-info-btn')}
    >
      <InfoIcon color={deviceColors.primaryA} />
    </TouchableOpacity>
  )
}

/**
 * Takes the place of the list, so the heading above stays and the person learns how the section
 * gets filled.
 */
function EmptySection({ texts }: Pick<Props, 'texts'>) {
  // The picture is optional: without a source the text stands alone, centred in its row.
  const picture = pictureSource(texts.empty_section_imageConnection)
  return (
    <View style={styles.empty} {...accessibility('routine-library-empty')}>
      <View style={styles.emptyHead}>
        {picture && <Image source={picture} contentFit="contain" style={styles.emptyPicture} />}
        <ContentText numberOfLines={2} style={styles.emptyText}>
          {texts.empty_section_text}
        </ContentText>
      </View>
      <ContentText style={styles.instructions}>{texts.empty_section_instructions}</ContentText>
    </View>
  )
}

/**
 * The head is at least as high as the info button, so a one-line heading takes the same room with
 * or without it. The title's flex pushes the button to the right edge. The description's negative
 * margin draws it closer to the heading. In an empty section the text may shrink, so it wraps
 * beside the picture instead of running out of the frame.
 */
const styles = StyleSheet.create({
  section: { paddingTop: 20 },
  head: {
    minHeight: Layout.DEFAULT_BUTTON_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: Layout.DEFAULT_PADDING,
    paddingRight: 6,
  },
  title: { ...textStyles.bodyLargeBold, flex: 1, color: colors.primaryBlack },
  info: {
    width: Layout.DEFAULT_BUTTON_HEIGHT,
    height: Layout.DEFAULT_BUTTON_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  description: {
    ...textStyles.bodyMedium,
    marginTop: -6,
    marginBottom: 12,
    paddingHorizontal: Layout.DEFAULT_PADDING,
    color: colors.primaryBlack,
  },
  empty: {
    gap: 10,
    marginHorizontal: Layout.DEFAULT_PADDING,
    padding: Layout.DEFAULT_PADDING,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colors.neutral40,
  },
  emptyHead: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  emptyPicture: { width: 60, height: 60 },
  emptyText: { ...textStyles.bodyMediumBold, flexShrink: 1, color: colors.primaryBlack },
  instructions: { ...textStyles.bodySmall, textAlign: 'center', color: colors.primaryBlack },
})
