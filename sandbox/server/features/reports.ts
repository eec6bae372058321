import { gzipSync } from "node:zlib";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { servers } from "#sandbox/accounts/servers";
import { Feature } from "../Feature";
import type { Game } from "../Game";
import { reply } from "../Reply";

const MOST_REPORTS = 500;
/** Bytes from which a file is compressed. */
const PACKED_FROM = 600;
/** The counter of an id is 16 bits wide. */
const COUNTS = 65_536;

/** The latest battle reports of a server, and the peers whose reports can be replayed. */
export const reports = new Feature("reports", {
	shared: () => ({
		count: 0,
		/** Oldest first, in base 64. */
		files: [] as [id: string, file: string][],
		/** The same for fights in which no role took part. */
		rivalFiles: [] as [id: string, file: string][] | undefined,
	}),
});

// No peer has a report host of its own: the report service finds the server in the id.
reports.onArrival(({ game }) => [
	reply(P.S_2_C_PEER_STATE, {
		peers: servers.map(({ id, name }) => ({
			server_id: id,
			name,
			report_address: "",
		})),
	}),
	reply(P.S_2_C_PEER_LOCAL_SERVERID, { server_id: game.saved.server }),
]);

/** Keeps a report's file and returns its id: date, server and a counter. */
export function storeReport(
	game: Game,
	file: Uint8Array,
	isAmongRivals = false,
): string {
	const state = reports.ofAll(game);
	const { date } = clock;
	const day = [
		date.getFullYear() % 100,
		(date.getMonth() + 1).toString(16),
		date.getDate(),
	]
		.map((part) => String(part).padStart(2, "0"))
		.join("");
	const id =
		day + game.saved.server.padStart(6, "0") + (state.count++ % COUNTS);
	const kept = file.length < PACKED_FROM ? Buffer.from(file) : gzipSync(file);
	const shelf = isAmongRivals ? "rivalFiles" : "files";
	state[shelf] = [
		...(state[shelf] ?? []).slice(1 - MOST_REPORTS),
		[id, kept.toString("base64")],
	];
	return id;
}

export function storedReport(game: Game, id: string): Uint8Array | undefined {
	const { files, rivalFiles = [] } = reports.ofAll(game);
	const found = [...files, ...rivalFiles].find(([known]) => known === id);
	return found && Buffer.from(found[1], "base64");
}

export const serverOfReport = (id: string): string =>
	String(Number(id.slice(6, 12)));

export const serverNameOf = (game: Game): string =>
	servers.find(({ id }) => id === game.saved.server)?.name ?? "";
