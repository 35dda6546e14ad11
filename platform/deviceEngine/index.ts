import './deviceBench'

export type { DeviceEngine } from './contract'
export { deviceEngine } from './simulator'
