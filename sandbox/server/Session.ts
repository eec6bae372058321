import { md5 } from "@noble/hashes/legacy.js";
import { settings } from "#config/settings";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { ByteBuffer } from "#network/ByteBuffer";
import { FrameStream, frame } from "#network/FrameStream";
import { PacketCipher } from "#network/PacketCipher";
import { messageName } from "#network/protocol/messageName";
import {
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import "#network/protocol/records";
import { decode, encode } from "#network/RecordCodec";
import { entrance } from "./entrance";
import type { Game, NewRole } from "./Game";
import { type Reply, repliesOf, reply } from "./Reply";
import type { Role } from "./Role";

/** Milliseconds by which a quiet server does deeds later than all else. */
export const LAG = 100;

/** The socket of one client, seen from the server. */
export interface Wire {
	send(bytes: Uint8Array): void;
	close(): void;
}

/** A player whom the account service has logged in. */
export interface Guest {
	/** Account key that owns the roles. */
	readonly account: string;
	/** Id of the server that the player chose. */
	readonly server: string;
	/** Roles that a ready account finds there at its first log-in. */
	readonly veterans?: readonly Omit<NewRole, "account">[];
	/** The server takes no new roles. */
	readonly isClosed?: boolean;
	/** Which of the account's roles has logged in, by age, where each has a name of its own. */
	readonly place?: number;
}

/** Whoever holds the running games; others may take their place while players stay connected. */
export interface Host {
	gameOf(server: string): Game;
	/** The player logged in at the account service under this name and unique id, if any. */
	guest(loginname: string, uniqueId: string): Guest | undefined;
	/** What a client gets in place of this message; nothing keeps it back. */
	pass(message: Reply): Reply | undefined;
	/** Milliseconds by which deeds are done later than all else, as if another server decided them. */
	readonly deedDelay?: number;
}

/** One client's connection: opens its frames, checks them, and has them answered. */
export class Session {
	/** Account key that owns the client's roles, once its ticket was found good. */
	account = "";
	/** Id of the role that plays, 0 before. */
	roleId = 0;

	private readonly stream = new FrameStream(4096);
	private readonly cipher = new PacketCipher(settings.sessionKey);
	private tick = 0;
	private server = "0";
	private place: number | undefined;
	/** Deeds that are still to be done, and when the last of them is. */
	private readonly waiting = new Set<() => void>();
	private latest = 0;
	/** A quiet server tells of it only once, as nothing may wait for that. */
	private hasToldOfMarket = false;

	constructor(
		public host: Host,
		private readonly wire: Wire,
	) {}

	get game(): Game {
		return this.host.gameOf(this.server);
	}

	/** It has been asked for deeds that it hasn't done yet. */
	get owesDeeds(): boolean {
		return this.waiting.size > 0;
	}

	get role(): Role | undefined {
		return this.roleId ? this.game.role(this.roleId) : undefined;
	}

	/** The roles that this client may play. */
	get roles(): Role[] {
		const roles = this.game.rolesOf(this.account);
		if (this.place === undefined) return roles;
		return roles.sort((a, b) => a.id - b.id).slice(this.place, this.place + 1);
	}

	/** From now on this client belongs to the account, on this server. */
	admit({ account, server, place }: Guest): void {
		this.leave();
		this.account = account;
		this.server = server;
		this.place = place;
	}

	/** Takes in what has arrived. A client that doesn't keep to the rules is cut off. */
	receive(bytes: Uint8Array): void {
		try {
			this.stream.append(bytes);
			for (let next = this.stream.next(); next; next = this.stream.next())
				this.answer(this.open(next));
		} catch (error) {
			report("a client's frame", error);
			this.close();
		}
	}

	send(message: Reply): void {
		const passed = this.host.pass(message);
		if (!passed) return;
		const { id, values, tail } = passed;
		const type = PROTOCOL_STRUCTS.get(id);
		if (!type) throw new Error(`message ${id} is not declared`);
		const packet = new ByteBuffer();
		packet.writeInt(id);
		encode(type, values, packet);
		if (tail) packet.writeBytes(tail);
		this.wire.send(frame(this.cipher.seal(packet.rest)));
	}

	/** From now on this client plays the role; whoever played it before is gone. */
	play(role: Role): void {
		const { online } = this.game;
		this.leave();
		online.get(role.id)?.expel();
		this.roleId = role.id;
		online.set(role.id, this);
	}

	/** Sends the client back to its log-in. Without a word it would come back by itself and drive the other one away. */
	private expel(): void {
		this.send(reply(P.S_2_C_LOGIN_RESULT, { result: 1, is_new: 0, name: "" }));
		this.close();
	}

	close(): void {
		this.leave();
		this.wire.close();
	}

	/** The socket is gone. Whoever comes back finds his deeds done, though nothing has answered them. */
	leave(): void {
		if (!this.roleId) return;
		const { online } = this.game;
		if (online.get(this.roleId) === this) online.delete(this.roleId);
		this.roleId = 0;
		for (const deed of this.waiting) deed();
	}

	/** Checks that the packet is whole and no repetition. */
	private open(sealed: Uint8Array): ByteBuffer {
		const packet = new ByteBuffer(this.cipher.open(sealed));
		const tick = packet.readInt();
		const digest = packet.readBytes(16);
		if (tick <= this.tick) throw new Error(`tick ${tick} after ${this.tick}`);
		if (String(digest) !== String(md5(packet.rest)))
			throw new Error("digest doesn't fit");
		this.tick = tick;
		return new ByteBuffer(packet.rest);
	}

	private answer(packet: ByteBuffer): void {
		const id = packet.readInt();
		const type = PROTOCOL_STRUCTS.get(id);
		if (!type) throw new Error(`message ${id} is not declared`);
		const record = Object.assign(decode(type, packet), { pp: packet });
		const { role } = this;
		if (id === P.C_2_S_LOAD_MARKET_INFO && this.game.isQuiet) {
			if (this.hasToldOfMarket) return;
			this.hasToldOfMarket = true;
		}
		const job = () => this.deal(id, record, role);
		if (type.kind === "deed" && !entrance.has(id)) this.postpone(job);
		else job();
	}

	/** Deeds keep their order among themselves; all else may overtake them. */
	private postpone(deed: () => void): void {
		const { deedDelay = this.game.isQuiet ? LAG : 0 } = this.host;
		this.latest = Math.max(this.latest, clock.now + deedDelay);
		const wait = this.latest - clock.now;
		if (!wait) {
			deed();
			return;
		}
		const job = () => {
			if (this.waiting.delete(job)) deed();
		};
		this.waiting.add(job);
		clock.after(wait, job);
	}

	private deal(id: number, record: object, role: Role | undefined): void {
		const entering = entrance.get(id);
		this.game.act(`answering ${messageName(id)}`, () => {
			if (entering)
				for (const one of repliesOf(entering(this, record as never)))
					this.send(one);
			else if (role) {
				const handler = role.game.requests.handlerOf(id, role, record as never);
				if (handler)
					role.answer(id, () => repliesOf(handler(role, record as never)));
				else console.warn(`nobody answers ${messageName(id)}`);
			}
		});
		role?.flush();
	}
}
