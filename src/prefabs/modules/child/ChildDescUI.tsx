/*
 * Explains the school in a `RulesWindow`, one heading and text per stage. Only the number of first
 * lessons and the free lessons per day come from constants; the remaining rules are plain text to
 * be kept in step by hand.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { RulesWindow } from "#look/rules";
import { FREE_TRAININGS } from "#rules/childRules";

export default (
	<RulesWindow
		title="学堂"
		rules={[
			["拜师", "子女出生后先取名，再从麾下武将中选择师父。"],
			[
				"开蒙",
				`开蒙共需教导${CommonConfig.CHILD_TRAIN_RANK1}次，课目品阶越高、越合孩子的爱好，属性与成长提升越多。`,
			],
			["次数", `每日可免费教导${FREE_TRAININGS}次，此后需花费元宝。`],
			[
				"出师",
				"开蒙之后选定形象，专修一门所长，进度满后选择技能，即可出师为将。",
			],
			[
				"重学",
				"重新学习会清空所学；再次出师时，可保留原先的技能与职业。锁定的子女不可重新学习。",
			],
			[
				"觉醒",
				"出师之后可觉醒：每历一事，属性便有提升；依次经历特定事件，另有所得。进度满后选定技能，武将品阶随之提升。",
			],
		]}
	/>
);
