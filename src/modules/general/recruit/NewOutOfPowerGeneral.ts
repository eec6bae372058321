/*
 * Fills a popup from the static row of one general: portrait, name in the colour of his quality, a
 * line of text and five facts. A tap on the screen closes it and takes the next id from the queue
 * `generalIdsNewGot`, so notices follow one another until the queue is empty.
 */
import { RecruitGeneralData } from "#cache/general/RecruitGeneralData";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { ViewModule as V } from "#core/enum/ViewModule";
import { FactRows } from "#core/look/FactRows";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { qualityColor } from "#utils/qualityColor";
import { openView } from "#utils/ui";

/** Announces a general who has just become willing to serve. */
export class NewOutOfPowerGeneral extends PopView {
	override init(generalId: number): void {
		const { node } = this;
		node.part("screen", Button).onClick(() => this.onBgClick());
		const recruit = new RecruitGeneralData(generalId);
		const row = recruit.general_json;
		// Without a static row nothing is drawn, but the tap handler is already set, so the popup
		// can still be closed.
		if (!row) return;
		node.part("bg/portrait", GeneralPortrait).show(recruit);
		node.part("bg/name", Label).setFields({
			text: row.name,
			color: qualityColor(row.qualityType),
		});
		node.part("bg/line", Label).text =
			recruit.name + lang("notice.fighting.text7");
		const { types, skill } = app.staticData;
		node.part("bg/facts", FactRows).show([
			["职业", types.getOccupation(row.occupationType).name ?? ""],
			["统率", row.leader],
			["武力", row.strength],
			["智力", row.intellect],
			["武将技", skill.getSkillById(row.skillId)?.name ?? ""],
		]);
	}

	/** Makes way for the next one who waits to be announced. */
	onBgClick(): void {
		this.disposeSelf();
		// `shift` also removes the id, so no general is announced twice from one entry; an empty
		// queue gives `undefined`.
		const next = app.role.general.generalIdsNewGot.shift();
		if (next !== undefined) openView(V.GENERAL_GOT_NEW_VIEW, next);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_GOT_NEW_VIEW]: NewOutOfPowerGeneral;
	}
}
