export { type CameraContent, cameraFields } from './cameraContent'
export * from './engine'
export { STEPS } from './steps/STEPS'
export { type IsCurrent, YouCam, type YouCamHandle, type YouCamProps } from './YouCam'
