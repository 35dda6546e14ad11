/** What the home page's promotions lead to, by SKU. */
export const all_pelto_promotion = [
  { key: 'radiance-week', products: ['set-radiance-duo', '01110601', '01110801'] },
  {
    key: 'glisane-launch',
    products: ['01908001', 'set-glisane-starter', '01908201', '01908101', '01908301', '01908402'],
  },
]
