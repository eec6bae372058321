/*
 * Draws the bar with a person's level, rank, lock and effects. The abstract base fills the common
 * parts and calls `drawLevel` twice, for her present level and for the next; the two subclasses
 * differ in the effects that they write there. Sliding is independent of the data: the arrow's
 * direction tells which way the bar goes next.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { CommonConfig } from "#core/config/CommonConfig";
import { CONFIDANT_RELATE_TYPE } from "#core/enum/ConfidantEnum";
import { ChangeRow } from "#core/look/ChangeRow";
import { colors } from "#core/look/colors";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { ease, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { levelText } from "#modules/confidant/household";
import { effectAt, wifeRateOf } from "#rules/confidantRules";
import { lang } from "#static_data/lang";
import { effectName } from "#utils/effectName";
import { ConfidantLock } from "./ConfidantLock";

const { CONFIDANT_BASE_LV } = CommonConfig;
const SLIDE = 0.3;
/** What lies between the bar and the edge behind which it slides. */
const MARGIN = 14;

/**
 * The top level itself still has values; the one after it does not count as a level. With a top of
 * 100, 100 gives false and 101 true.
 */
const isBeyondTop = (level: number) =>
	level > app.staticData.womanLevelJson.getWomanMaxLv();

/** Her dear level and rank, what she gives at this level and at the next, and her lock. It slides aside. */
abstract class DetailBar extends Component {
	private isMoving = false;

	override onLoad(): void {
		onTaps(this.node, { btn: () => this.slide() });
	}

	updateData(person: ConfidantData): void {
		const { node } = this;
		const { confidant } = app.role;
		partOf(node, "dearLvLb", Label).text = levelText(person.dearLv);
		partOf(node, "rank", ChangeRow).show(
			confidant.getDearTypeName(person),
			confidant.getDearTypeName(person, true),
		);
		// The index is added to the level: at dear level 7 "now" shows 7 and "next" shows 8. At
		// the top level "next" lies beyond it, which `drawLevel` must handle.
		for (const [i, name] of ["now", "next"].entries())
			this.drawLevel(node.need(name), person, person.dearLv + i);
		partOf(node, "lock", ConfidantLock).show(person);
		partOf(node, "unbound", Label).text =
			person.dearLv < CONFIDANT_BASE_LV
				? `亲密${CONFIDANT_BASE_LV}级可结为红颜，\n效果随即生效`
				: "结为红颜后效果生效";
		showNodes(node, {
			unbound: person.relateType === CONFIDANT_RELATE_TYPE.NPC,
		});
	}

	protected abstract drawLevel(
		section: SceneNode,
		person: ConfidantData,
		level: number,
	): void;

	private slide(): void {
		if (this.isMoving) return;
		const { node } = this;
		const arrow = node.need("btn");
		// The sign of `scaleX` gives the direction. With a width of 300 and a scale of 1 the bar
		// moves by 314, and with -1 it moves back by the same 314.
		const x = node.x + arrow.scaleX * (node.width + MARGIN);
		this.isMoving = true;
		tween(node)
			.to(SLIDE, { x }, ease.cubicOut)
			.call(() => {
				// Turned after the move, so the next tap leads back. A tap during the move would
				// start from a half-way `x`, hence the flag.
				arrow.scaleX = -arrow.scaleX;
				this.isMoving = false;
			})
			.start();
	}
}

export class ConfidantDetailBar extends DetailBar {
	protected override drawLevel(
		section: SceneNode,
		person: ConfidantData,
		level: number,
	): void {
		// A level without an entry in the list counts as 0.
		const [dear, happy] = [person.effectValue, person.effectValue2].map(
			(list) => effectAt(list, level) ?? 0,
		);
		partOf(section, "descLb", Label).text = effectName(person.attrType);
		partOf(section, "valLb", RichText).text = isBeyondTop(level)
			? `<color=${colors.good}>${lang("wifeandson.arrive100")}</c>`
			: `<color=#f1be36>+${dear}</c><color=${colors.good}>(+${happy})</c>`;
		partOf(section, "formationLb", Label).text =
			app.role.child.getFormationValueStr(level, person.effectAddRate);
	}
}

export class ConfidantWifeDetailBar extends DetailBar {
	protected override drawLevel(
		section: SceneNode,
		{ iconType }: ConfidantData,
		level: number,
	): void {
		const share = app.staticData.wifeEffectJson.getEffectVal(level, iconType);
		// The rate is a fraction: 0.125 is shown as +12.5%.
		const percent = 100 * wifeRateOf(share, app.role.level);
		partOf(section, "rateLb", Label).text = isBeyondTop(level)
			? lang("wifeandson.arrive100")
			: `+${percent.toFixed(1)}%`;
	}
}
