/*
 * Lets the player pick one general from a list that is built for one of two sides. init fills the
 * list by type and gives each entry this view along with its general, so that an entry can reach
 * noteOn and chooseGeneral. The choice lives in generalId until the confirm button sends it out as
 * INHERIT_GENERAL_SELECT and closes the view; nothing is changed in the role here.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { generalColor } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { EventEnum } from "#core/enum/EventEnum";
import { InheritType } from "#core/enum/StoreEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { SoldierSkinBoxItemView } from "#modules/store/SoldierSkinBoxItemView";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { heirs, isTaken, sources } from "./candidates";

/** Picks the general who hands on his place, or his heir. */
export class InheritChooseGeneralView extends PopView {
	/**
	 * 0 means that nobody has been chosen yet.
	 */
	private generalId = 0;
	private isSource = false;

	override init(type: InheritType = InheritType.INHERIT): void {
		const frame = this.node.need("bg");
		const isSource = type === InheritType.DEMOTION;
		this.isSource = isSource;
		const hint = lang(isSource ? "inherit.text5" : "inherit.text4");
		const generals = isSource ? sources() : heirs();
		frame.part("hint", Label).text = hint;
		this.node.need("empty").active = !generals.length;
		frame
			.part("left/list", DataScrollList)
			.of(SoldierSkinBoxItemView)
			.setData(generals.map((general) => [this, general] as const));
		frame.part("buttons", ConfirmRow).onConfirm(() => {
			const { generalId } = this;
			// Without a choice the hint is repeated as a warning and the view stays open.
			if (!generalId) return warn(hint);
			// The type goes back with the id, so the listener knows which side the choice is for.
			events.emit(EventEnum.INHERIT_GENERAL_SELECT, { type, generalId });
			this.disposeSelf();
		});
	}

	/**
	 * An heir whom the role has already is marked but can still be chosen; the refusal comes when
	 * the token is used.
	 */
	noteOn(general: GeneralData): string {
		if (this.isSource) return general.level + lang("eq.lvl");
		return isTaken(general) ? "已拥有" : "";
	}

	chooseGeneral({ general }: SoldierSkinBoxItemView): void {
		this.generalId = general.id;
		const details = this.node.need("bg/right/details");
		details.active = true;
		this.node.need("bg/right/empty").active = false;
		details.part("portrait", GeneralPortrait).show(general);
		details.part("name", Label).setFields({
			text: general.name,
			color: generalColor(general.quality_type),
		});
		// Each key is also the name of a node under facts, so a renamed key needs a renamed node.
		// A general not yet recruited is shown with skill level 1.
		const facts = {
			level: general.level,
			power: Formula.computeGeneralPower(general.id, general),
			soldiers: app.role.general.getGeneralCurrentSoldiers(general),
			skill: app.staticData.skill.getSkillNameById(general.skill_id),
			skillLevel: general.general_recruted ? general.skill_level : 1,
		};
		for (const [name, value] of Object.entries(facts))
			details.part(`facts/${name}/value`, Label).text = value;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.INHERIT_CHOOSE_GENERAL_VIEW]: InheritChooseGeneralView;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.INHERIT_GENERAL_SELECT]: {
			readonly type: InheritType;
			readonly generalId: number;
		};
	}
}
