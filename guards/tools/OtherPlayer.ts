import { dirname } from "node:path";
import { vi } from "vitest";
import { Connection, type MessageId } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	type Field,
	PROTOCOL_STRUCTS,
	ProtocolDataType,
	type SizeField,
} from "#network/protocol/RecordType";
import { Feature } from "#sandbox/server/Feature";
import { findPlayer } from "#sandbox/server/players";
import type { TestGame } from "../../tools/test/TestGame";

const NAME = "云长";
let count = 0;
/** Gift codes lead the whole world on. */
const LEFT_OUT: readonly number[] = [P.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY];
/** After these he can do nothing else there. */
const LEAVING = /EXIT|LEAVE|RETIRE|RETURN|ABANDON|CLOSE/;
/** Some things of a kind can't be taken; then the next are tried. */
const ATTEMPTS = 3;

const modules = import.meta.glob<Record<string, unknown>>(
	[
		"../../sandbox/server/features/**/*.ts",
		"!../../sandbox/server/features/**/*.test.ts",
		"!../../sandbox/server/features/**/testing.ts",
	],
	{ eager: true },
);

/** What can be asked of each part of the server, by its folder; a file beside the folders is a part of its own. */
const requestsOf = new Map<string, number[]>();
for (const [path, module] of Object.entries(modules)) {
	const folder = dirname(path);
	const part = folder.endsWith("/features") ? path : folder;
	const features = Object.values(module).filter(
		(one) => one instanceof Feature,
	);
	const ids = features.flatMap(({ requests, branches }) => [
		...requests.map(([id]) => id),
		...branches.map(({ id }) => id),
	]);
	requestsOf.set(part, [...new Set([...(requestsOf.get(part) ?? []), ...ids])]);
}

type Values = Record<string, unknown>;

/** Somebody as strong as the player, in the same place, who does with the same things all that can be done. */
export class OtherPlayer {
	private readonly connection: Connection;
	/** What the window has asked and learnt, by the names of the fields. */
	private readonly known = new Map<string, unknown[]>();
	private asked: readonly number[] = [];

	constructor(private readonly game: TestGame) {
		const { country, level, pasts } = game.role.saved;
		const name = `${NAME}${++count}`;
		// His deeds are done at once, so that the world can't change by itself meanwhile.
		game.world.deedDelay ??= 0;
		this.connection = game.world.join({
			account: name,
			name,
			country,
			level,
			...(pasts && { past: { paid: 110_000, savings: [] } }),
		});
	}

	/** Goes where the player goes, and notes what it is about. */
	async follow(open: () => Promise<void>): Promise<void> {
		const sending = vi.spyOn(Connection.get(), "send");
		const telling = vi.spyOn(this.game.world, "pass");
		await open();
		const sent = sending.mock.calls.filter(([id]) => !LEFT_OUT.includes(id));
		const told = telling.mock.calls.map(([{ values }]) => values);
		sending.mockRestore();
		telling.mockRestore();
		this.asked = sent.map(([id]) => id);
		for (const [id, values] of sent) this.connection.send(id, values);
		for (const values of [...sent.map(([, values]) => values), ...told])
			this.learn(values);
		this.game.world.settle();
	}

	/** Does one thing after the other, and has each looked at that changes anything for the player. */
	async act(look: (deed: MessageId) => Promise<void>): Promise<void> {
		for (const id of this.requests) if (this.does(id)) await look(id);
	}

	/** Sends a request about the same things. Returns whether that has changed anything for the player. */
	does(id: MessageId): boolean {
		const { role, world } = this.game;
		const before = role.world;
		return this.recordsOf(id).some((values) => {
			this.connection.send(id, values as never);
			world.settle();
			return role.world !== before;
		});
	}

	private get requests(): MessageId[] {
		const parts = [...requestsOf.values()].filter((ids) =>
			ids.some((id) => this.asked.includes(id)),
		);
		return [...new Set(parts.flat())]
			.filter((id) => !LEFT_OUT.includes(id))
			.sort((a, b) => isLeaving(a) - isLeaving(b) || a - b) as MessageId[];
	}

	private learn(values: unknown): void {
		for (const [name, value] of Object.entries(values ?? {})) {
			if (typeof value === "object") this.learn(value);
			else if (!/^\d+$/.test(name)) {
				const known = this.known.get(name) ?? [];
				if (!known.includes(value)) this.known.set(name, [...known, value]);
			}
		}
	}

	/** The request about what the window shows; where it names somebody, first about the player. */
	private recordsOf(id: MessageId): Values[] {
		const { role, world } = this.game;
		const fields = Object.entries<Field | SizeField>(
			PROTOCOL_STRUCTS.get(id)?.declared ?? {},
		).filter(([, field]) => !("isSize" in field));
		const records = Array.from({ length: fields.length && ATTEMPTS }, (_, i) =>
			fields.map(([name, field]) => [name, this.valueOf(name, field, i)]),
		);
		const aboutPlayer = (records[0] ?? []).map(([name, value]) => {
			if (!findPlayer(world.game, value as never)) return [name, value];
			return [name, typeof value === "string" ? role.name : role.id];
		});
		return [aboutPlayer, ...records].map((one) => Object.fromEntries(one));
	}

	private valueOf(
		name: string,
		{ type, length = 0 }: Field,
		place: number,
	): unknown {
		if (type === ProtocolDataType.DT_OBJECT) return length ? [] : {};
		const isText = type === ProtocolDataType.DT_STRING;
		const known = (this.known.get(name) ?? []).filter(
			(one) => (typeof one === "string") === isText,
		);
		const value = known[Math.min(place, known.length - 1)] ?? (isText ? "" : 1);
		return length && !isText ? [value] : value;
	}
}

const isLeaving = (id: number) => Number(LEAVING.test(messageName(id)));
