/*
 * Links a general to the elite troops: finds the troop he commands, turns its values into the
 * rates that SoldierRates shows, and lets the player choose a troop for him. Everything depends on
 * the role's level, which mayCommand() checks.
 */
import type { CommandSoldierData } from "#cache/command/CommandSoldierData";
import type { GeneralData } from "#cache/general/GeneralData";
import { ELITE_FORCE_TRAIN_STATUS } from "#core/enum/CommandEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SOLDIER_LEVEL } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { COMMAND_LEVEL } from "#rules/troopRules";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";
import { openTab, openView, warn } from "#utils/ui";
import { soldierRow } from "./SoldierCard";
import type { Rates } from "./SoldierRates";

export const mayCommand = () => app.role.level >= COMMAND_LEVEL;

/** The elite troop that he commands. */
export const troopOf = ({
	military_id,
}: GeneralData): CommandSoldierData | undefined =>
	mayCommand() ? app.role.command.soldiersMap.get(military_id) : undefined;

export const ratesOf = (troop: CommandSoldierData): Rates => ({
	leaderAtkRate: troop.leaderAtk,
	leaderDefRate: troop.leaderAtkDef,
	strengthAtkRate: troop.attackAtk,
	strengthDefRate: troop.attackAtkDef,
	intellectAtkRate: troop.policyAtk,
	intellectDefRate: troop.policyAtkDef,
});

/** Offers the troops that he could command, or the way to train one. */
export function chooseTroop(general: GeneralData): void {
	if (!mayCommand()) {
		warn(lang("command.tip1"));
		return;
	}
	// An id without a row is dropped here. If both are missing, the level check passes on an empty
	// list and the player ends at the question below.
	const pair = [general.soldier_id_1, general.soldier_id_2].flatMap(
		(id) => soldierRow(id) ?? [],
	);
	if (pair.some(({ level }) => level < SOLDIER_LEVEL.LVL_MAX)) {
		warn(lang("command.tip.1"));
		return;
	}
	// Keyed by the soldier's id, so when both soldiers are of one type, the troops found twice are
	// offered once.
	const candidates = new Map(
		pair
			.flatMap(({ type }) => app.role.command.getEliteForceSoldierByType(type))
			.filter(
				({ lockStatus, trainStatus }) =>
					lockStatus && trainStatus !== ELITE_FORCE_TRAIN_STATUS.UNLOCK,
			)
			.map((troop) => [troop.soliderId, troop]),
	);
	// With no troop to offer, the player is asked whether to go to the troops' tab instead.
	if (candidates.size)
		openView(V.COMMAND_SOLIDER_SELECT_VIEW, candidates, general.id);
	else
		ask(() => ({
			question: lang("command.tip32", escapeMarkup(general.name)),
			run: goToTroops,
		}));
}

/**
 * Hides the generals' view before the other tab opens.
 */
export function goToTroops(): void {
	app.ui.hide(V.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
	openTab(MOUDLE_TYPE.MOUDLE_COMMAND);
}
