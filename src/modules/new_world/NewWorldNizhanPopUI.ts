/*
 * Lists the buffs from redlandCityBuff beside the score of the role's country. The whole list is
 * built again whenever the score event comes, so the marked row follows the score.
 */
import { RankLine } from "#core/common/RankLine";
import { EventEnum } from "#core/enum/EventEnum";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { app } from "#framework/app";

/** The buffs that a country's score earns; that of the role's own is marked. */
export class NewWorldNizhanPopUI extends PopView {
	override onLoad(): void {
		listen(this, EventEnum.NEW_WORLD_UPDATE_COUNTRY_SCORE_ICON, () =>
			this.draw(),
		);
		this.draw();
	}

	private draw(): void {
		const {
			countryId,
			newWorld: { scores },
		} = app.role;
		// toReversed makes a copy, so the shared table keeps its order. The table's last row comes
		// first here and gets rank 1.
		const buffs = app.staticData.redlandCityBuff.rows.toReversed();
		this.node.part("bg/body/score/value", Label).text =
			scores.scoreOf(countryId);
		this.node
			.part("bg/body/list", ShortList)
			.of(RankLine)
			.setData(
				buffs.map(({ ident, name, desc, score, value }, i) => ({
					rank: i + 1,
					name,
					note: desc,
					values: [score, `${value}%`],
					isOwn: ident === scores.buffOf(countryId),
				})),
			);
	}
}
