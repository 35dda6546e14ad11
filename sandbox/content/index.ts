// Every content type by the name that queries use. A new file needs a line here.
export * from './all_downtime_config.ts'
export * from './all_pelto_error_page.ts'
export * from './all_pre_sign_in_page.ts'
export * from './all_shared_strings.ts'
