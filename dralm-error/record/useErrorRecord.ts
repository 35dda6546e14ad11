import { network } from '@qv/platform/network'
import { useEffect } from 'react'
import {
  clearError,
  clearInternetError,
  displayWhichError,
  getErrorType,
  hasNoData,
  setInternetError,
  storeErrorType,
} from './errorRecord'

const operations = {
  hasNoData,
  displayWhichError,
  getErrorType,
  clearError,
  setInternetError,
  storeErrorType,
}

const follow = (online: boolean) => void (online ? clearInternetError() : setInternetError())

/** For a screen that shows failures: it learns of a lost network, and leaves no failure behind. */
export function useErrorRecord() {
  useEffect(() => {
    follow(network.online)
    const changes = network.onChange(follow)
    return () => {
      changes.remove()
      void clearError()
    }
  }, [])
  return operations
}
