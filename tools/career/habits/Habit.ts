import type { Player } from "../Player";

/** Does one kind of thing as far as it can be done at the moment. */
export type Habit = (player: Player) => void;
