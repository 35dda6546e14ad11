/** App language to CMS language, where the market enables the latter. */
export const csLanguageMapping: Record<string, string> = { in: 'id', zh: 'zh-chs' }

/** Country to the date library's variant of Chinese. */
export const mnLanguageMapping: Record<string, string> = { US: 'cn', MY: 'cn', HK: 'hk', TW: 'tw' }

/** App language to the date library's language. */
export const momentLanguageMapping: Record<string, string> = { no: 'nb', in: 'id' }
