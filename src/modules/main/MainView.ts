/*
 * Runs the last screen before the game: it offers a server, shows its state and enters it under
 * the right names. The current choice is the state shared by these steps: offerFirst sets it to
 * the first server, the server list replaces it through onServerChoose, and enter reads it.
 * Servers and roles arrive late, so after waiting the code checks whether the view or the choice
 * still holds. Entering first looks at the server again, then makes sure of the roles, and ends in
 * a warning or in entryServer.
 */
import { MavoPath } from "#config/MavoPath";
import { ServerStateEnum } from "#core/enum/ChannelEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { Label } from "#engine/Label";
import { type AssetType, resources } from "#engine/Resources";
import { Sprite } from "#engine/Sprite";
import { stage } from "#engine/Stage";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import type { ServerRoleRow } from "#login/channels/ChannelBase";
import { waitFor } from "#login/waitFor";
import { LoginScreen } from "#modules/login/LoginScreen";
import {
	askForRoles,
	type Choice,
	haveRolesOwnNames,
	isClosed,
	ownNames,
} from "#modules/server/choice";
import {
	type ServerChooser,
	warnOfMaintenance,
} from "#modules/server/ServerItemView";
import { serverState } from "#modules/server/serverState";
import { lang } from "#static_data/lang";
import { PACKED_TABLES } from "#static_data/Tables";
import { MessageBox } from "#utils/MessageBox";
import { openView, warn } from "#utils/ui";

const { MAINTAIN } = ServerStateEnum;
/** What comes next is fetched while the player looks at this screen. */
const NEXT: readonly (readonly [path: string, type: AssetType])[] = [
	[V.LOADING_RES_UI, "prefab"],
	[V.CHOOSE_ACCOUNT_VIEW, "prefab"],
	[`${MavoPath.STATIC_DATA}${PACKED_TABLES}.gz`, "binary"],
];

/** The last screen before the game: who plays, on which server, and the way in. */
export class MainView extends LoginScreen implements ServerChooser {
	/**
	 * Undefined until a server has been offered.
	 */
	private choice: Choice | undefined;
	/** The account's roles on that server, once the channel has told them. */
	private roles: readonly ServerRoleRow[] | undefined;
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
			server: () => openView(V.SERVER_VIEW, this),
			start: () => this.enter(),
			picAge: () => openView(V.AGE_TIP_VIEW),
			change_account: () => app.login.changeAccount(),
			btnNotice: () => openView(V.NOTICE_UI),
			cg: playFilm,
		});
		// Not awaited, so the buttons already work while the server list is on its way.
		void this.offerFirst();
	}

	override start(): void {
		for (const asset of NEXT) resources.preload(...asset);
	}

	override onDestroy(): void {
		// Gives back what start preloaded, using the same list so that the two stay in step.
		for (const asset of NEXT) resources.release(...asset);
	}

	/** Offers the server and finds out under which name the player has a role there. */
	async onServerChoose(choice: Choice): Promise<void> {
		const { server, names } = choice;
		// Stored before any waiting, so that the check at the end can tell whether this choice is
		// still the current one.
		this.choice = choice;
		// Roles of the server chosen before must not remain, because enter would take them for
		// this one's.
		this.roles = undefined;
		const { node } = this;
		const { text, color } = serverState(server);
		partOf(node, "server_name", Label).text = server.name ?? "";
		Object.assign(partOf(node, "state_text", Label), { text, color });
		partOf(node, "state", Sprite).path =
			`${MavoPath.UI}server/${server.state === MAINTAIN ? "d1416" : "d1414"}`;
		// No roles are needed when the choice brings its names along or the roles have no names of
		// their own.
		if (names || !haveRolesOwnNames()) return;
		const roles = await askForRoles(server);
		// The player may have picked another server during the request; the late answer for the
		// old one is then dropped.
		if (this.choice === choice) this.roles = roles;
	}

	private arrange(): void {
		const { node } = this;
		const sdk = SDKMgr.instance;
		const { isNative, isMiniGame } = runtime;
		const { isOwnPage, isSmallEndpoint } = app.server;
		const isTW = sdk.isTW();
		// In apps the account can be changed here unless the SDK manages it; elsewhere it depends
		// on the kind of page.
		showNodes(node, {
			btnNotice: !sdk.isAppStore(),
			layout: !isMiniGame,
			change_account: isNative
				? !sdk.isFromSdk()
				: isOwnPage || isSmallEndpoint,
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
		// The operator may have left some of these lines empty.
		const rights = [5, 6, 7].map((i) => partOf(node, `tips_${i}`, Label));
		// Each empty line is hidden, and the whole block goes when all three are empty.
		for (const line of rights) line.node.active = line.text !== "";
		showNodes(node, { layout2: rights.some(({ text }) => text !== "") });
	}

	private async offerFirst(): Promise<void> {
		const server = await waitFor(() => app.server.getFirstServer());
		if (!this.isValid) return;
		// The choice stays undefined, so a tap on start leads back here and asks for a server once
		// more.
		if (!server) {
			partOf(this.node, "server_name", Label).text = lang("main.tips.text5");
			return;
		}
		// Waits for the roles too, so that an entry without a tap finds them ready.
		await this.onServerChoose({ server });
		const isNewPlayer = runtime.isMiniGame && app.role.checkIsFirstInGame();
		if (this.startsAtOnce || isNewPlayer) await this.enter();
		else await app.login.showNoticeOnce();
	}

	private async enter(): Promise<void> {
		if (!this.choice) return this.offerFirst();
		await this.lookAgain(this.choice);
		// Read again, because lookAgain may have replaced the choice with newer data of the same
		// server.
		const { choice } = this;
		if (!this.isValid || !choice) return;
		const { server, names } = choice;
		if (server.state === MAINTAIN) return warnOfMaintenance();
		// The empty list asks whether the server is closed to somebody without a role there. If it
		// is, the real roles decide; if it is open and roles have no names of their own, no
		// request is made.
		const mustAsk = !names && (haveRolesOwnNames() || isClosed(server, []));
		// An empty list already fetched counts as an answer; only undefined leads to a new
		// request.
		const roles = this.roles ?? (mustAsk ? await askForRoles(server) : []);
		// Without an answer nobody knows as whom the player would enter.
		if (!roles || !this.isValid) return;
		// A choice that brought names skips this check, since roles may not have been fetched for
		// it.
		if (!names && isClosed(server, roles)) warn(lang("server.register.close"));
		else
			app.server.entryServer(
				server,
				undefined,
				names ?? ownNames(roles, server),
			);
	}

	/** A server that was under maintenance may have opened meanwhile; one that has refused the player may have closed. */
	private async lookAgain({ server, names }: Choice): Promise<void> {
		// Fetches a new list for a server under maintenance; otherwise the list at hand is enough.
		const list =
			server.state === MAINTAIN
				? await waitFor(() => app.server.askForServers())
				: app.server.servers;
		const news = list?.servers.find(({ id }) => id === server.id);
		// The same object means nothing new. Newer data goes through onServerChoose, so the state
		// on screen changes too, and the names are passed along to keep the chosen role.
		if (news && news !== server && this.isValid)
			await this.onServerChoose({ server: news, names });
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
		[V.MAIN_VIEW]: MainView;
	}
}
