/*
 * Builds the city play guide as a `RulesWindow` fed with heading and text pairs. Prices and action
 * points are put into the text once, when the module is evaluated; the other figures, such as
 * eight quarters, are typed in.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { RulesWindow } from "#look/rules";
import { QUARTER_PRICE, WORK_POINTS, WORK_PRICE } from "#rules/childCityRules";

export default (
	<RulesWindow
		title="治城之道"
		rules={[
			[
				"任期",
				"子嗣任期两年，共八个季度。六项政务达到各档数值，期满后即提升对应的属性或成长。",
			],
			[
				"行动力",
				`每季度有${CommonConfig.CHILD_MAX_ACTION_VAL}点行动力，处理一次政务消耗${WORK_POINTS}点；行动力不足时，每次需花费${WORK_PRICE}元宝。`,
			],
			["突破", "可随时花费元宝突破政务上限，再行提升至最高。"],
			[
				"寻宝",
				"政务越兴旺，寻宝次数越多。寻宝可得珍宝，也可习得技能；期满后从中选定一项。",
			],
			[
				"下一季",
				`进入下一季度需消耗琥珀、蓝宝石与琅琊玉；每日免费次数用完后，另需${QUARTER_PRICE}元宝。`,
			],
			["召回", "中途召回可返还部分资源，但任期内的提升不予保留。"],
		]}
	/>
);
