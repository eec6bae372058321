import { CommonConfig } from "#core/config/CommonConfig";
import { ServerRetStatusEnum } from "#core/enum/ChannelEnum";
import { FcmVerifyMode } from "#core/enum/FcmEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import type { Reply } from "#login/channels/AccountService";
import {
	ChannelBase,
	plainId,
	type ServerRoleRow,
} from "#login/channels/ChannelBase";
import {
	type ListedServer,
	readServerList,
	type ServerList,
} from "#login/ServerList";
import { isRecord } from "#utils/isRecord";
import { moneyOrder } from "#utils/moneyOrder";
import { openView } from "#utils/ui";

/** Milliseconds in which the page should answer. */
const PATIENCE = 3000;

/**
 * Called with the list that the page has been asked for anew, whichever adapter hears it. The page answers
 * by logging the same player in again. That must not end his game, so late answers are awaited, too.
 */
const questions = new Set<(list: ServerList) => void>();

/** The page around the game: it logs the player in, lists the servers and takes payments, all by notices. */
export class CommonSdk extends ChannelBase {
	/** Which operation takes which notice of the page. */
	readonly eventTypes = {
		server_list: "receiveServers",
		login: "login",
		receive_fcm_certificate: "receiveFcmCertificate",
	} as const;

	private readonly lists = new Map<string, readonly ListedServer[]>();
	/** A log-in whose channel has no server list yet. */
	private early:
		| { readonly channel: string; readonly notice: unknown }
		| undefined;

	// Notices from the page

	receiveServers(notice: unknown): void {
		const list = readServerList(notice);
		if (!list || !isRecord(notice)) return;
		const channel = String(notice.channel);
		this.lists.set(channel, list.servers);
		if (this.early?.channel === channel) void this.login(this.early.notice);
	}

	override async login(notice: unknown): Promise<null> {
		if (!isRecord(notice)) return null;
		const channel = String(notice.channel);
		const servers = this.lists.get(channel);
		this.early = servers ? undefined : { channel, notice };
		if (!servers) return null;
		const last = Array.isArray(notice.last_servers)
			? notice.last_servers.map(String)
			: [];
		const list = {
			servers: [...servers],
			last_servers: last,
			login_history_list: servers.flatMap((server) =>
				last.filter((id) => id === server.id).map(() => server),
			),
		};
		const loginname = String(notice.login_name ?? "");
		const [oldest] = questions;
		if (oldest && loginname === account.owner.loginname) {
			for (const tell of questions) tell(list);
			// Other listeners hear the same notice.
			queueMicrotask(() => questions.delete(oldest));
			return null;
		}
		app.server.platform = channel;
		app.login.become(loginname, String(notice.unique_account_id ?? ""));
		app.server.servers = list;
		app.ui.hide(V.MAIN_VIEW);
		app.ui.show(V.MAIN_VIEW, ViewShowType.REPLACE_ALL);
		return null;
	}

	receiveFcmCertificate(notice: unknown): void {
		if (!isRecord(notice) || !notice.name || !notice.id_num) return;
		const { name, id_num } = notice;
		app.role.fcm.sendVerify(String(name), String(id_num), FcmVerifyMode.GAME);
	}

	// Notices to the page

	/** Has the page log the player in, which also tells the servers. */
	askForServers(): void {
		questions.clear();
		runtime.postToParentPage("get_servers");
	}

	override enterServer(): void {
		runtime.postToParentPage("enter_server", { server_id: account.serverId });
	}

	/** Tells of the present role, whatever the caller knows. */
	override async reportPlayerInfo(): Promise<boolean> {
		const { role, server } = app;
		runtime.postToParentPage("role_up_report", {
			is_new: role.isCreateRole || role.level === CommonConfig.INIT_LEVEL,
			server_id: account.serverId,
			role_id: plainId(role.accId),
			role_name: role.accName,
			role_balance: role.gold,
			vip_level: role.vipLevel,
			role_level: role.level,
			corp_id: role.crops.cropsId,
			corp_name: role.crops.getCropsName(),
			power: role.fightForce,
			server_name: server.name,
		});
		return true;
	}

	requestFcmCertificate(): void {
		runtime.postToParentPage("request_fcm_certificate");
	}

	override pay(
		cash: number,
		goodsName?: string | number,
		giftId?: string | number,
	): void {
		const { role, server } = app;
		const order = {
			goods_name: goodsName,
			cash,
			role_id: plainId(role.accId),
			role_name: role.accName,
			server_id: account.serverId,
			server_name: server.name,
			role_level: role.level,
			balance: role.gold,
			vip_level: role.vipLevel,
			gift_id: giftId,
		};
		moneyOrder.start(() => runtime.postToParentPage("create_order", order));
	}

	/** Without a price the player chooses one. */
	goToPay(price?: number, name?: string, giftId?: string | number): void {
		if (!price) {
			this.getPayUrl();
			return;
		}
		this.pay(price, name || (giftId ? `礼包: ${giftId}` : name), giftId);
	}

	override getPayUrl(): string {
		openView(V.RECHARGE_VIEW);
		return "";
	}

	// What other channels ask a service

	/** What the page has told already, else what it tells when it is asked: it logs the same player in again. */
	override async getServerList(): Promise<ServerList | undefined> {
		const servers = this.lists.get(app.server.platform);
		if (servers) return { servers: [...servers], last_servers: [] };
		if (!runtime.parentPage) return undefined;
		runtime.postToParentPage("get_servers");
		return new Promise((told) => {
			questions.add(told);
			clock.after(PATIENCE, () => told(undefined));
		});
	}

	override async getServerRoles(): Promise<Reply<readonly ServerRoleRow[]>> {
		return { status: ServerRetStatusEnum.SUCCESS, info: "", data: [] };
	}
}
