import {
	Connection,
	type MessageId,
	type MessageValues,
} from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { powerOf } from "#sandbox/server/features/generals/power";
import type { Role } from "#sandbox/server/Role";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";

const ACCOUNT = "career";

/** Somebody without a screen, who sends what a client would send. */
export class Player {
	readonly world = new SandboxWorld();
	readonly role: Role = this.world.enter({ account: ACCOUNT });
	/** The power with which the army last lost, by place or foe. */
	readonly defeats = new Map<string, number>();

	/** Sends a request and waits for the answers. */
	readonly ask = <Id extends MessageId>(
		id: Id,
		values: MessageValues<Id>,
	): void => {
		Connection.get().send(id, values);
		this.world.settle();
	};

	arrive(): void {
		this.world.connect(ACCOUNT);
		this.ask(P.C_2_S_LOAD_CHAR_INFO, {});
	}

	/** Closes the game; the world goes on without him. */
	leave(): void {
		this.world.cut();
	}
}

/** An army that has lost tries again once it is so much stronger. */
const STRONGER = 1.03;

/** Whether the army has lost there and is hardly stronger since. */
export const hasLost = ({ role, defeats }: Player, place: string): boolean =>
	powerOf(role) <= (defeats.get(place) ?? 0) * STRONGER;

export const noteDefeat = ({ role, defeats }: Player, place: string): void => {
	defeats.set(place, powerOf(role));
};
