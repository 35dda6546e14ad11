import { type Field, text } from '@qv/services/content/fields'

const names = `
  sku_label quantity_label refund_policy_message_text refund_policy_bold_text
  product_details_tab_label usage_tab_label ingredients_tab_label faq_tab_label resource_tab_label
  disclaimers_tab_label add_to_cart_button_label share_button_label back_order_label
  back_order_expected_label out_of_stock_label select_variant_label product_details_items_label
  usage_steps_label usage_recommendation_label usage_warnings_label key_ingredients_label
  all_ingredients_label added_to_cart_toast ok_label product_unavailable alert_try_again
  close_label step_1_copy step_1_clipboard step_2_open_app share_options invite_your_friend
  share_your_store add_link_bio earn_commission problem_share_link reloading_link reload_label
  copy_link_label link_copied_label quick_label personal_label group_label copy_link_button_label
  build_group_offer_label build_personal_offer_label share_options_label personal_tab group_tab
  product_offer_label more_share_options product_unavailable_message sales_disclaimer_label
  general_disclaimer_label disclaimers_warning_label results_label features_label
  sustainability_label video_accordion video_play_label results_subtitle summary_title
  report_title highlight_title pv_label bundle_label retail_price sale_label add_more_lable
  item_quantity other_ingredients_label active_ingredients_label inactive_ingredients_label
  active_event_disclaimer_value benefits_accordion benifits_tab_label`

/**
 * All fields of the CMS's entry "all_mobile_product_detail_page", for the query of a host:
 *   labels: from('all_mobile_product_detail_page', pageLabels)
 */
export const pageLabels: Record<string, Field<string>> = Object.fromEntries(
  names
    .trim()
    .split(/\s+/)
    .map(name => [name, text]),
)
