import { text } from '../../cms/fields.ts'

/** What people want for their skin. The consultation's answers and its recommendations name the keys. */
export const all_focus_area = {
  focus_area_list: [
    { key: 'linesWrinkles', name: text({ en: 'Lines and wrinkles' }) },
    { key: 'pigmentation', name: text({ en: 'Dark spots' }) },
    { key: 'lackOfFirmness', name: text({ en: 'Firmness' }) },
    { key: 'dullness', name: text({ en: 'Radiance' }) },
    { key: 'visiblePores', name: text({ en: 'Visible pores' }) },
    { key: 'eyeArea', name: text({ en: 'Eye area' }) },
    { key: 'dryness', name: text({ en: 'Dryness' }) },
    { key: 'oilControl', name: text({ en: 'Oily skin' }) },
    { key: 'sensitivity', name: text({ en: 'Sensitivity' }) },
    { key: 'texture', name: text({ en: 'Even texture' }) },
    { key: 'acne', name: text({ en: 'Blemishes' }) },
    { key: 'blackheads', name: text({ en: 'Blackheads' }) },
    { key: 'skinHealth', name: text({ en: 'Healthy skin' }) },
  ],
}
