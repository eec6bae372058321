/*
 * Shows one role as a card in the choice before a server is entered, and hands it to the window
 * when chosen. The default card chooses itself, so a role is set without a tap.
 */
import type { ServerRoleRow } from "#login/channels/ChannelBase";
import { lang } from "#static_data/lang";
import type { ChooseRoleForMavoView } from "./ChooseRoleForMavoView";
import { RoleCard } from "./RoleCard";

/**
 * The mark is added by the window: 1 for the first role, 0 for the others.
 */
export type ChoosableRole = ServerRoleRow & { readonly is_default: 0 | 1 };

/** One role in the choice before a server is entered. */
export class ChooseRoleForMavoItemView extends RoleCard {
	private role!: ChoosableRole;
	private window!: ChooseRoleForMavoView;

	init(role: ChoosableRole, window: ChooseRoleForMavoView): void {
		this.role = role;
		this.window = window;
		this.show(role.country_id, role.is_default === 1, {
			role_name: role.role_name,
			level: lang("choose.role.text1"),
			level2: role.level,
			vip: lang("choose.role.text4"),
			vip2: role.vip,
			power: lang("choose.role.text2"),
			power2: role.power || "0",
		});
		// Must come after role and window are stored, because choosing hands both on through
		// onChosen.
		if (role.is_default) this.choose();
	}

	protected override onChosen(): void {
		this.window.currentRole = this.role;
	}
}
