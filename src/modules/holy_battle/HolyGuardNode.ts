/*
 * Draws the guard at one place of the map and answers taps on him. The row and the guard are
 * looked up afresh from the place number at each read, so no copy here can go stale. The place
 * must be set before refresh is called, and a change of the guard shows only after another
 * refresh, while a tap goes by his state at that moment.
 */
import type { HolyGuard } from "#cache/HolyBattle";
import { MavoPath } from "#config/MavoPath";
import { EHolyBattleGuardType as GuardType } from "#core/enum/HolyBattleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { onTapAny } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { HolyBattleMapRow } from "#static_data/Tables";
import { openView, warn } from "#utils/ui";

const effectNamed = (end: number | string) =>
	`effect/ui/holy_battle/holybattle_enemy${end}`;

/** A place of the map, and the guard who stands there. */
export class HolyGuardNode extends Component {
	/** From 1. */
	place = 0;

	private get row(): HolyBattleMapRow | undefined {
		return app.staticData.holyBattleMap.getMap(this.place);
	}

	get guard(): HolyGuard | undefined {
		return this.row && app.role.holyBattle.guardAt(this.row);
	}

	override onLoad(): void {
		onTapAny([this.node, this.node.need("plate")], () => this.open());
	}

	refresh(): void {
		const { guard } = this;
		// The figure is set before the return below, because a beaten guard may still show his
		// death effect while his plate is hidden.
		this.node.part("figure", EffectNode).path = guard ? effectOf(guard) : "";
		const plate = this.node.part("plate", Sprite);
		plate.node.active = Boolean(guard?.alive);
		if (!guard?.alive) return;
		plate.path = `${MavoPath.IMAGES_UI}HolyBattle/ui_d_1044_${guard.guardType}`;
		plate.node.y = guard.guardType === GuardType.SENIOR ? 115 : 100;
	}

	private open(): void {
		const { row, guard } = this;
		// A place without a row or guard ignores the tap; a beaten guard still answers, with a
		// warning.
		if (!row || !guard) return;
		if (guard.alive) openView(V.HOLY_BATTLE_ENEMY_INFO_VIEW, row);
		else warn(lang("holybattle.lbl.text16"));
	}
}

/** A beaten demon or stone guard leaves nothing behind. */
function effectOf({ alive, guardType }: HolyGuard): string {
	if (alive) return effectNamed(guardType);
	return guardType === GuardType.DEMON || guardType === GuardType.STONE
		? ""
		: effectNamed("_die");
}
