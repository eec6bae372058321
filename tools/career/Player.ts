import {
	Connection,
	type MessageId,
	type MessageValues,
	type ReceivedRecord,
} from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { powerOf } from "#sandbox/server/features/generals/power";
import type { Role } from "#sandbox/server/Role";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { Ledger } from "./Ledger";

const ACCOUNT = "career";

/** Somebody without a screen, who sends what a client would send. */
export class Player {
	readonly world = new SandboxWorld();
	readonly role: Role = this.world.enter({ account: ACCOUNT });
	/** The power with which the army last lost, by place or foe. */
	readonly defeats = new Map<string, number>();
	/** Whom he needs not fight again. */
	readonly beaten = new Set<string>();
	readonly ledger = new Ledger(this.role);

	/** Sends a request and waits for the answers. */
	readonly ask = <Id extends MessageId>(
		id: Id,
		values: MessageValues<Id>,
	): void => this.book(id, () => Connection.get().send(id, values));

	/** Waits for the answers to a request that is sent, and books what it brings and takes. */
	book(id: number, send: () => void): void {
		this.ledger.book(id, () => {
			send();
			this.world.settle();
		});
	}

	/** The last message of this kind that comes while something is done. */
	hear<Id extends MessageId>(
		id: Id,
		doing: () => void,
	): ReceivedRecord<Id> | undefined {
		const connection = Connection.get();
		let heard: ReceivedRecord<Id> | undefined;
		connection.on(id, (record) => (heard = record), ACCOUNT);
		doing();
		connection.off(id, ACCOUNT);
		return heard;
	}

	/** Stays for some seconds, in which others act. */
	wait(seconds: number): void {
		this.world.time.pass(seconds * 1000, 1000);
	}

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

export function noteOutcome(
	{ role, defeats }: Player,
	place: string,
	isWon: boolean,
): void {
	if (isWon) defeats.delete(place);
	else defeats.set(place, powerOf(role));
}
