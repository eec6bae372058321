/*
 * Pairs each server with the chooser that its tap reports to and hands the pairs to a scrolling
 * list as row data, in the order given.
 */
import { Component } from "#engine/Component";
import { DataScrollList } from "#engine/DataScrollList";
import type { ListedServer } from "#login/ServerList";
import type { ServerChooser } from "./ServerItemView";
import { ServerItemView } from "./ServerItemView";

/** The servers of one tab. */
export class ServerListView extends Component {
	init(servers: readonly ListedServer[], parent: ServerChooser): void {
		this.node
			.part("rows", DataScrollList)
			.of(ServerItemView)
			.setData(servers.map((server) => ({ parent, server })));
	}
}
