/*
 * Shows how many points a skill of the lord has out of its most, and lets the player add one. The
 * figures come from the role's master data on each call; after a tap the request goes out, and
 * this part changes when its owner calls show again.
 */
import { MajestySkillTypeEnum } from "#core/enum/RoleEnum";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { spend } from "#utils/spend";

/** The points that a skill of the lord has, and the way to give it one more. */
export class LordPoints extends Component {
	show(type: number, id: number): void {
		const { masterInfo } = app.role.master;
		const skill = app.staticData.majestySkill.getMajestySkillInfoById(type, id);
		const most = skill?.maxPoint ?? 0;
		const points = pointsOf(type, id);
		// A function because it is asked twice, for the button now and again at the tap, when the
		// last free point may be gone; spend then gets null instead of an action.
		const mayAdd = () =>
			(app.role.master.masterInfo?.point_ary[type] ?? 0) > 0 &&
			pointsOf(type, id) < most;
		this.node.part("count", Label).text = masterInfo ? `${points}/${most}` : "";
		const bar = this.node.find("bar")?.get(ProgressBar);
		// A most of 0, as for an unknown skill, gives 0 instead of a division by zero; 3 points of
		// 12 give 0.25.
		if (bar) bar.progress = most && points / most;
		const add = this.node.part("btn_add", Button);
		add.node.active = mayAdd();
		add.onClick(() =>
			spend(() =>
				mayAdd()
					? {
							target: `a point for ${type}/${id}`,
							countsTaps: true,
							run: () => addPoint(type, id),
						}
					: null,
			),
		);
	}
}

/**
 * A skill without an entry, or master data not yet loaded, counts as 0 points.
 */
export const pointsOf = (type: number, id: number): number =>
	app.role.master.masterInfo?.skill_info_ary.find(
		(skill) => skill.skill_type === type && skill.effect_type === id,
	)?.point ?? 0;

function addPoint(type: number, id: number): void {
	const countsTaps = true;
	// Strategies have a request of their own that needs just the id; the other skills are named by
	// tree and id.
	if (type === MajestySkillTypeEnum.STRATEGY)
		send(P.C_2_S_MASTER_ALLOC_TAOLUE, { id }, { countsTaps });
	else
		send(
			P.C_2_S_MASTER_ALLOC_SKILL,
			{ skill_type: type, effect_type: id },
			{ countsTaps },
		);
}
