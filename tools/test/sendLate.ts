import { clock } from "#engine/clock";
import type { MessageId } from "#network/Connection";
import type { TestGame } from "./TestGame";

/**
 * Lets the server's next message of this kind come a second behind what is sent with it, as on a slow line: all that
 * follows comes later still. A server that has still to write it sends only this one so many milliseconds later.
 */
export function sendLate(
	{ world, role }: TestGame,
	id: MessageId,
	writing = 0,
): void {
	const pass = world.pass.bind(world);
	let isLate = false;
	world.pass = (message) => {
		if (message.id !== id || isLate) return pass(message);
		isLate = true;
		if (writing) clock.after(writing, () => role.sendAll(message));
		else
			clock.soon(() => {
				world.delay = 1000;
				role.sendAll(message);
			});
		return undefined;
	};
}
