import { RowFrame } from "#core/look/RowFrame";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { onTap } from "#engine/tap";
import type { ServerGroup } from "#login/ServerGroups";
import type { ListedServer } from "#login/ServerList";
import type { ServersView } from "./ServersView";

export interface ServerTab {
	readonly window: ServersView;
	/** None on the tab of the servers that the player used last. */
	readonly group?: ServerGroup;
}

/** One tab of the server choice. */
export class ServerGroupView extends ListItem<ServerTab> {
	private group: ServerGroup | undefined;

	override setData({ window, group }: ServerTab): void {
		this.init(window, group, !group);
	}

	init(window: ServersView, group?: ServerGroup, _isHistory = false): void {
		this.group = group;
		this.node.part("name", Label).text = group ? titleOf(group) : "最近登录";
		onTap(this.node, () => window.onGroupChoose(this));
	}

	/** The tab of the servers that the player used last. */
	get isLastLogin(): boolean {
		return !this.group;
	}

	get servers(): readonly ListedServer[] {
		return this.group?.list ?? [];
	}

	set selected(selected: boolean) {
		this.node.part("ground", RowFrame).isChosen = selected;
	}
}

function titleOf({ prefix, start, end, is_common_use }: ServerGroup): string {
	return is_common_use ? "已有角色" : `${prefix} ${start}-${end}服`.trim();
}
