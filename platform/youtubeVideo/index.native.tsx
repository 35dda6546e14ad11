/*
 * Plays the video in a WebView whose page is built here as a string. The script in that page loads
 * YouTube's player and posts its events as JSON; full screen is dealt with in this component, the
 * rest goes to usePlayerMessages, which keeps isReady and calls the callbacks. In the other
 * direction the app injects scripts, to leave the full screen or to pause.
 */
import { applicationId } from 'expo-application'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { WebView } from 'react-native-webview'
import { appState } from '../appState'
import { backKey } from '../backKey'
import { openAddress } from '../openAddress'
import type { YouTubeVideoProps } from './contract'
import { type PlayerMessage, usePlayerMessages } from './usePlayerMessages'

export type { YouTubeVideoProps } from './contract'

/** YouTube wants to know which app shows its player. */
const app = `https://${applicationId}`

/** A page with nothing but the player, which tells the app what becomes of it. */
const playerPage = (videoId: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { margin: 0; background: #000 } iframe { display: block; width: 100vw; height: 100vh }</style>
<div id="player"></div>
<script>
  let player
  const tell = (event, info) => window.ReactNativeWebView.postMessage(JSON.stringify({ event, info }))
  document.onfullscreenchange = () => tell('onFullScreen', document.fullscreenElement !== null)
  function onYouTubeIframeAPIReady() {
    player = new YT.Player('player', {
      videoId: decodeURIComponent("${encodeURIComponent(videoId)}"),
      playerVars: { autoplay: 1, playsinline: 1, rel: 0, origin: "${app}" },
      events: {
        onReady: ({ target }) => { tell('onReady'); target.playVideo() },
        onStateChange: ({ data }) => tell('onStateChange', data),
        onError: ({ data }) => tell('onError', data),
      },
    })
  }
</script>
<script src="https://www.youtube.com/iframe_api" onerror="tell('onError', 'no connection')"></script>`

export function YouTubeVideo(props: YouTubeVideoProps) {
  const { isReady, read } = usePlayerMessages(props)
  const page = useRef<WebView<object>>(null)
  const [fillsScreen, setFillsScreen] = useState(false)

  // The back key is taken over just while the player fills the screen. A press does not reset
  // fillsScreen itself: the page reports the change, and that ends this effect.
  useEffect(() => {
    if (!fillsScreen) return
    const presses = backKey.onPress(() => {
      page.current?.injectJavaScript('document.exitFullscreen(); true')
      // Keeps the press from handlers registered earlier, such as one that leaves the page.
      return true
    })
    return () => presses.remove()
  }, [fillsScreen])

  // On Android it would go on being heard.
  useEffect(() => {
    const changes = appState.onChange(state => {
      // The player exists once YouTube's script has run, and its methods may come later still, so
      // both are asked for with care. Nothing here resumes the video when the app returns.
      if (state === 'background') page.current?.injectJavaScript('player?.pauseVideo?.(); true')
    })
    return () => changes.remove()
  }, [])

  function receive(message: PlayerMessage) {
    // `info` is whatever the JSON held, so nothing but a real true counts as full screen.
    if (message.event === 'onFullScreen') setFillsScreen(message.info === true)
    else read(message)
  }
  return (
    <WebView
      ref={page}
      source={{ html: playerPage(props.videoId), baseUrl: app }}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={false}
      scrollEnabled={false}
      // Android would tell the player where the phone is once the app itself may know.
      geolocationEnabled={false}
      accessibilityLabel={props.accessibilityLabel}
      onMessage={({ nativeEvent }) => receive(JSON.parse(nativeEvent.data) as PlayerMessage)}
      onError={({ nativeEvent }) => props.onFailure(nativeEvent.description)}
      // The phone was short of memory. The one is Android's, the other iPhones'.
      onRenderProcessGone={() => props.onFailure('The phone has ended the player')}
      onContentProcessDidTerminate={() => props.onFailure('The phone has ended the player')}
      // The player's links to YouTube's own pages
      onOpenWindow={({ nativeEvent }) =>
        void openAddress(nativeEvent.targetUrl).catch(() => undefined)
      }
      style={isReady ? styles.player : styles.unseen}
    />
  )
}

/**
 * Hidden by opacity rather than left out, because the page must be mounted and load before it can
 * report that the player is ready.
 */
const styles = StyleSheet.create({ player: { flex: 1 }, unseen: { flex: 1, opacity: 0 } })
