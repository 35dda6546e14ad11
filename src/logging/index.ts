export { initSplunkLogger, Logger } from './Logger'
export { SplunkLogger } from './SplunkLogger'
