/*
 * Adds and removes whole groups of engine listeners, going by the event names that are the keys of
 * a record.
 */
import type { EngineEventName, EngineEvents } from '@qv/platform/deviceEngine/contract'
import { ReactNativeRwmGattClient as engine } from '../bridge/ReactNativeRwmGattClient'

/** A group of listeners that come and go together. */
export type Listeners = { [E in EngineEventName]?: (event: EngineEvents[E]) => void }

const namesOf = (listeners: Listeners) => Object.keys(listeners) as EngineEventName[]

function add<E extends EngineEventName>(name: E, { [name]: listener }: Listeners) {
  if (listener) engine.eventEmitter.addListener(name, listener)
}

export function addListeners(listeners: Listeners) {
  for (const name of namesOf(listeners)) add(name, listeners)
}

/**
 * The names alone count here: the emitter drops every listener of these events, also one that was
 * added elsewhere.
 */
export function removeListeners(listeners: Listeners) {
  for (const name of namesOf(listeners)) engine.eventEmitter.removeAllListeners(name)
}
