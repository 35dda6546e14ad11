import { picture } from '../../pictures/index.ts'

/** What the pages for pairing, new firmware and recovery show. They ask for it by its uid. */
export const device_management_feature_assets = {
  uid: 'gznc4wmp52284v140a6',
  title: 'Pictures of pairing, updates and recovery',
  glisane_power_imageConnection: picture('glisane-power'),
  glisane_pairing_imageConnection: picture('glisane-pairing'),
  glisane_pairing_failed_imageConnection: picture('glisane-not-found'),
  glisane_firmware_updating_imageConnection: picture('glisane-updating'),
  glisane_validating_imageConnection: picture('glisane-checking'),
  glisane_update_failed_imageConnection: picture('glisane-failed'),
  glisane_name_device_imageConnection: picture('glisane-ready'),
  glisane_recovering_imageConnection: picture('glisane-recovering'),
  glisane_recovery_succeeded_imageConnection: picture('glisane-ready'),
  glisane_recovery_failed_imageConnection: picture('glisane-failed'),
  corvessa_power_imageConnection: picture('corvessa-power'),
  corvessa_pairing_imageConnection: picture('corvessa-pairing'),
  corvessa_pairing_failed_imageConnection: picture('corvessa-not-found'),
  corvessa_firmware_updating_imageConnection: picture('corvessa-updating'),
  corvessa_validating_imageConnection: picture('corvessa-checking'),
  corvessa_update_failed_imageConnection: picture('corvessa-failed'),
  corvessa_name_device_imageConnection: picture('corvessa-ready'),
}
