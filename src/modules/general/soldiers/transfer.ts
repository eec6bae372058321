import type { GeneralData } from "#cache/general/GeneralData";
import { colors } from "#core/look/colors";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { TRANSFER_RULES, type TransferRule } from "#utils/generalRules";
import { MessageBox } from "#utils/MessageBox";
import { StringUtil } from "#utils/StringUtil";
import { warn } from "#utils/ui";
import { soldierRow } from "./SoldierCard";

/** By the soldiers' level: the warning of the first two transfers, and the title of the question before the others. */
const TOO_YOUNG: Readonly<Record<number, string>> = {
	0: "dialog.general.error1",
	1: "dialog.general.error2",
};
const TITLES: Readonly<Record<number, string>> = { 2: "1396", 3: "1403" };

/** Why the server has refused a transfer, by its `failed_type`. */
export const TRANSFER_FAILURES: Readonly<Record<number, string>> = {
	1: "dialog.general.error3",
	2: "dialog.general.error6",
	3: "dialog.general.error9",
	4: "dialog.general.error8",
	5: "dialog.general.error7",
	6: "dialog.general.error10",
};

/** Checks what the transfer of his soldiers needs, asks where it costs, and then calls `run`. */
export function askTransfer(general: GeneralData, run: () => void): void {
	const level = soldierRow(general.battle_soldier_id)?.level;
	if (level === undefined) return;
	const rule = TRANSFER_RULES[level];
	const tooYoung = TOO_YOUNG[level];
	if (!rule) warn(lang("dialog.general.error16"));
	else if (!tooYoung) confirm(general, rule, TITLES[level], run);
	else if (general.level < rule.level) warn(lang(tooYoung));
	else run();
}

function confirm(
	general: GeneralData,
	rule: TransferRule,
	title: string | undefined,
	run: () => void,
): void {
	const { role } = app;
	const lines = [
		line(
			"newdialog.general.text3",
			general.reincarnation_times,
			rule.reincarnations,
		),
		line("newdialog.general.text4", role.towerTierCount, rule.floors),
		line("newdialog.general.text5", role.money, rule.money),
	];
	MessageBox.Show(lines.join("\n"), title, () => {
		if (general.reincarnation_times < rule.reincarnations)
			warn(lang("general.error.tip.1"));
		else if (role.money < rule.money) warn(lang("etched.zhuzao.text17"));
		else if (role.towerTierCount < rule.floors)
			warn(lang("MilitaryOffice.text11"));
		else run();
	});
}

function line(key: string, has: number, needs: number): string {
	const own = has < needs ? StringUtil.rich(String(has), colors.shortage) : has;
	return lang(key, `${own}/${needs}`);
}
