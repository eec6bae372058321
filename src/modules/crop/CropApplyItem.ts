/*
 * Draws one applicant's row and, if his details are missing, emits his id, on which CropApplyView
 * asks for a page of details. initData has to run before selById, since it notes the id with which
 * the selection is compared.
 */
import { RankLine } from "#core/common/RankLine";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { shortAmount } from "#core/look/amounts";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { Id } from "#network/protocol/RecordType";
import type { CropApplyMemberInfo } from "./CropApplyMemberInfo";

/** An applicant in the list; one who is not known yet makes the tab ask for him. */
export class CropApplyItem extends Component {
	private accId: Id = 0;

	initData(applicant: CropApplyMemberInfo, onSelect: () => void): void {
		const { node } = this;
		const { acc_id, isLoaded, name, level, prestige, contribute, province_id } =
			applicant;
		// Without details province_id is still its default of 0, so no area is looked up.
		const area = isLoaded
			? app.staticData.worldMap.getItemById(province_id)?.name
			: "";
		this.accId = acc_id;
		node.ensure(Button).onClick(onSelect);
		node.ensure(RankLine).setData({
			rank: 0,
			name: isLoaded ? name : "……",
			note: area,
			values: isLoaded
				? [level, shortAmount(prestige), shortAmount(contribute)]
				: [],
		});
		node.need("rank").active = false;
		// Spreading splits by code points, so a rare character stored as two units is not cut in
		// half; an empty name gives an empty seal.
		node.part("seal", Seal).text = [...name][0] ?? "";
		// A row drawn twice emits twice; the isStartLoad mark in CropApplyView keeps that from
		// becoming two requests.
		if (!isLoaded)
			events.emit(
				EventEnum.LEGION_SCROLL_ITEM_ACTIVE,
				acc_id,
				MOUDLE_TYPE.MOUDLE_CROP_APPLY,
			);
	}

	selById(accId: Id | undefined): void {
		this.node.ensure(RowFrame).isChosen = accId === this.accId;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** Account id of a row that has come into view without its details. */
		[EventEnum.LEGION_SCROLL_ITEM_ACTIVE]: Id;
	}
}
