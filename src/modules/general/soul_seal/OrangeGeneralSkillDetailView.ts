/*
 * Shows a seal's current skill, the soldiers it serves and the generals it comes from, with a way
 * to its effects by rank. Opened with a general, it also offers to put the seal on him or take it
 * off, and `offer` redraws that part after each change of wearer. Opened without one, it only
 * informs. The button ends in `wearSoulSeal`, which closes this view and the choice behind it.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { type SoulSealRecord, soldierTypeOf } from "#cache/SoulSeal";
import { generalColor } from "#core/common/GeneralHead";
import { EventEnum } from "#core/enum/EventEnum";
import { QUALITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { drawSkill } from "#modules/general/stepGains";
import { lang, langById } from "#static_data/lang";
import type { SoulSealData } from "#static_data/SoulSealData";
import { openView } from "#utils/ui";
import { currentSkill, drawSoldierTypes, wearSoulSeal } from "./soulSealLooks";

/**
 * A skill that serves this many types counts as serving all of them.
 */
const SOLDIER_TYPES = 5;

/** The skill of a soul seal; with a general, he can put the seal on or take it off. */
export class OrangeGeneralSkillDetailView extends PopView {
	override init(seal: SoulSealData, general?: GeneralData): void {
		const body = this.node.need("bg/body");
		const skill = currentSkill(seal);
		// A seal without a skill at its present rank is looked up as skill 0.
		const types = app.staticData.soulSkills.getSoulSkillSoldiers(
			skill?.skillId ?? 0,
		);
		drawSkill(body.part("stand/cell", ItemCell), skill);
		// Three served types give three pictures; the full five give none, and the "all" sign
		// stands in for them.
		drawSoldierTypes(
			body.need("arms/soldiers"),
			types.length === SOLDIER_TYPES ? [] : types,
		);
		body.need("arms/all").active = types.length === SOLDIER_TYPES;
		body.part("source/names", Label).setFields({
			text: seal
				.getGeneralIds()
				.map(({ name }) => name)
				.join(""),
			color: generalColor(QUALITY_TYPE.QUALITY_7),
		});
		body.part("desc", RichText).text = app.staticData.skill.getSkillDescById(
			skill?.skillId ?? 0,
			1,
		);
		body
			.part("stand/btnHelp", Button)
			.onClick(() => openView(V.ORANGE_GENERAL_SKILL_EFFECT_VIEW, seal));
		// Fetches the record anew at each call, so the wearer is the present one. With no record
		// or no general, as when `drawOwnSkill` opens the view, nothing is offered.
		const offer = () => {
			const record = app.role.soulSeal.getSoulSealInfo(seal.ident);
			if (record && general) this.offer(record, general);
		};
		listen(this, EventEnum.SOUL_SEAL_EQUIP, offer);
		offer();
	}

	private offer(record: SoulSealRecord, general: GeneralData): void {
		// A record names its wearer by family key, so that is compared here and not the general's
		// id.
		const isWorn = record.userid === general.familyKey;
		const button = this.node.part("bg/body/btnWear", PushButton);
		const tip = this.node.part("bg/body/tip", Label);
		// A seal he already wears can be taken off even if it serves none of his soldiers; putting
		// one on needs at least one usable type.
		button.node.active =
			isWorn || app.role.soulSeal.getCanUseSoldiers(record, general).length > 0;
		button.setFields({
			text: langById(isWorn ? 20125 : 20126),
			kind: isWorn ? "patina" : "gilt",
		});
		// The id 0 takes the seal off. The handler is set anew with each redraw, since the same
		// button changes its meaning.
		button.onClick(() => wearSoulSeal(isWorn ? 0 : record.id, general));
		// The tip replaces the button and names the type of his battle soldiers, or nothing if the
		// type is unknown.
		tip.node.active = !button.node.active;
		tip.text = lang(
			"soulseal.txt.20124",
			app.staticData.types.getSoldierType(
				soldierTypeOf(general.battle_soldier_id),
			)?.name ?? "",
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ORANGE_GENERAL_SKILL_DETAIL_VIEW]: OrangeGeneralSkillDetailView;
	}
}
