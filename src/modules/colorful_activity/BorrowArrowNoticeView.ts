/*
 * Writes one line of text for each rank bracket of the boat's rules: its ranks, the points it asks
 * for and its goods. The text is built whole on opening and again when new rules arrive.
 */
import { listedRewards } from "#cache/activity/rewards";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { PopView } from "#core/view/PopView";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { onNewRules } from "#modules/activity/watchRules";
import { goodsText } from "#utils/goodsText";

/** The rules of the boat, and what each rank brings. */
export class BorrowArrowNoticeView extends PopView {
	override onLoad(): void {
		onNewRules(this, ACTIVITY_TYPE.CHEATING_BOAT, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const brackets = app.role.borrowArrow.rules.rank ?? [];
		const lines = brackets.map(({ rank, limitPoints, rewards = [] }, i) => {
			// The rules name just the last rank of a bracket, so its first is one past the bracket
			// before. Last ranks of 1, 3 and 10 are written as 1, 2-3 and 4-10.
			const first = (brackets[i - 1]?.rank ?? 0) + 1;
			const ranks = first < rank ? `${first}-${rank}` : rank;
			const goods = listedRewards(rewards).map((info) => goodsText(info));
			return `第${ranks}名（${limitPoints}积分以上）：${goods.join("  ")}`;
		});
		this.node.part("bg/body/ranks", RichText).text = lines.join("\n");
	}
}
