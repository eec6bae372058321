/*
 * Fills the pop-up for one general. What cannot change while it is open, such as portrait, title
 * and soldier, is written once in `init`; level and skill are written by `showGrowth`, now and on
 * each change of the role's generals. An enemy uses the same path, with values from the static
 * tables in place of the role's data.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { partOf, showNodes } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { onGeneralsChange } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { lookOf } from "#modules/battle/generals";
import {
	descriptionOf,
	SoldierCard,
	soldierRow,
} from "#modules/general/soldiers/SoldierCard";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";

/** A general of either side, with his skill and his soldiers. */
export class GeneralInfoPopView extends PopView {
	override init(generalId: number, soldierId: number, isOwn: boolean): void {
		const { node } = this;
		// Looked up anew on each call, so that `showGrowth` sees the present state of the general.
		// For an enemy it gives undefined even if the role owns a general of that id.
		const general = () =>
			isOwn ? app.role.general.getGeneralById(generalId) : undefined;
		const own = general();
		const row = app.staticData.general.findItem(generalId);
		const look = lookOf({ generalId, name: own?.name ?? "", collectionId: 0 });
		// The role's own picture comes first, then that of the look, then none.
		const generalIconFile = own?.generalIconFile ?? look?.portrait ?? "";
		node.part("bg/title", Label).text = look?.name ?? "";
		partOf(node, "portrait", GeneralPortrait).show({ generalIconFile });
		const { name: occupation = "" } = app.staticData.types.getOccupation(
			row?.occupationType ?? 0,
		);
		const showGrowth = () => {
			// Without an own general the defaults apply: the table's skill at level 1, and no
			// level, so only the occupation is shown.
			const {
				level,
				skill_id = row?.skillId ?? 0,
				skill_level = 1,
			} = general() ?? {};
			node.part("bg/portrait/rank/plate/name", Label).text =
				level === undefined
					? occupation
					: `${occupation} ${lang("general.handbook.text8", level)}`;
			this.showSkill(skill_id, skill_level);
		};
		onGeneralsChange(this, showGrowth);
		// The subscription covers later changes; the first values are written here.
		showGrowth();
		const soldier = soldierRow(soldierId);
		partOf(node, "soldier", SoldierCard).show(soldier);
		partOf(node, "soldier_desc", RichText).text = descriptionOf(soldier);
	}

	private showSkill(id: number, level: number): void {
		const { node } = this;
		const { skill } = app.staticData;
		const row = skill.findItem(id);
		// An unknown skill hides the section, and its old contents need no clearing.
		showNodes(node, { skill: row !== undefined });
		if (!row) return;
		const part = node.need("bg/skill");
		part.part("icon", ItemCell).picture = picturePath(row.icon);
		part.part("nameLb", Label).text = row.name;
		part.part("skill_desc", RichText).text = skill.getSkillDescById(id, level);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_INFO_POP_VIEW]: GeneralInfoPopView;
	}
}
