/*
 * Joins the stored list of sounds to one preview player. The chosen sound is the one picked here
 * or, until then, the one whose id was passed in. Picking plays at once, and the player reports
 * its state back into React, where `toggle` reads it to choose between loading afresh and pausing
 * or going on.
 */
import type { CorvessaSound } from '@qv/device-records/routines/referenceRecords'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { sound as phoneSound } from '@qv/platform/sound'
import { Logger } from '@qv/services/logging/Logger'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { createSoundPreview, type PreviewState } from './soundPreview'

/** The sounds of which a routine takes one, and what is heard of them. The first one is silence. */
export function useSoundChoice(soundID: string | undefined) {
  const sounds = useOrvantaCorvessaRoutineStore(s => s.orvantaSounds)
  const [picked, setPicked] = useState<string>()
  const [state, setState] = useState<PreviewState>('stopped')
  // Made in a state initializer so that renders share one preview. A new one each time would lose
  // hold of the sound that is playing.
  const [preview] = useState(() =>
    createSoundPreview({
      load: address => phoneSound.load({ address, repeats: true }),
      onChange: setState,
      logError: error => Logger.error('Error playing sound', 'CorvessaSoundSelectionScreen', error),
    }),
  )
  const chosen = sounds.find(it => it.id === (picked ?? soundID))

  const addressOf = (sound: CorvessaSound | undefined) =>
    sound === sounds[0] ? undefined : sound?.audioUrl

  function listen(sound: CorvessaSound | undefined) {
    const address = addressOf(sound)
    if (address) void preview.start(address)
    else preview.stop()
  }

  // Reads the choice of the latest render without being a dependency, so the effect below does not
  // start the sound again after each pick.
  const begin = useEffectEvent(() => listen(chosen))
  useEffect(() => {
    phoneSound.setCategory('Playback')
    begin()
  }, [])
  // The returned `stop` is the cleanup, run when the screen loses focus or goes away. Without the
  // stable callback it would also run after ordinary renders and cut the sound off.
  useFocusEffect(useCallback(() => preview.stop, [preview]))

  return {
    sounds,
    chosen,
    /** Of the chosen sound */
    state,
    isPicked: picked !== undefined,
    canPlay: (sound: CorvessaSound | undefined) => addressOf(sound) !== undefined,
    pick(sound: CorvessaSound) {
      setPicked(sound.id)
      // Takes the sound itself, since `chosen` still holds the earlier one until the next render.
      listen(sound)
    },
    /** Pauses what is heard of the chosen sound, or lets it be heard. */
    toggle() {
      // In these two states there is no player to go on with, so the sound is loaded again.
      if (state === 'stopped' || state === 'failed') listen(chosen)
      else void preview.toggle()
    },
  }
}
