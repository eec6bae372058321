/*
 * Shows one role from the server's list as a card and hands it to the window when it is chosen.
 * init has to run before the card is chosen, because onChosen passes on the role and window stored
 * there.
 */
import { shortAmount } from "#core/look/amounts";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import type { ChooseAccountView } from "./ChooseAccountView";
import { RoleCard } from "./RoleCard";

/** A role on the game server, as the server tells of it. */
export type AccountInfo = ReceivedRecord<
	typeof P.S_2_C_ACCOUNT_MULTI_INFO
>["account_info"][number];

/** One role in the choice after log-in. */
export class ChooseAccountRoleView extends RoleCard {
	private info!: AccountInfo;
	private window!: ChooseAccountView;

	init(info: AccountInfo, window: ChooseAccountView): void {
		this.info = info;
		this.window = window;
		// is_default is converted before it is compared, so 1 and "1" count alike.
		this.show(info.country_id, Number(info.is_default) === 1, {
			role_name: info.name,
			level: info.level,
			vip_level: info.vip_level,
			power: shortAmount(info.power),
			gold: shortAmount(info.gold),
			prestige: shortAmount(info.prestige),
			soul: shortAmount(info.soul),
		});
	}

	protected override onChosen(): void {
		// This calls the window's setter, which also updates its default button.
		this.window.currentRole = this.info;
	}
}
