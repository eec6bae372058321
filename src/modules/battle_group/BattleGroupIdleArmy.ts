import { showFaint } from "#core/look/faint";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ArmyGround } from "#modules/battle/army/ArmyGround";
import { Squad } from "#modules/battle/army/Squad";
import type { BattleTeamInfo } from "#utils/BattleReportGroup";

/** A team that waits behind the lanes. */
export class BattleGroupIdleArmy extends Component {
	show({ name, soldierId }: BattleTeamInfo, side: number): void {
		this.node.part("shadow", ArmyGround).show(side);
		this.node.part("soldiers", Squad).show(soldierId, side);
		this.node.part("name", Label).text = name;
	}

	/** A beaten team is only a shadow. */
	stand(isBeaten = false): void {
		this.node.active = true;
		showFaint(this.node, isBeaten);
	}
}
