import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { useUnsavedChanges } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { Logger } from '@qv/services/logging/Logger'
import { createDrafts } from '@qv/services/signIn/createDrafts'
import { useCallback, useEffect, useRef, useState } from 'react'
import { activeChallengeIdsOf, useAchievementsStore } from '../achievementsStore'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import type { ChallengeTexts } from './challengePages'
import { isSameOrder, saveChallenges } from './challenges'

type Draft = {
  /** The stored challenges that it was made of */
  of: string[]
  ids: string[]
}
const drafts = createDrafts<Draft>()

type Options = {
  device: AchievementsRoutes['ACTIVE_CHALLENGE_EDIT']
  navigation: { isFocused: () => boolean; goBack: () => void }
  texts: ChallengeTexts
  /** What the log calls the saving */
  saving: string
  /** The screen itself shows that it is saving, in place of a panel. */
  isQuiet?: boolean
}

/**
 * The challenges of a kind of device as a person changes them. The changes are stored when they
 * save, and dropped when the stored challenges change elsewhere.
 */
export function useChallengeWork({
  device: { deviceType, deviceSubType },
  navigation,
  texts,
  saving,
  isQuiet,
}: Options) {
  const stored = useAchievementsStore(s => activeChallengeIdsOf(deviceType, s))
  const key = `${saving} ${deviceType}`
  const [draft, setDraft] = useState<Draft>(() => {
    const held = drafts.of(key)
    return { of: stored, ids: held && isSameOrder(held.of, stored) ? held.ids : stored }
  })
  drafts.useDraft(key, draft)
  const ids = draft.of === stored ? draft.ids : stored
  const change = useCallback(
    (next: (ids: string[]) => string[]) =>
      setDraft(draft => ({ of: stored, ids: next(draft.of === stored ? draft.ids : stored) })),
    [stored],
  )
  const isChanged = !isSameOrder(ids, stored)
  const [isSaving, setSaving] = useState(false)
  const { run, showOne } = usePanels()

  // The list can still be changed beside the busy panel, and the save takes the latest.
  const latest = useRef(ids)
  useEffect(() => {
    latest.current = ids
  }, [ids])

  const leave = () => {
    if (navigation.isFocused()) navigation.goBack()
  }

  // A save that has begun also ends when the person leaves, so there is nothing to ask.
  useUnsavedChanges(isChanged && !isSaving ? 'changed' : 'unchanged', {
    title: texts.confirm_back_alert_title,
    message: texts.confirm_back_alert_message,
    leaveText: texts.confirm_back_alert_button_text,
    stayText: texts.cancel_string,
  })

  const save = () =>
    run({
      color: getDeviceColors(deviceType, deviceSubType).distractor,
      message: texts.saving_distractor_text,
      isQuiet,
      work() {
        setSaving(true)
        // Logged here: `failed` is not called when the person has left the screen.
        return saveChallenges(deviceType, () => latest.current).catch((error: unknown) => {
          Logger.error(`Achievements:: ${saving} failed`, 'ActiveChallengeManagementScreen', error)
          throw error
        })
      },
      done() {
        leave()
        setSaving(false)
      },
      failed() {
        setSaving(false)
        showOne(answer => (
          <CustomAlert
            style="error"
            title={texts.save_failed_alert_title}
            message={texts.save_failed_alert_message}
            onClosePress={answer()}
            buttons={[{ text: texts.ok_string, variant: 'outlined', onButtonPress: answer() }]}
          />
        ))
      },
    })

  return { ids, change, isChanged, isSaving, save }
}
