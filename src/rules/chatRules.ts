/** From these levels on a role may talk to all, and to its country. */
export const ALL_LEVEL = 40;
export const COUNTRY_LEVEL = 20;
