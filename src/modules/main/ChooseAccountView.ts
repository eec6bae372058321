/*
 * Lets the player enter with one of the roles that the server lists, or make one the default.
 * onLoad subscribes before it asks, so the answer finds a listener. Every list rebuilds the cards,
 * and the chosen card sets the role that both buttons use. A new default is not marked locally:
 * the server's reply makes the view load the list again.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { onTaps, showNodes } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { receive } from "#core/view/subscriptions";
import type { Element } from "#engine/jsx-runtime";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	type AccountInfo,
	ChooseAccountRoleView,
} from "./ChooseAccountRoleView";
import { RoleRow } from "./RoleRow";
import { reportRoles } from "./reportRoles";

/** Lets the player enter with one of his roles on the game server, and make one the default. */
export class ChooseAccountView extends PopView {
	/** Prefab of one role. */
	_rolePrefab: Element | null = null;
	/**
	 * Undefined until a card has been chosen; until then both buttons do nothing.
	 */
	private role: AccountInfo | undefined;

	override onLoad(): void {
		receive(this, P.S_2_C_ACCOUNT_MULTI_INFO, (record) =>
			this.showRoles(record),
		);
		receive(this, P.S_2_C_UPDATE_DEFAULT_ACCOUNT, () => this.load());
		onTaps(this.node, {
			btnDefault: () => this.makeDefault(),
			btnEnter: () => this.enter(),
		});
		this.load();
	}

	set currentRole(role: AccountInfo) {
		this.role = role;
		// The button is hidden for the role that is the default already.
		showNodes(this.node, { btnDefault: Number(role.is_default) === 0 });
	}

	private load(): void {
		send(P.C_2_S_LOAD_MULTI_ACCOUNT, {});
	}

	private showRoles({
		account_info,
	}: ReceivedRecord<typeof P.S_2_C_ACCOUNT_MULTI_INFO>): void {
		const row = this.node.part("bg/roles", RoleRow);
		// The list arrives again after a change of default, so the old cards must go first.
		row.content.clear();
		// Takes the first card and gives way to one marked as default; with no mark, the first
		// stays.
		let chosen: ChooseAccountRoleView | null = null;
		for (const info of account_info) {
			if (!this._rolePrefab) return;
			const card = row.addCard(this._rolePrefab).get(ChooseAccountRoleView);
			card?.init(info, this);
			// Some servers mark none.
			if (!chosen || Number(info.is_default) === 1) chosen = card;
		}
		// Choosing waits until init has run, since the card then reports its role to this window.
		chosen?.choose();
		if (chosen) row.reveal(chosen.node);
		reportRoles(account_info);
	}

	private makeDefault(): void {
		if (!this.role) return;
		const { name } = this.role;
		send(P.C_2_S_UPDATE_DEFAULT_ACCOUNT, { name });
	}

	private enter(): void {
		if (!this.role) return;
		app.login.enterRole(this.role.name);
		this.disposeSelf();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHOOSE_ACCOUNT_VIEW]: ChooseAccountView;
	}
}
