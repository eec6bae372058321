import { clock } from "#engine/clock";
import type { MessageId } from "#network/Connection";
import type { TestGame } from "./TestGame";

/** Lets the server's next message of this kind come a second behind what is sent with it, as on a slow line: all that follows comes later still. */
export function sendLate({ world, role }: TestGame, id: MessageId): void {
	const pass = world.pass.bind(world);
	world.pass = (message) => {
		if (message.id !== id || world.delay) return pass(message);
		clock.soon(() => {
			world.delay = 1000;
			role.sendAll(message);
		});
		return undefined;
	};
}
