import { ChannelEnum, ServerStateEnum } from "#core/enum/ChannelEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { guard } from "#engine/fault";
import { type AccountNames, account } from "#framework/Account";
import { app } from "#framework/app";
import { localStore } from "#framework/LocalStore";
import { runtime } from "#framework/runtime";
import { lang } from "#static_data/lang";
import type { ChannelBase } from "./channels/ChannelBase";
import { ChannelFactory } from "./channels/ChannelFactory";
import {
	groupById,
	groupByName,
	idOf,
	NARROW,
	NARROW_IOS,
	type ServerGroup,
	WIDE,
} from "./ServerGroups";
import type { ListedServer, ServerList, ServerRecord } from "./ServerList";

/** By channel: the lists, and the questions for one that are still open. */
interface KnownServers {
	readonly lists: Map<string, ServerList>;
	readonly requests: Map<string, Promise<ServerList | undefined>>;
}

/** The server that the player has chosen, the server lists of the channels, and the way into a server. */
export class ServerConfig {
	/** Inside a parent page, which logs in, lists the servers and takes payments. */
	inH5Sdk = false;
	/** Inside a phone app's web view, which takes payments and account switches. */
	isSmallEndpoint = false;
	/** Tabs of the server choice window, in its order. */
	_groups: ServerGroup[] = [];

	private readonly record: ServerRecord = {
		id: "",
		address: "",
		port: 0,
		state: 0,
		is_new: 0,
		name: "",
		role_name: "",
		role_level: 0,
		platform: ChannelEnum.DOVI,
		res_host: [],
		title: "",
		message: "",
		login_url: "",
		pay_url: "",
		is_ssl: false,
	};
	/** Lists tell of an account's roles, so each log-in begins without any. */
	private readonly known = new WeakMap<AccountNames, KnownServers>();

	// The chosen server

	get config(): ServerRecord {
		return this.record;
	}

	/** Keys that the given record lacks keep their values. */
	set config(record: Partial<ServerRecord>) {
		Object.assign(this.record, record);
	}

	get host(): string {
		return this.record.address;
	}

	set host(address: string) {
		this.record.address = address;
	}

	get port(): number {
		return this.record.port;
	}

	set port(port: number) {
		this.record.port = port;
	}

	get ident(): string {
		return this.record.id;
	}

	get name(): string {
		return this.record.name;
	}

	set name(name: string) {
		this.record.name = name;
	}

	get resHost(): readonly string[] {
		return this.record.res_host;
	}

	get loginUrl(): string {
		return this.record.login_url;
	}

	get title(): string {
		return this.record.title;
	}

	get message(): string {
		return this.record.message;
	}

	get payUrl(): string {
		return this.record.pay_url;
	}

	get mix_serverid(): string | undefined {
		return this.record.mix_serverid;
	}

	get isnoreg(): number | undefined {
		return this.record.isnoreg;
	}

	/** Channel id; an app knows its own. */
	get platform(): string {
		return runtime.isNative
			? SDKMgr.instance.getPlatform()
			: this.record.platform;
	}

	set platform(channel: string) {
		this.record.platform = channel;
	}

	/** The game logs its players in itself, without an app or a page around it that would do so. */
	get isOwnPage(): boolean {
		const isPc = this.platform === ChannelEnum.PC;
		return runtime.isBrowser && !this.isSmallEndpoint && isPc;
	}

	/** The game socket goes over TLS. */
	get isSsl(): boolean {
		return runtime.isMiniGame || this.record.is_ssl;
	}

	set isSsl(on: boolean) {
		this.record.is_ssl = on;
	}

	/** Null when the server's record has no such key. */
	getConfigByField<K extends keyof ServerRecord>(
		key: K,
	): ServerRecord[K] | null {
		return this.record[key] ?? null;
	}

	/** Takes over the values of keys that the chosen server has already. */
	updateConfig(record: Partial<ServerRecord>): void {
		Object.assign(
			this.record,
			Object.fromEntries(
				Object.entries(record).filter(([key]) => key in this.record),
			),
		);
	}

	// The channel

	get getChannel(): ChannelBase {
		return ChannelFactory.getChannel(this.platform);
	}

	get channelHandler(): ChannelBase {
		return ChannelFactory.getChannelHandler(this.platform);
	}

	// Server lists

	/** The present channel's list, if it is known. */
	get servers(): ServerList | undefined {
		return this.ofAccount.lists.get(listKey(this.platform));
	}

	set servers(list: ServerList) {
		this.ofAccount.lists.set(listKey(this.platform), list);
		this.sortServers();
	}

	/** Forgets every list, also those that are on their way. */
	clearServers(): void {
		this.known.delete(account.owner);
	}

	/** The channel's list; it is asked for until there is one. Fails when the service cannot be reached. */
	async getServers(platform = this.platform): Promise<ServerList> {
		const known = this.ofAccount.lists.get(listKey(platform));
		return known?.servers.length ? known : this.askForServers(platform);
	}

