import { Component } from "#engine/Component";
import type { ListedServer } from "#login/ServerList";
import type { ServerChooser } from "./ServerItemView";
import { ServerItemView2 } from "./ServerItemView2";
import { ServerListView } from "./ServerListView";

/** The servers that the player used last: the latest one large, the others in a list. */
export class ServerCommonUseView extends Component {
	init(
		history: readonly ListedServer[],
		first: ListedServer,
		window: ServerChooser,
	): void {
		this.node
			.part("last", ServerItemView2)
			.setData({ parent: window, server: first });
		this.node.part("others", ServerListView).init(history.slice(1), window);
	}
}
