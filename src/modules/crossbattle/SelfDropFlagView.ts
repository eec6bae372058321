/*
 * Asks the server what a beaten foe has dropped and shows the role's own share. The foe comes in
 * through init, the listener is set in onLoad, and start sends the request, so the answer finds
 * somebody listening. It then switches between the note for no drop and the row of flags.
 */
import type { RaidDrop } from "#cache/cross_battle/CrossBattleMsg";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { app } from "#framework/app";
import { DropFlagItem } from "./DropFlagItem";

/** The flags that a won fight has brought the role. */
export class SelfDropFlagView extends PopView {
	/** Prefab of a flag. */
	flag: Element | null = null;

	/** The beaten foe's place on the map. */
	private foe = 0;

	override init(foe: number): void {
		this.foe = foe;
	}

	override onLoad(): void {
		listen(this, EventEnum.CROSSBATTLE_ON_DROP, ({ drops }) =>
			this.refresh(drops),
		);
	}

	override start(): void {
		app.role.crossBattle.msg.dropReq(this.foe);
	}

	private refresh(drops: readonly RaidDrop[]): void {
		const { accName, peers } = app.role;
		// The answer names the winners of the drops, so both name and server must match; a
		// namesake on another server would otherwise count as the role.
		const own = drops.filter(
			({ name, serverName }) =>
				name === accName && serverName === peers.peerName,
		);
		this.node.need("bg/body/spoils/no_drop").active = !own.length;
		this.node.need("bg/body/spoils/gained").active = own.length > 0;
		const row = this.node.need("bg/body/spoils/gained/drops");
		// Flags of an earlier answer would stay beside the new ones without this.
		row.clear();
		for (const drop of own) {
			if (!this.flag) return;
			const flag = row.addChild(instantiate(this.flag));
			flag.ensure(DropFlagItem).init(drop);
		}
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CROSSBATTLE_SELF_DROP_FLAG_VIEW]: SelfDropFlagView;
	}
}
