/*
 * Draws one row of the seal choice from a record paired with the general who is choosing, since
 * both usability and the worn state depend on the two together. `setData` finds the seal's static
 * data, then fills skill, soldier types, wearer and warning. Tapping the row opens the details for
 * the same general, while the take-off button goes straight to `wearSoulSeal`, which also closes
 * the choice.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import type { SoulSealRecord } from "#cache/SoulSeal";
import { generalColor } from "#core/common/GeneralHead";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { drawSkill } from "#modules/general/stepGains";
import { openView } from "#utils/ui";
import { currentSkill, drawSoldierTypes, wearSoulSeal } from "./soulSealLooks";

interface Choice {
	readonly record: SoulSealRecord;
	readonly general: GeneralData;
}

/** A soul seal that a general might wear. */
export class OrangeGeneralChooseSkillCell extends ListItem<Choice> {
	override setData({ record, general }: Choice): void {
		const { node } = this;
		const { soulSeal } = app.role;
		const seal = app.staticData.soulSeal.getSoulSealById(record.id);
		if (!seal) return;
		const types = soulSeal.getCanUseSoldiers(record, general);
		// A userid of 0 means that nobody wears the seal. A seal that serves none of his soldiers
		// skips the lookup too, so its row warns without naming a wearer.
		const wearer =
			types.length && record.userid
				? soulSeal.getOrangeGeneral(record.userid)
				: undefined;
		const isWorn = wearer?.id === general.id;
		drawSkill(node.part("cell", ItemCell), currentSkill(seal));
		drawSoldierTypes(node.need("soldiers"), types);
		node.part("wearer", Label).setFields({
			text: isWorn ? "佩戴中" : (wearer?.name ?? ""),
			color: isWorn ? colors.gain : generalColor(wearer?.quality_type ?? 0),
		});
		// The order matters: having no usable soldier type outranks a mere mismatch with the
		// soldiers he takes into battle.
		node.part("warning", Label).text = !types.length
			? "不可用"
			: soulSeal.checkBattleSoldier(record, general)
				? ""
				: "兵种不符";
		node
			.ensure(Button)
			.onClick(() =>
				openView(V.ORANGE_GENERAL_SKILL_DETAIL_VIEW, seal, general),
			);
		const takeOff = node.part("btnUnEquip", Button);
		takeOff.node.active = isWorn;
		takeOff.onClick(() => wearSoulSeal(0, general));
		// Exactly one of the take-off button and "more" is visible.
		node.need("more").active = !isWorn;
	}
}
