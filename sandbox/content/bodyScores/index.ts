export * from './all_corvessa_kexi_score_widget_component.ts'
export * from './all_kexi_score_benefits_widget_component.ts'
export * from './all_kexi_score_details_page.ts'
