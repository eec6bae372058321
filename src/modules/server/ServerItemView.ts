/*
 * Fills one row with a server's name, state and role, and passes a tap on to the chooser that came
 * with the data. setData keeps the item, and the tap reads it only when it happens, so a row that
 * is given new data answers for the new server. A server in maintenance does not reach the
 * chooser: its tap ends in a message.
 */
import { ServerNewEnum, ServerStateEnum } from "#core/enum/ChannelEnum";
import { partOf, showNodes } from "#core/view/lookup";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { SceneNode } from "#engine/SceneNode";
import type { ListedServer } from "#login/ServerList";
import { lang } from "#static_data/lang";
import { MessageBox } from "#utils/MessageBox";
import type { Choice } from "./choice";
import { serverState } from "./serverState";

/** Whoever takes the chosen server. */
export interface ServerChooser {
	onServerChoose(choice: Choice): unknown;
}

export interface ServerItem {
	readonly parent: ServerChooser;
	readonly server: ListedServer;
}

/**
 * Opacity of a row whose server is in maintenance; other rows get 255.
 */
const MAINTAINED = 140;

/** One server in a list, with the player's role there. */
export class ServerItemView extends ListItem<ServerItem> {
	private item: ServerItem | undefined;

	get server(): ListedServer | undefined {
		return this.item?.server;
	}

	override setData(item: ServerItem): void {
		this.item = item;
		writeServer(this.node, item.server);
		this.node.ensure(Button).onClick(() => this.choose());
	}

	private choose(): void {
		const { server, item } = this;
		if (!server) return;
		// The choice carries no names here, so finding the role to log in with is left to the
		// chooser.
		if (server.state === ServerStateEnum.MAINTAIN) warnOfMaintenance();
		else void item?.parent.onServerChoose({ server });
	}
}

export function warnOfMaintenance(): void {
	MessageBox.Show(lang("server.choose.error.text1"), { noCancel: true });
}

/** Writes name, state and role into a row. */
function writeServer(node: SceneNode, server: ListedServer): void {
	// role_name gets no default, because missing and empty differ: "" with level 0 shows the text
	// for no role, while undefined with level 0 hides the role part.
	const { name = "", role_name, role_level = 0 } = server;
	// Some lists tell nothing of roles.
	const hasNone = role_name === "" && role_level === 0;
	const write = (label: string, text: string) => {
		partOf(node, label, Label).text = text;
	};
	write("name", name);
	write("level", role_level > 0 ? lang("server.choose.text7", role_level) : "");
	write("role_name", hasNone ? "尚无角色" : (role_name ?? ""));
	showNodes(node, {
		new: server.is_new === ServerNewEnum.NEW,
		level: role_level > 0,
		role: hasNone || Boolean(role_name) || role_level > 0,
	});
	const { text, color } = serverState(server);
	Object.assign(partOf(node, "state", Label), { text, color });
	// Opacity is written in both cases, so a row filled again does not stay faded from its former
	// server.
	const isOpen = server.state !== ServerStateEnum.MAINTAIN;
	node.opacity = isOpen ? 255 : MAINTAINED;
}
