import { MavoPath } from "#config/MavoPath";
import { ServerStateEnum } from "#core/enum/ChannelEnum";
import { APPSTORE_LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { Label } from "#engine/Label";
import { type AssetType, resources } from "#engine/Resources";
import { Sprite } from "#engine/Sprite";
import { stage } from "#engine/Stage";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import type { ListedServer } from "#login/ServerList";
import { askChannel, waitFor } from "#modules/login/channel";
import { LoginScreen } from "#modules/login/LoginScreen";
import {
	type ServerChooser,
	warnOfMaintenance,
} from "#modules/server/ServerItemView";
import { takeLoginName } from "#modules/server/ServersView";
import { serverState } from "#modules/server/serverState";
import { lang } from "#static_data/lang";
import { PACKED_TABLES } from "#static_data/Tables";
import { MessageBox } from "#utils/MessageBox";
import { openView } from "#utils/ui";

const { MAINTAIN } = ServerStateEnum;
/** What comes next is fetched while the player looks at this screen. */
const NEXT: readonly (readonly [path: string, type: AssetType])[] = [
	[ViewModule.LOADING_RES_UI, "prefab"],
	[ViewModule.CHOOSE_ACCOUNT_VIEW, "prefab"],
	[`${MavoPath.STATIC_DATA}${PACKED_TABLES}.gz`, "binary"],
];

/** The last screen before the game: who plays, on which server, and the way in. */
export class MainView extends LoginScreen implements ServerChooser {
	private server: ListedServer | undefined;
	private startsAtOnce = false;

	/** A new player may be led on without a tap. */
	override init(startsAtOnce = false): void {
		this.startsAtOnce = startsAtOnce;
	}

	override onLoad(): void {
		super.onLoad();
		const ground = stage.scene.find("Canvas/mainBg");
		if (ground) ground.active = false;
		app.guide.resetGuide();
		this.arrange();
		onTaps(this.node, {
			server: () => openView(ViewModule.SERVER_VIEW, this),
			start: () => this.enter(),
			picAge: () => openView(ViewModule.AGE_TIP_VIEW),
			change_account: () => app.login.changeAccount(),
			btnNotice: () => openView(ViewModule.NOTICE_UI),
			cg: playFilm,
		});
		void this.offerFirst();
	}

	override start(): void {
		for (const asset of NEXT) resources.preload(...asset);
	}

	override onDestroy(): void {
		for (const asset of NEXT) resources.release(...asset);
	}

	/** Offers the server and finds out under which name the player has a role there. */
	async onServerChoose({ server }: { server: ListedServer }): Promise<void> {
		this.server = server;
		const { node } = this;
		const { text, color } = serverState(server);
		partOf(node, "server_name", Label).text = server.name ?? "";
		Object.assign(partOf(node, "state_text", Label), { text, color });
		partOf(node, "state", Sprite).path =
			`${MavoPath.UI}server/${server.state === MAINTAIN ? "d1416" : "d1414"}`;
		const sdk = SDKMgr.instance;
		const hasOneName = sdk.isDovi() || sdk.isTW();
		if (hasOneName && account.loginType !== APPSTORE_LOGIN_TYPE.MAVO) return;
		const reply = await askChannel((channel) => channel.getServerRoles(server));
		if (this.server === server) takeLoginName(reply?.data ?? [], server);
	}

	private arrange(): void {
		const { node } = this;
		const sdk = SDKMgr.instance;
		const { isNative, isMiniGame } = runtime;
		const isTW = sdk.isTW();
		showNodes(node, {
			btnNotice: !sdk.isAppStore(),
			layout: !isMiniGame,
			change_account: !(isNative && sdk.isFromSdk()),
			labelVersion: isNative,
			tips: !isTW,
			picAge: !isTW,
		});
		const write = (label: string, text: string) => {
			partOf(node, label, Label).text = text;
		};
		if (sdk.checkAge18()) write("age", "18+");
		write("account_name", account.username);
		if (isNative)
			write(
				"labelVersion",
				`V${sdk.getGameVersionName()}-${app.hotUpdate?.currentVersion ?? ""}`,
			);
		if (sdk.isAppStore())
			for (const i of [0, 1, 2])
				write(`tips_${5 + i}`, lang(`game.copyright.info2${i}`));
	}

	private async offerFirst(): Promise<void> {
		const server = await waitFor(() => app.server.getFirstServer());
		if (!this.isValid) return;
		if (!server) {
			partOf(this.node, "server_name", Label).text = lang("main.tips.text5");
			return;
		}
		await this.onServerChoose({ server });
		const isNewPlayer = runtime.isMiniGame && app.role.checkIsFirstInGame();
		if (this.startsAtOnce || isNewPlayer) await this.enter();
		else app.login.showNoticeOnce();
	}

	private async enter(): Promise<void> {
		if (!this.server) return this.offerFirst();
		const server = await this.newsOf(this.server);
		if (!this.isValid) return;
		if (server.state === MAINTAIN) warnOfMaintenance();
		else if (await this.mayEnter(server)) app.server.entryServer(server);
	}

	/** A server that was under maintenance may have opened meanwhile. */
	private async newsOf(server: ListedServer): Promise<ListedServer> {
		if (server.state !== MAINTAIN) return server;
		app.server.clearServers();
		const list = await waitFor(() => app.server.getServers());
		return list?.servers.find(({ id }) => id === server.id) ?? server;
	}

	/** Servers without registration let in those who have a role there. The others are told why not. */
	private async mayEnter(server: ListedServer): Promise<boolean> {
		if (server.isnoreg !== 1) return true;
		const reply = await askChannel((channel) => channel.getServerRoles(server));
		const hasRole = Boolean(reply?.data?.length);
		// A query that failed has said so itself.
		if (reply && !hasRole) app.ui.showHyperText(lang("server.register.close"));
		return hasRole;
	}
}

/** Apps bring the opening film along; pages show what the start scene has. */
function playFilm(): void {
	if (runtime.isNative) {
		SDKMgr.instance.playCG();
		return;
	}
	MessageBox.Show(lang("server.login.text9"), null, () => {
		const canvas = stage.scene.need("Canvas");
		canvas.need("UIRoot").active = false;
		canvas.need("cg_ui").active = true;
	});
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.MAIN_VIEW]: MainView;
	}
}
