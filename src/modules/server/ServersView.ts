import { ChannelEnum, ServerStateEnum } from "#core/enum/ChannelEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { PopView } from "#core/view/PopView";
import { clock } from "#engine/clock";
import { DataScrollList } from "#engine/DataScrollList";
import { escapeMarkup } from "#engine/richMarkup";
import type { AccountNames } from "#framework/Account";
import { app } from "#framework/app";
import type { ServerRoleRow } from "#login/channels/ChannelBase";
import type { ListedServer, ServerList } from "#login/ServerList";
import { waitFor } from "#login/waitFor";
import { lang } from "#static_data/lang";
import { MessageBox } from "#utils/MessageBox";
import { openView, warn } from "#utils/ui";
import {
	askForRoles,
	type Choice,
	haveRolesOwnNames,
	isClosed,
	namesOf,
	ownNames,
} from "./choice";
import { ServerCommonUseView } from "./ServerCommonUseView";
import { ServerGroupView, type ServerTab } from "./ServerGroupView";
import type { ServerChooser } from "./ServerItemView";
import { ServerListView } from "./ServerListView";

/** Milliseconds after the choice of a tab in which no other one is taken. */
const TAB_PAUSE = 500;
const MINI_GAME_SHIFT = 60;
/** From row to row, and the room between two. */
const [ROW, GAP] = [80, 8];
/** The river below the rows is no lower than this. */
const LEAST_RIVER = 72;

/** All servers in tabs. Before the game it tells the start view of the choice, in the game it leads there. */
export class ServersView extends PopView {
	private opener: ServerChooser | undefined;
	private tab: ServerGroupView | undefined;
	private nextChoice = 0;
	private history: readonly ListedServer[] = [];

	override init(opener?: ServerChooser): void {
		this.opener = opener;
	}

	override onLoad(): void {
		if (MinGameCtl.instance.isMiniGame)
			this.node.need("bg/btnClose").x -= MINI_GAME_SHIFT;
	}

	override start(): void {
		void waitFor(async () => {
			const { servers, login_history_list = [] } = await latestServers();
			if (!servers.length || !this.isValid) return;
			this.history = login_history_list.filter(({ id }) => id);
			this.showTabs();
		});
	}

	/** Shows the tab's servers; false when the last choice was too short ago. */
	onGroupChoose(tab: ServerGroupView): boolean {
		if (clock.now < this.nextChoice) {
			warn(lang("click.too.fast"));
			return false;
		}
		this.nextChoice = clock.now + TAB_PAUSE;
		if (this.tab) this.tab.selected = false;
		tab.selected = true;
		this.tab = tab;
		this.fill(tab);
		return true;
	}

	async onServerChoose({ server }: Choice): Promise<void> {
		const roles = await this.rolesOn(server);
		if (!roles || !this.isValid) return;
		if (isClosed(server, roles) && !SDKMgr.instance.isTW())
			warn(lang("server.register.close"));
		else if (this.opener) this.choose(this.opener, server, roles);
		else this.changeServer(server, roles);
	}

	private showTabs(): void {
		const groups = app.server._groups.filter(({ list }) => list.length);
		const tabs: ServerTab[] = groups.map((group) => ({ window: this, group }));
		if (this.history.length) tabs.unshift({ window: this });
		const list = this.node
			.part("bg/server_group", DataScrollList)
			.of(ServerGroupView);
		list.setData(tabs);
		const first = list.rows[0]?.get(ServerGroupView);
		if (first) this.onGroupChoose(first);
	}

	private fill(tab: ServerGroupView): void {
		const list = this.node.part("bg/server_list", ServerListView);
		const last = this.node.part("bg/common_use_server", ServerCommonUseView);
		const [first] = this.history;
		list.node.active = !tab.isLastLogin;
		last.node.active = tab.isLastLogin;
		if (!tab.isLastLogin) list.init(tab.servers, this);
		else if (first) last.init(this.history, first, this);
		// Servers stand in two columns, the last one used in a row of its own.
		const places = tab.isLastLogin
			? this.history.length + 1
			: tab.servers.length;
		this.showRiver(Math.ceil(places / 2));
	}

	/** The river takes the room that tabs and rows leave. */
	private showRiver(rows: number): void {
		const tabs = this.node.part("bg/server_group", DataScrollList);
		const used = ROW * Math.max(rows, tabs.data.length) + GAP;
		const left = tabs.node.height - used;
		const river = this.node.need("bg/river");
		river.active = left >= LEAST_RIVER;
		if (river.active) river.height = left;
	}

	/** The player's roles on the server, as far as the channel keeps them apart; nothing when it could not tell. */
	private async rolesOn(
		server: ListedServer,
	): Promise<readonly ServerRoleRow[] | undefined> {
		const mustAsk = !SDKMgr.instance.isTW() && isClosed(server, []);
		return haveRolesOwnNames() || mustAsk ? askForRoles(server) : [];
	}

	/** Before the game the start view takes the server, and players with several roles choose one. */
	private choose(
		opener: ServerChooser,
		server: ListedServer,
		roles: readonly ServerRoleRow[],
	): void {
		const choose = (names?: Partial<AccountNames>) => {
			this.disposeSelf();
			opener.onServerChoose({ server, names });
		};
		if (SDKMgr.instance.isDovi() || roles.length <= 1) choose();
		else chooseRole(roles, choose);
	}

	private changeServer(
		server: ListedServer,
		roles: readonly ServerRoleRow[],
	): void {
		// A parent page knows no roles, whatever its channel.
		const isMavo =
			SDKMgr.instance.getPlatform() === ChannelEnum.MAVO && !app.server.inH5Sdk;
		const [role] = roles;
		if (isMavo && !role) return;
		if (isMavo && roles.length > 1) {
			chooseRole(roles, (names) => enter({ server, names }));
			return;
		}
		this.disposeSelf();
		const names = isMavo && role ? namesOf(role) : ownNames(roles, server);
		MessageBox.Show(
			lang("server.choose.error.text2", escapeMarkup(server.name ?? "")),
			null,
			() => app.login.logOut(() => enter({ server, names })),
		);
	}
}

/** The known list, unless a server may have come back from its maintenance since. */
async function latestServers(): Promise<ServerList> {
	const known = await app.server.getServers();
	const { MAINTAIN } = ServerStateEnum;
	if (!known.servers.some(({ state }) => state === MAINTAIN)) return known;
	return app.server.askForServers().catch(() => known);
}

function chooseRole(
	roles: readonly ServerRoleRow[],
	cb: (names: Partial<AccountNames>) => void,
): void {
	openView(V.CHOOSE_ROLE_FOR_MAVO_VIEW, { roles, cb });
}

function enter({ server, names }: Choice): void {
	app.ui.hideAll();
	app.server.entryServer(server, undefined, names);
}

declare module "#core/view/Views" {
	interface Views {
		[V.SERVER_VIEW]: ServersView;
	}
}
