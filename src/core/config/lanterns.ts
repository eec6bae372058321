/** Gold for each ordinary wish of a round, in their order. */
export const WISH_PRICES: readonly number[] = [0, 50, 100, 100];
/** Points at which a wish comes true. */
export const WISH_POINTS = 100;
/** Milliseconds between two requests for help. */
export const HELP_PAUSE = 10_000;
