/*
 * Wraps a loader in a screen component that shows `Waiting`, then the loaded screen, or an error
 * page with another try. The loaded component is kept outside React, so `preload` and each mounted
 * copy share it.
 */
import { Logger } from '@qv/services/logging/Logger'
import { type ComponentType, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PressShield } from '../base/PressShield'
import { ErrorScreen } from '../errorScreen/ErrorScreen'
import { colors } from '../tokens/colors'

type LazyScreen<Props> = ComponentType<Props> & { preload: () => Promise<void> }

const BlankScreen = () => <View style={styles.blank} />

/**
 * A screen whose code loads when it is first drawn, or before by `preload`.
 * React's own `lazy` holds every screen back for 300 ms after a waiting view was drawn.
 */
export function lazyScreen<Props extends object = object>(
  load: () => Promise<ComponentType<Props>>,
  Waiting: ComponentType = BlankScreen,
): LazyScreen<Props> {
  let loaded: ComponentType<Props> | undefined
  const preload = async () => {
    // A failed load leaves `loaded` unset, so the next try calls `load` again. Calls made before
    // the first has finished each start their own.
    loaded ??= await load()
  }

  function LazyScreen(props: Props) {
    // Fixed at the first draw: only a screen that replaced a waiting view gets the shield.
    const [wasBlank] = useState(!loaded)
    const [state, setState] = useState<'loading' | 'ready' | 'failed'>(loaded ? 'ready' : 'loading')
    useEffect(() => {
      if (state !== 'loading') return
      preload().then(
        () => setState('ready'),
        (error: unknown) => {
          Logger.error('A screen could not be loaded', 'lazyScreen', error)
          setState('failed')
        },
      )
    }, [state])
    const Screen = loaded
    if (Screen)
      return (
        <>
          <Screen {...props} />
          {wasBlank && <PressShield />}
        </>
      )
    // Going back to `loading` runs the effect again.
    if (state === 'failed') return <ErrorScreen refresh={() => setState('loading')} />
    return <Waiting />
  }
  return Object.assign(LazyScreen, { preload })
}

const styles = StyleSheet.create({ blank: { flex: 1, backgroundColor: colors.white } })
