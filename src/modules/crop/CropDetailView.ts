import type { CropsInfo } from "#cache/Crops";
import { CountryFlag } from "#core/common/CountryFlag";
import { shortAmount } from "#core/look/amounts";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";

/** The board of a guild. */
export class CropDetailView extends Component {
	updateData(info: CropsInfo): void {
		const { node } = this;
		const { types } = app.staticData;
		const { positionId, cropsContribute } = app.role.crops;
		node.part("flag", CountryFlag).country = info.country_id;
		node.part("name", Label).text = info.corps_name;
		node.part("facts/leader/value", Label).text = info.leader_name;
		node.part("facts/level/value", Label).text = info.level;
		node.part("facts/members/value", Label).text = info.member_num;
		node.part("facts/post/value", Label).text =
			types.getPositionTypeById(positionId)?.name ?? "";
		node.part("facts/contribution/value", Label).text =
			shortAmount(cropsContribute);
		node.part("declare", Label).text = info.declare_msg;
		node.part("board", Label).text = info.board_msg;
	}
}
