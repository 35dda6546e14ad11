/*
 * Fills the three score stores, then expires results for one kind of device after the other and
 * checks which expiries have become 0. Importing `./scoreStores` is what registers the listener
 * under test.
 */
import { expireResults } from '@qv/device-records/runs/runResults'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import {
  useCorvessaKexiScoreStore,
  useHeadUsageStore,
  useKexiScoreHistoryStore,
} from './scoreStores'

test('a run makes the scores of its kind of device old, and the wear of heads', () => {
  useCorvessaKexiScoreStore.getState().setData(undefined)
  useKexiScoreHistoryStore.getState().setHistoryData(undefined)
  useHeadUsageStore.getState().updateHeadUsage({ headId: '1001', usage: 60, cacheExpiry: 0 })
  const areOld = () =>
    [
      useCorvessaKexiScoreStore.getState().dataCacheExpiry,
      useKexiScoreHistoryStore.getState().historyDataCacheExpiry,
      useHeadUsageStore.getState().headUsages[0]?.cacheExpiry,
    ].map(expiry => expiry === 0)

  expect(areOld()).toEqual([false, false, false])
  expireResults(DeviceType.Glisane)
  // Glisane takes the branch for kinds other than Corvessa, so the weekly score stays fresh.
  expect(areOld()).toEqual([false, true, true])
  expireResults(DeviceType.Corvessa)
  expect(areOld()).toEqual([true, true, true])
})
