/*
 * Explains drilling in a `RulesWindow`. Prices, free drills and the guaranteed achievement follow
 * the imported constants, whereas the one-tenth share beyond the attribute limit and the one-day
 * cooldown are written out in the text.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { RulesWindow } from "#look/rules";
import {
	DIGS_TO_ACHIEVEMENT,
	FORCED_DRILL_PRICE,
	FREE_DRILLS,
	PURPLE_DIG_PRICE,
} from "#rules/childDrillRules";

export default (
	<RulesWindow
		title="历练"
		rules={[
			[
				"历练",
				`子女从任所归来后，可随麾下武将历练，共${CommonConfig.MAX_PURPLE_TRAIN_TIMES}次。武将品质越高，所需药材越多，提升也越大。`,
			],
			[
				"花费",
				`每日前${FREE_DRILLS}次按原价历练，此后每次需另付${FORCED_DRILL_PRICE}元宝。超出属性上限的部分只计一成。`,
			],
			[
				"寻宝",
				`每次历练赠送一次寻宝，用完后每次${PURPLE_DIG_PRICE}元宝。寻宝可得珍宝与技能，至多${DIGS_TO_ACHIEVEMENT}次必得一项成就。`,
			],
			[
				"出师",
				"历练期满后，从寻得的技能中择一，并选定一件专属武器，即可出师。",
			],
			["更换", "更换专属武器后需冷却一日，可用元宝清除。"],
			[
				"重来",
				"终止或重新历练会失去历练所得的属性，寻得的技能与成就保留。锁定的子女不可重新历练。",
			],
		]}
	/>
);
