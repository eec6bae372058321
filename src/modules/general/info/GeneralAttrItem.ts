import type { GeneralData } from "#cache/general/GeneralData";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { openView } from "#utils/ui";

/** What a row shows, and what a tap on it opens. */
export interface AttrData {
	readonly val: string | number;
	readonly val_color?: string;
	/** A further text beside the value. */
	readonly name?: string;
	readonly is_refine?: boolean;
	readonly general_id?: number;
	/** With it the skill's pop-up offers an upgrade. */
	readonly generalData?: GeneralData;
	readonly skill_id?: number;
	readonly skill_lvl?: number;
	readonly cur_soldier?: number;
	readonly max_soldiers?: number;
}

/** One of a general's values with its title. It may lead to his skill or to his soldier limit. */
export class GeneralAttrItem extends Component {
	initItem(title: string): void {
		this.node.part("lbTitle", Label).text = title;
	}

	updateAttr(data: AttrData): void {
		const { node } = this;
		node.part("lbVal", Label).setFields({
			text: data.val,
			color: data.val_color ?? colors.title,
			underline: data.is_refine ?? false,
		});
		node
			.find("lbName")
			?.get(Label)
			?.setFields({ text: data.name ?? "" });
		const link = node.find("link");
		if (!link) return;
		const open = linkOf(data);
		link.active = open !== null;
		link.ensure(Button).onClick(open);
	}
}

function linkOf(data: AttrData): (() => void) | null {
	const {
		skill_id,
		skill_lvl,
		general_id = 0,
		generalData,
		max_soldiers,
	} = data;
	if (skill_id)
		return () =>
			openView(
				V.GENERAL_SKILL_INFO_VIEW,
				{ skill_id, skill_lvl },
				general_id,
				generalData,
			);
	if (!max_soldiers || !app.role.general.getGeneralById(general_id))
		return null;
	return () =>
		openView(V.GENERAL_SOLDIRES_LOCK_VIEW, {
			current_soldiers: data.cur_soldier ?? 0,
			max_soldiers,
			general_id,
		});
}
