/*
 * Writes the reward of the role's rank, the rewards of the first ranks and the rule. ArenaView
 * passes rank and rewards at each opening, but the first opening with rewards fixes both for the
 * life of the popup. After that just the role's level rewrites the texts, because some amounts
 * grow with it.
 */
import { ChildPopup } from "#core/view/ChildPopup";
import { followLevels } from "#core/view/subscriptions";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { LAST_RANK } from "#rules/arenaRules";
import { lang, langById } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { goodsIcon } from "#utils/goodsText";
import type { RankRewards } from "./ArenaView";

const RANKS_LISTED = 7;

/** Explains what the ranks earn. */
export class ArenaShowRewardView extends ChildPopup {
	private isWritten = false;

	/** It keeps the texts of the first opening at which the rewards were known. */
	open(rank: number, rewards: RankRewards): void {
		this.show();
		if (this.isWritten) return;
		// An empty table means that the rewards haven't come yet: the texts are written without
		// them, and the next opening tries again.
		this.isWritten = Object.keys(rewards).length > 0;
		const write = () => this.write(rank, rewards);
		if (this.isWritten) followLevels(this, write);
		else write();
	}

	private write(rank: number, rewards: RankRewards): void {
		// Ranks beyond LAST_RANK earn what LAST_RANK earns; a rank without an entry gives an empty
		// text.
		const names = (of: number) =>
			(rewards[Math.min(of, LAST_RANK)] ?? []).map(rewardName).join(",");
		const lines = Array.from(
			{ length: RANKS_LISTED },
			(_, i) => lang("athletics.instruction.text6", i + 1) + names(i + 1),
		);
		const { node } = this;
		node.part("bg/body/texts/rank_tips", RichText).text =
			lang("athletics.instruction.text2") +
			rank +
			lang("athletics.instruction.text3") +
			names(rank);
		node.part("bg/body/texts/ranks", RichText).text = [
			...lines,
			lang("athletics.instruction.text7"),
		].join("\n");
		// The static text spells its line breaks as a backslash and an n, so they are turned into
		// real ones.
		node.part("bg/body/texts/rule", RichText).text = langById(5391).replaceAll(
			"\\n",
			"\n",
		);
	}
}

/**
 * With flag 1 the amount is multiplied by the role's level: [type, 50, 1] at level 30 gives 1500,
 * and without the flag it stays 50.
 */
function rewardName([type = 0, amount = 0, flag]: readonly number[]): string {
	const goods = Goods.getCostInfo(
		type,
		amount * (flag === 1 ? app.role.level : 1),
	);
	return goodsIcon(goods, 24) + goods.desc;
}
