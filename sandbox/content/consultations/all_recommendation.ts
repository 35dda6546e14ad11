import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { all_mobile_product_feed } from '../products/all_mobile_product_feed.ts'

/** What is said around recommended products. */
export const all_recommendation = {
  routine_steps: {
    cleanse: text({ en: 'Cleanse' }),
    tone: text({ en: 'Tone' }),
    treat: text({ en: 'Treat' }),
    mask: text({ en: 'Mask' }),
    moisturize: text({ en: 'Moisturize' }),
  },
  ranking_labels: [
    text({ en: 'Our first choice' }),
    text({ en: 'Our second choice' }),
    text({ en: 'Our third choice' }),
  ],
  goal_iconConnection: picture('section-goals'),
  goal_concern_iconConnection: picture('section-concern'),
  more_recommendation_title: text({ en: 'More for you' }),
  recommendation_text: text({ en: 'Chosen by your answers' }),
  back_ordered_with_date: text({ en: 'Available from %date%' }),
  out_of_stock: all_mobile_product_feed.out_of_stock_label,
  discontinued: text({ en: 'No longer sold' }),
  not_released_for_sale: text({ en: 'Not on sale yet' }),
  stop_status: text({ en: 'Not available at the moment' }),
}
