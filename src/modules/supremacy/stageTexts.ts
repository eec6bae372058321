import { SHOW_DOWN_TIME_TYPE } from "#core/enum/TypeEnum";
import { TypeXmlEnum } from "#core/enum/TypeXmlEnum";
import { colors } from "#core/look/colors";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { SupremacyRow } from "#static_data/Tables";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { StringUtil } from "#utils/StringUtil";

const RED = 0xd14e4c;
const PALE = 0x92b2b2;
/** Stages that lift limits, which their features then tell in other words. */
const LIFTING: readonly number[] = [11, 12, 13];

/** The features that a stage opens, with the levels from which they can be used. */
export function featuresOf(
	{ ident, Functions }: SupremacyRow,
	separator = "、",
): string {
	const features = (Functions?.[0]?.Function ?? []).flatMap(({ type }) => {
		const row = app.staticData.types.getTypeInfoById(
			type,
			TypeXmlEnum.FUNCTION,
		);
		return row ? [{ name: String(row.name), level: String(row.level) }] : [];
	});
	const from = (level: string) =>
		StringUtil.rich(
			LIFTING.includes(ident)
				? lang("supremacy.notice.text_14", level)
				: `（${lang("bug.other17", level)}）`,
			app.role.level >= Number(level) ? colors.good : RED,
		);
	const [first] = features;
	if (!first) return "";
	if (features.some(({ level }) => level !== first.level))
		return features
			.map(({ name, level }) => name + from(level))
			.join(separator);
	const names = features.map(({ name }) => name).join("、");
	return `${names}  ${from(first.level)}`;
}

/** What the lords must reach together, and how far they are. */
export function targetOf({ desc, value2 }: SupremacyRow, progress: number) {
	const marked = desc.replace("$", "<color=#d14e4c>").replace("$", "</c>");
	const count = ` (${progress}/${value2})`;
	return (
		StringUtil.rich(marked, PALE) +
		StringUtil.rich(count, progress < value2 ? RED : colors.good)
	);
}

/** When the stage has ended, or how long it still runs. */
export function timeOf(stage: number, left: number): string {
	const { supremacy } = app.role;
	const end = supremacy.stateInfo(stage)?.endTime;
	if (!end) return lang("supremacy.task.text_11");
	if (supremacy.isStateFinish(stage))
		return `${lang("supremacy.task.text_6")}：${DateTimeUtil.dateTime(end)}`;

	const { CHINESE } = SHOW_DOWN_TIME_TYPE;
	return (
		lang("dialog.ancientBattle.text11") + DateTimeUtil.downTime(left, CHINESE)
	);
}
