/*
 * Fills a guild's board from its CropsInfo, together with the role's own post and contributions
 * from app.role. Flag and name are set directly; the other texts go through a table from node path
 * to value.
 */
import type { CropsInfo } from "#cache/Crops";
import { CountryFlag } from "#core/common/CountryFlag";
import { shortAmount } from "#core/look/amounts";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { dailyCoinCap } from "#rules/guildRules";

/** The board of a guild. A layout may lack some of its facts and texts. */
export class CropDetailView extends Component {
	updateData(info: CropsInfo): void {
		const { node } = this;
		const { types } = app.staticData;
		const { crops, level } = app.role;
		node.part("flag", CountryFlag).country = info.country_id;
		node.part("name", Label).text = info.corps_name;
		// The keys are node paths, so a further fact takes an entry here and a label under the
		// same path in the layout.
		const texts = {
			"facts/leader/value": info.leader_name,
			"facts/level/value": info.level,
			"facts/members/value": info.member_num,
			"facts/post/value": types.getPositionTypeById(crops.positionId)?.name,
			"facts/contribution/value": shortAmount(crops.cropsContribute),
			"facts/coin/value": `${crops.preDayMoneyContribute}/${dailyCoinCap(level)}`,
			"facts/gold/value": crops.preDayGoldContribute,
			declare: info.declare_msg,
			board: info.board_msg,
		};
		for (const [path, text] of Object.entries(texts)) {
			const label = node.find(path)?.get(Label);
			// A missing value, such as the name of an unknown post, clears what an earlier drawing
			// left; a 0 is still written, since ?? lets it through.
			if (label) label.text = text ?? "";
		}
	}
}
