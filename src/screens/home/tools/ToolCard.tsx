/*
 * Draws one tool as a card and opens it on a press, either on the web or as a route in the app. It
 * works on what toolOf returns: `card` holds what is shown, `nav` where it leads and whether that
 * needs a sign-in. If it does and the person is not signed in, the prompt comes first and is given
 * the same `open` to run.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { askToSignIn } from '@qv/mobile-ui/loginPrompt/askToSignIn'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, View } from 'react-native'
import type { toolOf } from './toolOf'

type Props = ReturnType<typeof toolOf> & {
  index: number
  isLast: boolean
  isAuthenticated: boolean
}

export function ToolCard({ card, nav, index, isLast, isAuthenticated }: Props) {
  const openRoute = useOpenRoute()
  // Built from the position, so two tools with the same title keep distinct labels. Index 2 gives
  // tool-card-2, and tool-card-2-image for its picture.
  const label = `tool-card-${index}`

  const log = (params: Record<string, string | undefined>) =>
    Logger.event('homepage_tools_navigate', 'ToolsSection', params, 'tools-section-item-click')

  // The event names its target as URL or as screen, depending on the way taken. Only a route
  // receives nav.params; a web page gets the bare address.
  function open() {
    if (nav.isOutside) {
      log({ URL: nav.reference })
      openWebPage(nav.reference)
    } else {
      log({ screen: nav.reference })
      openRoute(nav.reference, nav.params)
    }
  }

  return (
    <Pressable
      accessibilityRole="button"
      onPress={() =>
        isAuthenticated || !nav.needsSignIn
          ? open()
          : askToSignIn({ label: 'home v2 profile section', onSignedIn: open })
      }
      style={[styles.card, !isLast && styles.beforeNext]}
      {...accessibility(label)}
    >
      {card.picture && (
        <Image
          source={card.picture}
          contentFit="cover"
          transition={200}
          style={styles.picture}
          {...accessibility(`${label}-image`)}
        />
      )}
      {card.title || card.description ? (
        <View style={styles.texts}>
          <ContentText style={styles.title} {...accessibility(`${label}-title`)}>
            {card.title}
          </ContentText>
          <ContentText
            numberOfLines={2}
            ellipsizeMode="tail"
            style={textStyles.bodyMedium}
            {...accessibility(`${label}-description`)}
          >
            {card.description}
          </ContentText>
        </View>
      ) : null}
    </Pressable>
  )
}

/**
 * Card and picture share the width of 245 and must change together, or the picture no longer fills
 * the card from side to side.
 */
const styles = StyleSheet.create({
  card: { width: 245, backgroundColor: colors.neutral30 },
  beforeNext: { marginRight: 15 },
  picture: { width: 245, height: 173 },
  texts: { padding: 15 },
  title: { ...textStyles.labelMedium, marginBottom: 5 },
})
