import type { Offer, PaidAction } from "./spend";

/**
 * An offer whose price falls by the second: once it is named in a question it stays, so that nobody is asked anew
 * because the end has come nearer. The server takes what is due by then.
 */
export function atFallingPrice(offer: Offer): Offer {
	let named: PaidAction | undefined;
	return () => {
		const action = offer();
		if (!action || typeof action === "string") return action;
		const isCheaper =
			named?.target === action.target &&
			Number(action.price) <= Number(named?.price);
		if (!isCheaper) named = action;
		return named ?? action;
	};
}
