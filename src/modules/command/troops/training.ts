/*
 * Turns a troop's state into what its main button offers. `trainingOf` tests the states in order:
 * locked, nothing left to gain, busy, ready. The result is either a `Training` with price, texts
 * and the request in `run`, or a string with the reason why there is none, so callers must tell
 * the two apart by type. Nothing is sent before `run` is called.
 */
import type { CommandSoldierData } from "#cache/command/CommandSoldierData";
import { CommonConfig } from "#core/config/CommonConfig";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { materialPrice } from "#modules/command/materials";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	isNeutral,
	TALLY,
	TOP_TROOP_LEVEL,
	trainingCost,
	unlockPrice,
} from "#rules/troopRules";
import { lang } from "#static_data/lang";
import type { GoodsPrice } from "#utils/price";

const TITLES = { unlock: 1427, train: 60015 };

/** What a troop's main button buys. */
export interface Training {
	readonly price: readonly GoodsPrice[];
	readonly title: number;
	readonly question: string;
	readonly run: () => void;
}

/** The unlock or the next level of a troop; a text says why there is neither. */
export function trainingOf(troop: CommandSoldierData): Training | string {
	if (!troop.lockStatus) return unlockOf(troop);
	const { id: soldier_id, name, level, row, nextStep } = troop;
	// A missing next step means the end only if the troop isn't unlocking; one that is goes on to
	// the busy text below.
	if (level >= TOP_TROOP_LEVEL || (!nextStep && !troop.isUnlocking))
		return lang("command.dispatch.20");
	if (troop.timeLeft > 0 || !nextStep) return "该精锐正在训练中";
	// Used only in the question, with the fraction dropped: 2.5 is shown as 2.
	const hours = Math.trunc(nextStep.needTime / CommonConfig.MINUTE);
	return {
		price: [materialPrice(trainingCost(row, nextStep, app.role.countryId))],
		title: TITLES.train,
		question: lang("command.tip7", name, level + 1, hours),
		run: () =>
			send(P.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION, { soldier_id }),
	};
}

function unlockOf({
	id: soldier_id,
	name,
	row,
}: CommandSoldierData): Training | string {
	const { command, countryId } = app.role;
	// Troops of the role's own country can't be bought; the text names their `openLv` instead.
	if (row.campId === countryId) return lang("command.tip9", row.openLv);
	// Equality already refuses: 3 against 3 stops here, 2 against 3 goes on.
	if (command.leftUnclokPos >= command.allUnclokPos)
		return lang("command.tip20");
	// Neutral and other foreign troops are counted apart, and only the matching count goes into
	// the price.
	const { gold, tallies } = unlockPrice(
		row,
		isNeutral(row) ? command.neutralCountryNum : command.enmeyCountryNum,
	);
	return {
		price: [
			{
				kind: Kind.GOLD,
				amount: gold,
				refusal: lang("gold.txt.20143", gold),
			},
			materialPrice({ id: TALLY, num: tallies }),
		],
		title: TITLES.unlock,
		question: lang("command.tip8", name),
		run: () => send(P.C_2_S_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY, { soldier_id }),
	};
}
