/** Gold that another task of the season pass takes. */
export const TASK_SWAP_PRICE = 10;
