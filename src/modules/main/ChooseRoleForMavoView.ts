/*
 * Lets the player choose among roles that log in under their own names and gives those names to a
 * callback. init builds the cards, and the first one chooses itself, which fills currentRole
 * before any tap. The entry button then closes the window and passes the names on.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { onTaps } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import type { Element } from "#engine/jsx-runtime";
import { type AccountNames, account } from "#framework/Account";
import type { ServerRoleRow } from "#login/channels/ChannelBase";
import {
	type ChoosableRole,
	ChooseRoleForMavoItemView,
} from "./ChooseRoleForMavoItemView";
import { RoleRow } from "./RoleRow";
import { reportRoles } from "./reportRoles";

interface Choice {
	readonly roles: readonly ServerRoleRow[];
	/** Takes the names under which the chosen role logs in. */
	readonly cb: (names: Partial<AccountNames>) => void;
}

/** Lets players whose roles log in under names of their own choose one before they enter the server. */
export class ChooseRoleForMavoView extends PopView {
	/** Prefab of one role. */
	_rolePrefab: Element | null = null;
	private role: ChoosableRole | undefined;
	private cb: Choice["cb"] | undefined;

	override init({ roles, cb }: Choice): void {
		this.cb = cb;
		const row = this.node.part("bg/container/roles", RoleRow);
		for (const [i, role] of roles.entries()) {
			if (!this._rolePrefab) return;
			row
				.addCard(this._rolePrefab)
				.get(ChooseRoleForMavoItemView)
				?.init({ ...role, is_default: i === 0 ? 1 : 0 }, this);
		}
		// The shared report expects name where these rows have role_name. The server is read from
		// the first role, and is undefined for an empty list.
		reportRoles(
			roles.map(({ role_name: name, ...role }) => ({ ...role, name })),
			roles[0]?.server_id,
		);
	}

	override onLoad(): void {
		onTaps(this.node, { entry: () => this.enter() });
	}

	set currentRole(role: ChoosableRole) {
		this.role = role;
	}

	private enter(): void {
		// With no roles no card has chosen itself, and the button does nothing.
		if (!this.role) return;
		const { user_name, login_name } = this.role;
		// The account's own names fill the gaps one by one: a role with a user_name but no
		// login_name keeps its user_name and takes the account's loginname.
		const { username, loginname } = account.owner;
		// The window is disposed of before the callback runs.
		this.disposeSelf();
		this.cb?.({
			username: user_name || username,
			loginname: login_name || loginname,
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHOOSE_ROLE_FOR_MAVO_VIEW]: ChooseRoleForMavoView;
	}
}
