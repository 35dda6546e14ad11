// The app asks for these already, though no screen shows their texts yet. A type that gets some moves
// into a file of its own.
export const all_cart_loyalty_strings = {}
export const all_cart_ops_strings = {}
