/*
 * Draws a notice with a logo, a picture and the caller's title and body, and lays an unseen
 * pressable square over the bottom left corner. Presses on the square are counted in a ref, and
 * once enough have gone before, a press navigates to the route that the caller names. The picture
 * and the block of texts take their sizes from one width, which follows the window up to a limit.
 */
import { phone } from '@qv/platform/phone'
import { useRef } from 'react'
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { accessibility } from '../accessibility'
import { MaintenanceImage } from '../artwork/MaintenanceImage'
import { Heading } from '../base/Heading'
import { PeltoLogo, PeltoLogoName } from '../header/PeltoLogo'
import { useAnyNavigation } from '../navigation'
import { SafeArea } from '../safeArea/SafeArea'
import { colors } from '../tokens/colors'
import { fontFamily } from '../tokens/typography'

type MaintenanceContent = { title: string; body: string }

type Props = {
  /** Where the hidden exit leads */
  navRouteName: string
  content: MaintenanceContent
}

/** Seven presses on the hidden exit only count; each one after them leads out. */
const countedPresses = 7

/** Stands in place of the app while its services are down. */
export function Maintenance({ navRouteName, content }: Props) {
  const navigation = useAnyNavigation()
  // A ref will do, as the count is shown nowhere and a press need not draw the screen anew. It
  // lasts until the screen unmounts, and no pause resets it: slow presses count like quick ones.
  const presses = useRef(0)
  // A window 320 wide gives a picture of 320 by 256 and texts 256 wide; one 800 wide is held to
  // 375, which gives 375 by 300 and 300.
  const width = Math.min(useWindowDimensions().width, 375)
  const press = () => {
    // Compares before it counts: the first press finds 0 and the seventh finds 6, so the eighth,
    // which finds 7, is the first to navigate. Outside of any navigator the presses are only
    // counted.
    if (presses.current >= countedPresses) navigation?.navigate(navRouteName)
    presses.current += 1
  }
  return (
    <SafeArea style={styles.screen} {...accessibility('maintenance-screen-container')}>
      <View style={styles.column}>
        <View
          accessibilityLabel="logo"
          accessibilityRole="image"
          {...accessibility('maintenance-screen-pelto-icon')}
        >
          <PeltoLogo name={PeltoLogoName.PELTO_LOGO_ICON} width={150} height={90} />
        </View>
        <MaintenanceImage
          width={width}
          height={0.8 * width}
          {...accessibility('maintenance-screen-image')}
        />
        <View
          style={[styles.texts, { width: 0.8 * width }]}
          {...accessibility('maintenance-screen-content-container')}
        >
          <Heading level={1} style={styles.title} {...accessibility('maintenance-screen-title')}>
            {content.title}
          </Heading>
          {/* Tests outside of this repository find the text by this spelling. */}
          <Text style={styles.body} {...accessibility('maintenace-screen-body')}>
            {content.body}
          </Text>
        </View>
      </View>
      <Pressable
        // Hidden from a screen reader, it would still be a stop on an iPhone.
        accessible={!phone.screenReader}
        aria-hidden={phone.screenReader}
        tabIndex={-1}
        onPress={press}
        style={styles.exit}
        {...accessibility('maintenance-screen-btn')}
      />
    </SafeArea>
  )
}

/**
 * `exit` is positioned absolutely, so its 100 by 100 corner moves nothing in the column, and
 * without a background it does not show. It is drawn after the column and so takes the presses
 * where the two overlap.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutral400 },
  column: { marginTop: 35, alignItems: 'center', justifyContent: 'flex-start' },
  texts: { alignItems: 'center', justifyContent: 'flex-start' },
  title: {
    fontFamily: fontFamily.regular,
    fontSize: 20,
    lineHeight: 26,
    color: colors.primaryBlack,
    textAlign: 'center',
    paddingVertical: 10,
    paddingHorizontal: 20,
  },
  body: {
    fontFamily: fontFamily.bold,
    fontSize: 14,
    lineHeight: 20,
    color: colors.primaryBlack,
    textAlign: 'center',
    marginVertical: 10,
    paddingHorizontal: 20,
  },
  exit: { position: 'absolute', bottom: 0, left: 0, width: 100, height: 100 },
})
