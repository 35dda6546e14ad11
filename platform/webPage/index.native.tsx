import { StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import type { WebPageProps } from './contract'

export type { PageMessage, WebPageProps } from './contract'

export function WebPage({
  address,
  scriptAfterLoad,
  onMessage,
  onLoad,
  onFailure,
  style,
  ...rest
}: WebPageProps) {
  return (
    <View style={[styles.page, style]} {...rest}>
      <WebView
        source={{ uri: address }}
        // iOS reports a script whose last value it cannot hand over.
        injectedJavaScript={scriptAfterLoad && `${scriptAfterLoad}; true;`}
        onMessage={({ nativeEvent }) =>
          onMessage?.({ text: nativeEvent.data, address: nativeEvent.url })
        }
        onLoad={({ nativeEvent }) => onLoad?.(nativeEvent.url)}
        onError={({ nativeEvent }) => onFailure?.(nativeEvent.description)}
        onHttpError={({ nativeEvent }) => onFailure?.(`Status ${nativeEvent.statusCode}`)}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