	/** Asks the channel how its servers are by now. The known list stays until there is another one. */
	async askForServers(platform = this.platform): Promise<ServerList> {
		const key = listKey(platform);
		const { ofAccount } = this;
		const { lists, requests } = ofAccount;
		const request = requests.get(key) ?? this.channelHandler.getServerList();
		requests.set(key, request);
		try {
			const list = await request;
			if (list?.servers.length) {
				lists.set(key, list);
				if (ofAccount === this.ofAccount) this.sortServers();
			}
			return lists.get(key) ?? list ?? { servers: [], last_servers: [] };
		} finally {
			if (requests.get(key) === request) requests.delete(key);
		}
	}

	private get ofAccount(): KnownServers {
		const { owner } = account;
		const known = this.known.get(owner) ?? {
			lists: new Map(),
			requests: new Map(),
		};
		this.known.set(owner, known);
		return known;
	}

	/** Builds the tabs of the server choice window anew; without servers they stay. */
	sortServers(): void {
		const servers = this.servers?.servers;
		if (!servers?.length) return;
		const { DOVI, DOVI_TEST_IOS } = ChannelEnum;
		const { isMiniGame, isNative, os } = runtime;
		if (!isMiniGame && isOneOf(this.platform, [DOVI, DOVI_TEST_IOS])) {
			this._groups = groupById(servers);
			return;
		}
		const isWide = isMiniGame || SDKMgr.instance.isAppStore();
		if (!isWide && SDKMgr.instance.isTW())
			for (const server of servers) server.id = server.serverid ?? server.id;
		const narrow = isNative && os === "ios" ? NARROW_IOS : NARROW;
		this._groups = groupByName(servers, isWide ? WIDE : narrow, lang);
	}

	/** Whether a server is known that the player has used. */
	async isFirstLogin(): Promise<boolean> {
		return this.usedServers(await this.getServers()).length > 0;
	}

	private usedServers({ last_servers }: ServerList): readonly string[] {
		return last_servers.length
			? last_servers
			: localStore
					.get(lastServerKey(), localStore.get<string>(LAST_SERVER, []))
					.map(String);
	}

	/**
	 * The server to offer first: the newest that the player has used, else the newest that takes him; false when there is none.
	 * Where a page leads players straight into the game nobody may keep a list: then it is the one that they came for.
	 */
	async getFirstServer(): Promise<ListedServer | false> {
		const present = this.host ? { ...this.record } : false;
		const list = await this.getServers().catch((error: unknown) => {
			if (!present) throw error;
			return { servers: [], last_servers: [] };
		});
		const { servers } = list;
		servers.sort(
			(a, b) => (b.is_new ?? 0) - (a.is_new ?? 0) || idOf(b) - idOf(a),
		);
		const used = this.usedServers(list);
		return (
			servers.find((one) => used.includes(one.id) && !turnsAway(one)) ??
			servers.find(takesNewcomers) ??
			servers[0] ??
			present
		);
	}

	// The way in

	/**
	 * Makes the server the present one and connects to it. The callback runs once the game has been loaded.
	 * The account plays under its own names unless one of its roles has others.
	 */
	entryServer(
		record: Partial<ServerRecord>,
		callback?: () => void,
		names?: Partial<AccountNames>,
	): void {
		this.config = record;
		const { id, address: server, port } = this.record;
		account.play({ ...account.owner, ...names, serverId: id });
		app.role.resetVars();
		this.reportEnterServer(record);
		this.servers?.last_servers.unshift(id);
		localStore.set(lastServerKey(), [id]);
		const { loginname, fcm } = account;
		app.login.start(loginname, id, fcm, { server, port }, callback);
	}

	reportEnterServer(record: Partial<ServerRecord>): void {
		guard("reporting the entered server", () =>
			this.channelHandler.enterServer(record),
		);
	}
}

/** Pages without a channel use the list of the operator platform. */
function listKey(platform: string): string {
	return platform === ChannelEnum.NONE || !platform
		? ChannelEnum.DOVI
		: platform;
}

/** Where the device keeps the last server of whoever played before it was kept by account. */
const LAST_SERVER = "last_login_server";
/** Several accounts may play on one device. */
const lastServerKey = () => `${LAST_SERVER} ${account.owner.accountUniqueId}`;

const takesNewcomers = ({ isnoreg, state }: ListedServer) =>
	isnoreg !== 1 && state !== ServerStateEnum.MAINTAIN;

/** The list knows that the account has no role there and can't make one. */
const turnsAway = (server: ListedServer) =>
	!takesNewcomers(server) && server.role_name === "" && !server.role_level;

function isOneOf(platform: string, channels: readonly string[]): boolean {
	return channels.includes(platform);
}
