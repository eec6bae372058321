import { Button } from "#engine/Button";
import { clock } from "#engine/clock";

/** Milliseconds after which the button shows that it waits: shorter waits would flicker. */
const NOTICEABLE = 400;

/** For how many answers a button waits: what goes on with the next one shows no pause between. */
const awaited = new WeakMap<Button, number>();

/** Has the tapped button show that it waits, until the returned function is called. */
export function showWaiting(): () => void {
	const button = Button.clicked;
	if (!button) return () => {};
	const count = (more: number) => {
		const left = (awaited.get(button) ?? 0) + more;
		awaited.set(button, left);
		if (button.isValid && !left) button.isWaiting = false;
	};
	const timer = clock.after(NOTICEABLE, () => {
		if (button.isValid) button.isWaiting = true;
	});
	count(1);
	return () => {
		timer.cancel();
		count(-1);
	};
}
