import './deviceBench'

export { deviceEngine } from './simulator'
