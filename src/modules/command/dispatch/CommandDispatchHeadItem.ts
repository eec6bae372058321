/*
 * Turns a general into a dispatch candidate, a snapshot whose soldier types and away flag are read
 * once, and draws such a candidate on a head.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralHead } from "#core/common/GeneralHead";
import { Component } from "#engine/Component";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { Candidate } from "./Party";
import { TYPE_PICTURES } from "./TaskSummary";

export interface DispatchGeneral extends Candidate {
	readonly general: GeneralData;
}

/**
 * The types keep the order of the two soldier ids, and an id without a table row gives 0 rather
 * than a gap.
 */
export const candidateOf = (general: GeneralData): DispatchGeneral => ({
	general,
	id: general.id,
	types: [general.soldier_id_1, general.soldier_id_2].map(
		(id) => app.staticData.soldier.findItem(id)?.type ?? 0,
	),
	isAway: app.role.command.disptachingGenerals.has(general.id),
});

/** A general with his two soldier types; nobody leaves an empty place. */
export class CommandDispatchHeadItem extends Component {
	show(candidate: DispatchGeneral | undefined, isPicked = false): void {
		const head = this.node.part("head", GeneralHead);
		head.show(candidate?.general);
		head.sealText = "派遣";
		// Being away outranks being picked. Without a candidate the state is decided by isPicked
		// alone.
		head.state = candidate?.isAway ? "taken" : isPicked ? "selected" : "normal";
		for (const i of [0, 1]) {
			const type = candidate?.types[i];
			this.node.part(`type${i}`, Sprite).path = type
				? TYPE_PICTURES.choice + type
				: "";
		}
	}
}
