import { DeviceStack } from './DeviceStack'

/** The stack behind the Devices tab. */
export const MyDevicesNavigator = () => <DeviceStack first="MY_DEVICES" />
