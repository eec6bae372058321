/*
 * Lists the generals who can be demoted, shows details of the chosen one and passes him on with
 * the token to the confirmation window. It acts as the `GeneralChooser` of its rows: a row calls
 * `chooseGeneral` when tapped, and again when the generals change while it is selected, which
 * refreshes the details. `generalId` carries the choice from there to the confirm button.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import type { GeneralData } from "#cache/general/GeneralData";
import { generalColor } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GeneralTypeEnum } from "#core/enum/GeneralEnum";
import { QUALITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { FactRows } from "#core/look/FactRows";
import { PopupFrame } from "#core/look/PopupFrame";
import { PopView } from "#core/view/PopView";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { SoldierSkinBoxItemView } from "#modules/store/SoldierSkinBoxItemView";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { openView } from "#utils/ui";

/** Picks the general on whom a demotion token is used. */
export class DemotionTokenView extends PopView {
	/**
	 * 0 means that nobody is chosen yet.
	 */
	private generalId = 0;

	override init(token: EquipmentData): void {
		const frame = this.node.need("bg");
		const { allGenerals, inheritCellGenerals } = app.role.general;
		// Leaves out generals without a static row, those in the inherit cells, and those whose
		// type or quality reaches the given limit; the limits themselves are excluded.
		const generals = allGenerals.filter(
			({ id, general_json: row }) =>
				row &&
				!inheritCellGenerals.has(id) &&
				row.type < GeneralTypeEnum.BOY_GENERAL &&
				row.qualityType < QUALITY_TYPE.QUALITY_8,
		);
		this.node.part("bg", PopupFrame).title = token.name;
		frame.part("hint", Label).text = lang(
			"general.demote.text5",
			token.effectJsonVal,
		);
		this.node.need("empty").active = !generals.length;
		const list = frame
			.part("left/list", DataScrollList)
			.of(SoldierSkinBoxItemView);
		// Registered before `setData`, so that it is in place when the rows are built. It taps the
		// first row only while nobody is chosen, so a later rebuild doesn't override the player's
		// pick.
		list.onBuilt(() => {
			if (!this.generalId)
				list.rows[0]?.get(SoldierSkinBoxItemView)?.onItemClick();
		});
		list.setData(generals.map((general) => [this, general] as const));
		frame.part("buttons", ConfirmRow).onConfirm(() => {
			// With an empty list no row was ever tapped, and the button does nothing.
			if (!this.generalId) return;
			openView(V.DEMOTION_TOKEN_CONFIRM_VIEW, token, this.generalId);
			this.disposeSelf();
		});
	}

	noteOn({ level }: GeneralData): string {
		return level + lang("eq.lvl");
	}

	chooseGeneral({ general }: SoldierSkinBoxItemView): void {
		const details = this.node.need("bg/right/details");
		const skill = app.staticData.skill.getSkillNameById(general.skill_id);
		// The order is tied to the language keys: the value at index 0 is labeled by
		// `demotion.token.text2`, the one at index 4 by `demotion.token.text6`.
		const values = [
			general.name,
			general.max_soldiers,
			Formula.computeGeneralPower(general.id),
			skill && `${skill} Lv.${general.skill_level}`,
			general.level,
		];
		this.generalId = general.id;
		details.active = true;
		details.part("portrait", GeneralPortrait).show(general);
		const facts = details.part("facts", FactRows);
		facts.show(
			values.map((value, i) => [lang(`demotion.token.text${i + 2}`), value]),
		);
		// The first row holds the name, which is why it alone takes the quality color; moving the
		// name in `values` would color another fact.
		facts.node.nodes[0]
			?.part("value", Label)
			.setFields({ color: generalColor(general.quality_type) });
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.DEMOTION_TOKEN_VIEW]: DemotionTokenView;
	}
}
