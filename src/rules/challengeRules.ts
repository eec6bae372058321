/** The places that are contested. */
export const PLACES = 64;
/** Silver that a bet takes. */
export const BET_PRICE = 100;
