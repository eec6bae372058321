/*
 * Shows one general's army, with soldiers, flag and name, for either side of the grid. Own
 * generals are looked up in the role's data, enemies come with their ids given, and both end in
 * `fill`, which reads `isOwn` to pick the side. The tap reads the same fields, so it explains
 * whoever stands there at that moment.
 */
import { generalColor } from "#core/common/GeneralHead";
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { ArmyFlag } from "#modules/battle/army/ArmyFlag";
import { Squad } from "#modules/battle/army/Squad";
import { lookOf } from "#modules/battle/generals";
import { openView } from "#utils/ui";

const { LEFT, RIGHT } = BattleSideEnum;
const NO_SOLDIER = -1;

/** A general's army on a cell of the grid before a fight. A tap explains it. */
export class FormationArmy extends Component {
	generalId = 0;
	soldierId = NO_SOLDIER;
	/** The army that follows the finger has no name. */
	isMoveCopy = false;
	private isOwn = false;

	override onLoad(): void {
		this.node.ensure(Button).onClick(() => {
			const { generalId, soldierId, isOwn } = this;
			if (generalId)
				openView(V.GENERAL_INFO_POP_VIEW, generalId, soldierId, isOwn);
		});
	}

	/** Shows a general of the role; nobody, when the role has none of that id. */
	updatGeneralSoliers(id: number): void {
		const general = app.role.general.getGeneralById(id);
		// A general without battle soldiers is treated like no general at all.
		if (!general?.battle_soldier_id) {
			this.clearData();
			return;
		}
		const { eliteForceMap } = app.staticData.eliteForceJson;
		// If the general's elite troop names a connected soldier, that one is shown in place of
		// his battle soldier.
		const troop = eliteForceMap.get(general.military_id);
		this.isOwn = true;
		this.fill(
			id,
			troop?.connectSoldier ?? general.battle_soldier_id,
			general.name,
		);
	}

	updateEnemySoliers(generalId: number, soldierId: number): void {
		this.isOwn = false;
		this.fill(generalId, soldierId);
	}

	clearData(): void {
		this.generalId = 0;
		this.soldierId = NO_SOLDIER;
		this.node.active = false;
	}

	private fill(generalId: number, soldierId: number, name = ""): void {
		const { node } = this;
		const side = this.isOwn ? LEFT : RIGHT;
		const look = lookOf({ generalId, name, collectionId: 0 });
		// The squad is rebuilt only for another soldier, so this has to compare before the new id
		// is stored. After `clearData` the stored id is -1, and the next real soldier is drawn
		// again.
		if (soldierId !== this.soldierId)
			node.part("soldiers", Squad).show(soldierId, side);
		this.generalId = generalId;
		this.soldierId = soldierId;
		// A general without a look hides the whole army.
		node.active = look !== undefined;
		node.part("flag", ArmyFlag).show(look, side);
		node.part("nameLb", Label).setFields({
			text: this.isMoveCopy ? "" : (look?.name ?? ""),
			color: generalColor(look?.quality ?? 1),
		});
	}
}
