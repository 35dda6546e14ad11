import { picture } from '../../pictures/index.ts'

/** Logos and icons are of one colour, since the app tints them. */
export const all_device_management_assets = {
  title: 'Pictures of the device area',
  glisane_pngConnection: picture('device-glisane'),
  glisane_active_gifConnection: picture('device-glisane-active'),
  corvessa_pngConnection: picture('device-corvessa'),
  corvessa_active_gifConnection: picture('device-corvessa-active'),
  kexi_score_logoConnection: picture('kexi-score'),
  kexi_score_kexi_only_logoConnection: picture('kexi'),
  kexi_score_score_only_logoConnection: picture('kexi-score-word'),
  glisane_treatment_duration_iconConnection: picture('icon-duration'),
  glisane_treatment_coverage_iconConnection: picture('icon-coverage'),
  glisane_treatment_alerts_iconConnection: picture('icon-alerts'),
  play_icon_pngConnection: picture('icon-play'),
  charging_icon_pngConnection: picture('icon-charging'),
  asleep_icon_pngConnection: picture('icon-asleep'),
}
