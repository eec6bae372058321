import { Dice } from "#sandbox/Dice";

/** Which of so many gets the view of this name, from 1. A view that comes or goes changes nothing for the others. */
export const dealt = (name: string, hands: number): number =>
	new Dice(name).whole(1, hands);
