export * from './all_corvessa_current_goal_widget.ts'
export * from './all_corvessa_set_goals_concerns_page.ts'
