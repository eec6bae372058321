import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { type Element, instantiate } from "#engine/jsx-runtime";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { FightLayerItem } from "./FightLayerItem";
import { FightUIItem } from "./FightUIItem";
import { TeamFormation } from "./TeamFormation";

/** A team's raid: the map with the foes, the generals who are sent, and the formation that they make. */
export class CrossBattleFightView extends ViewBase {
	/** Prefab of the formation panel. */
	formation: Element | null = null;

	private panel: SceneNode | null = null;

	override onLoad(): void {
		listen(this, EventEnum.CROSSBATTLE_OPEN_FORMATION, () =>
			this.openFormation(),
		);
		listen(this, EventEnum.CROSSBATTLE_CLOSE_FORMATION, () =>
			this.closeFormation(),
		);
	}

	override onDestroy(): void {
		// After a lost connection the player comes back to his team.
		if (!app.role.isRelogin) app.role.crossBattle.msg.leaveBattleReq();
	}

	override updateView(): void {
		this.node.part("map", FightLayerItem).updateData();
		this.ui.updateData();
	}

	/** Places on which generals can be dropped now. */
	get places(): SceneNode[] {
		return this.panel?.get(TeamFormation)?.places ?? [];
	}

	private get ui(): FightUIItem {
		return this.node.part("ui", FightUIItem);
	}

	private openFormation(): void {
		const { crossBattle } = app.role;
		if (this.panel || !this.formation) return;
		this.panel = this.node.addChild(instantiate(this.formation));
		if (crossBattle.isTeamLeader()) crossBattle.msg.openFormationReq();
		this.ui.bgState = true;
	}

	private closeFormation(): void {
		this.panel = null;
		// The panel may close because the whole screen does.
		const ui = this.node.find("ui")?.get(FightUIItem);
		if (!ui) return;
		ui.updateData();
		ui.bgState = false;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CROSSBATTLE_FIGHT_VIEW]: CrossBattleFightView;
	}
}
