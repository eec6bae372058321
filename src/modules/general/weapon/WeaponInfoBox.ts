/*
 * Draws a weapon for several screens, with Type deciding how much is shown. setData hides
 * everything without a weapon; otherwise it draws the stand, one or two columns of attributes and
 * both skills, using a rank of at least 1. Nothing is kept from one setData to the next but Type,
 * so the owner has to call it again whenever the weapon changes.
 */
import { MavoPath } from "#config/MavoPath";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Stars } from "#core/look/Stars";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { attrsOf } from "#modules/general/stepGains";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";
import { lang } from "#static_data/lang";
import type { StepEffect } from "#static_data/StepEffects";
import { effectName } from "#utils/effectName";
import { picturePath } from "#utils/picturePath";
import { openView } from "#utils/ui";
import { withoutExtension } from "#utils/withoutExtension";

/**
 * An object and a type share this name, so it can be used like an enum for values and in
 * annotations.
 */
export const EWINFO_TYPE_ENUM = {
	TYPE_SINGLE_SHOW: 0,
	TYPE_GENERAL: 1,
	TYPE_FINAL_APPOINT_CHOOSE: 2,
} as const;
export type EWINFO_TYPE_ENUM =
	(typeof EWINFO_TYPE_ENUM)[keyof typeof EWINFO_TYPE_ENUM];

/**
 * Space left between the two columns when the next step is shown.
 */
const COLUMN_GAP = 8;

/** An exclusive weapon: its rank and level, what it gives now and with its next step, and its two skills. */
export class WeaponInfoBox extends Component {
	/** Takes effect at the next `setData`. Only the general's own screen shows what is still to come. */
	Type: EWINFO_TYPE_ENUM = EWINFO_TYPE_ENUM.TYPE_SINGLE_SHOW;

	/** Without a weapon the box is empty. */
	setData(weapon: ExclusiveWeaponData | undefined): void {
		// Switches the parts and not the box's own node, which stays active for a later setData.
		for (const part of this.node.nodes) part.active = weapon !== undefined;
		if (!weapon) return;
		// One that is not activated shows what activating it gives.
		const rank = Math.max(1, weapon.currentRank);
		this.drawStand(weapon, rank);
		this.drawAttributes(weapon, rank);
		this.drawSkill(weapon, 1);
		this.drawSkill(weapon, 2);
	}

	private get showsNext(): boolean {
		return this.Type === EWINFO_TYPE_ENUM.TYPE_GENERAL;
	}

	private drawStand(weapon: ExclusiveWeaponData, rank: number): void {
		const stand = this.node.need("stand");
		const stars = stand.part("stars", Stars);
		const label = stand.part("rank", Label);
		// Outside the general's screen a weapon that is not activated hides rank and stars, since
		// its rank is raised to 1 only for drawing.
		label.node.active = stars.node.active =
			this.showsNext || weapon.currentRank > 0;
		label.text = lang(`exWeapon.label.rank${rank}`);
		stars.show(
			weapon.currentLevel,
			app.staticData.exclusiveWeaponStruct.getMaxLevel(rank),
		);
		stand.part("name", Sprite).path =
			`${MavoPath.EXCLUSIVE_WEAPON_NAME}d1131_${weapon.ident}`;
		stand.part("movie", EffectNode).path = withoutExtension(weapon.getMovie());
	}

	private drawAttributes(weapon: ExclusiveWeaponData, rank: number): void {
		const { exclusiveWeaponAttrs: attrs, exclusiveWeaponStruct: ranks } =
			app.staticData;
		const { attackType, currentRank, currentLevel: level } = weapon;
		const types = attrsOf(weapon);
		// Asks with the real rank, not with the raised one, and a full weapon gets no second
		// column.
		const hasNext = this.showsNext && !ranks.isFull(currentRank, level);
		const isTop = currentRank > 0 && ranks.isLevelFull(currentRank, level);
		// At the top of rank 3 the next step is rank 4 level 0; at rank 3 level 2 with levels left
		// it is rank 3 level 3. At rank 0 isTop is false, so a weapon at level 0 compares rank 1
		// level 0 with rank 1 level 1.
		const next = isTop
			? ([rank + 1, 0] as const)
			: ([rank, level + 1] as const);
		// Two columns share the width less the gap: 308 gives 150 each. A single column takes all
		// of it.
		const width = hasNext
			? (this.node.width - COLUMN_GAP) / 2
			: this.node.width;
		this.node.need("next").active = hasNext;
		this.drawColumn(
			"current",
			width,
			attrs.getTotalAttrs(attackType, rank, level, ...types),
		);
		if (hasNext)
			this.drawColumn(
				"next",
				width,
				attrs.getLevelData(attackType, next[0], next[1], ...types),
			);
	}

	private drawColumn(
		name: string,
		width: number,
		effects: readonly StepEffect[],
	): void {
		const column = this.node.need(name);
		column.width = width;
		// The rows are fixed nodes. Those without an effect are blanked, or they would keep the
		// text of the weapon before.
		for (const [i, row] of column.need("rows").nodes.entries()) {
			const effect = effects[i];
			row.part("title", Label).text = effect
				? effectName(effect.EffectType)
				: "";
			// Rounds to one decimal and drops a trailing zero: 12.04 becomes +12 and 12.36 becomes
			// +12.4.
			row.part("value", Label).text = effect
				? `+${Number(effect.Value.toFixed(1))}`
				: "";
		}
	}

	private drawSkill(weapon: ExclusiveWeaponData, position: 1 | 2): void {
		const reached = weapon.getCurrentSkillData(position);
		// With no skill reached yet, the first of that place stands in as a preview; an empty
		// place hides its node.
		const skill = reached ?? weapon[`skillArr${position}`][0];
		const node = this.node.need(`skill${position}`);
		node.active = skill !== undefined;
		if (!skill) return;
		node.part("icon", Sprite).setFields({
			path: picturePath(skill.skillIcon),
			grey: this.showsNext && !reached,
		});
		node.part("name", Label).text = app.staticData.skill.getSkillNameById(
			skill.skillId,
		);
		const button = node.ensure(Button);
		// Set on each draw, because a box that serves for choosing must not open the skill's
		// pop-up.
		button.interactable =
			this.Type !== EWINFO_TYPE_ENUM.TYPE_FINAL_APPOINT_CHOOSE;
		button.onClick(() =>
			openView(V.GENERAL_WEAPON_SKILL_DESC, weapon, position),
		);
	}
}
