export type SuggestionEvents = {
  /** Whenever suggestions are drawn; missing where nobody counts that */
  shown?: string
  opened: string
  added: string
  alertClosed: string
  cartOpened: string
}

const routineEvents: SuggestionEvents = {
  opened: 'Corvessa_Routine_Show_Product_Details',
  added: 'Corvessa_Routine_Quick_Add_To_Cart',
  alertClosed: 'Product_Close_Add_To_Cart',
  cartOpened: 'Corvessa_Routine_Product_On_Checkout',
}

/** How the log calls what happens to suggested products on each screen */
export const suggestionEvents = {
  TreatmentCompleteScreen: {
    shown: 'Product_Upsell_Widget_Did_Display',
    opened: 'Product_Upsell_Show_Product_Details',
    added: 'Product_Upsell_Quick_Add_To_Cart',
    alertClosed: 'Product_Upsell_Close_Add_To_Cart',
    cartOpened: 'Product_Upsell_Navigate_To_Checkout',
  },
  CorvessaRoutineDetailsScreen: {
    ...routineEvents,
    shown: 'Corvessa_Routine_Products_Did_Display',
  },
  RoutineCompleteScreen: routineEvents,
  CorvessaLumbraSessionCompleteScreen: routineEvents,
} satisfies Record<string, SuggestionEvents>

export type SuggestionScreen = keyof typeof suggestionEvents
