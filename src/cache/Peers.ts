import { Cache } from "#cache/Cache";
import { UrlConfig } from "#core/config/UrlConfig";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Peer = ReceivedRecord<typeof P.S_2_C_PEER_STATE>["peers"][number];

/** The servers that play together with the role's own, and where each keeps its battle reports. */
export class Peers extends Cache {
	list: readonly Peer[] = [];
	/** Id of the role's own server. */
	localServerId = app.server?.ident ?? "";

	constructor() {
		super("Peers");
		this.on(P.S_2_C_PEER_STATE, ({ peers }) => {
			this.list = peers;
		});
		this.on(P.S_2_C_PEER_LOCAL_SERVERID, ({ server_id }) => {
			this.localServerId = server_id;
		});
	}

	/** Name of the role's own server. */
	get peerName(): string {
		return this.find(this.localServerId)?.name ?? app.server.name;
	}

	/** Who keeps the own server's reports; empty when the report service itself does. */
	get reportHost(): string {
		return this.getPeerServerUrl(this.localServerId);
	}

	/** A host name, possibly with a port; empty for an unknown server. */
	getPeerServerUrl(serverId: string): string {
		return this.find(serverId)?.report_address ?? "";
	}

	/** Whether one of these servers, or the arena, keeps its reports there. */
	keepsReports(host: string): boolean {
		const hosts = this.list.map(({ report_address }) => report_address);
		return [...hosts, app.role.arena.reportAddress].some(
			(one) => nameOf(one) === nameOf(host),
		);
	}

	/** The page that replays a report for anybody. */
	reportShareAddress(bid: string, host = this.reportHost): string {
		const query = new URLSearchParams({ bid, ...(host && { host }) });
		return runtime.absolute(`${UrlConfig.getShareBattleReportAddr()}?${query}`);
	}

	private find(serverId: string): Peer | undefined {
		return this.list.find(({ server_id }) => server_id === serverId);
	}
}

/** Links name a host with its port or without it. */
const nameOf = (host: string) => host.split(":")[0]?.toLowerCase();
