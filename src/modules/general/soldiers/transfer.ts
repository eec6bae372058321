/*
 * Decides what a tap on transfer does, by the level of the general's battle soldier. transferOf()
 * gives spend() a reason for refusal, null or an action. The first two transfers depend on the
 * general's level and carry no question; later ones go through confirmed(), which lists the
 * conditions and checks them once the player has agreed.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { TRANSFER_RULES, type TransferRule } from "#rules/generalRules";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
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

/** Transfers his soldiers, after a question where it costs something. */
export const transferSoldiers = (general: GeneralData): void =>
	spend(() => transferOf(general));

function transferOf(general: GeneralData): PaidAction | string | null {
	const { id: general_id, battle_soldier_id } = general;
	const level = soldierRow(battle_soldier_id)?.level;
	// Without a row for the battle soldier no rule can be chosen, so nothing is offered.
	if (level === undefined) return null;
	const rule = TRANSFER_RULES[level];
	const tooYoung = TOO_YOUNG[level];
	// A level without a rule has no further transfer. At soldier level 1 a general of level 25 is
	// refused if the rule asks for 40.
	if (!rule) return lang("dialog.general.error16");
	if (tooYoung && general.level < rule.level) return lang(tooYoung);
	const run = () => send(P.C_2_S_TRANSFER_SOLDIER, { general_id });
	return {
		target: `a transfer of ${general_id}`,
		...(tooYoung ? { run } : confirmed(general, rule, TITLES[level], run)),
	};
}

function confirmed(
	general: GeneralData,
	rule: TransferRule,
	title: string | undefined,
	transfer: () => void,
): PaidAction {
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
	// The conditions are read again when this runs, since they may have changed while the question
	// was open. The first that fails gives the only warning: reincarnations, then money, then
	// floors.
	const run = () => {
		if (general.reincarnation_times < rule.reincarnations)
			warn(lang("general.error.tip.1"));
		else if (role.money < rule.money) warn(lang("etched.zhuzao.text17"));
		else if (role.towerTierCount < rule.floors)
			warn(lang("MilitaryOffice.text11"));
		else transfer();
	};
	return {
		price: { kind: Kind.COIN, amount: rule.money },
		isOnlyNamed: true,
		question: lines.join("\n"),
		title: title ?? null,
		run,
	};
}

function line(key: string, has: number, needs: number): string {
	// Only a shortage is coloured: 2 of 5 gives "2/5" with the 2 marked, while 5 of 5 stays plain.
	const own = has < needs ? StringUtil.rich(String(has), colors.shortage) : has;
	return lang(key, `${own}/${needs}`);
}
