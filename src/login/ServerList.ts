import type { ServerNewEnum, ServerStateEnum } from "#core/enum/ChannelEnum";
import { isRecord } from "#utils/isRecord";

/** One game server as the server lists describe it. */
export interface ServerRecord {
	id: string;
	address: string;
	port: number;
	state: ServerStateEnum;
	is_new: ServerNewEnum | 0;
	name: string;
	/** The account's role there, where the list knows one. */
	role_name: string;
	role_level: number;
	/** Channel id. */
	platform: string;
	res_host: readonly string[];
	title: string;
	message: string;
	login_url: string;
	pay_url: string;
	/** The game socket uses TLS. */
	is_ssl: boolean;
	/** 1: only those who have a role there may enter. */
	isnoreg?: number;
	mix_serverid?: string;
	/** The id in lists of the traditional-Chinese edition. */
	serverid?: string;
	/** Which list the operator platform is asked for. */
	flag?: string;
}

/** A server as a list names it: with an id, and whatever else the service tells. */
export type ListedServer = Partial<ServerRecord> & Pick<ServerRecord, "id">;

/** The servers of one channel. */
export interface ServerList {
	readonly servers: ListedServer[];
	/** Ids of the servers that the account used last, latest first. */
	readonly last_servers: string[];
	/** The records of those, where a parent page keeps a history. */
	readonly login_history_list?: readonly ListedServer[];
}

type Reader = (value: unknown) => unknown;

const asText: Reader = String;
const asNumber: Reader = (value) => Number(value) || 0;

/** Services write numbers as texts and flags as numbers; here every key gets its one form. */
const FORMS: { readonly [K in keyof Required<ServerRecord>]: Reader } = {
	id: asText,
	address: asText,
	port: asNumber,
	state: asNumber,
	is_new: asNumber,
	name: asText,
	role_name: asText,
	role_level: asNumber,
	platform: asText,
	res_host: (value) => (Array.isArray(value) ? value.map(String) : []),
	title: asText,
	message: asText,
	login_url: asText,
	pay_url: asText,
	is_ssl: (value) => value === true || Number(value) === 1,
	isnoreg: asNumber,
	mix_serverid: asText,
	serverid: asText,
	flag: asText,
};

/** Reads a server from outside; keys that it lacks stay away. */
export function readServer(value: unknown): Partial<ServerRecord> {
	if (!isRecord(value)) return {};
	return Object.fromEntries(
		Object.entries(FORMS)
			.filter(([key]) => value[key] !== undefined && value[key] !== null)
			.map(([key, form]) => [key, form(value[key])]),
	);
}

/** Reads a server list from outside. One that is none at all gives nothing, so that it is asked for again. */
export function readServerList(value: unknown): ServerList | undefined {
	if (!isRecord(value) || !Array.isArray(value.servers)) return undefined;
	return {
		servers: value.servers
			.map(readServer)
			.map((server) => ({ ...server, id: server.id ?? server.serverid ?? "" }))
			.filter((server) => server.id !== ""),
		last_servers: Array.isArray(value.last_servers)
			? value.last_servers.map(String)
			: [],
	};
}
