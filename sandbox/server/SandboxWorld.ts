import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { HandTime } from "#engine/HandTime";
import {
	Connection,
	type MessageId,
	type MessageValues,
} from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Dial } from "#network/Transport";
import { Game, type NewRole, type SavedGame } from "./Game";
import { type Reply, reply } from "./Reply";
import type { Role } from "./Role";
import { type Guest, type Host, LAG, Session } from "./Session";
import { ticketOf } from "./ticket";

/** Whoever is told the same so often at one moment asks for it with each answer: time would never go on. */
const MOST_AT_ONCE = 1000;

/**
 * The game server in memory, for tests: the same code without sockets and files, in time that is turned
 * by hand. It can be told to misbehave.
 *
 *     const world = new SandboxWorld();
 *     const role = world.enter();
 *     Connection.get().send(Protocol.C_2_S_MAIL_INFO, {});
 *     world.settle();
 */
export class SandboxWorld implements Host {
	readonly time = HandTime.take();
	game: Game;
	/** Milliseconds that every packet of the server takes. */
	delay = 0;
	/** Milliseconds by which deeds are done and answered later than all else. A quiet game is late by itself, until a test makes it misbehave. */
	deedDelay?: number;
	/** Sockets stay open, but nothing comes through any more. */
	isSilent = false;
	/** New sockets are refused. */
	isDown = false;

	private readonly sessions = new Set<Session>();
	private readonly wrongs = new Map<number, Reply | undefined>();
	/** How often each message was sent at this moment, or since the last wait for answers. */
	private readonly sent = new Map<number, number>();
	private moment = 0;

	constructor(saved?: SavedGame) {
		this.game = new Game(saved);
	}

	/** Lets all messages that are under way arrive, and the answers to them. */
	settle(): void {
		this.sent.clear();
		this.time.settle();
		if (this.owesDeeds) this.time.pass(LAG, LAG);
	}

	/** It is still to do what it was asked for, though no test has told it to be late. */
	get owesDeeds(): boolean {
		return (
			this.deedDelay === undefined &&
			[...this.sessions].some(({ owesDeeds }) => owesDeeds)
		);
	}

	/** Jumps ahead by hours or days at no cost: the date moves, and each periodic job of the server runs once. */
	skip(ms: number): void {
		this.time.skip(ms);
		this.game.beat();
		this.settle();
	}

	/** Makes the shared connection that of a player who has just entered the game with this role. */
	enter(who: Partial<NewRole> = {}): Role {
		const { account = "tester", country = 1, name = account } = who;
		const { game } = this;
		const [role = game.createRole({ ...who, account, country, name })] =
			game.rolesOf(account);
		this.connect(account);
		return role;
	}

	/** Makes the shared connection one that has logged the account in. */
	connect(account = "tester"): Connection {
		const connection = new Connection(this.dial, () => {});
		Connection.use(connection);
		this.logIn(connection, account);
		return connection;
	}

	/** Lets a second player in, who has no screen: the test sends his messages. */
	join(who: NewRole): Connection {
		this.game.createRole(who);
		const connection = new Connection(this.dial, () => {});
		this.logIn(connection, who.account);
		return connection;
	}

	private logIn(connection: Connection, account: string): void {
		connection.connect("sandbox");
		this.settle();
		connection.send(P.C_2_S_LOGIN, loginOf(account));
		this.settle();
	}

	/** Breaks every socket. */
	cut(): void {
		for (const session of this.sessions) session.close();
		this.settle();
	}

	/** Doesn't send this message again, until the returned function is called. */
	withhold(id: MessageId): () => void {
		this.deedDelay ??= 0;
		this.wrongs.set(id, undefined);
		return () => this.wrongs.delete(id);
	}

	/** Sends these values whatever the message should tell, until the returned function is called. */
	distort<Id extends MessageId>(id: Id, values: MessageValues<Id>): () => void {
		this.deedDelay ??= 0;
		this.wrongs.set(id, reply(id, values));
		return () => this.wrongs.delete(id);
	}

	/** Saves the game and starts it again, as a restart of the server does; from an older save, if one is given. */
	restart(saved?: SavedGame): void {
		this.cut();
		this.game.close();
		this.game = new Game(structuredClone(saved ?? this.game.saved));
	}

	guest(loginname: string): Guest {
		return { account: loginname, server: this.game.saved.server };
	}

	gameOf(): Game {
		return this.game;
	}

	pass(message: Reply): Reply | undefined {
		const { id } = message;
		if (this.moment !== clock.now) this.sent.clear();
		this.moment = clock.now;
		const times = (this.sent.get(id) ?? 0) + 1;
		this.sent.set(id, times);
		if (times > MOST_AT_ONCE) {
			report(messageName(id), "it is asked for without end");
			return undefined;
		}
		return this.wrongs.has(id) ? this.wrongs.get(id) : message;
	}

	/** Opens a socket into this world. */
	readonly dial: Dial = (_, events) => {
		let readyState = 0;
		/** The server has closed it, though the client may not know. */
		let isLost = false;
		/** When the last packet arrives: none overtakes another. */
		let latest = 0;
		const deliver = (job: () => void) => {
			if (this.isSilent) return;
			latest = Math.max(latest, clock.now + this.delay);
			const wait = latest - clock.now;
			if (wait) clock.after(wait, job);
			else clock.soon(job);
		};
		const end = () => {
			if (readyState === 3) return;
			readyState = 3;
			this.sessions.delete(session);
			session.leave();
			clock.soon(() => events.close(1000, "", true));
		};
		const session = new Session(this, {
			send: (bytes) => deliver(() => readyState === 1 && events.message(bytes)),
			close: () => {
				isLost = true;
				deliver(end);
			},
		});
		this.sessions.add(session);
		deliver(() => {
			if (this.isDown) return end();
			readyState = 1;
			events.open();
		});
		return {
			get readyState() {
				return readyState;
			},
			send: (bytes) => {
				if (!this.isSilent && !isLost) clock.soon(() => session.receive(bytes));
			},
			close: end,
		};
	};
}

/** The log-in record that a client of this account sends. */
export function loginOf(
	loginname: string,
	timestamp = clock.serverUTCTime,
): MessageValues<typeof P.C_2_S_LOGIN> {
	const claim = {
		acc_id: 0,
		loginname,
		server_id: "0",
		timestamp,
		fcm: 1,
	};
	return {
		...claim,
		source: "",
		unique_id: loginname,
		ticket: ticketOf(claim),
		version: 0,
	};
}
