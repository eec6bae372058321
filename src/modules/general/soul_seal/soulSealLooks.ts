import type { GeneralData } from "#cache/general/GeneralData";
import { MavoPath } from "#config/MavoPath";
import { GeneralHead } from "#core/common/GeneralHead";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Fact } from "#core/look/FactRows";
import { FactRows } from "#core/look/FactRows";
import { ItemCell } from "#core/look/ItemCell";
import { fillPlaces } from "#core/view/lookup";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { attrsOf, drawSkill } from "#modules/general/stepGains";
import { lang } from "#static_data/lang";
import type { SoulSealData } from "#static_data/SoulSealData";
import type { StepEffect } from "#static_data/StepEffects";
import { effectName } from "#utils/effectName";
import { openView } from "#utils/ui";
import { withoutExtension } from "#utils/withoutExtension";

/** The seal's skill at the rank that the role has brought it to. */
export const currentSkill = (seal: SoulSealData) =>
	seal.getCurrentSkillData(app.role.soulSeal.getSoulSealRank(seal.ident));

/** The seal's animation and name on a stand, with the general whose soul it holds; at rank 0 it sleeps. */
export function drawSoulSeal(
	stand: SceneNode,
	seal: SoulSealData,
	rank: number,
): void {
	stand.part("movie", EffectNode).path =
		MavoPath.SOUL_SEAL_ICON +
		withoutExtension(rank ? seal.getMovie(rank) : seal.uiMovie);
	stand.part("name", Sprite).path =
		MavoPath.ORANGE_GENERAL_UI + withoutExtension(seal.picName);
	stand
		.part("owner", GeneralHead)
		.show(app.role.soulSeal.getOrangeGeneral(seal.generalId) ?? seal.generalId);
	stand.part("rank", Label).text = rank
		? lang(`exWeapon.label.rank${rank}`)
		: "";
}

/** Fills the pictures of a row with kinds of soldiers. */
export function drawSoldierTypes(
	row: SceneNode,
	types: readonly number[],
): void {
	fillPlaces(row.nodes, types, (icon, type) => {
		icon.ensure(Sprite).path = `${MavoPath.ORANGE_GENERAL_UI}icon_arms_${type}`;
	});
}

const factOf = ({ EffectType, Value }: StepEffect): Fact => [
	effectName(EffectType),
	`+${Number.isInteger(Value) ? Value : Value.toFixed(2)}`,
];

/** Fills the children "current" and "next" with what the seal gives now and with its next step. */
export function drawSoulSealGains(panel: SceneNode, seal: SoulSealData): void {
	const { soulSealAttrs: gains, soulSealStruct: ranks } = app.staticData;
	const rank = app.role.soulSeal.getSoulSealRank(seal.ident);
	const level = app.role.soulSeal.getSoulSealLevel(seal.ident) - 1;
	const [nextRank, nextLevel] = ranks.isLevelFull(rank, level + 1)
		? [rank + 1, 0]
		: [rank, level + 1];
	panel
		.part("current/facts", FactRows)
		.show(
			gains
				.getTotalAttrs(seal.attackType, rank, level, ...attrsOf(seal))
				.map(factOf),
		);
	panel.need("next").active = !ranks.isFull(rank, level);
	panel
		.part("next/facts", FactRows)
		.show(
			gains
				.getLevelData(seal.attackType, nextRank, nextLevel, ...attrsOf(seal))
				.map(factOf),
		);
}

/** Shows the seal's skill of a rank in a row that leads to its details. */
export function drawOwnSkill(
	row: SceneNode,
	seal: SoulSealData,
	rank: number,
): void {
	drawSkill(row.part("cell", ItemCell), seal.getCurrentSkillData(rank));
	row
		.ensure(Button)
		.onClick(() => openView(V.ORANGE_GENERAL_SKILL_DETAIL_VIEW, seal));
}

/** Seal 0 takes the general's seal off. The views of the choice close at once. */
export function wearSoulSeal(soulSealId: number, general: GeneralData): void {
	app.role.soulSeal.wear(soulSealId, general);
	app.ui.hide(V.ORANGE_GENERAL_SKILL_DETAIL_VIEW);
	app.ui.hide(V.ORANGE_GENERAL_CHOOSE_SKILL_VIEW);
}
