/*
 * Loads a routine's sound when the screen gains focus, and releases it on blur, on unmount or when
 * an input changes. The player sits in a ref for `toggle`, while `state` drives what the buttons
 * show: `none` until a player has loaded, then `silent` or `playing`. Coming back to the screen
 * loads anew, so a mute chosen earlier gives way to `startsSilent`.
 */
import type { Routine } from '@qv/device-records/routines/Routine'
import { type SoundPlayer, sound } from '@qv/platform/sound'
import { Logger } from '@qv/services/logging/Logger'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { getCorvessaSound } from '../routineFacts'

/** The sound of a routine, which plays for as long as the screen is in front and `isWanted`. */
export function useRoutineSound(routine: Routine, startsSilent: boolean, isWanted: boolean) {
  const player = useRef<SoundPlayer>(undefined)
  const [state, setState] = useState<'none' | 'silent' | 'playing'>('none')
  const address = getCorvessaSound(routine)?.audioUrl

  const play = useCallback((loaded: SoundPlayer) => {
    // Set before playback is confirmed, so the button reacts at once; a failure falls back to
    // `silent`, from which `toggle` can try again.
    setState('playing')
    loaded.play().catch(error => {
      Logger.error('Failed to play the sound', 'RoutineRunScreen', error)
      setState('silent')
    })
  }, [])

  useFocusEffect(
    useCallback(() => {
      if (!address || !isWanted) return
      // Loading may finish after the cleanup has run. The cleanup then found no player in the ref,
      // so the late one has to be released here or it would stay allocated.
      let isThere = true
      sound.setCategory('Playback')
      sound
        .load({ address, repeats: true })
        .then(loaded => {
          if (!isThere) return loaded.release()
          player.current = loaded
          if (startsSilent) setState('silent')
          else play(loaded)
        })
        .catch(error => Logger.error('Failed to load the sound', 'RoutineRunScreen', error))
      return () => {
        isThere = false
        player.current?.release()
        player.current = undefined
        setState('none')
      }
    }, [address, isWanted, startsSilent, play]),
  )

  return {
    /** There is one to be switched on and off. */
    hasSound: state !== 'none',
    isMuted: state !== 'playing',
    toggle() {
      if (!player.current) return
      if (state === 'silent') return play(player.current)
      player.current.pause()
      setState('silent')
    },
  }
}

export type RoutineSound = ReturnType<typeof useRoutineSound>
